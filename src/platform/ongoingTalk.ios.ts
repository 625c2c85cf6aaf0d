import { requireNativeModule } from 'expo';

const native = requireNativeModule<{ hear(loud: boolean | null): void }>('OngoingTalk');

/** An iPhone lets a talk go on in the background by itself, and finds every headset. */
export function showTalk(): void {}

export function hideTalk(): void {}

export const hearTalk = (loud: boolean | null): void => native.hear(loud);

export const isCalling = (): boolean => false;

export const isPhoning = (): boolean => false;

export const watchUnplugged = (_unplugged: () => void) => () => {};
