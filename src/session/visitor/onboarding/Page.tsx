import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ScrollView } from '../../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { inRow } from '../../../shared/ui/inRow';
import { KeyboardSpace } from '../../../shared/ui/KeyboardSpace';
import { Icon } from '../../../shared/ui/pictures/Icon';
import { Spinner } from '../../../shared/ui/Spinner';
import { Text } from '../../../shared/ui/Text';
import { Touchable } from '../../../shared/ui/Touchable';
import { useTexts } from '../../../shared/words/texts';
import { UserNew } from '../texts';
import { fading, fadingRoom } from './fading';

interface PageProps {
  title: string;
  text?: string;
  /** Goes on without an answer. */
  onSkip?: () => void;
  /** Missing where the answer itself leads on. */
  onNext?: () => void;
  disabled?: boolean;
  busy?: boolean;
  /** In place of these two ways on. */
  footer?: ReactNode;
  /** What it holds scrolls by itself. */
  still?: boolean;
  children: ReactNode;
}

/** One question of the welcome, and the way on. */
export function Page({
  title,
  text,
  onSkip,
  onNext,
  disabled,
  busy,
  footer,
  still,
  children,
}: PageProps) {
  const words = useTexts(UserNew);
  const { top, bottom } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  // Every title stands at the same height, so that none jumps from page to page.
  const head = height < 700 ? 32 : 64;
  const heading = (
    <View style={styles.heading}>
      <Text size="screen" center role="heading" color="white">
        {title}
      </Text>
      {text && (
        <Text size="username" weight="semi" center color="white" style={styles.text}>
          {text}
        </Text>
      )}
    </View>
  );

  return (
    <KeyboardSpace style={[styles.page, { paddingTop: top, paddingBottom: bottom + 40 }]}>
      {still ? (
        <>
          <View style={[styles.head, { paddingTop: head }]}>{heading}</View>
          <View style={styles.fill}>{children}</View>
        </>
      ) : (
        <ScrollView {...fading} contentContainerStyle={[styles.content, { paddingTop: head }]}>
          {heading}
          {children}
        </ScrollView>
      )}
      <View style={styles.footer}>
        {footer ?? (
          <>
            {onSkip ? (
              <Touchable style={[styles.button, styles.skip]} onPress={onSkip}>
                <Text size="message" weight="semi" color="white">
                  {words.ignore}
                </Text>
              </Touchable>
            ) : (
              <View />
            )}
            {busy ? (
              <Spinner color="white" />
            ) : (
              onNext && (
                <Touchable
                  style={[styles.button, styles.next, disabled && styles.disabled]}
                  disabled={disabled}
                  onPress={onNext}
                >
                  <Text size="heading" color="white">
                    {words.next}
                  </Text>
                  <Icon name="chevron-right" size={24} color="white" />
                </Touchable>
              )
            )}
          </>
        )}
      </View>
    </KeyboardSpace>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, width: '100%', maxWidth: 480, alignSelf: 'center' },
  fill: { flex: 1 },
  content: { ...fadingRoom, gap: 20, paddingHorizontal: 28 },
  head: { paddingBottom: 20 },
  heading: { alignItems: 'center', paddingHorizontal: 24 },
  text: { marginTop: 6, maxWidth: 280, opacity: 0.92 },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 62,
    paddingHorizontal: 24,
  },
  button: { ...inRow(6), height: 50, paddingHorizontal: 20, borderRadius: 25 },
  skip: { backgroundColor: 'rgba(64,0,93,.2)' },
  next: { paddingLeft: 26, backgroundColor: 'rgba(0,0,0,.3)' },
  disabled: { opacity: 0.4 },
});
