import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { compressVideo } from '../../platform/media';
import { AttachedMedia } from '../media/Attached';
import { isVideo } from '../media/sentFiles';
import type { SheetProps } from '../open/names';
import { useSheet } from '../open/openSheet';
import { Button } from '../ui/Button';
import { SheetPanel } from '../ui/SheetPanel';
import { showToast } from '../ui/Toast';
import { Main } from '../words/common';
import { useTexts } from '../words/texts';
import { Chat } from './texts';

/** A photo or a video, looked at once more before it goes to a chat. */
export default function ChosenMedia({
  title,
  text,
  media,
  onSend,
}: SheetProps<'modalMediaChoose'>) {
  const texts = useTexts(Chat);
  const main = useTexts(Main);
  const { close } = useSheet();
  const [ready, setReady] = useState(isVideo(media) ? null : media);
  const [done, setDone] = useState(0);

  useEffect(() => {
    if (!isVideo(media)) return;
    let isOpen = true;
    void compressVideo(media, (share) => isOpen && setDone(Math.round(share * 100) / 100)).then(
      // A film that can't be made smaller goes as it is.
      (smaller) => isOpen && setReady(smaller ? { ...media, uri: smaller.uri } : media),
    );
    return () => {
      isOpen = false;
    };
  }, [media]);

  function send() {
    if (!ready) return showToast(`${texts.wait1}${Math.round(done * 100)}${texts.wait2}`);
    close();
    onSend(ready);
  }

  return (
    <SheetPanel title={title} text={text}>
      <AttachedMedia
        media={media}
        preparing={ready ? null : done}
        onRemove={close}
        style={styles.media}
      />
      <Button full label={main.send} onPress={send} style={styles.send} />
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  media: { height: 250, marginHorizontal: 5 },
  send: { marginTop: 12, marginHorizontal: 5 },
});
