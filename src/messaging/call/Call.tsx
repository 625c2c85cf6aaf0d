import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { holdSilence } from '../../shared/media/hearAlone';
import { getMediaURL } from '../../shared/net/medias';
import { useInFront, useOnTop } from '../../shared/open/useInFront';
import type { ScreenProps } from '../../shared/open/names';
import { useStore } from '../../shared/state/store';
import { BlurredCover } from '../../shared/ui/BlurredCover';
import { useComesFirst } from '../../shared/ui/Dialog';
import { OnColor } from '../../shared/ui/OnColor';
import type { SoundName } from '../../shared/ui/soundFiles';
import { useRing } from '../../shared/media/useTone';
import { callTold } from './step';
import { Meeting } from './Meeting';
import { Running } from './Running';

/** The call that goes on. It goes on without this screen too, unless it still rings here. */
export default function Call({ navigation }: ScreenProps<'Call'>) {
  const { callData: call, endedCall: ended } = useStore((state) => state.callReducer);
  const shown = call ?? ended;
  const isOver = !shown;
  const inFront = useInFront();
  useEffect(() => {
    if (isOver && inFront) navigation.goBack();
  }, [isOver, inFront, navigation]);
  useEffect(() => () => callTold.send({ type: 'leave' }), []);
  // A party below goes on, and its music would be heard in the call.
  const isOnTop = useOnTop();
  useEffect(() => (isOnTop ? holdSilence() : undefined), [isOnTop]);
  useComesFirst(call?.statusCall === 'called');
  useRing(tones[call?.statusCall ?? ''] ?? null);

  if (!shown) return <View style={styles.page} />;
  const isRunning = call?.statusCall === 'connected' || call?.statusCall === 'lost';
  return (
    <OnColor>
      <View style={styles.page}>
        <BlurredCover source={getMediaURL('users/avatars/', shown.profileImgElseUser)} blur={45} />
        {isRunning ? <Running call={call} /> : <Meeting call={shown} />}
      </View>
    </OnColor>
  );
}

const tones: Record<string, SoundName | undefined> = {
  calling: 'waiting_ringtone',
  called: 'ringtone',
};

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'rgb(58,0,70)' } });
