import type { StackActionType } from '@react-navigation/native';
import { StackActions, useIsFocused, useRoute } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Suspense, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Blur } from '../../platform/Blur';
import { useBackKey } from '../../platform/useBackKey';
import { useNavigation } from '../open/navigation';
import { dispatch, getState } from '../state/store';
import { Main } from '../words/common';
import { KeyboardSpace } from '../ui/KeyboardSpace';
import { Moving } from '../ui/Moving';
import { Touchable } from '../ui/Touchable';
import { useColors } from '../ui/theme';
import { useTexts } from '../words/texts';
import type { OpenSheet } from '../open/openSheet';
import { sheetClosing, SheetContext, sheetHeld } from '../open/openSheet';
import { useSignal } from '../basics/signal';
import type { SheetLook } from '../open/feature';

const rising = 250;
const leaving = 150;
/** So long after the tap that opened or closed a sheet, a second one still belongs to the first. */
const doubleTap = 300;
const darkVeil = 'rgba(26,6,36,.62)';

type SheetGroundProps = Omit<SheetLook, 'popupNumber'> & {
  children: ReactNode;
};

/**
 * What a sheet stands on: the ground behind it, its way in and out, and the guard that keeps it
 * open while a request made for it runs.
 */
export function SheetGround({
  position,
  animation,
  dismissOnTouchBack,
  dark,
  children,
}: SheetGroundProps) {
  const colors = useColors();
  const { close: closeLabel } = useTexts(Main);
  const { leaves, close, replace } = useLeaving();

  return (
    <View accessibilityViewIsModal style={styles.fill}>
      <WayBack onPress={close} />
      <Entering away={leaves} style={StyleSheet.absoluteFill}>
        <Touchable
          accessibilityLabel={closeLabel}
          disabled={dismissOnTouchBack === false}
          activeOpacity={1}
          style={styles.fill}
          onPress={close}
        >
          <Blur style={[styles.fill, { backgroundColor: dark ? darkVeil : colors.veil }]} />
        </Touchable>
      </Entering>
      <KeyboardSpace style={[styles.fill, styles[position]]}>
        <SheetContext value={{ close, replace }}>
          <Suspense fallback={null}>
            {children && (
              <Entering
                away={leaves}
                from={animation === 'fade' ? { scale: 0.7 } : { translateY: 150 }}
                style={styles.panel}
              >
                {children}
              </Entering>
            )}
          </Suspense>
        </SheetContext>
      </KeyboardSpace>
    </View>
  );
}

/** It stands before the sheet's body, which may hear the key in its place. */
function WayBack({ onPress }: { onPress: () => void }) {
  useBackKey(onPress, useIsFocused());
  return null;
}

/** `leaves` once the sheet is on its way out. Every removal comes here, whoever asks for it. */
function useLeaving(): OpenSheet & { leaves: boolean } {
  const navigation = useNavigation();
  const { key: source } = useRoute();
  const [leaves, setLeaves] = useState(false);
  const gone = useRef(false);

  // By name: by now something else may lie above the sheet, which is to stay.
  const leaveBy = (action: object) =>
    navigation.dispatch({
      target: navigation.getState().key,
      ...action,
      source,
    } as StackActionType);
  const close = () => {
    // The second of two taps must not undo what the first one asked for.
    if (!leaves) leaveBy(StackActions.pop());
  };
  const carryOut = useEffectEvent(leaveBy);

  useEffect(() => {
    let end: ReturnType<typeof setTimeout>;
    const unwatch = navigation.addListener('beforeRemove', (event) => {
      if (gone.current) return;
      event.preventDefault();
      if (getState().mainReducer.isLoadingRequestModal) return sheetHeld.send();
      setLeaves(true);
      clearTimeout(end);
      const { action } = event.data;
      const then = () => {
        gone.current = true;
        carryOut(action);
      };
      end = setTimeout(then, action.type === 'POP' ? doubleTap : leaving);
    });
    return () => {
      unwatch();
      clearTimeout(end);
    };
  }, [navigation]);

  // What an earlier sheet waited for isn't this one's, nor this one's the next's. Before the body's
  // own effects, which may send a request already.
  useLayoutEffect(() => {
    endWait();
    return endWait;
  }, []);

  /** Of two sheets the request was made for the upper one. */
  const isTopSheet = () =>
    navigation.getState().routes.findLast(({ name }) => name === 'Modal')?.key === source;
  useSignal(sheetClosing, () => {
    if (isTopSheet()) close();
  });

  return {
    leaves,
    close,
    replace: (modalType, ...[params]) =>
      leaveBy(StackActions.replace('Modal', { modalType, params })),
  };
}

function endWait(): void {
  if (getState().mainReducer.isLoadingRequestModal) {
    dispatch({ type: 'SET_STATUS_MODAL_REQUEST', value: false });
  }
}

interface EnteringProps {
  away: boolean;
  from?: { scale: number } | { translateY: number };
  style: object;
  children: ReactNode;
}

/**
 * Comes in when it is first drawn and leaves the same way. It hears nobody before it stands, nor the
 * second of two taps: that one must neither close what the first has opened nor do its work twice.
 */
function Entering({ away, from, style, children }: EnteringProps) {
  const [stage, setStage] = useState<'coming' | 'here' | 'settled'>('coming');
  useEffect(() => {
    let end: ReturnType<typeof setTimeout>;
    // A slow phone draws the first frame late.
    const frame = requestAnimationFrame(() => {
      setStage('here');
      end = setTimeout(setStage, doubleTap, 'settled');
    });
    return () => {
      cancelAnimationFrame(frame);
      clearTimeout(end);
    };
  }, []);
  const isHere = stage !== 'coming';
  const shown = isHere && !away;
  const still = from && ('scale' in from ? { scale: 1 } : { translateY: 0 });
  return (
    <Moving
      over={isHere ? (away ? leaving : rising) : 0}
      pace="springy"
      style={[
        style,
        { opacity: shown ? 1 : 0 },
        from && { transform: [(shown ? still : from) as { scale: number }] },
        (away || stage !== 'settled') && styles.deaf,
      ]}
    >
      {children}
    </Moving>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  bottom: { justifyContent: 'flex-end', pointerEvents: 'box-none' },
  center: { justifyContent: 'center', pointerEvents: 'box-none' },
  panel: { flexShrink: 1, pointerEvents: 'box-none' },
  deaf: { pointerEvents: 'none' },
});
