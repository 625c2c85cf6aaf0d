import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { LongList } from '../../shared/lists/LongList';
import { isMe } from '../../shared/net/session';
import type { Kind } from '../kinds';
import type { Placed } from './answering';
import { PlayerRow } from './PlayerRow';

interface PlayerListProps {
  kind: Kind;
  players: readonly Placed[];
  /** The member's own place stands first, whatever it is. */
  ownFirst?: boolean;
  ofRound?: boolean;
  /** In Doro, for the first ones. */
  prizes?: readonly number[];
  header: ReactElement;
}

/** Who stands where: hundreds may have played at once. */
export function PlayerList(props: PlayerListProps) {
  const { kind, players, ownFirst = false, ofRound, prizes = [], header } = props;
  const rows = ownFirst
    ? players.toSorted((one, other) => Number(isMe(other.idUser)) - Number(isMe(one.idUser)))
    : [...players];
  return (
    <LongList
      rows={rows}
      keyOf={({ idUser }) => idUser}
      kindOf={() => 'player'}
      draw={(player) => (
        <View style={[styles.place, ownFirst && isMe(player.idUser) && styles.own]}>
          <PlayerRow
            kind={kind}
            player={player}
            ofRound={ofRound}
            prize={prizes[player.rank - 1]}
            isContest={prizes.length > 0}
          />
        </View>
      )}
      header={header}
      nothing={<></>}
      footer={<View style={styles.foot} />}
      onEnd={() => {}}
      threshold={1}
    />
  );
}

const styles = StyleSheet.create({
  place: { paddingHorizontal: 16, paddingBottom: 8 },
  own: { paddingBottom: 14 },
  foot: { height: 12 },
});
