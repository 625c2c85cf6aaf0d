import { StyleSheet, View } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { disc } from '../../shared/ui/disc';
import { Orbs } from '../../shared/ui/Orbs';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { brandGradient } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { QuestionsReceived } from './texts';

/** The way to more questions: the member's own link, put on a story. */
export function LinkBanner({ onPress }: { onPress: () => void }) {
  const texts = useTexts(QuestionsReceived);
  return (
    <Squeeze onPress={onPress} style={styles.banner}>
      <Gradient colors={brandGradient} angle={135} style={styles.ground}>
        <Orbs />
        <View style={styles.words}>
          <Text size="heading" color="white">
            {texts.receiveFriend}
          </Text>
          <Text size="username" color="white">
            {texts.receiveFriendDesc}
          </Text>
        </View>
        <View style={styles.disc}>
          <Picture name="instagram" size={24} />
        </View>
        <View style={[styles.disc, styles.second]}>
          <Picture name="snapchat" size={24} />
        </View>
      </Gradient>
    </Squeeze>
  );
}

const styles = StyleSheet.create({
  banner: { width: '95%', alignSelf: 'center', marginTop: 12, marginBottom: 8 },
  ground: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 88,
    paddingVertical: 14,
    paddingHorizontal: 16,
    borderRadius: 15,
    overflow: 'hidden',
  },
  words: { flex: 1, gap: 4, marginRight: 12 },
  disc: { ...disc(42), backgroundColor: 'white' },
  second: { marginLeft: -8 },
});
