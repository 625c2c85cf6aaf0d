import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { inRow } from '../../shared/ui/inRow';
import { Text } from '../../shared/ui/Text';

/** Above paragraphs that belong together. */
export const Heading = ({ children }: { children: string }) => (
  <Text role="heading" size="heading" center>
    {children}
  </Text>
);

/** A thing of the game: its picture, its name and what it does. */
export function Explained({
  picture,
  name,
  text,
}: {
  picture: ReactElement;
  name: string;
  text: string;
}) {
  return (
    <View style={styles.explained}>
      {picture}
      <View style={styles.words}>
        <Text size="heading">{name}</Text>
        <Text>{text}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  explained: { alignSelf: 'stretch', ...inRow(14) },
  words: { flex: 1, gap: 2 },
});
