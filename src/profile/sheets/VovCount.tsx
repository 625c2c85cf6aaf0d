/*
 * Shows a member's face with the Vov mark on it, the number of Vov they received, and a short
 * explanation. It is display alone: user and nbVov come as props, and nothing here can be pressed
 * or changes state.
 */
import { StyleSheet, View } from 'react-native';
import { Face } from '../../shared/ui/Face';
import { Picture } from '../../shared/ui/pictures/Picture';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { Marked } from './Marked';
import * as texts from './texts';
import type { SheetProps } from '../../shared/open/names';

/** How often a member was sent a Vov, and what that is. */
export default function VovCount({ user, nbVov }: SheetProps<'modalInfosVov'>) {
  // receive is the middle of a sentence put together below as name, receive, number, "Vov": with 3
  // it reads "Léa has received 3 Vov". "Vov" stays the same for 1 and for 3, so no plural has to
  // be picked.
  const { receive, vovDesc } = useTexts(texts.VovCount);
  return (
    <SheetPanel>
      <View style={styles.body}>
        <Marked mark={<Picture name="vov" size={20} />}>
          <Face picture={user.profileImg} size={80} />
        </Marked>
        <Text size="dialog" center style={styles.title}>
          {`${user.pseudo} ${receive} ${nbVov} Vov`}
        </Text>
        <Text color="quiet" center>
          {vovDesc}
        </Text>
      </View>
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', paddingTop: 20, paddingBottom: 16, paddingHorizontal: 16 },
  title: { marginTop: 16, marginBottom: 8 },
});
