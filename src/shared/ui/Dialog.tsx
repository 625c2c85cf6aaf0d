import type { ReactNode } from 'react';
import { useEffect, useRef } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { announce } from '../../platform/announce';
import { useBackKey } from '../../platform/useBackKey';
import { useCovered } from '../../platform/useCovered';
import { Calm } from './Calm';
import { DialogPanel } from './DialogPanel';
import type { DialogPanelProps } from './DialogPanel';
import { Motion } from './Motion';
import { Covered } from './Motion.types';
import { sharedValue } from '../basics/sharedValue';
import { useSignal } from '../basics/signal';
import { sessionEnding } from '../state/signals';
import { Touchable } from './Touchable';
import type { Colors } from './theme';
import { ColorsContext, useColors } from './theme';

export interface Question extends Pick<DialogPanelProps, 'icon' | 'title' | 'text' | 'danger'> {
  /** From top to bottom: the one that is meant first, the way out last. */
  buttons: readonly string[];
  /** It can't be left without pressing a button. */
  mustAnswer?: boolean;
  /** Of a place that has its own on every theme. */
  colors?: Colors;
}

interface Asked extends Question {
  key: number;
  answer: (button: number) => void;
}

const questions = sharedValue<readonly Asked[]>([]);
let lastKey = 0;

/**
 * Asks above whatever is open and gives the position of the button pressed. Leaving the question
 * is the same as its last button.
 */
export function ask(question: Question): Promise<number> {
  return new Promise((resolve) => {
    const key = (lastKey += 1);
    const answer = (button: number) => {
      questions.set(questions.get().filter((asked) => asked.key !== key));
      resolve(button);
    };
    questions.set([...questions.get(), { ...question, key, answer }]);
  });
}

/** Only what was asked after this shows. */
const held = sharedValue(0);

/** Nothing may lie over a screen that rings: what was asked until it is answered waits until it is left. */
export function useComesFirst(rings: boolean): void {
  useEffect(() => {
    if (!rings) return;
    held.set(Infinity);
    return () => held.set(lastKey);
  }, [rings]);
  useEffect(() => held.clear, []);
}

/** A question waits for its answer. */
export const isAsking = (): boolean => questions.get().length > 0;

/** Where questions appear, one after the other, above the whole app; it stands once, at the root. */
export function Dialogs({ children }: { children: ReactNode }) {
  const after = held.useValue();
  const first = questions.useValue().find(({ key }) => key > after);
  const colors = useColors();
  const isAsked = first !== undefined;
  const screens = useCovered(isAsked);
  // What was asked of one member isn't for the next one to answer.
  useSignal(sessionEnding, () =>
    questions.get().forEach(({ buttons, answer }) => answer(buttons.length - 1)),
  );
  return (
    <>
      {/* Whoever listens to the screen must not leave the question for it. */}
      <View ref={screens} aria-hidden={isAsked} style={styles.fill}>
        <Covered value={isAsked}>{children}</Covered>
      </View>
      {first && (
        <ColorsContext value={first.colors ?? colors}>
          <Dialog {...first} key={first.key} />
        </ColorsContext>
      )}
      <Calm after={first?.key} />
    </>
  );
}

function Dialog({ buttons, mustAnswer, answer, ...panel }: Asked) {
  const colors = useColors();
  const place = useRef<View>(null);
  const last = buttons.length - 1;
  const [action, ...others] = buttons
    .slice(0, Math.max(1, last))
    .map((label, button) => ({ label, onPress: () => answer(button) }));
  const leave = () => {
    if (!mustAnswer) answer(last);
  };
  useBackKey(leave);
  // The keyboard goes away, and whoever listens to the screen hears the question.
  useEffect(() => {
    Keyboard.dismiss();
    place.current?.focus();
    // On phones the focus alone says nothing.
    announce(panel.title, true);
  }, [panel.title]);

  return (
    <View
      ref={place}
      tabIndex={-1}
      accessibilityViewIsModal
      style={[StyleSheet.absoluteFill, styles.place]}
    >
      <Motion motion="fade" style={[StyleSheet.absoluteFill, { backgroundColor: colors.veil }]}>
        <Touchable
          aria-hidden
          tabIndex={-1}
          activeOpacity={1}
          style={styles.fill}
          onPress={leave}
        />
      </Motion>
      <Motion motion="grow" style={styles.panel}>
        <DialogPanel
          {...panel}
          action={action}
          others={others}
          cancel={last > 0 ? () => answer(last) : undefined}
          cancelLabel={buttons[last]}
        />
      </Motion>
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    justifyContent: 'center',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  fill: { flex: 1 },
  panel: { flexShrink: 1, pointerEvents: 'box-none' },
});
