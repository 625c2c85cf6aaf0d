import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { pushScreen } from '../open/navigation';
import { Face } from '../ui/Face';
import { Text } from '../ui/Text';
import { personRow } from '../ui/personRow';
import { Ground } from '../ui/Light';
import { nameInk } from '../ui/legible';
import { useColors } from '../ui/theme';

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
  color = null,
  mark,
  disabled,
  onPress,
  children,
}: PersonRowProps) {
  const colors = useColors();
  return (
    <Ground
      label={pseudo}
      onPress={disabled ? undefined : (onPress ?? (() => pushScreen('Profile', { id })))}
      style={personRow}
    >
      <View>
        <Face picture={picture} size={50} />
        {mark}
      </View>
      <View style={styles.words}>
        <Text
          size="message"
          weight="semi"
          numberOfLines={1}
          style={{ color: nameInk(color, colors) }}
        >
          {name || pseudo}
        </Text>
        <Text size="username" color="quiet" numberOfLines={1}>{`@${pseudo}`}</Text>
      </View>
      {children}
    </Ground>
  );
}

const styles = StyleSheet.create({ words: { flex: 1 } });
