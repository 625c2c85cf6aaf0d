import type { ReactNode } from 'react';
import { useEffect, useRef } from 'react';
import type { ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useNavigation } from '../../shared/open/navigation';
import { inRow } from '../../shared/ui/inRow';
import { Main } from '../../shared/words/common';
import { Gradient } from '../../platform/Gradient';
import { KeyboardSpace } from '../../shared/ui/KeyboardSpace';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Spinner } from '../../shared/ui/Spinner';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';

interface WritingFrameProps {
  title: string;
  /** Between the title and the button. */
  top?: ReactNode;
  publish: { label: string; ready: boolean; busy: boolean; onPress: () => void };
  /** Stays above the keyboard. */
  tools?: ReactNode;
  /** How much was added below the text: the last of it is brought into sight. */
  added?: number;
  children: ReactNode;
}

/** A page to write on: the way out, the way to publish, and tools at hand. */
export function WritingFrame({
  title,
  top,
  publish,
  tools,
  added = 0,
  children,
}: WritingFrameProps) {
  const colors = useColors();
  const insets = useSafeAreaInsets();
  const { close } = useTexts(Main);
  const navigation = useNavigation();
  const page = useRef<ScrollView>(null);
  useEffect(() => {
    if (!added) return;
    const drawn = setTimeout(() => page.current?.scrollToEnd({ animated: true }), 100);
    return () => clearTimeout(drawn);
  }, [added]);

  return (
    <KeyboardSpace style={[styles.fill, { backgroundColor: colors.backgroundColor }]}>
      <View style={[styles.top, { paddingTop: insets.top }]}>
        <RoundButton
          icon="close"
          label={close}
          color={colors.secondTextColor}
          onPress={() => navigation.goBack()}
        />
        <Text size="heading" role="heading" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {top}
        <PublishButton {...publish} />
      </View>
      <ScrollView
        ref={page}
        keyboardDismissMode="interactive"
        style={styles.page}
        contentContainerStyle={styles.body}
      >
        {children}
      </ScrollView>
      <View style={{ paddingBottom: insets.bottom }}>{tools}</View>
    </KeyboardSpace>
  );
}

/** Pale until there is something to publish, but it always tells what is missing. */
function PublishButton({ label, ready, busy, onPress }: WritingFrameProps['publish']) {
  return (
    <Squeeze
      aria-busy={busy}
      accessibilityLabel={label}
      disabled={busy}
      onPress={onPress}
      style={[styles.publish, !ready && styles.pale]}
    >
      <Gradient colors={publishGradient} angle={90} style={styles.ground}>
        {busy ? (
          <Spinner size={22} color="white" />
        ) : (
          <Text size="name" color="white">
            {label}
          </Text>
        )}
      </Gradient>
    </Squeeze>
  );
}

const publishGradient = ['rgb(64, 0, 93)', 'rgb(249, 0, 102)'] as const;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // A field that is written in stands whole above the keyboard.
  page: { flex: 1, scrollPaddingBottom: 24 } as ViewStyle,
  top: { ...inRow(4), paddingLeft: 4, paddingRight: 12 },
  title: { flex: 1 },
  body: { flexGrow: 1, paddingTop: 12, paddingBottom: 24 },
  publish: { marginVertical: 6 },
  pale: { opacity: 0.7 },
  ground: {
    width: 95,
    height: 40,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
