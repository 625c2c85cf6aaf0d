import {
  AudioModule,
  RecordingPresets,
  getRecordingPermissionsAsync,
  requestRecordingPermissionsAsync,
} from 'expo-audio';
import { setAudioUse } from './audioMode';
import type { Microphone, Recording, RecordingProgress } from './recording';
import { recordWith } from './recording';

export function startRecording(onProgress?: (progress: RecordingProgress) => void): Recording {
  return recordWith(microphone, onProgress);
}

const microphone: Microphone = async (onProgress) => {
  if (!(await getRecordingPermissionsAsync()).granted) {
    // Whoever has closed the question, or wants to be asked every time, is asked again.
    return (await requestRecordingPermissionsAsync()).granted ? 'asked' : 'refused';
  }

  // Where there is none, the phone's sound stays as it is.
  const recorder = new AudioModule.AudioRecorder(options);
  await setAudioUse('recorder', 'microphone');
  async function close() {
    recorder.release();
    await setAudioUse('recorder', null);
  }
  try {
    await recorder.prepareToRecordAsync();
    recorder.record();
  } catch {
    await close();
    return 'failed';
  }
  const timer = setInterval(() => {
    const { durationMillis, metering = -60 } = recorder.getStatus();
    onProgress({ milliseconds: durationMillis, level: loudness(metering) });
  }, 100);

  return {
    async end() {
      clearInterval(timer);
      const milliseconds = recorder.getStatus().durationMillis;
      try {
        const { uri } = recorder;
        // Android tells no address where it was too short: nobody could play what it has written.
        const told = (await recorder.stop()) as unknown as { url?: string } | undefined;
        if (!uri || (process.env.EXPO_OS === 'android' && !told?.url)) return null;
        return { uri, name: 'vocal.m4a', type: 'audio/mp4', milliseconds };
      } finally {
        await close();
      }
    },
  };
};

const { android, ios, ...common } = RecordingPresets.HIGH_QUALITY;
const system = process.env.EXPO_OS === 'ios' ? ios : android;
const options = { ...common, ...system, isMeteringEnabled: true };

/** From decibels below full strength, of which a voice uses some sixty. */
function loudness(decibels: number): number {
  return Math.min(Math.max(1 + decibels / 60, 0), 1);
}
