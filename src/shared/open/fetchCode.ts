import { takeNewVersion } from '../../platform/newVersion';

/** A page that is about to be loaded anew fails no more; unless the member keeps it. */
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
