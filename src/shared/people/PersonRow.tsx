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
  disabled?: boolean;
  /** What can be done about them. */
  children: ReactNode;
}

/** Somebody of whom little is known, in a short list. For members as lists bring them: `UserRow`. */
export function PersonRow({ id, pseudo, name, picture, disabled, children }: PersonRowProps) {
  return (
    <TouchHighlight
      accessibilityLabel={pseudo}
      disabled={disabled}
      onPress={() => pushScreen('Profile', { id })}
      style={personRow}
    >
      <Face picture={picture} size={50} />
      <View style={styles.words}>
        <Text size="message" weight="semi" numberOfLines={1}>
          {name || pseudo}
        </Text>
        <Text size="username" color="quiet" numberOfLines={1}>{`@${pseudo}`}</Text>
      </View>
      {children}
    </TouchHighlight>
  );
}

const styles = StyleSheet.create({ words: { flex: 1 } });
