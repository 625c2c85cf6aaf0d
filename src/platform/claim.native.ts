/** A phone has the app open once. */
export async function claim(_name: string): Promise<(() => void) | null> {
  return () => {};
}
