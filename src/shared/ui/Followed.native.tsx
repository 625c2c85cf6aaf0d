/*
 * Follows fingers in worklets and hands the callbacks over to the script's thread. Pan and pinch
 * run together on one shared pull, whose count of gestures tells the first start from the last
 * end, so each start needs its end. The last end calls release, which tells of a throw or a drop,
 * then of the end of the hold, and lets the view glide back to its place.
 */
import { useEffect, useState } from 'react';
import type { ViewStyle } from 'react-native';
import type {
  GestureStateManager,
  GestureTouchEvent,
  PanGestureHandlerEventPayload,
} from 'react-native-gesture-handler';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { FollowedProps, Spot } from './Followed.types';
import { brought, home, isGround, leftFree, still, thrownTo } from './Followed.types';
import { isMeant } from './secondTap';

const glide = { duration: 250, easing: Easing.bezier(0.3, 0.1, 0.2, 1) };

export function Followed(props: FollowedProps) {
  const {
    way,
    slack = still,
    stray = still,
    pinch,
    at,
    within,
    onHeld,
    onMove,
    onDrop,
    onThrown,
    onTap,
    ...rest
  } = props;
  const enabled = !rest.disabled;
  const moves = at !== undefined;
  const spot = useSharedValue(at ?? home);
  /** Where it stood when the fingers took it, how far they have brought it, and what they do. */
  const pull = useSharedValue({ from: home, by: home, gestures: 0 });
  // Counted up at each release, so that the effect below runs even if the caller left `at`
  // unchanged; without it the view would stay where it was dropped.
  const [releases, setReleases] = useState(0);
  const look = useAnimatedStyle(() => {
    if (!moves) return {};
    const { x, y, scale, turn } = spot.get();
    return {
      transform: [{ translateX: x }, { translateY: y }, { rotate: `${turn}deg` }, { scale }],
    };
  });

  // Only when the script has heard where it was left, and says where it belongs.
  useEffect(() => {
    if (at) spot.set(withTiming({ ...at }, glide));
  }, [at, releases, spot]);

  // Null stands for a tap or a gesture that was cut short: no throw and no drop, but the hold
  // still ends and the view still glides back.
  function release(left: Spot | null, to: 0 | 1 | -1) {
    if (left && to && onThrown) onThrown(to);
    else if (left) onDrop?.(left);
    onHeld?.(false);
    setReleases((now) => now + 1);
  }

  const start = () => {
    'worklet';
    const { gestures, ...now } = pull.get();
    // A second gesture joins the pull under way; taking a new start here would count the way
    // already gone twice or lose it.
    if (gestures > 0) return pull.set({ ...now, gestures: gestures + 1 });
    // Read from the shared value, so a view caught in the middle of its glide goes on from there.
    pull.set({ from: moves ? spot.get() : home, by: home, gestures: 1 });
    if (onHeld) scheduleOnRN(onHeld, true);
  };
  const move = (x: number, y: number, scale: number, left: number) => {
    'worklet';
    const { from, by: before, gestures } = pull.get();
    // Distances add up and scales multiply: 1.5 and then 1.2 make 1.8. The sum is kept without
    // `within`, so a finger that went 40 past a limit must come back 40 before the view moves
    // again.
    const by = brought(before, { x, y, scale, turn: 0 });
    pull.set({ from, by, gestures });
    spot.set(brought(from, by, within));
    if (onMove) scheduleOnRN(onMove, spot.get(), left);
  };
  const end = (isMeant: boolean, speedX = 0, speedY = 0) => {
    'worklet';
    const { from, by, gestures } = pull.get();
    pull.set({ from, by, gestures: gestures - 1 });
    if (gestures > 1) return;
    // The tap gesture reports this one itself, so it mustn't count as a drop too.
    const isTap = onTap && by.scale === 1 && Math.hypot(by.x, by.y) < stray;
    // Speed adds a tenth of a second of travel: 30 to the left at 400 a second counts as -70, past
    // the 60 that a throw needs. Once resized, it can't be thrown.
    const to = by.scale === 1 ? thrownTo(way, by.x + speedX / 10, by.y + speedY / 10) : 0;
    scheduleOnRN(release, isMeant && !isTap ? brought(from, by, within) : null, to);
  };

  const land = ({ numberOfTouches }: GestureTouchEvent, finger: GestureStateManager) => {
    'worklet';
    // Further fingers belong to the same pan, which ends only once, so they mustn't raise the
    // count.
    if (numberOfTouches > 1) return;
    start();
    finger.activate();
  };
  const leave = ({ velocityX, velocityY }: PanGestureHandlerEventPayload, isWhole: boolean) => {
    'worklet';
    end(isWhole, velocityX, velocityY);
  };

  const pan = Gesture.Pan()
    .enabled(enabled)
    .averageTouches(true)
    .onChange(({ changeX, changeY, x }) => move(changeX, changeY, 1, x));
  // With the usual slack of 8, a finger that strays 12 the other way first is left to the lists
  // around.
  const across = 1.5 * slack;
  if (way === 'anywhere') {
    // An iPhone tells neither the start nor the end of a pan that doesn't move.
    pan.manualActivation(true).onTouchesDown(land).onFinalize(leave);
  } else {
    pan.onStart(start).onEnd(leave);
    if (way === 'sideways') pan.activeOffsetX([-slack, slack]).failOffsetY([-across, across]);
    else pan.activeOffsetY(slack).failOffsetX([-across, across]);
  }
  const zoom = Gesture.Pinch()
    .enabled(enabled)
    .onStart(start)
    .onChange(({ scaleChange, focalX }) => move(0, 0, scaleChange, focalX))
    .onEnd((_, isWhole) => end(isWhole));
  const tap = Gesture.Tap()
    .enabled(enabled)
    .maxDistance(stray)
    .maxDuration(10_000)
    .onEnd(({ x }, isWhole) => {
      if (isWhole && onTap) scheduleOnRN(onTap, x);
    });

  const gestures = [pan, ...(pinch ? [zoom] : []), ...(onTap ? [tap] : [])];
  return (
    <GestureDetector gesture={Gesture.Simultaneous(...gestures)} touchAction={leftFree[way]}>
      <Animated.View
        collapsable={false}
        // What lies below isn't pressed along, nor by a second tap what has come in its place.
        onStartShouldSetResponder={(event) => {
          const takes = enabled && !isGround(props);
          if (takes) isMeant(event);
          return takes;
        }}
        {...rest}
        style={[{ touchAction: leftFree[way] } as ViewStyle, rest.style, look]}
      />
    </GestureDetector>
  );
}
