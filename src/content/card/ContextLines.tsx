import { Main } from '../../shared/words/common';
import { Words } from '../../shared/ui/Light';
import { fonts, sizes } from '../../shared/ui/Text';
import { themed } from '../../shared/ui/themed';
import { showToast } from '../../shared/ui/Toast';
import { textsNow, useTexts } from '../../shared/words/texts';
import type { PartProps, Published } from './PostedCard';
import { Card } from './texts';

/** Why the member sees this content. */
export function ContextLines({
  item,
  promoted,
  colors,
}: PartProps<Published> & { promoted: boolean }) {
  const texts = useTexts(Card);
  const look = contextLook(colors);
  const { isSuggestComment: friend } = item;
  // The service calls the member so in every language.
  const commented =
    friend === 'Tu' ? texts.contentCommentedHimself : `${friend} ${texts.contentCommented}`;
  const lines = [
    item.interest && `✨ ${texts.basedInterest}`,
    friend && `💬 ${commented}`,
    item.descContentHeader,
    item.trends && `🔥 ${texts.contentPopular}`,
  ].filter((line) => typeof line === 'string');

  return (
    <>
      {lines.map((line) => (
        <Words key={line} lines={1} style={look.line}>
          {line}
        </Words>
      ))}
      {promoted && (
        <Words style={[look.line, look.paid]} onPress={() => tellWhoPaid(item)}>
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

const contextLook = themed((colors) => ({
  line: {
    ...sizes.date,
    ...fonts.medium,
    marginLeft: 70,
    marginRight: 15,
    marginBottom: 6,
    color: colors.quiet,
  },
  paid: { color: colors.link },
}));
