import type { Capture, Stream } from './peer.types';
import type { VoiceEffect } from './voiceEffects.types';

/** An iPhone's engine sends a voice as the microphone hears it. */
export const canChangeVoice = false;

export const changeVoice = (stream: Stream, _: VoiceEffect): Capture => ({ stream, stop() {} });
