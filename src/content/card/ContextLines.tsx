import { StyleSheet } from 'react-native';
import { Main } from '../../shared/words/common';
import { Words } from '../../shared/ui/Light';
import { fonts, sizes } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { textsNow, useTexts } from '../../shared/words/texts';
import type { PartProps, Published } from './PostedCard';
import { Card } from './texts';

/** Why the member sees this content. */
export function ContextLines({ item, colors }: PartProps<Published>) {
  const texts = useTexts(Card);
  const commented =
    item.isSuggestComment === 'Tu' ? texts.contentCommentedHimself : texts.contentCommented;
  const lines = [
    item.interest && `✨ ${texts.basedInterest}`,
    item.isSuggestComment && `💬 ${item.isSuggestComment} ${commented}`,
    item.descContentHeader,
    item.trends && `🔥 ${texts.contentPopular}`,
  ].filter((line) => typeof line === 'string');

  return (
    <>
      {lines.map((line) => (
        <Words key={line} lines={1} style={[styles.line, { color: colors.quiet }]}>
          {line}
        </Words>
      ))}
      {item.promoted && (
        <Words style={[styles.line, { color: colors.link }]} onPress={() => tellWhoPaid(item)}>
          {`🚀 ${texts.contentHighlighted}`}
        </Words>
      )}
    </>
  );
}

function tellWhoPaid({ anonymous, pseudo }: Published): void {
  const author = anonymous ? textsNow(Main).aAnonymousUser : pseudo;
  showToast(`${author} ${textsNow(Card).payToHighlighted}`);
}

const styles = StyleSheet.create({
  line: {
    ...sizes.date,
    ...fonts.medium,
    marginLeft: 70,
    marginRight: 15,
    marginBottom: 6,
  },
});
