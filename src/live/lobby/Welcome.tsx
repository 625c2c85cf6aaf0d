import { StyleSheet, View } from 'react-native';
import { useSheet } from '../../shared/open/openSheet';
import { Button } from '../../shared/ui/Button';
import { disc } from '../../shared/ui/disc';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Picture } from '../../shared/ui/pictures/Picture';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { Lobby } from '../texts';

/** What live rooms are, for those who come for the first time. */
export default function Welcome() {
  const texts = useTexts(Lobby);
  const { understand } = useTexts(Main);
  const { close } = useSheet();
  const { tint } = useColors();
  const features = [
    ['earth', texts.desc2, texts.desc3],
    ['microphone', texts.desc4, texts.desc5],
    ['shield-check-outline', texts.desc6, texts.desc7],
  ] as const;

  return (
    <SheetPanel foot={<Button full kind="live" label={understand} onPress={close} />}>
      <View style={styles.page}>
        <Picture name="tovreLive" size={56} />
        <Text role="heading" size="dialog" center>
          {texts.welcome}
        </Text>
        <Text color="quiet" center>
          {texts.desc1}
        </Text>
        {features.map(([icon, title, text]) => (
          <View key={icon} style={styles.row}>
            <View style={[styles.disc, { backgroundColor: tint }]}>
              <Icon name={icon} size={24} color="mainTextColor" />
            </View>
            <View style={styles.words}>
              <Text size="name">{title}</Text>
              <Text size="username" color="quiet">
                {text}
              </Text>
            </View>
          </View>
        ))}
      </View>
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 14, paddingTop: 20, paddingHorizontal: 10 },
  row: { alignSelf: 'stretch', ...inRow(12) },
  disc: disc(44),
  words: { flex: 1 },
});
