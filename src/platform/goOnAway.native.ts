let holders = 0;

/**
 * An iPhone halts an app as soon as its member has left it, and breaks off what it sends: half a minute more is
 * asked for, until the function that this returns is called.
 */
export function goOnAway(): () => void {
  if (process.env.EXPO_OS !== 'ios') return () => {};
  holders += 1;
  const video = import('react-native-compressor').then(({ Video }) => Video);
  // It refuses while something else has asked for the same.
  const asked = video.then((own) => own.activateBackgroundTask()).catch(() => {});
  async function end() {
    holders -= 1;
    await asked;
    if (holders === 0) await (await video).deactivateBackgroundTask();
  }
  return () => void end().catch(() => {});
}
