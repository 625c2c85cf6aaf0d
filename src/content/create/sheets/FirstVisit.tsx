import { StyleSheet, View } from 'react-native';
import { useSheet } from '../../../shared/open/openSheet';
import { useStore } from '../../../shared/state/store';
import { inRow } from '../../../shared/ui/inRow';
import { Main } from '../../../shared/words/common';
import { Button } from '../../../shared/ui/Button';
import { Picture } from '../../../shared/ui/pictures/Picture';
import type { PictureName } from '../../../shared/ui/pictures/pictures';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { Text } from '../../../shared/ui/Text';
import { useTexts } from '../../../shared/words/texts';
import { ContentCreate } from '../texts';

/** What can be done here, told once to each member. */
export default function FirstVisit() {
  const texts = useTexts(ContentCreate);
  const { understand } = useTexts(Main);
  const pseudo = useStore((state) => state.profileUpdate.userInfos.pseudo);
  const { close } = useSheet();
  const news: [PictureName, string][] = [
    ['postIcon', texts.infoContentCreate2],
    ['earthFull', texts.infoContentCreate3],
    ['colors', texts.infoContentCreate4],
    ['gigs', texts.infoContentCreate5],
  ];

  return (
    <SheetPanel foot={<Button kind="gradient" full label={understand} onPress={close} />}>
      <Text size="heading" center style={styles.title}>{`✨ ${texts.hey} ${pseudo},`}</Text>
      <Text size="username" color="quiet" center>
        {texts.infoContentCreate1}
      </Text>
      <View style={styles.news}>
        {news.map(([picture, text]) => (
          <View key={picture} style={styles.row}>
            <Picture name={picture} size={28} />
            <Text style={styles.text}>{text}</Text>
          </View>
        ))}
      </View>
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  title: { paddingTop: 16, paddingBottom: 4 },
  news: { gap: 16, paddingTop: 24, paddingBottom: 12, paddingHorizontal: 12 },
  row: inRow(16),
  text: { flex: 1 },
});
