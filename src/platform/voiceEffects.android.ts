import { requireNativeModule } from 'expo';
import type { Capture, Stream } from './peer.types';
import type { VoiceEffect } from './voiceEffects.types';

const native = requireNativeModule<{
  canChange: boolean;
  change(effect: VoiceEffect | null): void;
}>('VoiceEffects');

export const canChangeVoice = native.canChange;

/** The phone has one microphone for all whom the member talks to: it is changed on the way out. */
export function changeVoice(stream: Stream, effect: VoiceEffect): Capture {
  native.change(effect);
  return { stream, stop: () => native.change(null) };
}
