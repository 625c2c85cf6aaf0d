/** A phone may end the app without a word. */
export function useLeaveQuestion(_active: boolean): void {}
