import { StyleSheet, View } from 'react-native';
import { useSheet } from '../../../shared/open/openSheet';
import { DialogPanel } from '../../../shared/ui/DialogPanel';
import { Picture } from '../../../shared/ui/pictures/Picture';
import { Text } from '../../../shared/ui/Text';
import { useTexts } from '../../../shared/words/texts';
import { Doro } from '../texts';

const cards = [
  ['infoGigsTitle2', 'infoGigs2', '🎁'],
  ['infoGigsTitle3', 'infoGigs3', '🎨'],
  ['infoGigsTitle4', 'infoGigs4', '👑'],
  ['infoGigsTitle5', 'infoGigs5', '😍'],
  ['infoGigsTitle6', 'infoGigs6', '🗝️'],
  ['infoGigsTitle7', 'infoGigs7', '🍀'],
] as const;

/** Greets who comes to the shop for the first time. */
export default function Welcome() {
  const texts = useTexts(Doro);
  const { close } = useSheet();
  return (
    <DialogPanel
      head={<Picture name="gigs" size={64} style={styles.coin} />}
      title={texts.infoGigs1}
      cancel={close}
    >
      <View style={styles.cards}>
        {cards.map(([title, text, sticker]) => (
          <View key={title} style={styles.card}>
            <Text style={styles.sticker}>{sticker}</Text>
            <View style={styles.words}>
              <Text size="name">{texts[title]}</Text>
              <Text color="quiet">{texts[text]}</Text>
            </View>
          </View>
        ))}
      </View>
    </DialogPanel>
  );
}

const styles = StyleSheet.create({
  coin: { marginBottom: 12 },
  cards: { alignSelf: 'stretch', marginTop: 8 },
  card: { flexDirection: 'row', gap: 12, paddingVertical: 8 },
  sticker: { fontSize: 24, lineHeight: 32 },
  words: { flex: 1, gap: 2 },
});
