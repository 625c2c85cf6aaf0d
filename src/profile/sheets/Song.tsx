import { StyleSheet, View } from 'react-native';
import { isMe } from '../../app/net/session';
import { useSheet } from '../../app/sheets/openSheet';
import { Button } from '../../app/ui/Button';
import { Photo } from '../../app/ui/Photo';
import { SheetPanel } from '../../app/ui/SheetPanel';
import { Text } from '../../app/ui/Text';
import { useColors } from '../../app/ui/theme';
import { useTexts } from '../../app/ui/texts';
import type { ProfileSheets } from '../sheets';
import * as texts from './texts';

/** What plays on a profile, and whether it is heard. */
export default function Song({ user, song, isMuted, onMute }: ProfileSheets['modalMusicProfile']) {
  const words = useTexts(texts.Song);
  const { borderColor } = useColors();
  const { close } = useSheet();

  return (
    <SheetPanel
      title={words.profileMusic}
      text={isMe(user.id) ? undefined : `${user.pseudo} ${words.profileMusicDesc}`}
    >
      <View style={styles.row}>
        <Photo source={song.album} style={[styles.cover, { backgroundColor: borderColor }]} />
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
          onPress={() => {
            close();
            onMute();
          }}
        />
      </View>
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 5 },
  cover: { width: 60, height: 60, borderRadius: 10 },
  words: { flex: 1 },
});
