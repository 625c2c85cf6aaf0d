import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useAdBreaks } from '../../../app/adBreaks';
import { Background } from '../../../app/alongside';
import { useAppSocket } from '../../../app/net/appSocket';
import { session } from '../../../app/net/session';
import { pushScreen } from '../../../app/navigation';
import { usePoll } from '../../../app/poll/usePoll';
import { dispatch, getState, useStore } from '../../../app/store/store';
import { Picture } from '../../../app/ui/pictures/Picture';
import { RoundButton } from '../../../app/ui/RoundButton';
import { playSound } from '../../../app/ui/sounds';
import { useTexts } from '../../../app/ui/texts';
import { nameReporter } from '../../../platform/issueReports';
import { Home } from '../texts';
import { Birthday } from './Birthday';
import { StartedEvents } from './StartedEvents';
import { useNews } from './useNews';
import { usePush } from './usePush';
import { useReturn } from './useReturn';

/**
 * All that goes on while the member is signed in, whatever screen is open. It starts in this order and
 * ends when Home goes away.
 */
export default function Stay({ creating }: { creating: boolean }) {
  useChristmasSound();
  usePush();
  useReporter();
  useAdBreaks();
  usePoll();
  useAppSocket();
  useNews();
  useReturn();
  useSelectedTab();

  return (
    <>
      <Background />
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

function useReporter() {
  useEffect(() => nameReporter(session.idUserSession, { pseudo: session.pseudoUserSession }), []);
}

/** The tab bar marks Home also when something else than a touch on it led here. */
function useSelectedTab() {
  const focused = useIsFocused();
  useEffect(() => {
    if (focused && getState().mainReducer.selectedCategory !== 'Home') {
      dispatch({ type: 'SET_CATEGORY', value: 'Home' });
    }
  }, [focused]);
}

function ChristmasGift() {
  const { christmas } = useTexts(Home);
  const waits = useStore((state) => state.mainReducer.isChristmasGift);
  if (!waits) return null;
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
