import { useEffect } from 'react';
import type { ViewStyle } from 'react-native';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { wantsCalm } from '../../platform/reducedMotion';
import { sendToAll } from '../../shared/ask/appSocket';
import { useSteps } from '../../shared/basics/useSteps';
import { session } from '../../shared/net/session';
import { useTabInFront } from '../../shared/open/useInFront';
import { getState } from '../../shared/state/store';
import { Face } from '../../shared/ui/Face';
import { Motion } from '../../shared/ui/Motion';
import { Picture } from '../../shared/ui/pictures/Picture';
import { playSound } from '../../shared/ui/sounds';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import type { FallingGift } from './falling';
import { fallingGift, reachedFor } from './falling';
import { FallingGifts } from './texts';

// Here, so that whoever catches one has all the code for it already.
export { tellCaught } from './catchGift';

/** It is out of sight after so many milliseconds. */
const falls = 10_000;

/** A gift falls and sways over the feed. Once it is caught it stops, and shows by whom. */
export default function InTheAir({ gift }: { gift: FallingGift }) {
  const texts = useTexts(FallingGifts);
  const { width } = useWindowDimensions();
  const { type, value, position, winner } = gift;
  const isGigs = type === 'gigs';
  const label = isGigs ? String(value) : texts.chest;
  const isCaught = winner !== null;
  const farthest = width / 2 - 50;
  const pause = isCaught && (paused as ViewStyle);
  // Elsewhere it falls on, out of sight and reach.
  const isElsewhere = (useTabInFront() ?? 'Home') !== 'Home';

  useEffect(() => playSound('tovrenoel_sound_gift'), []);
  useEffect(() => {
    if (isCaught) return;
    const wait = setTimeout(() => fallingGift.set(null), falls);
    return () => clearTimeout(wait);
  }, [isCaught]);

  function reach() {
    const { pseudo, profile_img: profileImg } = getState().profileUpdate.userInfos;
    reachedFor.set(gift.id);
    sendToAll('christmas_gift', { idUser: session.idUserSession, pseudo, profileImg });
  }

  return (
    <View aria-hidden={isElsewhere} style={[styles.sky, isElsewhere && styles.away]}>
      <Motion motion="sink" style={[styles.way, wantsCalm() ? styles.calm : styles.gone, pause]}>
        <Motion
          motion="sway"
          style={[styles.gift, { left: Math.max(-farthest, Math.min(farthest, position)) }, pause]}
        >
          <Squeeze
            accessibilityLabel={`${texts.catch} : ${label}`}
            hitSlop={12}
            onPress={reach}
            style={styles.touch}
          >
            {isCaught ? (
              <Winner picture={winner} />
            ) : (
              <>
                <Text size="username" weight="bold" style={styles.label}>
                  {label}
                </Text>
                <Picture name={isGigs ? 'gigs' : 'chestIcons/4_closed'} size={34} />
              </>
            )}
          </Squeeze>
        </Motion>
      </Motion>
    </View>
  );
}

/** Their face shows, and then it is over. */
const moments = [800, 3300];

function Winner({ picture }: { picture: string }) {
  const step = useSteps(moments);
  useEffect(() => {
    if (step === moments.length) fallingGift.set(null);
  }, [step]);
  return (
    step > 0 && (
      <Motion motion="grow">
        <Face picture={picture} size={35} />
      </Motion>
    )
  );
}

const paused = { animationPlayState: 'paused' };

const styles = StyleSheet.create({
  sky: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'box-none' } as object,
  away: { transform: [{ translateX: 10_000 }] },
  // Higher than the screen by the gift itself, which begins above it.
  way: {
    position: 'absolute',
    top: -100,
    bottom: 0,
    left: 0,
    right: 0,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  gone: { transform: [{ translateY: '100%' }] },
  calm: { top: '30%' },
  gift: { pointerEvents: 'box-none' },
  touch: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 56,
    minHeight: 62,
    paddingHorizontal: 8,
    borderRadius: 15,
    backgroundColor: 'white',
    boxShadow: '0px 6px 16px rgba(64,0,93,.2)',
  },
  label: { color: '#0367ca' },
});
