import { useState } from 'react';
import { randomBetween } from '../../shared/basics/chance';
import { useStore } from '../../shared/state/store';
import { Main } from '../../shared/words/common';
import { RoundButton } from '../../shared/ui/RoundButton';
import { useTexts } from '../../shared/words/texts';
import { Notifications } from '../texts';
import { ShareLink } from './ShareLink';

/** Now and then, while nobody has asked anything: one opening in fifteen. */
export function ShareBanner() {
  const words = useTexts(Notifications);
  const { close } = useTexts(Main);
  const [shows, setShows] = useState(() => randomBetween(1, 15) === 5);
  const waiting = useStore((state) => state.notifications.questionsReceivedNB);
  if (!shows || waiting > 0) return null;
  return (
    <ShareLink title={words.receiveQst} text={words.receiveQstDesc}>
      <RoundButton icon="close" size={20} label={close} onPress={() => setShows(false)} />
    </ShareLink>
  );
}
