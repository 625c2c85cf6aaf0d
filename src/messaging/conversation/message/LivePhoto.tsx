import { useRequest } from '../../../shared/ask/useRequest';
import { Pill, PillWords } from '../../../shared/chat/Pill';
import { getMediaURL } from '../../../shared/net/medias';
import { record, text } from '../../../shared/net/shapes';
import { changeMessage } from '../../../shared/state/conversations';
import { showPictures } from '../../../shared/media/showPictures';
import { Sign } from '../../../shared/ui/Sign';
import { Spinner } from '../../../shared/ui/Spinner';
import { useColors } from '../../../shared/ui/theme';
import { useTexts } from '../../../shared/words/texts';
import { useAround } from '../around';
import { fieldsOf } from '../talk';
import { MessagesContent } from '../texts';
import type { BodyProps } from './body';

/** A name of the photo for this one opening; without it, it lies under its own. */
const Opened = record({ mediaSrc: text });

/** What the service says of a photo that was looked at, and of one that nobody looked at in time. */
const ends = { Ouvert: 'opened', Expiré: 'expired' } as const;

/** A photo that its receiver sees once. */
export function LivePhoto({ message, own, onPress, onHold }: BodyProps) {
  const texts = useTexts(MessagesContent);
  const { active } = useColors();
  const { talk } = useAround();
  const { id, param, status } = message;
  const [open, opening] = useRequest(() => ({
    path: '/app/social/messages/MessageSend.php',
    fields: { ...fieldsOf(talk), type: 'checkLivePhoto', idContent: id },
    shape: Opened,
    onDone({ mediaSrc }) {
      if (!own) changeMessage(talk.name, id, { param: 'Ouvert' });
      showPictures([getMediaURL('social/msg_media_live/', mediaSrc || message.message)]);
    },
  }));

  const isBusy = opening || status === 'waiting';
  const end = ends[param as keyof typeof ends] as (typeof ends)[keyof typeof ends] | undefined;
  return (
    <Pill
      spent={end !== undefined}
      label={isBusy ? texts.livePhoto : undefined}
      onPress={isBusy ? undefined : (onPress ?? (() => void open()))}
      onHold={end ? undefined : onHold}
    >
      {isBusy ? (
        <Spinner size={22} color="white" />
      ) : (
        <>
          <Sign name="camera" style={{ color: end ? active : 'white' }} />
          <PillWords
            spent={end !== undefined}
            title={end ? texts.livePhoto : texts.seeLive}
            text={end ? texts[end] : (param ?? texts.expire)}
          />
        </>
      )}
    </Pill>
  );
}
