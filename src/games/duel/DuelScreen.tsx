import { StyleSheet, View } from 'react-native';
import { Loaded } from '../../shared/ask/Loaded';
import { useNavigation } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { pushScreen } from '../../shared/open/navigation';
import { Picture } from '../../shared/ui/pictures/Picture';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Text } from '../../shared/ui/Text';
import { Main } from '../../shared/words/common';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { gameName, games } from '../catalogue';
import { ChatButton, GameChat } from '../frame/GameChat';
import { GameHome } from '../frame/GameHome';
import { GamePlace } from '../frame/GamePlace';
import { useLeaveGame } from '../frame/useLeaveGame';
import { End } from './End';
import type { DuelGame } from './game';
import { Playing } from './Playing';
import { Search } from './Search';
import type { DuelParams } from './useDuel';
import { useDuel } from './useDuel';
import { Halves, Versus } from './Versus';

interface DuelScreenProps<Board, Move extends object> {
  game: DuelGame<Board, Move>;
  params: DuelParams;
}

/** The screen of a game for two: its home, the way to an opponent, the board, and how it ended. */
export function DuelScreen<Board, Move extends object>({
  game,
  params,
}: DuelScreenProps<Board, Move>) {
  const { close, findParty, playFriends, rank, rules } = useTexts(Main);
  const { welcome } = useTexts(game.texts);
  const language = useLanguage();
  const navigation = useNavigation();
  const { home, duel, tell } = useDuel(game, params);
  const { stage, chat } = duel;
  const { key, look, rulesSheet } = game;
  const hasChat = game.hasChat && (stage === 'playing' || stage === 'end');
  useLeaveGame(stage === 'playing' && !duel.result);

  return (
    <GamePlace look={look}>
      {stage === 'versus' && (
        <Halves tints={game.tints} isFirst={duel.userStartToPlay === duel.me.idUser} />
      )}
      <View style={styles.header}>
        {stage !== 'home' && (
          <View style={styles.name}>
            <Picture name={games[key].logo} size={35} style={styles.logo} />
            <Text size="dialog" numberOfLines={1}>
              {gameName(key, language)}
            </Text>
          </View>
        )}
        {hasChat && <ChatButton chat={chat} tell={tell} />}
        <RoundButton icon="close" label={close} color="white" onPress={() => navigation.goBack()} />
      </View>
      {stage === 'home' && (
        <Loaded of={home}>
          {() => (
            <GameHome
              game={key}
              look={look}
              welcome={welcome}
              pieces={game.pieces}
              actions={[
                { label: findParty, icon: 'play', onPress: () => tell({ type: 'find' }) },
                {
                  label: playFriends,
                  icon: 'account-plus',
                  onPress: () => pushScreen('TovreGameInvit', { typeContent: key, isHost: true }),
                },
              ]}
              links={[
                {
                  label: rank,
                  icon: 'trophy',
                  onPress: () => pushScreen('TovreGameRanks', { type: key }),
                },
                { label: rules, icon: 'book-open-variant', onPress: () => openSheet(rulesSheet) },
              ]}
            />
          )}
        </Loaded>
      )}
      {stage === 'search' && <Search game={game} duel={duel} tell={tell} />}
      {stage === 'versus' && <Versus game={game} duel={duel} />}
      {stage === 'playing' && <Playing game={game} duel={duel} tell={tell} />}
      {stage === 'end' && (
        <End
          game={game}
          duel={duel}
          onHome={() => {
            tell({ type: 'home' });
            home.refresh();
          }}
        />
      )}
      {hasChat && chat.isOpen && <GameChat chat={chat} tell={tell} />}
    </GamePlace>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', minHeight: 50, paddingHorizontal: 6 },
  name: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, paddingLeft: 10 },
  logo: { borderRadius: 8 },
});
