import type { QuoteProps } from '../../../shared/chat/Quote';
import { Quote } from '../../../shared/chat/Quote';
import type { QuotedMessage } from '../../../shared/state/conversations';
import { Main } from '../../../shared/words/common';
import { useTexts } from '../../../shared/words/texts';
import { isOwn, useAround } from '../around';
import { MessagesContent } from '../texts';
import { inShort } from './inShort';

interface QuotedProps extends Pick<QuoteProps, 'within' | 'onPress' | 'right'> {
  message: QuotedMessage;
}

/** The message that is answered, in short. */
export function Quoted({ message, ...rest }: QuotedProps) {
  const texts = useTexts(MessagesContent);
  const { me } = useTexts(Main);
  const around = useAround();
  return (
    <Quote
      {...rest}
      {...inShort(message, texts)}
      writer={isOwn(around, message) ? me : around.talk.pseudo}
    />
  );
}
