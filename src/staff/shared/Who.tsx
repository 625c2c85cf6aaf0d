import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Face } from '../../shared/ui/Face';
import { Text } from '../../shared/ui/Text';

interface WhoProps {
  picture: string;
  name: string;
  pseudo: string;
  /** What is known in sum. */
  children: ReactNode;
}

/** Whose history it is. */
export function Who({ picture, name, pseudo, children }: WhoProps) {
  return (
    <View style={styles.who}>
      <Face picture={picture} size={80} />
      <View style={styles.words}>
        <Text size="heading" numberOfLines={2}>
          {name}
        </Text>
        <Text size="username" color="quiet">{`@${pseudo}`}</Text>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  who: { flexDirection: 'row', gap: 14, padding: 16 },
  words: { flex: 1 },
});
