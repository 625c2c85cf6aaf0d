import { setAudioModeAsync } from 'expo-audio';

/** For phones. The app's sounds play beside the member's own music, also when the phone is muted. */
export function setAudioMode(use: 'sound' | 'microphone'): Promise<void> {
  return setAudioModeAsync({
    allowsRecording: use === 'microphone',
    interruptionMode: 'mixWithOthers',
    playsInSilentMode: true,
  });
}
