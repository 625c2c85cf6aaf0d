import type { ReactNode } from 'react';
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BrandGround } from '../../app/ui/BrandGround';
import { KeyboardSpace } from '../../app/ui/KeyboardSpace';

interface FormPageProps {
  /** Lies over the form: the captcha. */
  over?: ReactNode;
  /** What is wrong in the form; with each news of it the fields come into view. */
  wrong?: unknown;
  children: ReactNode;
}

/** Something to fill in before one is signed in, below the title of the page. */
export function FormPage({ over, wrong, children }: FormPageProps) {
  const { top, bottom } = useSafeAreaInsets();
  const form = useRef<ScrollView>(null);
  useEffect(() => {
    if (wrong) form.current?.scrollTo({ y: 0 });
  }, [wrong]);

  return (
    <BrandGround>
      <KeyboardSpace style={styles.fill}>
        <ScrollView
          ref={form}
          keyboardShouldPersistTaps="handled"
          // Nothing scrolls behind the title.
          style={{ marginTop: top + 52 }}
          contentContainerStyle={[styles.form, { paddingBottom: bottom + 24 }]}
        >
          {children}
        </ScrollView>
      </KeyboardSpace>
      {over}
    </BrandGround>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  form: {
    flexGrow: 1,
    width: '100%',
    maxWidth: 420,
    alignSelf: 'center',
    justifyContent: 'center',
    gap: 12,
    paddingTop: 12,
    paddingHorizontal: 28,
  },
});
