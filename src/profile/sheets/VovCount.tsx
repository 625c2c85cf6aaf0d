import { StyleSheet, View } from 'react-native';
import { Face } from '../../app/ui/Face';
import { Picture } from '../../app/ui/pictures/Picture';
import { SheetPanel } from '../../app/ui/SheetPanel';
import { Text } from '../../app/ui/Text';
import { useTexts } from '../../app/ui/texts';
import type { ProfileSheets } from '../sheets';
import { Marked } from './Marked';
import * as texts from './texts';

/** How often a member was sent a Vov, and what that is. */
export default function VovCount({ user, nbVov }: ProfileSheets['modalInfosVov']) {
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
