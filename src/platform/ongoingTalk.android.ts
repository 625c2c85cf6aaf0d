import { requireNativeModule } from 'expo';

const native = requireNativeModule<{
  begin(title: string, text: string): void;
  end(): void;
  hear(loud: boolean | null): void;
}>('OngoingTalk');

/**
 * Without a notice of it Android silences an app that the member has left. Told once more, it also
 * covers a microphone that the member has just allowed.
 */
export const showTalk = (title: string, text: string): void => native.begin(title, text);

export const hideTalk = (): void => native.end();

/** By itself Android keeps to its loudspeaker or its ear piece, past every headset. */
export const hearTalk = (loud: boolean | null): void => native.hear(loud);
