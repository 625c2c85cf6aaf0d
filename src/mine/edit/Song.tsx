/*
 * Shows the song of the member's own profile and lets them choose, replace or delete it. A press
 * leads to a dialog or straight to the sheet of songs, a picked song goes to pick, and the request
 * ends by writing the store, from which the tile is drawn again. The stored music has three states
 * that must be kept apart: null is locked, '-1' is unlocked without a song, and otherwise it is
 * the song.
 */
import { StyleSheet } from 'react-native';
import { useRequest } from '../../shared/ask/useRequest';
import { seenIn } from '../../shared/net/requests';
import { id, json, orNull, record } from '../../shared/net/shapes';
import { pushScreen } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { ownProfile } from '../../shared/people/ownProfile';
import { changeOwnRecord } from '../../shared/state/ownRecord';
import { DataSong } from '../../shared/state/records';
import { useStore } from '../../shared/state/store';
import { ask } from '../../shared/ui/Dialog';
import { Photo } from '../../shared/ui/Photo';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Spinner } from '../../shared/ui/Spinner';
import { showToast } from '../../shared/ui/Toast';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import * as texts from './texts';
import { Tile } from './Tile';

const Playing = record({ id, music: orNull(json(DataSong)) });

/** The service keeps no "&" in the text of a song. */
const spelt = (words: string) => words.replaceAll('&', 'and');
/**
 * Both sides of a comparison pass through here, so "Salt & Pepper" as picked equals "Salt and
 * Pepper" as read back. No song gives null, which lets a deletion be compared in the same way.
 */
const namesOf = (song: DataSong | null) => song && spelt(`${song.title} / ${song.artist}`);

/** Addresses hold it as JSON may write it, and stay as they are. */
const textOf = ({ title, artist, ...song }: DataSong) =>
  JSON.stringify({ ...song, title: spelt(title), artist: spelt(artist) }).replaceAll(
    '&',
    '\\u0026',
  );

/** What plays on the member's profile. It changes at once, and not with the rest. */
export function Song() {
  const words = useTexts(texts.ProfileEdit);
  const main = useTexts(Main);
  const { music } = useStore((state) => state.profileUpdate.userInfos);
  const song = music === '-1' ? null : music;

  // One request serves both cases: a song is sent as text, null as a deletion. The arrival check
  // reads the own profile and compares names, not whole songs, since the spelling may differ from
  // what was picked.
  const [send, busy] = useRequest((next: DataSong | null) => ({
    path: '/app/users/userParams.php',
    fields: next ? { type: 'song', value: textOf(next) } : { type: 'musicDelete', value: 'delete' },
    unread: !next,
    arrival: seenIn(ownProfile(Playing), ({ music: now }) => namesOf(now) === namesOf(next)),
    onDone() {
      // A deletion is stored as '-1'. Null would turn the tile into a locked one.
      changeOwnRecord({ music: next ?? '-1' });
      showToast(next ? words.changedMusic : words.deletedMusic);
    },
  }));
  const choose = () => openSheet('modalSongs', { onPick: (next) => void pick(next) });

  /** All songs can be looked for and heard; one's own profile may be locked. */
  async function pick(next: DataSong) {
    // Tests music and not song, because '-1' also makes song null although the member may choose.
    if (music !== null) return void send(next);
    const buttons = [words.seeChests, main.cancel];
    const { lockedMusic: title, lockedMusicDesc: text } = words;
    const answer = await ask({ icon: 'lock', title, text, buttons });
    if (answer === 0) pushScreen('ChestBuy', { selected: 2 });
  }
  async function press() {
    if (!song) {
      choose();
    } else {
      // The answer is an index into these buttons, so their order and the tests below must change
      // together.
      const buttons = [words.edit, main.delete, main.cancel];
      const answer = await ask({ icon: 'music', title: song.title, text: song.artist, buttons });
      if (answer === 0) choose();
      if (answer === 1) void send(null);
    }
  }

  return (
    <Tile label={words.music} disabled={busy} onPress={() => void press()}>
      {busy ? (
        <Spinner size={40} />
      ) : song ? (
        <Photo source={song.album} style={styles.album} />
      ) : (
        <Icon name={music === null ? 'lock' : 'music'} size={40} color="mainTextColor" />
      )}
    </Tile>
  );
}

const styles = StyleSheet.create({ album: { width: 45, height: 45, borderRadius: 15 } });
