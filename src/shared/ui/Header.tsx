import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Pieces } from './texts';
import { headerHeight } from './headerHeight';
import { RoundButton } from './RoundButton';
import { Text } from './Text';
import { useColors } from './theme';
import { useNarrow } from './useNarrow';
import { useTexts } from '../words/texts';

export interface HeaderProps {
  /** A text, or what stands in its place: a face with its name. */
  title?: ReactNode;
  align?: 'left' | 'center';
  /** Without the line below it; a ground of its own needs none. */
  flat?: boolean;
  /** Over the screen, without a ground unless it has one of its own. */
  clear?: boolean;
  ground?: string;
  /** Colour of the arrow and the title. */
  tint?: string;
  onBack?: () => void;
  right?: ReactNode;
}

/** The top of a screen: the way back, its title, and what can be done with it. */
export function Header({
  title,
  align = 'left',
  flat,
  clear,
  ground,
  tint,
  onBack,
  right,
}: HeaderProps) {
  const colors = useColors();
  const { back } = useTexts(Pieces);
  const { top } = useSafeAreaInsets();
  const isNarrow = useNarrow();
  const ink = tint ?? colors.secondTextColor;

  return (
    <View
      style={[
        styles.header,
        { paddingTop: top },
        { backgroundColor: ground ?? (clear ? undefined : colors.backgroundColor) },
        !clear &&
          !flat &&
          !ground && { borderBottomWidth: 1, borderBottomColor: colors.borderColor },
      ]}
    >
      <View style={styles.row}>
        {onBack ? (
          <RoundButton icon="arrow-left" label={back} size={25} color={ink} onPress={onBack} />
        ) : (
          <View style={styles.edge} />
        )}
        {title && typeof title === 'string' ? (
          <Text
            // On narrow phones a long title would end in the middle of a word.
            size={isNarrow && title.length > (right ? 14 : 19) ? 'heading' : 'screen'}
            role="heading"
            numberOfLines={1}
            maxFontSizeMultiplier={1.2}
            center={align === 'center'}
            color={ink}
            style={styles.title}
          >
            {title}
          </Text>
        ) : (
          <View style={styles.title}>{title || null}</View>
        )}
        {right ?? (align === 'center' && onBack && <View style={styles.balance} />)}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: 4 },
  row: { flexDirection: 'row', alignItems: 'center', height: headerHeight },
  edge: { width: 8 },
  title: { flex: 1, marginHorizontal: 4 },
  // As wide as the arrow, so that the title stands in the middle.
  balance: { width: 44 },
});
