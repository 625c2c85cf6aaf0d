import type { Feature, LiveEvent } from '../feature';
import { gameGone, notAllowed, refuse } from '../feature';
import { areApart } from '../parties/lobby';
import { event, newParty, openRoom, partiesOf } from '../parties/quizParty';
import { FEWEST_QUESTIONS } from '../records/questions';
import { recordOf } from '../relays';

/** The parties that members play of a quiz or a blind test: alone, with strangers or with friends. */
export const quizParties: Feature = {
  events: {
    [event](heard) {
      const { from, payload, world, connection, reply } = heard;
      const said = recordOf(payload);
      if (!from) return;
      const [party] = partiesOf(world, from).filter(({ id }) => id === Number(said.partyID));
      switch (said.type) {
        case 'createLobby':
          return reply(createParty(heard, from, said));
        case 'userConnectParty':
          return party?.arrive(from, connection);
        case 'userReconnect': {
          const isOver = !party || party.player(from)?.isLeft;
          if (isOver) return reply(refuse(404, 'Cette partie est terminée', 'This party is over'));
          party.arrive(from, connection);
          const { timeLeft: timerLeftMS } = party;
          return reply({ statusCode: 1, dataParty: party.show(), timerLeftMS });
        }
        case 'serverAskingReady':
          return partiesOf(world, from).forEach(({ lobby }) => lobby?.confirm(from));
        case 'votePlayer': {
          const { choosedAnswer, indexCurrentQuestion } = said;
          return reply(party?.vote(from, Number(choosedAnswer), indexCurrentQuestion) ?? null);
        }
        case 'leaveUser':
          return leave(heard, true);
      }
    },
    disconnect: (heard) => leave(heard, false),
  },
};

function leave({ from = 0, connection, world }: LiveEvent, forGood: boolean): void {
  for (const party of partiesOf(world, from)) {
    if (party.player(from)?.connection === connection) party.leave(from, forGood);
  }
}

function createParty(heard: LiveEvent, from: number, said: Record<string, unknown>) {
  const { world, connection } = heard;
  const kind = said.typeContent === 'quiz' ? 'quizz' : 'blindtest';
  const game = world.games.find((each) => each.kind === kind && each.id === Number(said.idContent));
  if (!game || areApart(world, from, game.author)) return gameGone();
  if (game.questions.length < FEWEST_QUESTIONS) {
    return refuse(3, 'Il manque encore des questions', 'Some questions are still missing');
  }
  for (const party of partiesOf(world, from)) party.leave(from, true);

  if (said.gameType === 'private') {
    const ids = (Array.isArray(said.userInfos) ? said.userInfos : []).map((each) =>
      Number(recordOf(each).idUser),
    );
    const players = [...new Set([from, ...ids])];
    const mayPlay = players.every((id) => id === from || !areApart(world, from, id));
    if (!mayPlay || players.length > 6) return notAllowed();
    const party = newParty(heard, game, 'private');
    for (const id of players) party.add(id);
    party.tell('launchPrivateParty', { idUserHost: from });
    party.gather();
    return { statusCode: 1 };
  }

  if (said.gameType === 'multiplayer') {
    if (game.isPrivate) return notAllowed();
    const party = openRoom(world, game, from) ?? newParty(heard, game, 'multiplayer');
    party.lobby!.join(from);
    party.arrive(from, connection);
    return { statusCode: 1, dataParty: party.show() };
  }

  const party = newParty(heard, game, 'alone');
  party.add(from, connection);
  party.start();
  return { statusCode: 1, dataParty: party.show() };
}
