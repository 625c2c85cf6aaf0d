import type { ReactElement } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { useSheet } from '../../shared/open/openSheet';
import { OnColor } from '../../shared/ui/OnColor';
import { Text } from '../../shared/ui/Text';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { GameButton } from './GameButton';
import type { GameLook } from './GamePlace';

interface RulesProps {
  look: GameLook;
  title: string;
  /** Paragraphs, and pictures between them. */
  children: readonly (string | ReactElement)[];
}

/** How a game is played, on its own ground. */
export function Rules({ look, title, children }: RulesProps) {
  const { close: words } = useTexts(Main);
  const { close } = useSheet();
  const { height } = useWindowDimensions();
  return (
    <Gradient
      role="dialog"
      aria-label={title}
      colors={look.ground}
      angle={180}
      style={[styles.sheet, { maxHeight: height * 0.85 }]}
    >
      <OnColor>
        <ScrollView contentContainerStyle={styles.body}>
          <Text role="heading" size="screen" center>
            {title}
          </Text>
          {children.map((part, place) =>
            typeof part === 'string' ? (
              <Text key={place} size="message" center>
                {part}
              </Text>
            ) : (
              <View key={place} style={styles.part}>
                {part}
              </View>
            ),
          )}
        </ScrollView>
        <GameButton look={look} label={words} onPress={close} />
      </OnColor>
    </Gradient>
  );
}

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
  sheet: {
    alignSelf: 'center',
    width: '92%',
    maxWidth: 420,
    gap: 16,
    padding: 20,
    borderRadius: 20,
  },
  body: { alignItems: 'center', gap: 14 },
  part: { alignSelf: 'stretch', alignItems: 'center' },
  explained: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: 14 },
  words: { flex: 1, gap: 2 },
});
