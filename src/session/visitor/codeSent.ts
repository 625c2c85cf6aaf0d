import { removeTexts, writeTexts } from '../../platform/storage';
import { readJSON } from '../../platform/storedJSON';
import { serviceTime } from '../../shared/basics/serviceTime';
import { id, number, record, text } from '../../shared/net/shapes';

/**
 * Who leaves the app to read the code in their mail finds the page for it when they come back, although
 * the phone has ended the app: with another code, the one that they have read would be worth nothing.
 */
const place = 'codeSent';
const Sent = record({ pseudo: id, sentTo: text, at: number });
const lasts = 60 * 60_000;

export async function keepCodeSent(pseudo: string, sentTo: string): Promise<void> {
  await writeTexts({ [place]: JSON.stringify({ pseudo, sentTo, at: serviceTime() }) });
}

export const forgetCodeSent = () => removeTexts(place);

export async function codeSent() {
  const sent = Sent(await readJSON(place));
  return sent && serviceTime() - sent.at < lasts ? sent : null;
}
