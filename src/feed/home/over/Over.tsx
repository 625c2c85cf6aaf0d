import { flag, record } from '../../../shared/net/shapes';
import { fromStart } from '../../../shared/state/told';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { fetchRareCards } from '../../../content/card/Content';
import { contentsShown } from '../../../shared/open/Alongside';
import { pushScreen } from '../../../shared/open/navigation';
import { getState } from '../../../shared/state/store';
import { Picture } from '../../../shared/ui/pictures/Picture';
import { fetchPictures } from '../../../shared/ui/pictures/useDrawing';
import { RoundButton } from '../../../shared/ui/RoundButton';
import { playSound } from '../../../shared/ui/sounds';
import { useTexts } from '../../../shared/words/texts';
import { Home } from '../texts';
import { fetchCreateWindow } from '../create/CreateButton';
import { Birthday } from './Birthday';
import { StartedEvents } from './StartedEvents';

/** All that starts once the first contents are there: what lies over them, and what goes on behind. */
export default function Over({ creating }: { creating: boolean }) {
  useChristmasSound();
  useEffect(() => {
    contentsShown.send();
    void fetchCreateWindow();
    void fetchRareCards();
    void fetchPictures();
  }, []);
  return (
    <>
      <StartedEvents hidden={creating} />
      <ChristmasGift />
      <Birthday />
    </>
  );
}

function useChristmasSound() {
  useEffect(() => {
    if (getState().mainReducer.isChristmas) playSound('christmas_sound');
  }, []);
}

const gift = fromStart(record({ isChristmas: flag, isChristmasGift: flag }));

function ChristmasGift() {
  const { christmas } = useTexts(Home);
  const { isChristmas, isChristmasGift: waits } = gift.useValue();
  if (!isChristmas || !waits) return null;
  return (
    <RoundButton
      icon={<Picture name="christmas/gift1" size={36} />}
      label={christmas}
      ground="gradient"
      disc={56}
      onPress={() => pushScreen('TovreNoel')}
      style={styles.gift}
    />
  );
}

const styles = StyleSheet.create({ gift: { position: 'absolute', left: 20, bottom: 25 } });
