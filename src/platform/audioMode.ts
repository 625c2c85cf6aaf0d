import { setAudioModeAsync } from 'expo-audio';
import { watchFront } from './appState';
import { hearTalk, isCalling } from './ongoingTalk';

/** "ear": a voice that only who holds the phone to their ear can hear. */
type Use = 'microphone' | 'ear';

/**
 * Who needs the microphone. A voice that is recorded during a call leaves the call as it was. `live` is one by
 * the room engine, which finds its own way on Android.
 */
const uses: Record<'talk' | 'live' | 'recorder', Use | null> = {
  talk: null,
  live: null,
  recorder: null,
};
const used = () => uses.talk ?? uses.live ?? uses.recorder;

/** For phones: from now on, or (null) no longer. */
export function setAudioUse(by: keyof typeof uses, use: Use | null): Promise<void> {
  uses[by] = use;
  return apply();
}

let renewing: ReturnType<typeof setTimeout> | undefined;
let isSet = false;

/**
 * An iPhone gives its sound to whatever begins last: a film would close the microphone of a talk, and
 * the first voice of a talk is heard at the ear alone, as it is after a call by telephone.
 */
export function renewAudioUse(): void {
  clearTimeout(renewing);
  if (used() || !isSet) renewing = setTimeout(() => void apply(), 300);
}

let games = 0;

/** Until the function that it returns is called, a muted iPhone keeps the sounds of a game to itself. */
export function muteWithPhone(): () => void {
  games += 1;
  void apply();
  return () => {
    games -= 1;
    void apply();
  };
}

/** The app's sounds play beside the member's own music, and those that they ask for on a muted phone, too. */
async function apply(): Promise<void> {
  const use = used();
  try {
    hearTalk(uses.talk && uses.talk === 'microphone');
    // Android needs it once, and turns its loudspeaker on each time: all around would hear a call, also another app's.
    if (process.env.EXPO_OS === 'android' && (isSet || uses.talk || isCalling())) return;
    await setAudioModeAsync({
      allowsRecording: use !== null,
      shouldRouteThroughEarpiece: use === 'ear',
      interruptionMode: 'mixWithOthers',
      playsInSilentMode: use !== null || games === 0 || process.env.EXPO_OS === 'android',
    });
    isSet = true;
  } catch {
    // While somebody rings, an iPhone keeps its sound to itself.
  }
}

void apply();
watchFront((front) => {
  if (front) renewAudioUse();
});
