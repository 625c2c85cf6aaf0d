import { StyleSheet, View } from 'react-native';
import { Picture } from '../../shared/ui/pictures/Picture';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { Notifications } from '../texts';

/** What the member was given: one of their publications is shown to more people. */
export default function TovreBoost() {
  const { tovreBoostTitle, tovreBoostDesc } = useTexts(Notifications);
  return (
    <SheetPanel>
      <View style={styles.body}>
        <Picture name="promoteColored" size={60} />
        <Text size="dialog" center>
          {tovreBoostTitle}
        </Text>
        <Text color="quiet" center>
          {tovreBoostDesc}
        </Text>
      </View>
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: 10, paddingTop: 24, paddingBottom: 20, paddingHorizontal: 24 },
});
