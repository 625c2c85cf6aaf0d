import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FolderFilm } from '../../shared/media/FolderFilm';
import { pushScreen, useNavigation } from '../../shared/open/navigation';
import type { ContentKind } from '../../shared/state/records';
import { inRow } from '../../shared/ui/inRow';
import { Main } from '../../shared/words/common';
import { Avatar } from '../../shared/ui/Avatar';
import { Icon } from '../../shared/ui/pictures/Icon';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Slider } from '../../shared/ui/Slider';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useBars } from '../../shared/ui/useBars';
import { useTexts } from '../../shared/words/texts';
import type { BareFilmHandle } from '../../platform/BareFilm.types';
import { Gradient } from '../../platform/Gradient';
import { hideSystemBars } from '../../platform/systemBars';
import { filmTime } from './filmTime';
import { Film } from './texts';

/** Who posted a video, when, and how much was said about it. */
export interface FilmCaption {
  id_user: string;
  pseudo: string;
  profile_img: string;
  datepoll: string;
  anonymous?: boolean;
  /** These stand beside the comments of a content alone. */
  nbComments?: number;
  typeContent?: ContentKind;
  id?: string;
}

interface FilmPlayerProps {
  folder: string;
  caption?: FilmCaption | null;
  onMissing: () => void;
}

/** Plays a video over all the room it is given. A touch takes the controls away. */
export function FilmPlayer({ folder, caption, onMissing }: FilmPlayerProps) {
  const texts = useTexts(Film);
  const { bottom } = useSafeAreaInsets();
  const navigation = useNavigation();
  useBars('black');
  const film = useRef<BareFilmHandle>(null);
  const [ready, setReady] = useState(false);
  const [ended, setEnded] = useState(false);
  const [paused, setPaused] = useState(false);
  const [muted, setMuted] = useState(false);
  const [controls, setControls] = useState(true);
  // Two numbers: Android goes on telling them while it rests, and nothing is drawn anew for the same ones.
  const [position, setPosition] = useState(0);
  const [length, setLength] = useState(0);
  const [pulled, setPulled] = useState<{ to: number; far: boolean } | null>(null);

  // The phone's bars go and come with the controls.
  useEffect(() => {
    hideSystemBars(!controls);
    return () => hideSystemBars(false);
  }, [controls]);
  useEffect(
    () =>
      navigation.addListener('blur', () => {
        setPaused(true);
        setControls(true);
      }),
    [navigation],
  );

  function play() {
    setEnded(false);
    setPaused(false);
  }

  function seek(to: number) {
    film.current?.seek(to);
    setEnded(false);
    setPosition(to);
    // After a pull along the line it plays on; after a mere touch it stays paused if it was.
    if (pulled?.far) play();
    setPulled(null);
  }

  return (
    <View style={styles.screen}>
      <Touchable
        accessibilityLabel={texts.controls}
        activeOpacity={1}
        onPress={() => setControls(!controls)}
        style={styles.screen}
      >
        <FolderFilm
          ref={film}
          folder={folder}
          paused={paused || pulled !== null}
          muted={muted}
          hushesOthers
          onReady={() => setReady(true)}
          onProgress={(now, end) => {
            setPosition(now);
            setLength(end);
          }}
          onEnd={() => {
            setPaused(true);
            setEnded(true);
            setControls(true);
          }}
          onMissing={onMissing}
          style={styles.screen}
        />
      </Touchable>
      {ended && (
        <View style={styles.end}>
          <Touchable onPress={play} style={styles.replay}>
            <Icon name="replay" size={48} color="white" />
            <Text size="button" color="white">
              {texts.replay}
            </Text>
          </Touchable>
        </View>
      )}
      {controls && (
        <Gradient colors={shade} style={[styles.controls, { paddingBottom: Math.max(bottom, 12) }]}>
          <RoundButton
            icon={muted ? 'volume-off' : 'volume-high'}
            label={muted ? texts.unmute : texts.mute}
            color="white"
            onPress={() => setMuted(!muted)}
            style={styles.sound}
          />
          <View style={styles.row}>
            <RoundButton
              icon={paused ? 'play' : 'pause'}
              label={paused ? texts.play : texts.pause}
              color="white"
              size={28}
              disabled={!ready}
              onPress={paused ? play : () => film.current?.resume() || setPaused(true)}
            />
            <Slider
              label={texts.position}
              value={pulled?.to ?? position}
              max={length || 1}
              step={(length || 1) / 100}
              disabled={!length}
              onChange={(to) => setPulled({ to, far: pulled !== null })}
              onDone={seek}
              style={styles.line}
            />
            <Text size="counter" color="white">
              {length
                ? `${filmTime(pulled?.to ?? position)} / ${filmTime(length)}`
                : '00:00 / 00:00'}
            </Text>
          </View>
          {caption ? <Caption {...caption} /> : <View style={styles.noCaption} />}
        </Gradient>
      )}
    </View>
  );
}

function Caption(caption: FilmCaption) {
  const { id_user, pseudo, datepoll, anonymous, nbComments, typeContent: type, id } = caption;
  const texts = useTexts(Film);
  const main = useTexts(Main);
  return (
    <View style={styles.row}>
      <Touchable
        disabled={anonymous}
        onPress={() => pushScreen('Profile', { id: id_user })}
        style={styles.author}
      >
        <Avatar
          user={{ profile_img: caption.profile_img }}
          id={id_user}
          size={40}
          anonymous={anonymous}
        />
        <View style={styles.names}>
          <Text size="name" numberOfLines={1} color="white">
            {anonymous ? main.anonymous : pseudo}
          </Text>
          <Text size="date" color="lightgrey">
            {datepoll}
          </Text>
        </View>
      </Touchable>
      {nbComments !== undefined && type && id && (
        <Touchable
          accessibilityLabel={`${texts.comments} ${nbComments}`}
          onPress={() => pushScreen('windowContent', { type, id })}
          style={styles.comments}
        >
          <Icon name="comment" size={22} color="white" />
          <Text size="counter" color="white">
            {nbComments}
          </Text>
        </Touchable>
      )}
    </View>
  );
}

const shade = ['rgba(0,0,0,0)', 'rgba(0,0,0,.6)'] as const;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'black' },
  end: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,.5)',
  },
  replay: { alignItems: 'center', gap: 8, padding: 16 },
  controls: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingTop: 24,
    paddingHorizontal: 12,
  },
  sound: { alignSelf: 'flex-end' },
  row: inRow(4),
  line: { flex: 1, marginRight: 8 },
  noCaption: { height: 45 },
  author: { flex: 1, ...inRow(12), minHeight: 56 },
  names: { flex: 1 },
  comments: { ...inRow(6), minHeight: 44, padding: 8 },
});
