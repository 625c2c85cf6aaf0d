import { useEffect, useEffectEvent } from 'react';
import { list, record, text } from '../../shared/net/shapes';
import { useRequest } from '../../shared/ask/useRequest';
import { useNavigation } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { readText, removeTexts, writeTexts } from '../../platform/storage';
import { emojiPacks } from '../emojiPacks';
import type { Reaction } from './form';

const Packs = record({ userOpinionEmojisPack: list(text) });

/**
 * What a post is answered with: `[choose, loading]`. The pair chosen last is there again at the next
 * visit.
 */
export function useReaction(
  reaction: Reaction,
  onChange: (reaction: Reaction) => void,
): [choose: () => void, loading: boolean] {
  const navigation = useNavigation();
  const restore = useEffectEvent((stored: string | null) => {
    const chosen = Number(stored);
    if (chosen && emojiPacks[chosen]) onChange({ kind: 'pair', chosen });
  });
  useEffect(() => void readText('emojiPack').then(restore), []);

  function change(next: Reaction) {
    onChange(next);
    const isKept = next.kind === 'pair' && next.chosen > 0;
    void (isKept ? writeTexts({ emojiPack: String(next.chosen) }) : removeTexts('emojiPack'));
  }

  const [loadPacks, loading] = useRequest(() => ({
    path: '/app/retrieve_various_infos.php',
    fields: { getUserOpinionEmojisPack: 1 },
    shape: Packs,
    bare: true,
    onDone({ userOpinionEmojisPack: owned }) {
      // The member has gone on meanwhile.
      if (!navigation.isFocused()) return;
      openSheet('modalContentCreateEmojis', { owned, reaction, onChoose: change });
    },
  }));
  return [() => void loadPacks(), loading];
}
