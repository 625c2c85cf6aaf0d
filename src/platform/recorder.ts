import { blobFile } from './blobFile';
import type { Microphone, Recording, RecordingProgress } from './recording';
import { recordWith } from './recording';
import { waveFile } from './waveFile';

/** Records the member's voice into a new file. */
export function startRecording(onProgress?: (progress: RecordingProgress) => void): Recording {
  return recordWith(microphone, onProgress);
}

/** What phones record, too. Browsers that can't write it have formats that iPhones don't play. */
const format = 'audio/mp4;codecs=mp4a.40.2';

const microphone: Microphone = async (onProgress) => {
  const stream = await navigator.mediaDevices
    ?.getUserMedia({ audio: true })
    .catch((error: Error) => error.name);
  if (!stream) return 'failed';
  if (typeof stream === 'string') return stream === 'NotAllowedError' ? 'refused' : 'failed';

  const isCommon = MediaRecorder.isTypeSupported(format);
  const recorder = new MediaRecorder(stream, isCommon ? { mimeType: format } : {});
  const parts: Blob[] = [];
  // It also ends by itself: the microphone is pulled out, or taken back.
  const stopped = new Promise((resolve) => (recorder.onstop = resolve));
  recorder.ondataavailable = ({ data }) => parts.push(data);
  recorder.start();
  const start = performance.now();
  const elapsed = () => Math.round(performance.now() - start);
  const stopMeasuring = measure(stream, (level) => onProgress({ milliseconds: elapsed(), level }));

  return {
    async end() {
      const milliseconds = elapsed();
      stopMeasuring();
      if (recorder.state !== 'inactive') recorder.stop();
      await stopped;
      stream.getTracks().forEach((track) => track.stop());
      const clip = isCommon
        ? blobFile(new Blob(parts, { type: 'audio/mp4' }), 'vocal.m4a')
        : blobFile(await waveFile(new Blob(parts)), 'vocal.wav');
      return { ...clip, milliseconds };
    },
  };
};

/** Tells ten times a second how loud the microphone hears. */
function measure(stream: MediaStream, tell: (level: number) => void): () => void {
  const context = new AudioContext();
  const analyser = context.createAnalyser();
  context.createMediaStreamSource(stream).connect(analyser);
  const wave = new Uint8Array(analyser.fftSize);
  const timer = setInterval(() => {
    analyser.getByteTimeDomainData(wave);
    tell(Math.max(...wave) / 128 - 1);
  }, 100);
  return () => {
    clearInterval(timer);
    void context.close();
  };
}
