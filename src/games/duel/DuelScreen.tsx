import { Activity } from 'react';
import { Loaded } from '../../shared/ask/Loaded';
import { pushScreen } from '../../shared/open/navigation';
import { GameWords } from '../../shared/words/games';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { Awaiting } from '../frame/Awaiting';
import { ChatButton, PartyChat } from '../../shared/chat/PartyChat';
import { GameHeader } from '../frame/GameHeader';
import { GameHome } from '../frame/GameHome';
import { GamePlace } from '../frame/GamePlace';
import { useLeaveGame } from '../frame/useLeaveGame';
import { Halves, Versus } from '../frame/Versus';
import { End } from './End';
import type { DuelGame } from './game';
import { tintOf } from './game';
import { Playing } from './Playing';
import * as texts from './texts';
import type { DuelParams } from './useDuel';
import { useDuel } from './useDuel';

interface DuelScreenProps<Board, Move extends object> {
  game: DuelGame<Board, Move>;
  params: DuelParams;
}

/** The screen of a game for two: its home, the way to an opponent, the board, and how it ended. */
export function DuelScreen<Board, Move extends object>({
  game,
  params,
}: DuelScreenProps<Board, Move>) {
  const words = useTexts(GameWords);
  const { connection } = useTexts(texts.Duel);
  const { welcome, invited } = game.texts[useLanguage()];
  const { home, duel, tell } = useDuel(game, params);
  const { stage, chat, me, other } = duel;
  const { key, look, pieces, howToPlay, Home } = game;
  const colors = [tintOf(game, duel, me), tintOf(game, duel, other)] as const;
  const friend = duel.friend?.pseudo ?? other.pseudo;
  const hasChat = game.hasChat && (stage === 'playing' || stage === 'end');
  const goHome = () => tell({ type: 'home' });
  // Who comes with a friend isn't offered strangers first.
  const isHome = stage === 'home' && !(duel.friend && home.data);
  useLeaveGame((stage === 'versus' || stage === 'playing') && !duel.result);

  return (
    <GamePlace look={look}>
      {stage === 'versus' && <Halves colors={colors} />}
      <GameHeader game={key} isHome={isHome}>
        {hasChat && <ChatButton chat={chat} tell={tell} />}
      </GameHeader>
      {isHome && (
        <Loaded of={home}>
          {() =>
            Home ? (
              <Home home={home} onFind={() => tell({ type: 'find' })} />
            ) : (
              <GameHome
                game={key}
                look={look}
                welcome={welcome}
                invited={invited}
                pieces={pieces}
                actions={[
                  { label: words.findParty, icon: 'play', onPress: () => tell({ type: 'find' }) },
                  {
                    label: words.playFriends,
                    icon: 'account-plus',
                    onPress: () => pushScreen('TovreGameInvit', { typeContent: key, isHost: true }),
                  },
                ]}
                howToPlay={howToPlay}
              />
            )
          }
        </Loaded>
      )}
      {(stage === 'search' || (stage === 'home' && !isHome)) &&
        (friend ? (
          <Awaiting pieces={pieces} text={`${connection} ${words.with} ${friend}...`} />
        ) : (
          <Awaiting
            pieces={pieces}
            text={words.inSearchParty}
            cancel={{ label: words.cancelSearch, onPress: goHome }}
            advice={words.dontLeaveParty}
          />
        ))}
      {stage === 'versus' && (
        <Versus
          text={`${words.playAgainst} ${other.pseudo}`}
          me={me}
          other={other}
          colors={colors}
          ink={look.ink}
        />
      )}
      {/* What comes next is drawn in quiet moments, so that nothing stutters once it is there. */}
      {(stage === 'versus' || stage === 'playing') && (
        <Activity mode={stage === 'playing' ? 'visible' : 'hidden'}>
          <Playing game={game} duel={duel} tell={tell} />
        </Activity>
      )}
      {((duel.result && stage === 'playing') || stage === 'end') && (
        <Activity mode={stage === 'end' ? 'visible' : 'hidden'}>
          <End
            game={game}
            duel={duel}
            onHome={() => {
              goHome();
              home.refresh();
            }}
          />
        </Activity>
      )}
      {hasChat && chat.isOpen && <PartyChat place={String(duel.partyID)} chat={chat} tell={tell} />}
    </GamePlace>
  );
}
