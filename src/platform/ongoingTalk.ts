/** Browsers and iPhones let a talk go on in the background by themselves. */
export function showTalk(_title: string, _text: string): void {}

export function hideTalk(): void {}
