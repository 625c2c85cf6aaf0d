import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import type { Navigation } from '../../shared/open/navigation';
import { navigationRef } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import type { DataSong } from '../../shared/state/records';
import { getState } from '../../shared/state/store';
import { safeSong } from '../../shared/net/medias';
import { hearAlone } from '../../shared/media/hearAlone';
import { Motion } from '../../shared/ui/Motion';
import { Photo } from '../../shared/ui/Photo';
import { Touchable } from '../../shared/ui/Touchable';
import { useTexts } from '../../shared/words/texts';
import { watchUnplugged } from '../../platform/ongoingTalk';
import { openSound } from '../../platform/sound';
import type { Sound } from '../../platform/sound.types';
import type { Someone } from '../feature';
import { Actions } from './texts';

interface SongDiscProps {
  user: Someone;
  song: DataSong;
  /** Of the profile. */
  color: string;
  /** The profile's own: this stands in its header. */
  navigation: Pick<Navigation, 'isFocused' | 'addListener'>;
}

/**
 * The song of a profile. It plays until the member turns to something else, or mutes it in its sheet. Who is in
 * a call or a live starts it there: the others would hear it, too.
 */
export function SongDisc({ user, song, color, navigation }: SongDiscProps) {
  const texts = useTexts(Actions);
  const [isMuted, setMuted] = useState(() => !navigation.isFocused() || isTalking());
  const sound = useRef<Sound | null>(null);

  const source = safeSong(song.preview_url);
  function stop() {
    sound.current?.release();
    sound.current = null;
    setMuted(true);
  }
  function open() {
    // A voice on the profile is to be understood.
    hearAlone(stop);
    sound.current = openSound(source, { loop: true });
    sound.current.play();
  }
  const start = useEffectEvent(() => {
    if (source && !isMuted) open();
  });
  const leave = useEffectEvent(stop);
  useEffect(() => {
    start();
    const unwatch = [
      watchUnplugged(leave),
      navigation.addListener('state', () => {
        if (!navigation.isFocused() && !isOnlyVeiled()) leave();
      }),
    ];
    return () => {
      unwatch.forEach((end) => end());
      sound.current?.release();
    };
  }, [navigation]);

  function turn() {
    if (!source) return;
    if (!sound.current) open();
    sound.current?.setVolume(isMuted ? 1 : 0);
    // A browser may have refused it before the page was touched.
    sound.current?.play();
    setMuted(!isMuted);
  }

  return (
    <Touchable
      accessibilityLabel={`${texts.song}, ${song.title}`}
      onPress={() => openSheet('modalMusicProfile', { user, song, isMuted, onMute: turn })}
      style={styles.area}
    >
      <Motion motion="spin" style={[styles.disc, { backgroundColor: color }]}>
        <Photo source={safeSong(song.album)} style={styles.cover} />
      </Motion>
    </Touchable>
  );
}

function isTalking(): boolean {
  const { callReducer, tovreLiveReducer } = getState();
  return callReducer.callData !== null || tovreLiveReducer.currentLiveData !== null;
}

/** What lies on top belongs to the profile: the song's own sheet, or the member's pictures. */
function isOnlyVeiled(): boolean {
  const front = navigationRef.getRootState()?.routes.at(-1);
  const params = front?.params as { modalType?: string } | undefined;
  return front?.name === 'Pictures' || params?.modalType === 'modalMusicProfile';
}

const styles = StyleSheet.create({
  area: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  disc: {
    width: 38,
    height: 38,
    borderRadius: 19,
    alignItems: 'center',
    justifyContent: 'center',
    animationDuration: '2500ms',
  } as ViewStyle,
  cover: { width: 35, height: 35, borderRadius: 17.5 },
});
