/** A phone has all its code at hand. */
export async function takeNewVersion(): Promise<boolean> {
  return false;
}
