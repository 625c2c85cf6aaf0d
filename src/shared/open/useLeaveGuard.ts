import { StackActions, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useLeaveQuestion } from '../../platform/useLeaveQuestion';
import { useNavigation } from './navigation';

/** Leaves this screen alone: when an answer comes, it may have gone already or lie below another. */
export const useLeave = (): (() => void) => useLeaveGuard(null);

const unfinished = new Set<string>();

/** Whether the member has begun something on this screen: what leads on from above lets it be. */
export const isUnfinished = ({ key }: { key: string }): boolean => unfinished.has(key);

/**
 * Holds a screen that the member is about to leave, by any way. `hold` asks them, and gets what
 * carries the departure out; null lets them go. `waits`: what has been begun there can be gone on with
 * later, unlike a party. The result leaves without asking; false: it had gone.
 */
export function useLeaveGuard(
  hold: ((leave: () => void) => void) | null,
  waits = true,
): () => boolean {
  const navigation = useNavigation();
  const { key: source } = useRoute();
  const state = useRef<'held' | 'free' | 'gone'>('held');
  const ask = useEffectEvent((leave: () => void) => hold?.(leave));
  const holds = hold !== null;
  const isHeld = useEffectEvent(() => holds);
  useLeaveQuestion(holds);
  useEffect(() => {
    if (!holds || !waits) return;
    unfinished.add(source);
    return () => void unfinished.delete(source);
  }, [holds, waits, source]);

  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        if (state.current !== 'held' || !isHeld()) return;
        event.preventDefault();
        ask(() => {
          state.current = 'free';
          // By name, since the sheet that asked may still lie above this screen.
          navigation.dispatch({ target: navigation.getState().key, source, ...event.data.action });
        });
      }),
    [navigation, source],
  );
  useEffect(() => {
    state.current = 'held';
    return () => {
      state.current = 'gone';
    };
  }, []);

  return () => {
    if (state.current === 'gone') return false;
    state.current = 'free';
    navigation.dispatch({ ...StackActions.pop(), target: navigation.getState().key, source });
    return true;
  };
}
