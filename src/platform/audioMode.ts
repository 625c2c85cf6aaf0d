import { setAudioModeAsync } from 'expo-audio';

/**
 * For phones. The app's sounds play beside the member's own music, also when the phone is muted;
 * "ear": a voice that only who holds the phone to their ear can hear.
 */
export function setAudioMode(use: 'sound' | 'microphone' | 'ear'): Promise<void> {
  return setAudioModeAsync({
    allowsRecording: use !== 'sound',
    shouldRouteThroughEarpiece: use === 'ear',
    interruptionMode: 'mixWithOthers',
    playsInSilentMode: true,
  });
}
