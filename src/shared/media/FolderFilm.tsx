import { useEffect, useEffectEvent, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { BareFilm } from '../../platform/BareFilm';
import type { BareFilmProps } from '../../platform/BareFilm.types';
import { findFilm, videoFolder } from '../net/medias';
import { session } from '../net/session';
import { Spinner } from '../ui/Spinner';

interface FolderFilmProps extends Omit<BareFilmProps, 'source' | 'onFailed'> {
  /** The address of the folder in which the service keeps the video. */
  folder: string;
  /** The service has it in no resolution, or can't be reached. */
  onMissing: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A video of the service in the best resolution that it has, over black. */
export function FolderFilm({ folder, onReady, onMissing, style, ...rest }: FolderFilmProps) {
  const [source, setSource] = useState(() => videoFolder.film(folder, session.videoQuality));
  const [ready, setReady] = useState(false);
  const [isSought, setSought] = useState(false);
  /** The address that couldn't be played: before the search has ended, a mere guess. */
  const [broken, setBroken] = useState('');
  const tellMissing = useEffectEvent(onMissing);

  useEffect(() => {
    let wanted = true;
    void findFilm(folder).then(
      (film) => {
        if (!wanted) return;
        if (!film) return tellMissing();
        setSource(film);
        setSought(true);
      },
      // No answer: the player may still get through.
      () => setSought(true),
    );
    return () => {
      wanted = false;
    };
  }, [folder]);

  const isLost = isSought && broken === source;
  useEffect(() => {
    if (isLost) tellMissing();
  }, [isLost]);

  return (
    <View style={[styles.ground, style]}>
      <BareFilm
        {...rest}
        source={source}
        onReady={() => {
          setReady(true);
          onReady?.();
        }}
        // One that has begun is left to the phone, which takes it up again by itself.
        onFailed={() => {
          if (!ready) setBroken(source);
        }}
      />
      {!ready && (
        <View style={styles.cover}>
          <Spinner size={44} color="white" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { backgroundColor: 'black' },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: 'black' },
});
