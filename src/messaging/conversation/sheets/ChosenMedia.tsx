import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { compressVideo } from '../../../platform/media';
import { AttachedMedia } from '../../../shared/media/Attached';
import { isVideo } from '../../../shared/media/sentFiles';
import type { SheetProps } from '../../../shared/open/names';
import { useSheet } from '../../../shared/open/openSheet';
import { Button } from '../../../shared/ui/Button';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { showToast } from '../../../shared/ui/Toast';
import { Main } from '../../../shared/words/common';
import { useTexts } from '../../../shared/words/texts';
import { MessagesContent } from '../texts';

/** A photo or a video, looked at once more before it goes. */
export default function ChosenMedia({ media, onSend }: SheetProps<'modalMediaChooseMessages'>) {
  const texts = useTexts(MessagesContent);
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
    <SheetPanel title={texts.mediaSend} text={texts.mediaSendConfirm}>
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
