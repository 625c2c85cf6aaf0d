import type { ReactNode } from 'react';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { EmojiBar } from '../frame/EmojiBar';
import type { Player } from '../handOver';
import type { Room } from '../room/game';
import type { HandProps } from './Hand';
import { Hand } from './Hand';
import type { Reacting, Reaction } from './reactions';
import type { SeatProps } from './Seat';
import { Seat } from './Seat';

interface Table extends Reacting {
  hands: Readonly<Record<string, readonly string[]>>;
  userTurn: string;
}

interface CardTableProps extends Omit<HandProps, 'cards'> {
  room: Room<Table>;
  /** How the game shows a player. */
  look: (idUser: string) => Pick<SeatProps, 'color' | 'pill' | 'isOut' | 'isAway' | 'note'>;
  /** What everybody plays on. */
  children: ReactNode;
  /** Beside the member's own seat. */
  beside: ReactNode;
  tell: (event: Reaction) => void;
}

const emojis = ['👍', '👎', '🤣', '😡', '🖕', '🥶', '😬', '😳', '😒', '☹️'];

/**
 * Everybody around the table in the order in which they play, the member in front: up the left side,
 * along the top, down the right side. Who only watches sits where the first player does.
 */
export function CardTable({ room, look, children, beside, tell, ...hand }: CardTableProps) {
  const { react } = useTexts(Main);
  const [isOpen, setOpen] = useState(false);
  const { width, height } = useWindowDimensions();
  const { me, isSpectator, table } = room;
  const players = room.playersInfos.filter(({ idUser }) => room.players.includes(idUser));
  const place = Math.max(
    0,
    players.findIndex(({ idUser }) => idUser === me.idUser),
  );
  const own = players[place];
  const others = [...players.slice(place + 1), ...players.slice(0, place)];
  // Three have room along the top.
  const left = others.length > 3 ? others[0] : undefined;
  const right = others.length > 4 ? others.at(-1) : undefined;
  const top = others.filter((player) => player !== left && player !== right);
  const isLow = height < 740;
  const size = Math.min(isLow ? 52 : 75, (width - 100) / 4);
  const seat = (player: Player, size: number) => (
    <Seat
      {...look(player.idUser)}
      player={player}
      size={size}
      count={table.hands[player.idUser]?.length ?? 0}
      isTurn={room.isSure && table.userTurn === player.idUser}
      isOwn={player.idUser === me.idUser}
      emoji={table.emojis[player.idUser]}
    />
  );

  return (
    <View style={styles.page}>
      <View style={styles.top}>
        {top.map((player, at) => (
          <View
            key={player.idUser}
            style={[styles.place, top.length === 3 && at !== 1 && { marginTop: isLow ? 14 : 40 }]}
          >
            {seat(player, size)}
          </View>
        ))}
      </View>
      <View style={styles.middle}>
        {left && <View style={styles.left}>{seat(left, Math.min(56, size))}</View>}
        {children}
        {right && <View style={styles.right}>{seat(right, Math.min(56, size))}</View>}
      </View>
      <View style={styles.own}>
        <View style={styles.beside}>{beside}</View>
        {!isSpectator && !table.emojis[me.idUser] && (
          <RoundButton
            icon="emoticon-happy-outline"
            label={react}
            color="white"
            ground="shade"
            disc={46}
            selected={isOpen}
            onPress={() => setOpen(!isOpen)}
          />
        )}
        {own && seat(own, isLow ? 60 : 85)}
      </View>
      {isOpen && (
        <Motion motion="rise" style={styles.emojis}>
          <EmojiBar
            emojis={emojis}
            onPick={(emoji) => {
              setOpen(false);
              tell({ type: 'react', emoji });
            }}
          />
        </Motion>
      )}
      {!isSpectator && <Hand {...hand} cards={table.hands[me.idUser] ?? []} />}
    </View>
  );
}

const styles = StyleSheet.create({
  // On phones its seats would stand above whatever covers the table: a colour's choice, the chat.
  page: { flex: 1, zIndex: 0 },
  top: { flexDirection: 'row', justifyContent: 'space-evenly', paddingHorizontal: 4 },
  place: { flex: 1, alignItems: 'center', paddingTop: 8 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  left: { position: 'absolute', left: 12, zIndex: 1 },
  right: { position: 'absolute', right: 12, zIndex: 1 },
  own: { ...inRow(14), paddingLeft: 20, paddingRight: 24, paddingBottom: 14 },
  beside: { flex: 1, flexDirection: 'row' },
  emojis: { backgroundColor: 'rgba(0,0,0,.5)' },
});
