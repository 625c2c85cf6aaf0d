import { StyleSheet, View } from 'react-native';
import { inRow } from '../../shared/ui/inRow';
import { Orbs } from '../../shared/ui/Orbs';
import type { PictureName } from '../../shared/ui/pictures/pictures';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { isDark, useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { deepPink, pink } from './records';
import { Referral } from './texts';

const apps: readonly PictureName[] = [
  'socialIcons/snapchat',
  'socialIcons/messenger',
  'socialIcons/instagram',
  'socialIcons/twitter',
];

/** The member's code; a touch shares it. */
export function CodeCard({ code, onShare }: { code: string; onShare: () => void }) {
  const texts = useTexts(Referral);
  const colors = useColors();
  const ink = isDark(colors) ? 'white' : deepPink;
  return (
    <Squeeze
      accessibilityLabel={`${texts.yourCode} ${code}, ${texts.share2}`}
      onPress={onShare}
      style={styles.card}
    >
      <View style={styles.top}>
        <Orbs />
        <Text color="white">{texts.yourCode}</Text>
        <Text style={styles.code}>{code}</Text>
      </View>
      <View style={[styles.foot, { backgroundColor: colors.borderColor }]}>
        <Text size="button" color={ink}>
          {texts.share2}
        </Text>
        {apps.map((app) => (
          <Picture key={app} name={app} size={18} color={ink as 'white'} />
        ))}
      </View>
    </Squeeze>
  );
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    width: 270,
    maxWidth: '100%',
    borderRadius: 15,
    overflow: 'hidden',
    boxShadow: '0px 8px 24px rgba(255,34,76,.28)',
  },
  top: {
    minHeight: 84,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 10,
    backgroundColor: pink,
    overflow: 'hidden',
  },
  code: {
    color: 'white',
    fontFamily: 'SignikaNegative-Bold',
    fontSize: 23,
    lineHeight: 30,
    letterSpacing: 2,
  },
  foot: { ...inRow(12), justifyContent: 'center', minHeight: 50 },
});
