/** Milliseconds that this device's clock is ahead of the service's: some are an hour wrong, or a day. */
let ahead = 0;

/** An answer names the second in which it was given. That it was on its way changes nothing. */
export function hearServiceTime(date: string | null): void {
  const now = Date.now() - Date.parse(date ?? '');
  if (Math.abs(now - ahead) > 10_000) ahead = now;
}

/** What time it is by the service's clock. */
export const serviceTime = (): number => Date.now() - ahead;
