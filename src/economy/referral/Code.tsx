import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { disc } from '../../shared/ui/disc';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { isDark, useColors } from '../../shared/ui/theme';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { CodeCard } from './CodeCard';
import { deepPink } from './records';
import { shareCode } from './shareCode';
import { Referral } from './texts';

const steps = [
  ['account-plus', 'step1'],
  ['check-decagram', 'step2'],
  ['gift', 'step3'],
] as const;

/** What a friend who comes with the code brings to both. */
export function Code({ code }: { code: string }) {
  const texts = useTexts(Referral);
  const { month } = useTexts(Main);
  const colors = useColors();
  const { bottom } = useSafeAreaInsets();
  const ink = isDark(colors) ? 'white' : deepPink;
  const tile = [
    styles.tile,
    {
      borderColor: colors.borderColor,
      backgroundColor: colors.backgroundContent,
      boxShadow: isDark(colors) ? colors.raisedShadow : colors.cardShadow,
    },
  ];

  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + 24 }]}>
      <Text size="dialog" color={ink}>
        {texts.referFriend}
      </Text>
      <Text color="quiet">{texts.referFriendDesc}</Text>
      <View style={styles.rewards}>
        <View style={tile}>
          <Picture name="gigs" size={46} />
          <Text size="heading" center>
            500 Doro
          </Text>
        </View>
        <View style={tile}>
          <Picture name="premium" size={46} />
          <Text size="heading" center>{`Premium 1 ${month}`}</Text>
        </View>
      </View>
      <CodeCard code={code} onShare={() => void shareCode(code)} />
      <View style={styles.steps}>
        <View style={[styles.line, { backgroundColor: ink }]} />
        {steps.map(([icon, text]) => (
          <View key={icon} style={styles.step}>
            <View style={[styles.disc, { backgroundColor: colors.backgroundColor }]}>
              <View style={[styles.pale, { backgroundColor: ink }]} />
              <Icon name={icon} size={24} color={ink as 'white'} />
            </View>
            <Text size="counter" center>
              {texts[text]}
            </Text>
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { width: '100%', maxWidth: 380, alignSelf: 'center', gap: 4, padding: 24 },
  rewards: { flexDirection: 'row', gap: 12, marginTop: 12, marginBottom: 20 },
  tile: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 112,
    padding: 8,
    borderWidth: 1,
    borderRadius: 15,
  },
  steps: { flexDirection: 'row', gap: 8, marginTop: 24 },
  line: { position: 'absolute', left: '16%', right: '16%', top: 21, height: 2, opacity: 0.24 },
  step: { flex: 1, alignItems: 'center', gap: 8 },
  disc: disc(44),
  pale: { ...StyleSheet.absoluteFill, borderRadius: 22, opacity: 0.12 },
});
