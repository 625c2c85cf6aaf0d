import { StyleSheet } from 'react-native';
import { BareFilm } from '../../../platform/BareFilm';
import { Tile } from '../../../shared/chat/Tile';
import { VoiceClip } from '../../../shared/media/VoiceClip';
import { getMediaURL, safeGif, videoFolder } from '../../../shared/net/medias';
import { pushScreen } from '../../../shared/open/navigation';
import { changeMessage } from '../../../shared/state/conversations';
import { getState } from '../../../shared/state/store';
import { Box } from '../../../shared/ui/Light';
import { showPictures } from '../../../shared/media/showPictures';
import { useTexts } from '../../../shared/words/texts';
import { useAround } from '../around';
import { MessagesContent } from '../texts';
import type { BodyProps } from './body';

/** A photo or a GIF. */
export function Picture({ message: { type, message, file }, onPress, onHold }: BodyProps) {
  const { photo, gif } = useTexts(MessagesContent);
  const isGif = type === 'gif';
  const source =
    file?.uri ?? (isGif ? safeGif(message) : getMediaURL('social/msg_media/', message));
  return (
    <Tile
      source={source}
      label={isGif ? gif : photo}
      onPress={onPress ?? (() => showPictures([source]))}
      onHold={onHold}
    />
  );
}

export function Film({ message, own, onPress, onHold }: BodyProps) {
  const { video } = useTexts(MessagesContent);
  const { talk, picture } = useAround();
  // The service takes a while to make a preview; until then there is the file itself.
  const local = message.status === 'sent' ? undefined : message.file?.uri;
  const folder = message.message;

  function play() {
    const { pseudo, profile_img } = getState().profileUpdate.userInfos;
    const writer = own ? { pseudo, profile_img } : { pseudo: talk.pseudo, profile_img: picture };
    const caption = { ...writer, id_user: message.id_expediteur, datepoll: message.date };
    pushScreen('Video', { folder, caption });
  }

  return (
    <Tile
      film
      source={local ? '' : videoFolder.preview(folder)}
      label={video}
      onPress={onPress ?? (message.status === 'sent' ? play : undefined)}
      onHold={onHold}
    >
      {local && (
        <Box style={styles.film}>
          <BareFilm source={local} paused muted />
        </Box>
      )}
    </Tile>
  );
}

export function Voice({ message, own, onHold }: BodyProps) {
  const { talk } = useAround();
  const { id, file, msg_read } = message;
  return (
    <VoiceClip
      source={file?.uri ?? getMediaURL('social/msg_audio/', message.message)}
      heard={!own && msg_read}
      onHeard={own ? undefined : () => changeMessage(talk.name, id, { msg_read: true })}
      onHold={onHold}
      style={styles.voice}
    />
  );
}

const styles = StyleSheet.create({
  film: { ...StyleSheet.absoluteFill, borderRadius: 7, overflow: 'hidden', zIndex: -1 },
  voice: { height: 50 },
});
