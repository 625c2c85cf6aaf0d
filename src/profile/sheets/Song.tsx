/*
 * Lays out one song on a sheet: cover, artist and title, then a button for its sound. It holds no
 * state of its own: song, isMuted and onMute come in as props, and a press hands control back
 * through onMute. What the button says is worked out from isMuted on each render.
 */
import { StyleSheet, View } from 'react-native';
import { safeSong } from '../../shared/net/medias';
import { isMe } from '../../shared/net/session';
import { useSheet } from '../../shared/open/openSheet';
import { Button } from '../../shared/ui/Button';
import { inRow } from '../../shared/ui/inRow';
import { Photo } from '../../shared/ui/Photo';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import * as texts from './texts';
import type { SheetProps } from '../../shared/open/names';

/** What plays on a profile, and whether it is heard. */
export default function Song({ user, song, isMuted, onMute }: SheetProps<'modalMusicProfile'>) {
  const words = useTexts(texts.Song);
  const { borderColor } = useColors();
  // closeThen is called while rendering, and what it returns is the press handler. Passing onMute
  // through it ties the press to closing the sheet.
  const { closeThen } = useSheet();

  // On one's own profile the line under the title is left out; elsewhere it starts with the name,
  // as in "Léa chose this song for their profile". Label and icon tell what a press will do, not
  // how things stand: a muted song offers "Listen" with the loud icon.
  return (
    <SheetPanel
      title={words.profileMusic}
      text={isMe(user.id) ? undefined : `${user.pseudo} ${words.profileMusicDesc}`}
    >
      <View style={styles.row}>
        <Photo
          source={safeSong(song.album)}
          style={[styles.cover, { backgroundColor: borderColor }]}
        />
        <View style={styles.words}>
          <Text size="name" numberOfLines={2}>
            {song.artist}
          </Text>
          <Text size="username" color="quiet" numberOfLines={2}>
            {song.title}
          </Text>
        </View>
        <Button
          small
          kind="quiet"
          label={isMuted ? words.enableSound : words.cutSound}
          icon={isMuted ? 'volume-high' : 'volume-off'}
          onPress={closeThen(onMute)}
        />
      </View>
    </SheetPanel>
  );
}

/**
 * words takes the width left between the 60 wide cover and the button, so a long title wraps
 * inside it, up to two lines.
 */
const styles = StyleSheet.create({
  row: { ...inRow(12), padding: 5 },
  cover: { width: 60, height: 60, borderRadius: 10 },
  words: { flex: 1 },
});
