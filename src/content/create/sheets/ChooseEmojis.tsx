import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNavigation } from '../../../shared/open/navigation';
import { useSheet } from '../../../shared/open/openSheet';
import { Button } from '../../../shared/ui/Button';
import { Chip } from '../../../shared/ui/Chip';
import { Icon } from '../../../shared/ui/pictures/Icon';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { Text } from '../../../shared/ui/Text';
import { useColors } from '../../../shared/ui/theme';
import { showToast } from '../../../shared/ui/Toast';
import { Touchable } from '../../../shared/ui/Touchable';
import { useTexts } from '../../../shared/words/texts';
import { barEmojis, emojiPacks, packOfBarEmoji } from '../../emojiPacks';
import type { Reaction } from '../form';
import { ContentCreate } from '../texts';
import type { SheetProps } from '../../../shared/open/names';

const choices: Record<Reaction['kind'], { number: number; pack: number; emojis: string }[]> = {
  pair: emojiPacks
    .map((emojis, number) => ({ number, pack: number, emojis: emojis.join(' ') }))
    .slice(1),
  bar: barEmojis.map((emojis, place) => ({
    number: place + 1,
    pack: packOfBarEmoji(place + 1),
    emojis,
  })),
};

export default function ChooseEmojis({
  owned,
  reaction: before,
  onChoose,
}: SheetProps<'modalContentCreateEmojis'>) {
  const texts = useTexts(ContentCreate);
  const colors = useColors();
  const navigation = useNavigation();
  const { close } = useSheet();
  const [reaction, setReaction] = useState(before);
  const { kind } = reaction;

  function choose(chosen: number) {
    close();
    onChoose({ kind, chosen });
  }

  function change(next: Reaction['kind']) {
    if (next === kind) return;
    const fresh: Reaction = { kind: next, chosen: 0 };
    setReaction(fresh);
    onChoose(fresh);
  }

  return (
    <SheetPanel
      title={texts.chooseEmoji}
      text={kind === 'pair' ? texts.chooseEmojiDesc : texts.chooseEmojiDescBar}
      right={
        <Button
          small
          kind="quiet"
          label={texts.getPack}
          onPress={() => navigation.replace('Doro', { goToEmojiPacks: true })}
        />
      }
    >
      <View style={styles.kinds}>
        <Chip label="Pack" chosen={kind === 'pair'} onPress={() => change('pair')} />
        <Chip label={texts.reactionBar} chosen={kind === 'bar'} onPress={() => change('bar')} />
      </View>
      <View role="radiogroup" aria-label={texts.chooseEmoji} style={styles.emojis}>
        {choices[kind].map(({ number, pack, emojis }) => {
          const isOwned = owned.includes(String(pack));
          const checked = number === reaction.chosen;
          return (
            <Touchable
              key={number}
              role="radio"
              aria-checked={checked}
              onPress={() => (isOwned ? choose(number) : showToast(texts.notOwned))}
              style={[
                styles.emoji,
                { backgroundColor: colors.borderColor, boxShadow: colors.raisedShadow },
                !isOwned && styles.notOwned,
              ]}
            >
              <Text style={styles.sign}>{emojis}</Text>
              {checked && (
                <Icon name="check-circle" size={18} color="mainColor" style={styles.check} />
              )}
            </Touchable>
          );
        })}
      </View>
      {reaction.chosen > 0 && (
        <Button
          kind="quiet"
          label={`${texts.deleteEmoji} ${kind === 'pair' ? '👍 👎' : '👍'}`}
          onPress={() => choose(0)}
          style={styles.reset}
        />
      )}
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  kinds: { flexDirection: 'row', gap: 8, paddingHorizontal: 5, paddingBottom: 12 },
  emojis: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 5 },
  emoji: {
    // Six single emojis or four pairs fill a row.
    minWidth: 53,
    height: 44,
    paddingHorizontal: 12,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
  },
  notOwned: { opacity: 0.3 },
  sign: { fontSize: 22, lineHeight: 30 },
  check: { position: 'absolute', right: -2, bottom: -2 },
  reset: { marginTop: 8 },
});
