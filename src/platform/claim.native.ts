/** A phone has the app open once. */
export async function claim(_name: string): Promise<(() => void) | null> {
  return () => {};
}

export async function isClaimed(_name: string): Promise<boolean> {
  return false;
}
