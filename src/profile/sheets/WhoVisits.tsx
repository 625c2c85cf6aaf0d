/*
 * Draws a dialog that shows veiled faces above a question and leads on to the PremiumProfileVisit
 * screen. The pictures come in as usersPP; at most eight go to HiddenFaces, which spreads them
 * over centred rows. The dialog ends in one of two ways: cancel closes it, the coloured button
 * replaces the route.
 */
import { StyleSheet, View } from 'react-native';
import { useNavigation } from '../../shared/open/navigation';
import { useSheet } from '../../shared/open/openSheet';
import { DialogPanel } from '../../shared/ui/DialogPanel';
import { Face } from '../../shared/ui/Face';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { Gradient } from '../../platform/Gradient';
import * as texts from './texts';
import type { SheetProps } from '../../shared/open/names';

/** Members would like to know who looks at them: where that is told. */
export default function WhoVisits({ usersPP }: SheetProps<'modalSocialFollowInfosProfile'>) {
  const words = useTexts(texts.WhoVisits);
  const navigation = useNavigation();
  const { close } = useSheet();

  // With no pictures, head is false and the dialog starts at its title. The cut to eight matches
  // the 2 + 4 + 2 places of HiddenFaces, which sets no limit itself.
  return (
    <DialogPanel
      head={usersPP.length > 0 && <HiddenFaces pictures={usersPP.slice(0, 8)} />}
      title={words.whoSeeProfile}
      text={words.whoSeeProfileDesc}
      cancel={close}
    >
      <Squeeze onPress={() => navigation.replace('PremiumProfileVisit')} style={styles.button}>
        <Gradient colors={['rgb(251, 146, 0)', 'rgb(199, 0, 185)']} angle={90} style={styles.fill}>
          <Text size="button" color="white">
            {words.goSocialFollow}
          </Text>
        </Gradient>
      </Squeeze>
    </DialogPanel>
  );
}

/** Two, four and two; fewer leave the last rows out. */
function HiddenFaces({ pictures }: { pictures: string[] }) {
  // A slice past the end gives a shorter or empty row, not an error: five pictures make rows of 2,
  // 3 and 0. The last slice has no end, so a ninth picture would land in the third row if the
  // caller let it through.
  const rows = [pictures.slice(0, 2), pictures.slice(2, 6), pictures.slice(6)];
  return (
    <View style={styles.faces}>
      {rows.map((row, place) => (
        <View key={place} style={styles.row}>
          {row.map((picture, seat) => (
            <View key={seat} style={styles.face}>
              <Face picture={picture} size={42} veiled />
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

/**
 * A radius of 21 is half the face size of 42, and overflow cuts the veiled picture to that circle;
 * change the two together.
 */
const styles = StyleSheet.create({
  faces: { gap: 6, paddingBottom: 16 },
  row: { flexDirection: 'row', justifyContent: 'center', gap: 10 },
  face: { borderRadius: 21, overflow: 'hidden' },
  button: { alignSelf: 'stretch', marginTop: 20, borderRadius: 15, overflow: 'hidden' },
  fill: { height: 50, alignItems: 'center', justifyContent: 'center' },
});
