import { Text } from '../shared/ui/Text';
import { quoted, useLanguage, useTexts } from '../shared/words/texts';
import type { Kind } from './kinds';
import { Page } from './texts';

/** Which one is played with others. */
export function Together({ kind, title }: { kind: Kind; title: string }) {
  const { playUntil } = useTexts(Page);
  const language = useLanguage();
  return (
    <Text size="heading" role="heading" center color={kind.look.ink}>
      {`${playUntil} ${quoted(title, language)}`}
    </Text>
  );
}
