import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { Chip } from '../../shared/ui/Chip';
import { GameWords } from '../../shared/words/games';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { gameOf } from '../../shared/ui/games';
import { GameHome } from '../frame/GameHome';
import { Ranks } from '../frame/Ranks';
import { kinds } from '../rooms/partyName';
import type { RoomEvent, RoomGame, RoomHome } from './game';
import * as texts from './texts';

interface HomeProps<Table, Play extends { type: string }> {
  game: RoomGame<Table, Play>;
  home: RoomHome;
  tell: (event: Play | RoomEvent<Table>) => void;
}

/** Alone, with strangers or with friends; and who is best. */
export function Home<Table, Play extends { type: string }>({
  game,
  home,
  tell,
}: HomeProps<Table, Play>) {
  const { findParty, playFriendsMultiple } = useTexts(GameWords);
  const { playAlone } = useTexts(texts.Room);
  const { welcome } = useTexts(game.texts);
  const { key, alone, howToPlay } = game;
  const language = useLanguage();
  const [partyType, setPartyType] = useState(1);
  const actions = [
    { label: findParty, icon: 'play', onPress: () => tell({ type: 'find', partyType }) },
    {
      label: playFriendsMultiple,
      icon: 'account-multiple-plus',
      onPress: () => pushScreen('TovreGameInvit', { typeContent: key, isHost: true, partyType }),
    },
    ...(alone ? [{ label: playAlone, icon: 'account', onPress: () => tell(alone) } as const] : []),
  ] as const;

  return (
    <GameHome
      game={key}
      look={game.look}
      welcome={welcome}
      pieces={game.pieces}
      actions={actions}
      howToPlay={howToPlay}
      choice={
        game.inTeams && (
          <View style={styles.kinds}>
            {kinds[key]?.[language].map((kind, place) => (
              <Chip
                key={kind}
                label={kind[0]!.toUpperCase() + kind.slice(1)}
                chosen={partyType === place + 1}
                color="rgba(0,0,0,.5)"
                onPress={() => setPartyType(place + 1)}
                style={partyType === place + 1 ? styles.chosen : styles.other}
              />
            ))}
          </View>
        )
      }
    >
      {!gameOf(key)?.ranksColor && <Ranks {...home} />}
    </GameHome>
  );
}

const styles = StyleSheet.create({
  kinds: { flexDirection: 'row', justifyContent: 'center', gap: 12 },
  chosen: { boxShadow: '0px 0px 0px 2px white' },
  other: { backgroundColor: 'rgba(255,255,255,.2)', boxShadow: 'none' },
});
