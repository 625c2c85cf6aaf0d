import { takeNewVersion } from '../../platform/newVersion';

/**
 * Milliseconds for a page to go that is being loaded anew: until then nobody is told that code is
 * missing. A browser may ask the member first, and they may stay.
 */
const goodbye = 5000;

/** Fetches the code of something that is to be shown now. */
export async function fetchCode<Code>(load: () => Promise<Code>): Promise<Code> {
  try {
    return await load();
  } catch (error) {
    if (await takeNewVersion()) await new Promise((resolve) => setTimeout(resolve, goodbye));
    throw error;
  }
}
