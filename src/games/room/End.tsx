import { GameWords } from '../../shared/words/games';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { GameEnd } from '../frame/GameEnd';
import type { Room, RoomEvent, RoomGame } from './game';
import * as texts from './texts';

interface EndProps<Table, Play extends { type: string }> {
  game: RoomGame<Table, Play>;
  room: Room<Table>;
  tell: (event: Play | RoomEvent<Table>) => void;
  onHome: () => void;
}

/** How the party has ended for this member, and what everybody has done so far. */
export function End<Table, Play extends { type: string }>({
  game,
  room,
  tell,
  onHome,
}: EndProps<Table, Play>) {
  const words = useTexts(GameWords);
  const language = useLanguage();
  const places = game.places?.(room, language) ?? [];
  const placeOf = ({ idUser }: { idUser: string }) => {
    const place = places.findIndex((each) => each.idUser === idUser);
    return place < 0 ? places.length : place;
  };
  const { youLeft, isOver, theOtherPlayer } = useTexts(texts.Room);
  const { me, players, playersInfos, winners, isUserLeave, isSpectator, statsUsers } = room;
  const isPlayer = !isSpectator && players.includes(me.idUser) && playersInfos.length > 1;
  const canGoOn = isPlayer && !isUserLeave && players.length > 1;
  const hasWon = !!winners?.includes(me.idUser);
  const hasLost = !!winners?.length || isUserLeave;
  // Nobody may have told who has won.
  const noWinner = winners ? words.nullParty2 : isOver;
  const outcome = hasWon ? words.youWin : hasLost ? words.youLost : noWinner;
  // Friends know it from each other. Where everybody has a place, the others have only left since.
  const isLeftAlone =
    isPlayer && hasWon && players.length === 1 && places.length < 2 && !room.friends;
  const alone = `${theOtherPlayer}${words.leavePartySo} ${words.youWin2}${words.thisGame}`;
  return (
    <GameEnd
      look={game.look}
      hasWon={isPlayer && hasLost ? hasWon : null}
      title={isPlayer ? outcome : isOver}
      text={isUserLeave ? youLeft : isLeftAlone ? alone : undefined}
      players={playersInfos
        .map((player) => ({
          ...player,
          hasWon: !!winners?.includes(player.idUser),
          title: places[placeOf(player)]?.title,
          figures: statsUsers?.find(({ idUser }) => idUser === player.idUser),
        }))
        // Crowns have room above the first row.
        .toSorted(
          (one, other) =>
            Number(other.hasWon) - Number(one.hasWon) || placeOf(one) - placeOf(other),
        )}
      onHome={onHome}
    >
      {game.Again && canGoOn && <game.Again room={room} tell={tell} />}
    </GameEnd>
  );
}
