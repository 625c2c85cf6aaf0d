import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { LongList } from '../../shared/lists/LongList';
import type { Kind } from '../kinds';
import type { Me, Placed } from './answering';
import { PlayerRow } from './PlayerRow';

interface PlayerListProps {
  kind: Kind;
  me: Me;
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
  const { kind, me, players, ownFirst = false, ofRound, prizes = [], header } = props;
  const isMe = ({ idUser }: Placed) => idUser === me.idUser;
  const rows = ownFirst
    ? players.toSorted((one, other) => Number(isMe(other)) - Number(isMe(one)))
    : [...players];
  return (
    <LongList
      rows={rows}
      keyOf={({ idUser }) => idUser}
      kindOf={() => 'player'}
      draw={(player) => (
        <View style={[styles.place, ownFirst && isMe(player) && styles.own]}>
          <PlayerRow
            kind={kind}
            player={player}
            isMe={isMe(player)}
            ofRound={ofRound}
            prize={prizes[player.rank - 1]}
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
