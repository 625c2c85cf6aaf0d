import type { DeviceFacts, Locale } from './device.types';
import { randomId } from './random';
import { readText, writeTexts } from './storage';
import version from './version.json';

/** Which version of the app this is, as the service counts them. */
export const appBuild = version.build;

/** The same for as long as the app stays installed. */
export async function deviceId(): Promise<string> {
  const known = await readText('deviceID');
  if (known) return known;
  const id = randomId();
  await writeTexts({ deviceID: id });
  return id;
}

export const platform: DeviceFacts['platform'] = 'android';

export function deviceFacts(): DeviceFacts {
  return { maker: '', model: navigator.userAgent, system: '', buildTags: '', platform };
}

export function locale(): Locale {
  const [language = '', country = ''] = navigator.language.split('-');
  return { language, country: country.toUpperCase() };
}
