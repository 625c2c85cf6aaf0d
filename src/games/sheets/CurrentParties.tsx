import { StyleSheet, View } from 'react-native';
import type { Mark } from '../../shared/net/shapes';
import type { SheetProps } from '../../shared/open/names';
import { useSheet } from '../../shared/open/openSheet';
import { Button } from '../../shared/ui/Button';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { counted } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { PlayGames } from './texts';

export interface RunningParty {
  partyID: Mark;
  /** Its game's name, where several are listed. */
  game?: string;
  playersInfos: readonly { idUser: string; pseudo: string; profileImg: string }[];
}

/** Who plays right now: a touch leads to their table. */
export default function CurrentParties(params: SheetProps<'modalCurrentParties'>) {
  const texts = useTexts(PlayGames);
  const language = useLanguage();
  const colors = useColors();
  const { closeThen } = useSheet();
  const { title, currentParties, onWatch } = params;

  return (
    <SheetPanel title={title ?? texts.currentParties}>
      {currentParties.length === 0 && (
        <Text color="quiet" center style={styles.none}>
          {texts.noParties}
        </Text>
      )}
      {currentParties.map(({ partyID, game, playersInfos }) => (
        <View
          key={partyID}
          role="listitem"
          style={[
            styles.party,
            { backgroundColor: colors.borderColor, boxShadow: colors.raisedShadow },
          ]}
        >
          <View style={styles.players}>
            {playersInfos.slice(0, 6).map(({ idUser, pseudo, profileImg }) => (
              <View key={idUser} style={styles.player}>
                <Face picture={profileImg} size={35} />
                <Text weight="semi" numberOfLines={1} style={styles.name}>
                  {pseudo}
                </Text>
              </View>
            ))}
          </View>
          <View style={styles.watch}>
            {game && <Text size="name">{game}</Text>}
            <Text size="username" color="quiet">
              {counted(playersInfos.length, texts.players, language)}
            </Text>
            <Button small label={texts.watch} onPress={closeThen(() => onWatch(partyID))} />
          </View>
        </View>
      ))}
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  none: { padding: 24 },
  party: { ...inRow(12), marginVertical: 5, padding: 12, borderRadius: 15 },
  players: { flex: 1, gap: 8 },
  player: inRow(10),
  name: { flex: 1 },
  watch: { alignItems: 'center', gap: 8 },
});
