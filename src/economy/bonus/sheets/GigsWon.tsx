import { StyleSheet, View } from 'react-native';
import type { SheetProps } from '../../../shared/open/names';
import { useSheet } from '../../../shared/open/openSheet';
import { DialogPanel } from '../../../shared/ui/DialogPanel';
import { inRow } from '../../../shared/ui/inRow';
import { Picture } from '../../../shared/ui/pictures/Picture';
import { Text } from '../../../shared/ui/Text';
import { Main } from '../../../shared/words/common';
import { grouped } from '../../../shared/words/counts';
import { useLanguage, useTexts } from '../../../shared/words/texts';
import { GigsBuy } from '../texts';

/** Says how many Doro the member has just got. */
export default function GigsWon({ gigsNB, title }: SheetProps<'modalGigsWon'>) {
  const { congrats } = useTexts(Main);
  const language = useLanguage();
  const { youGot } = useTexts(GigsBuy);
  const { close } = useSheet();
  return (
    <DialogPanel
      head={<Text style={styles.sticker}>🎉</Text>}
      title={title ?? congrats}
      text={youGot}
      cancel={close}
    >
      <View style={styles.won}>
        <Picture name="gigs" size={34} />
        <Text size="screen" style={styles.gigs}>{`${grouped(gigsNB, language)} Doro`}</Text>
      </View>
    </DialogPanel>
  );
}

const styles = StyleSheet.create({
  sticker: { fontSize: 48, lineHeight: 64 },
  won: { ...inRow(10), marginTop: 12, marginBottom: 8 },
  gigs: { color: 'rgb(0, 136, 196)' },
});
