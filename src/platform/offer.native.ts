/** Nobody calls the app from outside on a phone. */
export function offer(_name: string, _action: (...given: never[]) => void): void {}
