import { StyleSheet, View } from 'react-native';
import { Gradient } from '../../../platform/Gradient';
import { trade } from '../../../shared/ask/trade';
import { useRequest } from '../../../shared/ask/useRequest';
import type { SheetProps } from '../../../shared/open/names';
import { useSheet } from '../../../shared/open/openSheet';
import { Button } from '../../../shared/ui/Button';
import { Icon } from '../../../shared/ui/pictures/Icon';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { Text } from '../../../shared/ui/Text';
import { useTexts } from '../../../shared/words/texts';
import { lineOf } from '../chat';
import { duelColors, OnNight, priceColors } from '../Night';
import { Launched, path } from '../records';
import { closed } from '../room';
import { ZuzozOdov } from '../texts';

/** What the member offers to the whole room. */
export default function Launch({ me, newest, onLaunched }: SheetProps<'modalZuzozOdovLaunchDuel'>) {
  const words = useTexts(ZuzozOdov);
  const { leave } = useSheet();
  /** A lost answer is looked for: the challenge is open, and the room is to hear of it. */
  const [launch, launching] = useRequest((type: 'launchDuel' | 'launchJustPrice') =>
    trade({
      path: path.actions,
      fields: { action: type },
      shape: Launched,
      arrival: lineOf(
        newest,
        (line) =>
          line.type === type &&
          line.id_user === me && { lastInsertID: line.message, lastInsertIDMsg: line.id },
      ),
      sheet: 'closesWhenDone',
      onDone: ({ lastInsertID: message, lastInsertIDMsg: id }) => onLaunched({ type, id, message }),
      onRefused(code) {
        if (code === closed) leave();
      },
    }),
  );
  const games = [
    {
      type: 'launchDuel',
      icon: 'sword-cross',
      colors: duelColors,
      name: words.duelName,
      text: words.sendDuel,
      label: words.launchedDuel,
    },
    {
      type: 'launchJustPrice',
      icon: 'tag-outline',
      colors: priceColors,
      name: words.justPriceName,
      text: words.sendJustPrice,
      label: words.launchJustPrice,
    },
  ] as const;

  return (
    <OnNight>
      <SheetPanel title={words.chooseGame}>
        <View style={styles.games}>
          {games.map(({ type, icon, colors, name, text, label }) => (
            <View key={type} style={styles.game}>
              <View style={styles.head}>
                <Gradient colors={colors} angle={135} style={styles.sign}>
                  <Icon name={icon} size={24} color="white" />
                </Gradient>
                <View style={styles.words}>
                  <Text size="heading">{name}</Text>
                  <Text size="rowNote" color="quiet">
                    {text}
                  </Text>
                </View>
              </View>
              <Button full label={label} busy={launching} onPress={() => void launch(type)} />
            </View>
          ))}
        </View>
      </SheetPanel>
    </OnNight>
  );
}

const styles = StyleSheet.create({
  games: { gap: 12, paddingTop: 8, paddingHorizontal: 5 },
  game: { gap: 14, padding: 14, borderRadius: 20, backgroundColor: 'rgb(38,38,40)' },
  head: { flexDirection: 'row', gap: 12 },
  sign: {
    width: 48,
    height: 48,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  words: { flex: 1, gap: 2 },
});
