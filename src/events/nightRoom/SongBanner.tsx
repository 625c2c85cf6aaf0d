import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { openSound } from '../../platform/sound';
import { giveWay } from '../../shared/media/hearAlone';
import { SoundBars } from '../../shared/media/SoundBars';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { Orbs } from '../../shared/ui/Orbs';
import { Photo } from '../../shared/ui/Photo';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { duelColors } from './Night';
import type { Song } from './records';
import * as texts from './texts';

interface SongBannerProps {
  song: Song;
  /** Only a line of it is shown. */
  small: boolean;
  onEnd: () => void;
}

/** What everybody in the room hears now, and whose choice it is. */
export function SongBanner({ song: played, small, onEnd }: SongBannerProps) {
  const words = useTexts(texts.ZuzozOdov);
  const { unableToReadAudio, anonymous } = useTexts(Main);
  const { song, pseudoUser, profileImg, isAnonymous } = played;
  const end = useEffectEvent((isWhole: boolean) => {
    if (!isWhole) showToast(unableToReadAudio);
    onEnd();
  });
  useEffect(() => {
    let isHeard = true;
    const sound = openSound(song.preview_url, {
      onEnd: (whole) => isHeard && end(whole),
      // Without the headset it doesn't go on, and no end would come.
      onPaused: () => isHeard && end(true),
    });
    const unwatch = giveWay(sound);
    sound.play();
    void sound.loaded.then((length) => isHeard && length === null && end(false));
    return () => {
      isHeard = false;
      unwatch();
      sound.release();
    };
  }, [song.preview_url]);

  return (
    <Motion motion="fade" style={styles.glow}>
      <Gradient colors={duelColors} angle={90} style={[styles.banner, small && styles.low]}>
        <Orbs on="banner" />
        <View style={small && styles.away}>
          <Photo source={song.album} style={styles.cover} />
          {!isAnonymous && (
            <View style={styles.face}>
              <Face picture={profileImg} size={23} />
            </View>
          )}
        </View>
        <Text numberOfLines={small ? 1 : 2} style={styles.words}>
          {`${isAnonymous ? anonymous : pseudoUser} ${words.isPlaying} `}
          <Text weight="bold">{song.title}</Text>
          {` ${words.from} `}
          <Text style={styles.artist}>{song.artist}</Text>
        </Text>
        <SoundBars playing count={5} height={27} color="white" />
      </Gradient>
    </Motion>
  );
}

const styles = StyleSheet.create({
  glow: {
    marginHorizontal: 10,
    marginBottom: 6,
    borderRadius: 20,
    boxShadow: '0px 0px 40px rgba(249,0,102,.35)',
  },
  banner: {
    ...inRow(14),
    height: 80,
    paddingLeft: 10,
    paddingRight: 16,
    borderRadius: 20,
    overflow: 'hidden',
  },
  low: { height: 36, paddingLeft: 16 },
  away: { display: 'none' },
  cover: { width: 60, height: 60, borderRadius: 12 },
  face: {
    position: 'absolute',
    right: -8,
    bottom: -5,
    padding: 3,
    borderRadius: 15,
    backgroundColor: 'rgb(221,0,101)',
  },
  words: { flex: 1, color: 'white' },
  artist: { fontStyle: 'italic' },
});
