import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { pushScreen } from '../open/navigation';
import { Face } from '../ui/Face';
import { Text } from '../ui/Text';
import { TouchHighlight } from '../ui/Touchable';
import { personRow } from '../ui/personRow';

interface PersonRowProps {
  id: string;
  pseudo: string;
  /** Empty: the username stands for it. */
  name: string;
  picture: string;
  /** Of their name. */
  color?: string | null;
  /** Laid over the corner of the picture. */
  mark?: ReactNode;
  disabled?: boolean;
  /** By default their profile opens. */
  onPress?: () => void;
  /** What can be done about them. */
  children: ReactNode;
}

/** Somebody of whom little is known, in a short list. For members as lists bring them: `UserRow`. */
export function PersonRow({
  id,
  pseudo,
  name,
  picture,
  color,
  mark,
  disabled,
  onPress,
  children,
}: PersonRowProps) {
  return (
    <TouchHighlight
      accessibilityLabel={pseudo}
      disabled={disabled}
      onPress={onPress ?? (() => pushScreen('Profile', { id }))}
      style={personRow}
    >
      <View>
        <Face picture={picture} size={50} />
        {mark}
      </View>
      <View style={styles.words}>
        <Text size="message" weight="semi" numberOfLines={1} style={color ? { color } : undefined}>
          {name || pseudo}
        </Text>
        <Text size="username" color="quiet" numberOfLines={1}>{`@${pseudo}`}</Text>
      </View>
      {children}
    </TouchHighlight>
  );
}

const styles = StyleSheet.create({ words: { flex: 1 } });
