import { StyleSheet, View } from 'react-native';
import { disc } from '../../shared/ui/disc';
import { Motion } from '../../shared/ui/Motion';
import type { IconProps } from '../../shared/ui/pictures/Icon';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';

interface CallButtonProps {
  icon: IconProps['name'];
  label: string;
  look: keyof typeof grounds;
  /** Says below what it does. */
  worded?: boolean;
  /** Like a bell: it waits for the member. */
  rings?: boolean;
  /** For something that is on or off. */
  selected?: boolean;
  onPress: () => void;
}

/** What a call is steered with. */
export function CallButton({
  icon,
  label,
  look,
  worded,
  rings,
  selected,
  onPress,
}: CallButtonProps) {
  const isMain = look === 'end' || look === 'answer';
  const size = isMain ? 70 : 50;
  const ink = look === 'cut' ? 'rgb(58,0,70)' : 'white';
  const sign = <Icon name={icon} size={isMain ? 34 : 26} color={ink} />;
  return (
    <View style={styles.button}>
      <Squeeze
        accessibilityLabel={label}
        aria-pressed={selected}
        onPress={onPress}
        style={[disc(size), { backgroundColor: grounds[look] }]}
      >
        {rings ? <Motion motion="ring">{sign}</Motion> : sign}
      </Squeeze>
      {worded && (
        <Text weight="semi" aria-hidden>
          {label}
        </Text>
      )}
    </View>
  );
}

const grounds = {
  end: 'rgb(206,106,107)',
  answer: 'rgb(45,215,146)',
  live: 'rgba(255,255,255,.24)',
  cut: 'white',
};

const styles = StyleSheet.create({
  button: { alignItems: 'center', gap: 10 },
});
