import type { IceServer } from '../../platform/peer.types';
import { settings } from '../../platform/settings';
import { mustList, record, text, there } from '../net/shapes';

const Servers = mustList(
  record({
    urls: there((urls) => (Array.isArray(urls) ? urls.map(String) : text(urls) || undefined)),
    username: text,
    credential: text,
  }),
);

let servers: IceServer[] = settings.stunServers.map((urls) => ({ urls }));

/**
 * What helps two devices to find each other. Without any in the settings, only devices on one
 * network do.
 */
export const iceServers = (): IceServer[] => servers;

/** The TURN provider's own serve for a while only: asked for before each call. */
export async function renewIceServers(): Promise<void> {
  const { turnURL, turnKey } = settings;
  if (!turnURL) return;
  try {
    const query = new URLSearchParams({ apiKey: turnKey });
    const answer = await fetch(`${turnURL}/api/v1/turn/credentials?${query}`);
    const renewed = Servers(await answer.json());
    if (renewed?.length) servers = renewed;
  } catch {
    // Those of the last call may still be valid.
  }
}
