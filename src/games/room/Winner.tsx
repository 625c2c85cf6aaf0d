import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { Face } from '../../shared/ui/Face';
import { Motion } from '../../shared/ui/Motion';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import type { Room } from './game';
import * as texts from './texts';

interface WinnerProps<Table> {
  room: Room<Table>;
  /** What the game adds: how far they came. */
  Result?: ComponentType<{ room: Room<Table> }>;
}

/** Stands over the table for a moment, when somebody has won. */
export function Winner<Table>({ room, Result }: WinnerProps<Table>) {
  const { won, isOver } = useTexts(texts.Room);
  const winner = room.playersInfos.find(({ idUser }) => idUser === room.partyWinnerID);
  const isAlone = room.playersInfos.length === 1;
  return (
    <Motion motion="fade" role="alert" style={styles.veil}>
      {winner && (
        <Motion motion="grow" style={styles.face}>
          <Face picture={winner.profileImg} size={150} />
        </Motion>
      )}
      <Text size="screen" center>
        {winner && !isAlone ? `${winner.pseudo} ${won}` : isOver}
      </Text>
      <View>{Result && <Result room={room} />}</View>
    </Motion>
  );
}

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 24,
    backgroundColor: 'rgba(0,0,0,.72)',
  },
  face: {
    marginBottom: 12,
    borderRadius: 80,
    boxShadow: '0px 0px 0px 6px rgb(255,216,77), 0px 0px 0px 15px rgba(255,216,77,.24)',
  },
});
