import type { ReactNode } from 'react';
import { useEffect, useRef } from 'react';
import type { ScrollView } from '../../shared/ui/Scroll';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BrandGround } from '../../shared/ui/BrandGround';
import { FormScroll } from '../../shared/ui/FormScroll';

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
      <FormScroll
        ref={form}
        // Nothing scrolls behind the title.
        style={{ marginTop: top + 52 }}
        contentContainerStyle={[styles.form, { paddingBottom: bottom + 24 }]}
      >
        {children}
      </FormScroll>
      {over}
    </BrandGround>
  );
}

const styles = StyleSheet.create({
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
