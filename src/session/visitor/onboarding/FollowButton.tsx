/*
 * Draws a button to follow somebody or something and keeps no state: the caller says whether it is
 * followed and changes that on onPress. The name read aloud stays the same in both states;
 * aria-selected tells them apart.
 */
import { StyleSheet } from 'react-native';
import { Icon } from '../../../app/ui/pictures/Icon';
import { Text } from '../../../app/ui/Text';
import { Touchable } from '../../../app/ui/Touchable';

interface FollowButtonProps {
  label: string;
  /** Who or what is followed, for the ear. */
  of: string;
  followed: boolean;
  onPress: () => void;
}

export function FollowButton({ label, of, followed, onPress }: FollowButtonProps) {
  return (
    <Touchable
      accessibilityLabel={`${label} ${of}`}
      aria-selected={followed}
      style={[styles.button, followed && styles.followed]}
      onPress={onPress}
    >
      {followed ? (
        <Icon name="check" size={20} color="white" />
      ) : (
        <Text weight="bold" style={styles.label}>
          {label}
        </Text>
      )}
    </Touchable>
  );
}

/**
 * The check with its padding needs only 20 + 28 = 48, so minWidth keeps the button from shrinking
 * to that when it replaces a short label.
 */
const styles = StyleSheet.create({
  button: {
    minWidth: 84,
    height: 44,
    paddingHorizontal: 14,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
  },
  followed: { backgroundColor: 'rgba(0,0,0,.25)' },
  label: { color: 'rgb(119,16,128)' },
});
