import { StyleSheet, View } from 'react-native';
import { useStore } from '../../../shared/state/store';
import { Face } from '../../../shared/ui/Face';
import { Picture } from '../../../shared/ui/pictures/Picture';
import { Text } from '../../../shared/ui/Text';

/** The member's answer, and whose app it was given in. */
export function GivenAnswer({ text }: { text: string }) {
  const { profile_img } = useStore(({ profileUpdate }) => profileUpdate.userInfos);
  return (
    <>
      <View style={styles.answer}>
        <Face picture={profile_img} size={33} />
        <Text size="message" weight="semi" style={styles.text}>
          {text}
        </Text>
      </View>
      <View style={styles.brand}>
        <Picture name="logoNoBorder" size={18} />
        <Text size="option" color="white">
          Rozider
        </Text>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  answer: {
    flexDirection: 'row',
    gap: 10,
    marginTop: 12,
    padding: 12,
    borderRadius: 20,
    backgroundColor: 'rgba(0,0,0,.25)',
  },
  text: { flex: 1, paddingVertical: 6, color: 'white' },
  brand: { flexDirection: 'row', justifyContent: 'center', gap: 6, marginTop: 14 },
});
