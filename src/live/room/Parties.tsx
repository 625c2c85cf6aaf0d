import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { sendToAll, useAppEvents, useConnected } from '../../shared/ask/appSocket';
import { session } from '../../shared/net/session';
import type { Read } from '../../shared/net/shapes';
import { id, isSameMark, list, mustMark, record, text } from '../../shared/net/shapes';
import { pushScreen } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import type { CurrentLive } from '../../shared/state/live';
import { Button } from '../../shared/ui/Button';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Text } from '../../shared/ui/Text';
import { counted } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import type { WatchedGame } from '../games';
import { watchedGames } from '../games';
import { LiveGames } from '../texts';

const Party = record({
  partyID: mustMark,
  playersSort: list(id),
  playersInfos: list(record({ idUser: id, pseudo: text, profileImg: text })),
});
const lists = {
  datasPartiesBAC: list(Party),
  datasPartiesUNO: list(Party),
  datasPartiesPresident: list(Party),
  datasPartiesVeva: list(Party),
  datasPartiesPyramid: list(Party),
};
const Lists = record(lists);
const partyEvents = {
  RECEIVE_SERVER_ALL_GAMES: Lists,
  START_PARTY_GAME_ALL: record({ data: record({ roomID: text, ...lists }) }),
  END_PARTY_GAME_ALL: record({ partyID: id }),
};

type Shown = Read<typeof Party> & { of: WatchedGame };

const partiesIn = (told: Read<typeof Lists>): Shown[] =>
  watchedGames.flatMap((of) => told[of.parties].map((party) => ({ ...party, of })));

/** What members of the room play among themselves: the others may watch. */
export function Parties({ live }: { live: CurrentLive }) {
  const texts = useTexts(LiveGames);
  const language = useLanguage();
  const isConnected = useConnected();
  const [parties, setParties] = useState<readonly Shown[]>([]);

  useEffect(() => {
    const { idUserSession } = session;
    if (isConnected) sendToAll('ASK_SERVER_INFOS_ALL_GAMES', { idUserSession });
  }, [isConnected]);
  useAppEvents(partyEvents, ({ name, data }) => {
    if (name === 'RECEIVE_SERVER_ALL_GAMES') return setParties(partiesIn(data));
    if (name === 'END_PARTY_GAME_ALL') {
      return setParties((now) => now.filter(({ partyID }) => !isSameMark(partyID, data.partyID)));
    }
    if (data.data.roomID !== live.roomID) return;
    const begun = partiesIn(data.data);
    const isNew = (party: Shown) => begun.some(({ partyID }) => isSameMark(partyID, party.partyID));
    setParties((now) => [...begun, ...now.filter((party) => !isNew(party))]);
  });

  const present = [...live.dataUsers, ...live.dataUsersAdmin].map(({ idUser }) => idUser);
  const shown = parties.filter(
    ({ playersSort }) =>
      playersSort.length && playersSort.every((player) => present.includes(player)),
  );
  if (!shown.length) return null;

  function choose() {
    openSheet('modalCurrentParties', {
      currentParties: shown.map(({ of, ...party }) => ({ ...party, game: of.name })),
      onWatch(partyID) {
        const party = shown.find((other) => other.partyID === partyID);
        if (party) pushScreen(party.of.screen, { askSpectator: partyID });
      },
    });
  }

  return (
    <Motion motion="drop" style={styles.card}>
      <Icon name="gamepad-variant" size={24} color="white" />
      <View style={styles.words}>
        <Text weight="semi">{counted(shown.length, texts.parties, language)}</Text>
      </View>
      <Button small label={texts.watch} onPress={choose} />
    </Motion>
  );
}

const styles = StyleSheet.create({
  card: {
    ...inRow(10),
    marginTop: 8,
    marginHorizontal: 10,
    padding: 10,
    borderRadius: 15,
    backgroundColor: 'rgba(84,0,92,.7)',
  },
  words: { flex: 1 },
});
