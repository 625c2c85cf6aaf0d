/*
 * Gives the game's screens a common frame: the theme's background, an optional ground, a bar with
 * title and close button, and the content under it. The ground is rendered first, so the bar and
 * the content are painted over it.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useNavigation } from '../../shared/open/navigation';
import { inRow } from '../../shared/ui/inRow';
import { Picture } from '../../shared/ui/pictures/Picture';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';

interface PageProps {
  /** What has happened. */
  title?: string;
  /** Behind all of it. */
  ground?: ReactNode;
  /** By default the screen before comes back. */
  onClose?: () => void;
  /**
   * Comes last in the style array, so it can override the theme's background as well as add
   * padding.
   */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A page below the game's own header: its name, and the way out. */
export function Page({ title = 'Love Game', ground, onClose, style, children }: PageProps) {
  // The inset at the top goes to the bar and not to the page, which lets the ground reach up
  // behind the status bar. With an inset of 47 the bar is padded by 51.
  const { top } = useSafeAreaInsets();
  const { close } = useTexts(Main);
  const { backgroundColor } = useColors();
  const navigation = useNavigation();
  return (
    <View style={[styles.page, { backgroundColor }, style]}>
      {ground}
      <View style={[styles.top, { paddingTop: top + 4 }]}>
        <Picture name="razaRero" size={36} />
        <Text size="screen" role="heading" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <RoundButton icon="close" label={close} onPress={onClose ?? navigation.goBack} />
      </View>
      {children}
    </View>
  );
}

/**
 * The title takes the width that is left, which keeps the close button at the far edge even when
 * the title is short.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  top: { ...inRow(10), paddingLeft: 16, paddingRight: 6 },
  title: { flex: 1 },
});
