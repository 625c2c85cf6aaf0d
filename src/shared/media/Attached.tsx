import type { ReactNode } from 'react';
import { useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { BareFilm } from '../../platform/BareFilm';
import type { Media as Chosen } from '../../platform/media.types';
import { useNavigation } from '../open/navigation';
import type { SoundInfo } from '../state/records';
import { Photo } from '../ui/Photo';
import { Icon } from '../ui/pictures/Icon';
import { ProgressLine } from '../ui/ProgressBar';
import { RoundButton } from '../ui/RoundButton';
import { Text } from '../ui/Text';
import { Touchable } from '../ui/Touchable';
import { useTexts } from '../words/texts';
import type { Gif } from './gifs';
import { isVideo } from './sentFiles';
import { disc } from '../ui/disc';
import { hearAlone } from './hearAlone';
import { SoundTile } from './SoundTile';
import { Media } from './texts';

interface AttachedProps {
  onRemove: () => void;
  /** It is being sent. */
  disabled?: boolean;
  /** The size of its place; what is shown fills it. */
  style?: StyleProp<ViewStyle>;
}

/** The photo or video that a member has chosen, with a cross that takes it away. */
export function AttachedMedia({
  media,
  preparing,
  ...rest
}: AttachedProps & { media: Chosen; preparing?: number | null }) {
  const texts = useTexts(Media);
  const film = isVideo(media);
  return (
    <Frame {...rest} label={film ? texts.removeVideo : texts.removePhoto}>
      {film ? (
        <Film source={media.uri} />
      ) : (
        <Photo source={media.uri} label={media.name} style={styles.fill} />
      )}
      {typeof preparing === 'number' && (
        <View style={styles.preparing}>
          <Text size="username" color="white">
            {`${texts.preparing} ${Math.round(preparing * 100)}${texts.percent}`}
          </Text>
          <ProgressLine share={preparing} label={texts.preparing} />
        </View>
      )}
    </Frame>
  );
}

/** A touch starts it; another one stops it, or whatever lies over its screen. */
function Film({ source }: { source: string }) {
  const texts = useTexts(Media);
  const [playing, setPlaying] = useState(false);
  const navigation = useNavigation();
  useEffect(() => navigation.addListener('blur', () => setPlaying(false)), [navigation]);
  function toggle() {
    if (!playing) hearAlone(() => setPlaying(false));
    setPlaying(!playing);
  }
  return (
    <Touchable
      accessibilityLabel={playing ? texts.stopFilm : texts.playFilm}
      activeOpacity={1}
      onPress={toggle}
      style={styles.fill}
    >
      <BareFilm source={source} paused={!playing} onEnd={() => setPlaying(false)} />
      {!playing && (
        <View style={styles.play}>
          <Icon name="play" size={34} color="white" />
        </View>
      )}
    </Touchable>
  );
}

export function AttachedGif({ gif, ...rest }: AttachedProps & { gif: Gif }) {
  const texts = useTexts(Media);
  return (
    <Frame {...rest} label={texts.removeGif}>
      <Photo source={gif.url} label={gif.title} style={styles.fill} />
    </Frame>
  );
}

export function AttachedSound({ sound, ...rest }: AttachedProps & { sound: SoundInfo }) {
  const texts = useTexts(Media);
  return (
    <Frame {...rest} label={texts.removeSound}>
      <SoundTile sound={sound} style={styles.sound} />
    </Frame>
  );
}

function Frame({
  label,
  onRemove,
  disabled,
  style,
  children,
}: AttachedProps & { label: string; children: ReactNode }) {
  return (
    <View style={[styles.frame, style]}>
      {children}
      <RoundButton
        icon="close"
        label={label}
        ground="shade"
        disc={32}
        size={18}
        disabled={disabled}
        onPress={onRemove}
        style={styles.remove}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { borderRadius: 10, overflow: 'hidden' },
  fill: { width: '100%', height: '100%' },
  // Its cross lies beside it.
  sound: { marginRight: 44 },
  play: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    ...disc(56),
    margin: -28,
    backgroundColor: 'rgba(0,0,0,.4)',
  },
  remove: { position: 'absolute', top: 2, right: 2 },
  preparing: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    gap: 6,
    padding: 12,
    backgroundColor: 'rgba(0,0,0,.6)',
  },
});
