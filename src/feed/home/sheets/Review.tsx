import { trade } from '../../../shared/ask/trade';
import { sendRequest } from '../../../shared/ask/useRequest';
import { isSignedIn } from '../../../shared/net/session';
import { openSheet, useSheet } from '../../../shared/open/openSheet';
import { Icon } from '../../../shared/ui/pictures/Icon';
import { Text } from '../../../shared/ui/Text';
import { textsNow, useTexts } from '../../../shared/words/texts';
import { deviceFacts } from '../../../platform/device';
import { openStorePage } from '../../../platform/review';
import { Home } from '../texts';
import { PromptCard } from '../../../shared/ui/PromptCard';

/** Asks the member to rate the app in its store. */
export default function Review() {
  const texts = useTexts(Home);
  const { close } = useSheet();

  function answer(review: boolean) {
    if (review) void openStorePage();
    close();
    setTimeout(tell, 1000, review);
  }

  return (
    <PromptCard
      picture={[1, 2, 3, 4, 5].map((star) => (
        <Icon key={star} name="star" size={36} color="rgb(255, 179, 0)" />
      ))}
      title={texts.weNeedReview}
      text={
        <>
          {texts.reviewDesc}{' '}
          <Text weight="bold" style={{ color: '#00bbff' }}>
            100 Doro !
          </Text>
        </>
      }
      action={{ label: texts.reviewDescBtn, onPress: () => answer(true) }}
      onLater={() => answer(false)}
    />
  );
}

/** Thanks wait until the member can have seen the store. */
function tell(review: boolean) {
  if (!isSignedIn()) return;
  const { platform } = deviceFacts();
  const gigsNB = review ? 100 : 0;
  sendRequest(
    trade({
      path: '/app/utils/reviewApp.php',
      fields: { review: Number(review), platform },
      gain: gigsNB,
      silent: true,
      onDone() {
        if (gigsNB) openSheet('modalGigsWon', { gigsNB, title: textsNow(Home).thanksNote });
      },
    }),
  );
}
