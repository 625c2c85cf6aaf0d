import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { randomInt } from '../../shared/basics/chance';
import { clock } from '../../shared/basics/time';
import { useClip } from '../../shared/media/useClip';
import { openSheet } from '../../shared/open/openSheet';
import type { DataSong } from '../../shared/state/records';
import { Button } from '../../shared/ui/Button';
import { inRow } from '../../shared/ui/inRow';
import { Photo } from '../../shared/ui/Photo';
import { Icon } from '../../shared/ui/pictures/Icon';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Slider } from '../../shared/ui/Slider';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { answerNames } from '../records';
import { Edit } from '../texts';
import { pickSound } from './pickSound';
import { Listen } from './QuestionCard';
import type { Draft } from '../useDraft';
import type { Written } from './written';

/** So many seconds of a song are played. */
const extract = 15;

interface SongProps {
  draft: Draft<Written>;
  disabled: boolean;
}

/** What is to be named: a song of the catalogue, or one that lies on the phone. */
export function Song({ draft, disabled }: SongProps) {
  const words = useTexts(Edit);
  const { fields, voice, change, attach } = draft;
  const { song } = fields;
  /** Plays while its question is made. */
  const [chosen, setChosen] = useState('');

  function put(next: DataSong | null) {
    // Its title is the right answer: it waits in one of the places that are free.
    const old = answerNames.find((name) => song && fields[name] === song.title);
    const free = answerNames.filter((name) => !fields[name].trim() || name === old);
    const name = next && free[randomInt(free.length)];
    change({
      song: next,
      start: 0,
      ...(old && { [old]: '' }),
      ...(name && { [name]: next.title }),
    });
  }
  async function pick() {
    const picked = await pickSound();
    if (!picked) return;
    setChosen(picked.uri);
    put(null);
    attach({ voice: picked, photo: null });
  }

  return (
    <>
      {song && (
        <View style={styles.song}>
          <Photo source={song.album} style={styles.cover} />
          <View style={styles.names}>
            <Text size="heading">{song.title}</Text>
            <Text color="quiet">{song.artist}</Text>
          </View>
          <Listen
            key={song.id}
            address={song.preview_url}
            title={song.title}
            plays={chosen === song.id}
          />
        </View>
      )}
      {voice && (
        <OwnSong key={voice.uri} draft={draft} disabled={disabled} plays={chosen === voice.uri} />
      )}
      <View style={styles.buttons}>
        <Button
          kind="second"
          icon="music"
          label={song ? words.otherSong : words.pickSong}
          disabled={disabled}
          onPress={() =>
            openSheet('modalSongs', {
              onPick(next) {
                setChosen(next.id);
                put(next);
                attach({ voice: null, photo: null });
              },
            })
          }
        />
        <Button
          kind="second"
          icon="cellphone"
          label={words.fromPhone}
          disabled={disabled}
          onPress={() => void pick()}
        />
      </View>
    </>
  );
}

/** Its author says where it starts, and gives it a picture. */
function OwnSong({ draft, disabled, plays }: SongProps & { plays: boolean }) {
  const { fields, photo, voice, change, pickPhoto } = draft;
  const words = useTexts(Edit);
  const { uri, name, milliseconds } = voice!;
  const { start } = fields;
  const clip = useClip(uri, { repeats: true });
  const hear = useEffectEvent(() => clip.hear(start, extract));
  useEffect(() => {
    if (plays) hear();
  }, [plays]);
  const isPlaying = clip.status !== 'idle';
  const seconds = milliseconds / 1000;
  return (
    <>
      <View style={styles.song}>
        <Squeeze
          accessibilityLabel={photo ? words.changePicture : words.addPicture}
          disabled={disabled}
          onPress={() => void pickPhoto()}
          style={[styles.cover, styles.empty]}
        >
          {photo ? (
            <Photo source={photo.uri} style={styles.cover} />
          ) : (
            <Icon name="image-plus" size={28} color="white" />
          )}
        </Squeeze>
        <Text size="heading" numberOfLines={2} style={styles.names}>
          {name}
        </Text>
        <RoundButton
          icon={isPlaying ? 'stop' : 'play'}
          label={`${isPlaying ? words.stop : words.listen} ${name}`}
          busy={clip.status === 'loading'}
          onPress={() => (isPlaying ? clip.toggle() : clip.hear(start, extract))}
        />
      </View>
      {seconds > extract && (
        <View>
          <Text weight="semi">
            {words.extract} {clock(start * 1000)}
          </Text>
          <Slider
            label={words.extract}
            value={start}
            color="rgb(16,62,160)"
            max={Math.floor(seconds) - 5}
            disabled={disabled}
            onChange={(next) => change({ start: next })}
            onDone={(next) => clip.hear(next, extract)}
          />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  song: inRow(12),
  cover: { width: 64, height: 64, borderRadius: 10 },
  empty: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgb(66, 130, 235)',
    overflow: 'hidden',
  },
  names: { flex: 1 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
});
