import { share } from '../../platform/share';
import { session } from '../../shared/net/session';
import { textsNow } from '../../shared/words/texts';
import { Referral } from './texts';

/** Offers the code, with a picture of the app, to the other apps of the phone. */
export async function shareCode(code: string): Promise<void> {
  const texts = textsNow(Referral);
  await share({
    title: texts.share,
    message: `${texts.shareMsg} ${code}`,
    picture: `${session.serverURL}/icons/promoApp.jpg`,
  });
}
