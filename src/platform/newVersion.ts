/**
 * Loads the page anew where the service has put up another version since: the code of this one is
 * gone then. False when that isn't so, or nobody can say.
 */
export async function takeNewVersion(): Promise<boolean> {
  const answer = await fetch('/', { cache: 'no-store' }).catch(() => null);
  if (!answer?.ok) return false;
  const page = await answer.text();
  const scripts = [...document.querySelectorAll('script[src]')];
  if (scripts.every((script) => page.includes(script.getAttribute('src')!))) return false;
  location.reload();
  return true;
}
