/** Starts the app anew, as if it had been closed and opened. */
export async function restart(): Promise<void> {
  location.reload();
}
