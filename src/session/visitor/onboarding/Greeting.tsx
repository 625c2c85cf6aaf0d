import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text } from '../../../shared/ui/Text';
import { fading, fadingRoom } from './fading';
import { Halo } from './Halo';

interface GreetingProps {
  /** In the halo: who or what greets. */
  picture: ReactNode;
  /** Of the halo. */
  scale: number;
  title: string;
  text: string;
  /** The way on. */
  children: ReactNode;
}

/** The first and the last page of the welcome. Where large text needs more room it scrolls, and the way on stays. */
export function Greeting({ picture, scale, title, text, children }: GreetingProps) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.page, { paddingTop: top + 32, paddingBottom: bottom + 32 }]}>
      <ScrollView
        {...fading}
        style={[fading.style, styles.words]}
        contentContainerStyle={styles.content}
      >
        <Halo scale={scale}>{picture}</Halo>
        <Text size="screen" center role="heading" style={styles.white}>
          {title}
        </Text>
        <Text size="message" center style={styles.white}>
          {text}
        </Text>
      </ScrollView>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', gap: 8, paddingHorizontal: 32 },
  words: { flexGrow: 0 },
  content: { ...fadingRoom, alignItems: 'center', gap: 16 },
  white: { color: 'white', maxWidth: 340 },
});
