import { applicationId } from 'expo-application';
import { openLink } from './browser';

export async function openStorePage(): Promise<boolean> {
  if (process.env.EXPO_OS === 'ios') return openLink(await appStorePage());
  const page = `details?id=${applicationId}`;
  const isOpen = await openLink(`market://${page}`);
  // A phone without the store's app still has its pages.
  return isOpen || openLink(`https://play.google.com/store/apps/${page}`);
}

export const update = openStorePage;

/**
 * The App Store knows an app by a number, and tells it to whoever asks by the app's id. It is the same in all
 * countries, but only told where the app is sold.
 */
async function appStorePage(): Promise<string> {
  const question = `https://itunes.apple.com/lookup?country=fr&bundleId=${applicationId}`;
  try {
    const answer = await fetch(question, { signal: AbortSignal.timeout(8000) });
    const { results } = (await answer.json()) as { results: { trackId: number }[] };
    return `https://apps.apple.com/app/id${Number(results[0]!.trackId)}`;
  } catch {
    return '';
  }
}
