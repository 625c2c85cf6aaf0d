import { StyleSheet, View } from 'react-native';
import { useSheet } from '../../../shared/open/openSheet';
import { inRow } from '../../../shared/ui/inRow';
import { Main } from '../../../shared/words/common';
import { Button } from '../../../shared/ui/Button';
import { Icon } from '../../../shared/ui/pictures/Icon';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { Text } from '../../../shared/ui/Text';
import { useTexts } from '../../../shared/words/texts';
import { Sheets } from '../texts';

/** The first time among one's messages: what helps against those who bother. */
export default function Welcome() {
  const texts = useTexts(Sheets);
  const { understand } = useTexts(Main);
  const { close } = useSheet();
  const ways = [
    { icon: 'cancel', color: 'danger', title: texts.blocked, text: texts.badMsgDesc1 },
    { icon: 'flag', color: 'mainColor', title: texts.report, text: texts.badMsgDesc2 },
    { icon: 'lock', color: 'mainColor', title: texts.restrict, text: texts.badMsgDesc3 },
  ] as const;
  return (
    <SheetPanel
      title={texts.welcomeTitle}
      text={texts.badMsg}
      foot={<Button full label={understand} onPress={close} />}
    >
      {ways.map(({ icon, color, title, text }) => (
        <View key={icon} style={styles.way}>
          <Icon name={icon} size={32} color={color} />
          <View style={styles.words}>
            <Text size="option">{title}</Text>
            <Text size="username" color="quiet">
              {text}
            </Text>
          </View>
        </View>
      ))}
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  way: { ...inRow(14), minHeight: 60, paddingHorizontal: 5 },
  words: { flex: 1 },
});
