import { requireNativeModule } from 'expo';
import { AppRegistry } from 'react-native';

const native = requireNativeModule<{
  begin(title: string, text: string): void;
  end(): void;
  hear(loud: boolean | null): void;
  isCalling(): boolean;
  isPhoning(): boolean;
  addListener(event: 'unplugged', ear: () => void): { remove(): void };
}>('OngoingTalk');

// As long as it runs, timers go on behind a dark screen. The phone ends it with the talk.
AppRegistry.registerHeadlessTask('talk', () => () => new Promise<void>(() => {}));

/**
 * Without a notice of it Android silences an app that the member has left. Told once more, it also
 * covers a microphone that the member has just allowed.
 */
export const showTalk = (title: string, text: string): void => native.begin(title, text);

export const hideTalk = (): void => native.end();

/** By itself Android keeps to its loudspeaker or its ear piece, past every headset. */
export const hearTalk = (loud: boolean | null): void => native.hear(loud);

export const isCalling = (): boolean => native.isCalling();

export const isPhoning = (): boolean => native.isPhoning();

export function watchUnplugged(unplugged: () => void): () => void {
  const ear = native.addListener('unplugged', unplugged);
  return () => ear.remove();
}
