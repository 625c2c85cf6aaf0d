import { StyleSheet, View } from 'react-native';
import { Motion } from '../../shared/ui/Motion';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { ColorMark } from '../frame/ColorMark';
import { SecondsLeft } from '../frame/SecondsLeft';
import { veil } from '../frame/veil';
import type { TableProps } from '../room/game';
import { colors } from './cards';
import type { Uno, UnoPlay } from './rules';
import { turn } from './rules';
import * as texts from './texts';
import { UnoCard, unoColors } from './UnoCard';

/** Over the table, after a card of all colours: its player says which one it has, and everybody sees it. */
export function ColorChoice({ room, tell }: TableProps<Uno, UnoPlay>) {
  const words = useTexts(texts.Uno);
  const { table, me, playersInfos, isSpectator } = room;
  const { typeCardJoker, colorCurrent, cardsPlayed } = table;
  const chosen = typeCardJoker ? '' : colorCurrent;
  const isOwn = table.userTurn === me.idUser && !isSpectator;
  const player = playersInfos.find(({ idUser }) => idUser === table.userTurn);
  return (
    <Motion motion="fade" role="dialog" aria-label={words.chooseColor} style={styles.veil}>
      <Motion motion="grow">
        <UnoCard code={cardsPlayed.at(-1)?.card ?? ''} width={84} />
      </Motion>
      <View style={styles.time}>
        <SecondsLeft seconds={table.timer} of={turn} />
      </View>
      <Text size="screen" center>
        {chosen
          ? words.newColor
          : isOwn
            ? words.chooseColor
            : `${player?.pseudo ?? ''} ${words.mustChoose}`}
      </Text>
      {chosen && (
        <View
          accessible
          role="img"
          aria-label={words[chosen]}
          style={[styles.color, styles.chosen, { backgroundColor: unoColors[chosen].color }]}
        >
          <ColorMark of={unoColors[chosen].name} size={50} color={unoColors[chosen].ink} />
        </View>
      )}
      {isOwn && !chosen && (
        <View style={styles.colors}>
          {colors.map((color) => {
            const { name, ink, color: ground } = unoColors[color];
            return (
              <Squeeze
                key={color}
                accessibilityLabel={words[color]}
                disabled={!room.isSure || table.sent !== null}
                onPress={() => tell({ type: 'choose', color })}
                style={[styles.color, { backgroundColor: ground }]}
              >
                <ColorMark of={name} size={38} color={ink} />
              </Squeeze>
            );
          })}
        </View>
      )}
    </Motion>
  );
}

const styles = StyleSheet.create({
  veil: { ...veil('rgba(30,4,0,.8)'), gap: 18, padding: 24 },
  time: { width: 140 },
  colors: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 12, width: 220 },
  color: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 100,
    height: 100,
    borderRadius: 20,
    borderWidth: 4,
    borderColor: 'white',
  },
  chosen: { width: 130, height: 130 },
});
