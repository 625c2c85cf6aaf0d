/*
 * Lays round buttons over the upper edge of the story: close, song, poll, GIF and text, with the
 * chosen song in a strip of its own below. A song goes straight into the story through `change`,
 * while poll, GIF and text are left to `layers`. It keeps no state, so what it shows follows from
 * the story it is given.
 */
import type { Dispatch, SetStateAction } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { useNavigation } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Text } from '../../shared/ui/Text';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import type { Made } from './made';
import { StoryCreate } from './texts';
import type { Layers } from './useLayers';

interface ToolsProps {
  made: Made;
  /**
   * React's own setter, which also takes a function of the latest story; `choose` depends on that.
   */
  change: Dispatch<SetStateAction<Made>>;
  layers: Layers;
}

/** What can be laid over the picture, and the song that goes with it. */
export function Tools({ made: { music, poll }, change, layers }: ToolsProps) {
  const texts = useTexts(StoryCreate);
  const { close, gif } = { ...useTexts(Main), gif: 'GIF' };
  // Closing is a plain step back: nothing is asked or saved here, as the editor sees to both.
  const navigation = useNavigation();
  // Starts from the story as it is when the song is picked, not as it was when the sheet opened:
  // spreading an older copy would undo what has changed since. null takes the song off.
  const choose = (song: typeof music) => change((now) => ({ ...now, music: song }));
  // The poll button is there only while the story has no poll; one that exists is changed by
  // tapping it on the page. The song strip goes as soon as `music` is null.
  return (
    <View style={styles.top}>
      <Gradient colors={shade} style={styles.shade} />
      <View style={styles.row}>
        <RoundButton {...onPicture} icon="close" label={close} onPress={navigation.goBack} />
        <View style={styles.tools}>
          <RoundButton
            {...onPicture}
            icon="music-note"
            label={texts.addSong}
            onPress={() => openSheet('modalSongs', { onPick: choose })}
          />
          {poll.length === 0 && (
            <RoundButton
              {...onPicture}
              icon="poll"
              label={texts.addPoll}
              onPress={() => layers.ask()}
            />
          )}
          <RoundButton
            {...onPicture}
            icon="file-gif-box"
            label={gif}
            onPress={() => layers.addGif()}
          />
          <RoundButton
            {...onPicture}
            icon={
              <Text size="screen" color="white">
                Aa
              </Text>
            }
            label={texts.addText}
            onPress={() => layers.write()}
          />
        </View>
      </View>
      {music && (
        <View style={styles.song}>
          <Icon name="music-note" size={16} color="white" />
          <Text size="counter" numberOfLines={1} color="white" style={styles.name}>
            {music.artist} - {music.title}
          </Text>
          <RoundButton
            icon="trash-can-outline"
            size={18}
            color="white"
            label={texts.removeSong}
            onPress={() => choose(null)}
          />
        </View>
      )}
    </View>
  );
}

/**
 * For the buttons that lie straight on the picture; the one in the song strip does without, since
 * the strip has a ground of its own. `as const` keeps the values as literal types rather than
 * plain strings.
 */
const onPicture = { color: 'white', ground: 'shade', disc: 44 } as const;
/**
 * The other way round than in the publish bar: dark first, clear last.
 */
const shade = ['rgba(26,6,36,.5)', 'rgba(26,6,36,0)'] as const;

/**
 * The block and its row let touches through where no child lies under the finger, and the fade
 * takes none at all. A long song name is cut to one line within 210, so that the button beside it
 * keeps its room.
 */
const styles = StyleSheet.create({
  top: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'box-none' },
  shade: { position: 'absolute', top: 0, left: 0, right: 0, height: 150, pointerEvents: 'none' },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingTop: 8,
    paddingHorizontal: 16,
    pointerEvents: 'box-none',
  },
  tools: { flexDirection: 'row', gap: 12 },
  song: {
    ...inRow(6),
    alignSelf: 'flex-end',
    height: 36,
    marginTop: 12,
    marginHorizontal: 16,
    paddingLeft: 12,
    borderRadius: 18,
    backgroundColor: 'rgba(20,4,30,.56)',
  },
  name: { maxWidth: 210 },
});
