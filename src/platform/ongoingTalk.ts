/** Browsers let a talk go on in the background by themselves. */
export function showTalk(_title: string, _text: string): void {}

export function hideTalk(): void {}

/**
 * For all around, at the ear, or (null) no longer. A headset goes before both. At the ear a phone's screen
 * goes dark and takes no touch.
 */
export function hearTalk(_loud: boolean | null): void {}

/** For Android: the phone is in a call, by telephone or in any app. */
export const isCalling = (): boolean => false;

/** For Android: the member is on the telephone. An iPhone silences a talk meanwhile by itself. */
export const isPhoning = (): boolean => false;

/**
 * For Android: the headset is gone, and what it has played would be heard by all around. An iPhone pauses that
 * by itself.
 */
export const watchUnplugged = (_unplugged: () => void) => () => {};
