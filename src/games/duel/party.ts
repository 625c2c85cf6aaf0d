import { chatStep } from '../frame/chat';
import { emojiStep, noEmojis, showEmoji } from '../frame/emojis';
import type { Duel, DuelEffect, DuelEvent, DuelRules, DuelStep, Played, Turn } from './game';
import { timeFor } from './game';
import { goHome, goodbye, notice } from './meet';

/** The opponent's last move may still be on its way: so many seconds. */
const delay = 2;

/**
 * The opponent is asked how it stands. Whoever is silent for as long as a player may be `away` is gone.
 * Who has won by their move asks as well, until the opponent has heard it: else both might win.
 */
export function goesOn<Board, Move extends object>(
  { prefix, away }: DuelRules<Board, Move>,
  duel: Duel<Board>,
) {
  const { me, other, result, isSure } = duel;
  if (!isOn(duel) && (!result || isSure)) return null;
  const data = { idUser: me.idUser, idElseUser: other.idUser };
  const ask = { send: `${prefix}_ASK_INFOS_CURRENT_PARTY`, data };
  return { ask, away: result ? undefined : away, patience: away };
}

const isOn = <Board>({ stage, result }: Duel<Board>) =>
  (stage === 'versus' || stage === 'playing') && !result;

/** A party from its first move to its end, whoever is away meanwhile. */
export function party<Board, Move extends object>(
  game: DuelRules<Board, Move>,
  duel: Duel<Board>,
  event: DuelEvent<Board, Move>,
): DuelStep<Board, Move> {
  const { me, other, stage, partyID, result, turn, timer } = duel;
  const goes = isOn(duel);
  const isPlaying = goes && stage === 'playing';
  const say = (name: string, data: object) => ({
    send: `${game.prefix}_${name}`,
    data: { idUser: me.idUser, ...data },
  });
  const rivals = (from: { idUser: string; idElseUser?: string | null }) =>
    from.idUser === other.idUser && (from.idElseUser ?? me.idUser) === me.idUser;

  switch (event.type) {
    case 'start':
      if (stage !== 'versus') return [duel];
      return [{ ...duel, stage: 'playing', timer: timeFor(game, turn) }, tick];

    case 'move': {
      const isOpen = isPlaying && duel.isSure;
      const played = isOpen ? game.play(duel, event.move, me.idUser) : null;
      if (!played) return [duel];
      if (!isTurnOf(me.idUser, turn)) return [duel, { do: 'say', words: 'noYourTurn' }];
      const on = turn === 'both' ? null : standing(game, duel);
      const sent = [...(on === null ? [] : duel.sent), { move: event.move, on }];
      return [
        ...settle(game, { ...duel, sent }, played, me.idUser),
        say('play', { idColumn: 1, ...event.move, partyID }),
        { do: 'vibrate', time: 50 },
        wonder,
      ];
    }
    case 'play': {
      if (!goes || !rivals(event) || event.partyID !== partyID) return [duel];
      if (event.isEmoji) {
        const { emojis: shown } = duel;
        const [emojis, ...effects] = showEmoji(
          shown,
          event.idUser,
          event.emoji,
          game.reactionStays,
        );
        return [{ ...duel, emojis }, ...effects];
      }
      // Their device has seen a moment earlier that the member's time is up.
      if (game.timeUp && turn === me.idUser && timer <= 1) {
        const [late, ...passed] = party(game, { ...duel, timer: 0 }, { type: 'tick' });
        const [next, ...effects] = party(game, late, event);
        return [next, ...passed, ...effects];
      }
      // The other device may have been quicker through the introduction.
      const [now, ...effects] = party(game, duel, { type: 'start' });
      const isTheirs = now.stage === 'playing' && isTurnOf(other.idUser, turn);
      const played = isTheirs && event.move ? game.play(now, event.move, other.idUser) : null;
      // Their device may be ahead by a moment: the board comes to rest first.
      if (!played && duel.isMoving) return [duel, { after: 300, tell: event, as: 'early' }];
      if (!played) return [duel];
      const sent = turn === 'both' ? now.sent : [];
      const [next, ...more] = settle(game, { ...now, sent }, played, other.idUser);
      return [next, { stop: 'start' }, ...effects, ...more];
    }
    // The opponent thinks, or the line hangs: their answer tells.
    case 'wonder':
    case 'doubt': {
      const ask = say('ASK_INFOS_CURRENT_PARTY', { idElseUser: other.idUser });
      if (result) return duel.isSure ? [duel] : [duel, ask];
      if (!isPlaying || !duel.isSure || duel.isOtherAway || turn !== other.idUser) return [duel];
      if (event.type === 'doubt') return [{ ...duel, isSure: false }, { stop: 'tick' }];
      const doubt = { after: 3000, tell: { type: 'doubt' }, as: 'wonder' } as const;
      return [duel, doubt, ask];
    }
    case 'goesOn': {
      const played = isPlaying ? game.play(duel, event.move, event.by) : null;
      return played ? settle(game, { ...duel, isMoving: false }, played, event.by) : [duel];
    }
    case 'tick': {
      if (!isPlaying || turn === null) return [duel];
      const isOwn = isTurnOf(me.idUser, turn);
      const hurry =
        isOwn && timer < (game.lastSeconds ?? 5) ? [{ do: 'vibrate', time: 50 } as const] : [];
      if (timer > (isOwn ? 0 : -delay)) return [{ ...duel, timer: timer - 1 }, tick, ...hurry];
      const played = game.timeUp?.(duel) ?? {
        board: duel.board,
        winner: turn === me.idUser ? other.idUser : me.idUser,
        left: turn,
      };
      return [...settle(game, duel, played, turn), { do: 'vibrate', time: 200 }];
    }

    // Somebody is away
    case 'connected':
      // The opponent may not know yet that the party is theirs.
      if (result?.left === me.idUser) {
        const isMissing = stage === 'end' && !game.isEvent && !duel.figures;
        return [duel, goodbye(game, duel, { giveUp: true }), ...(isMissing ? [lateFigures] : [])];
      }
      return [duel, ...(stage === 'search' ? [{ after: 0, tell: queue, as: 'queue' }] : [])];
    case 'missed':
      return [
        { ...duel, isMoving: false, isOtherAway: false, emojis: noEmojis },
        ...(result ? [ends(stage === 'end' ? 0 : game.pause)] : []),
      ];
    case 'over': {
      // Nobody is there to say otherwise.
      if (!goes) return [{ ...duel, isSure: true }];
      if (event.why === 'unanswered') return party(game, duel, { type: 'gone' });
      // Whoever has told the opponent that they turn to another app doesn't lose in an event.
      const isForgiven = game.isEvent && duel.hasToldAway;
      return [
        ...(isForgiven ? cancel(duel, me.idUser) : leave(duel, me.idUser)),
        goodbye(game, duel, { giveUp: true }),
      ];
    }
    case 'away':
      if (stage === 'search') return [duel, goodbye(game, duel), ...notice(game, duel, 'delete')];
      if (!game.isEvent || !goes) return [duel];
      return [{ ...duel, hasToldAway: true }, say('NOTIFY_INACTIVE_USER', {})];
    case 'back':
      return stage === 'search' ? [goHome(game, duel), { stop: 'all' }] : [duel];
    case 'ASK_INFOS_CURRENT_PARTY': {
      if (!partyID || !rivals(event)) return [duel];
      // Who comes back finds the board at rest.
      if (goes && duel.isMoving) {
        return [duel, { stop: 'gone' }, { after: 500, tell: event, as: 'answer' }];
      }
      const infosParty = {
        ...(game.told?.(duel) ?? duel.board),
        isUserTurn: isTurnOf(other.idUser, turn),
        turn,
        timer: Math.max(0, timer),
        partyStatus: goes ? (stage === 'playing' ? 2 : 1) : -1,
        partyWinnerID: result ? (result.winner ?? '0') : null,
      };
      const there = { ...duel, isOtherAway: false };
      const answer = [
        { stop: 'gone' },
        say('SENDED_INFOS_CURRENT_PARTY', { idElseUser: other.idUser, infosParty }),
      ];
      if (duel.isSure || !goes) return [there, ...answer];
      // Both were away. The party goes on as it stands on the device of who began it.
      if (duel.userStartToPlay === me.idUser) {
        const left = stage === 'versus' ? timeFor(game, turn) : timer;
        return [{ ...there, ...resumed, stage: 'playing', timer: left }, tick, ...answer];
      }
      return [there, ...answer, say('ASK_INFOS_CURRENT_PARTY', { idElseUser: other.idUser })];
    }
    case 'SENDED_INFOS_CURRENT_PARTY': {
      if (!rivals(event)) return [duel];
      const { isUserTurn, timer, partyStatus, partyWinnerID } = event.infosParty;
      if (result) {
        const last = duel.sent.at(-1)?.move;
        if (duel.isSure) return [duel];
        if (partyStatus > 0) {
          const again = say('play', { idColumn: 1, ...last, partyID });
          return [duel, again, { ...wonder, after: 1000 }];
        }
        // For them the member's time had run out before they heard the move: that stands.
        const winner = partyWinnerID === '0' ? null : (partyWinnerID ?? result.winner);
        return winner === result.winner
          ? [{ ...duel, isSure: true }]
          : decide(duel, { winner }, 0, null);
      }
      if (!goes) return [duel];
      const turn = event.infosParty.turn || (isUserTurn ? me.idUser : other.idUser);
      if (duel.isSure) {
        const isThinking = partyStatus === 2 && turn === other.idUser && turn === duel.turn;
        return [duel, ...(isThinking ? [wonder] : [])];
      }
      const heard = { ...duel, ...resumed, board: event.board };
      if (partyStatus < 1) {
        const winner = partyWinnerID === '0' ? null : (partyWinnerID ?? other.idUser);
        const hasPassed = duel.isOtherAway && winner === me.idUser;
        return decide(heard, { winner, ...(hasPassed && { left: other.idUser }) }, 0);
      }
      return playAgain(game, { ...heard, stage: 'playing', turn, timer });
    }
    case 'NOTIFY_INACTIVE_USER':
      return goes && rivals(event) ? awaitOther(game, duel) : [duel];
    case 'DELETE_PLAYER':
      if (!goes || !rivals(event)) return [duel];
      if (event.giveUp || game.isEvent) return leave(duel, other.idUser);
      return awaitOther(game, duel);
    case 'gone':
      if (!goes) return [duel];
      return game.isEvent ? cancel(duel, other.idUser) : leave(duel, other.idUser);
    case 'unheard':
      if (!goes) return [duel];
      return [...decide(duel, { winner: null }, 0), { do: 'say', words: 'interrompedParty' }];
    case 'closed':
      // On another phone of theirs the member may be playing.
      if (stage === 'home') return [duel];
      return [duel, goodbye(game, duel, { giveUp: goes }), ...notice(game, duel, 'delete')];

    // It is over
    case 'end': {
      const next: Duel<Board> = { ...duel, stage: 'end' };
      if (game.isEvent) return [next];
      // Once the winner's report has arrived: their device waits some seconds for who is late.
      return [
        next,
        { ...lateFigures, after: 1500, as: 'end' },
        ...(result?.left === me.idUser ? [lateFigures] : []),
      ];
    }
    case 'askFigures':
      return [duel, { do: 'askFigures', idElseUser: other.idUser }];
    case 'figures':
      return stage === 'end' ? [{ ...duel, figures: event.figures }] : [duel];
    case 'home':
      return [
        goHome(game, duel),
        { stop: 'all' },
        goodbye(game, duel),
        ...notice(game, duel, 'delete'),
      ];

    // What they tell each other
    case 'emoji':
    case 'emojiOver':
    case 'emojiFree': {
      if (event.type === 'emoji' && !isPlaying) return [duel];
      const send = (emoji: string) =>
        say('play', { idColumn: 1, idRow: 1, emoji, isEmoji: 1, partyID });
      const own = { idUser: me.idUser, lock: game.reactionPause ?? 15_000, send };
      const [emojis, ...effects] = emojiStep(duel.emojis, event, own);
      return [{ ...duel, emojis }, ...effects];
    }
    case 'gameChat':
    case 'says':
    case 'reads':
      return chatStep(duel, event, { game: game.key, me, others: [other.idUser] });

    default:
      return [duel];
  }
}

/** What the member has played, but the opponent hasn't heard, is played anew. */
function playAgain<Board, Move extends object>(
  game: DuelRules<Board, Move>,
  duel: Duel<Board>,
): DuelStep<Board, Move> {
  const now = standing(game, duel);
  const first = duel.sent.findIndex(({ on }) => on === null || on === now);
  const missing = first < 0 || !isTurnOf(duel.me.idUser, duel.turn) ? [] : duel.sent.slice(first);
  return missing.reduce<DuelStep<Board, Move>>(
    ([before, ...effects], { move }) => {
      const [next, ...more] = party(game, before, { type: 'move', move: move as Move });
      return [next, ...effects, ...more];
    },
    // What was going on here has gone on there.
    [{ ...duel, sent: [], isMoving: false }, { stop: 'goesOn' }, { stop: 'early' }, tick],
  );
}

/** The board as it comes back from the opponent, who tells it from their side. */
function standing<Board>(
  game: Pick<DuelRules<Board, never>, 'board' | 'told'>,
  duel: Duel<Board>,
): string {
  const theirs = game.board(game.told?.(duel) ?? duel.board) ?? duel.board;
  const back = game.board(game.told?.({ ...duel, board: theirs }) ?? theirs);
  return JSON.stringify(back);
}

const tick = { after: 1000, tell: { type: 'tick' }, as: 'tick' } as const;
const wonder = { after: 7000, tell: { type: 'wonder' }, as: 'wonder' } as const;
/** Timers that end with the party. */
const ofParty = ['start', 'tick', 'goesOn', 'early', 'unheard', 'gone', 'wonder'];
const queue = { type: 'queue' } as const;
const ends = (after: number) => ({ after, tell: { type: 'end' }, as: 'end' }) as const;
const lateFigures = { after: 6000, tell: { type: 'askFigures' }, as: 'lateEnd' } as const;

const resumed = { isSure: true, hasToldAway: false, isOtherAway: false };

const isTurnOf = (player: string, turn: Turn) => turn === player || turn === 'both';

/** What a move has made of the board takes effect. */
function settle<Board, Move extends object>(
  game: DuelRules<Board, Move>,
  duel: Duel<Board>,
  { board, timer, winner, left, then, acts = [], ...played }: Played<Board, Move>,
  by: string,
): DuelStep<Board, Move> {
  const { me, other } = duel;
  if (left === other.idUser && duel.turn === 'both') {
    // They may have played all the same: nothing is decided before they are asked.
    return [{ ...duel, isSure: false, isMoving: false, isOtherAway: true }];
  }
  if (winner !== undefined) {
    const pause = left ? 0 : game.pause;
    const drawn = winner === null && !left ? game.drawn?.({ ...duel, board }) : undefined;
    const [ended, ...effects] = decide({ ...duel, board }, { winner, left }, pause, drawn);
    const isUnheard = by === me.idUser && !left && duel.sent.length > 0;
    return [{ ...ended, isSure: !isUnheard }, ...effects, ...acts];
  }
  const turn = played.turn === undefined ? (by === me.idUser ? other : me).idUser : played.turn;
  const isNew = turn !== duel.turn || timer !== undefined;
  const isStopped = timer === null || turn === null;
  // What went on before ends with the turn.
  const isMoving = !!then || (duel.isMoving && turn === duel.turn);
  const next = { ...duel, board, turn, isMoving };
  return [
    isNew && !isStopped ? { ...next, timer: timer ?? game.time } : next,
    ...(isNew ? [isStopped ? ({ stop: 'tick' } as const) : tick] : []),
    ...(isMoving ? [] : [{ stop: 'goesOn' }]),
    ...(then
      ? [
          {
            after: then.after,
            tell: { type: 'goesOn', move: then.move, by },
            as: 'goesOn',
          } as const,
        ]
      : []),
    ...acts,
  ];
}

type Ended<Board> = [Duel<Board>, ...DuelEffect<never, never>[]];

/** Whoever leaves has lost. */
function leave<Board>(duel: Duel<Board>, left: string): Ended<Board> {
  const { me, other } = duel;
  const winner = left === me.idUser ? other.idUser : me.idUser;
  return decide(duel, { winner, left }, 0);
}

/** Nobody wins where somebody has been away for too long. */
function cancel<Board>(duel: Duel<Board>, left: string): Ended<Board> {
  return decide(duel, { winner: null, left }, 0);
}

/** The opponent may come back. */
function awaitOther<Board, Move extends object>(
  game: DuelRules<Board, Move>,
  duel: Duel<Board>,
): DuelStep<Board, Move> {
  const next = { ...duel, isOtherAway: true };
  // The member asks them how it stands just now: that tells whether they are there.
  if (!duel.isSure) return [next];
  return [next, { after: game.away, tell: { type: 'gone' }, as: 'gone' }];
}

/** For who has lost, and who has won. */
const endings = ['lose', 'good_answer_quizz'] as const;

/** Both devices judge for themselves; the winner's tells the service, and both tell of a draw. */
function decide<Board>(
  duel: Duel<Board>,
  result: NonNullable<Duel<Board>['result']>,
  pause: number,
  drawn: Record<string, string | number> | null = {},
): Ended<Board> {
  const { me, other, partyID, friend } = duel;
  const { winner, left } = result;
  const fields =
    winner === null
      ? {
          idElseUser: (left ? other : me).idUser,
          partyID,
          id_winner: 0,
          giveUp: Number(!!left),
          ...drawn,
        }
      : {
          idElseUser: other.idUser,
          partyID,
          id_winner: winner,
          giveUp: Number(left !== undefined && !friend),
        };
  const reports = winner === null ? left !== me.idUser && drawn !== null : winner === me.idUser;
  return [
    { ...duel, result, turn: null, isSure: true, isOtherAway: false },
    ...ofParty.map((stop) => ({ stop })),
    ...(reports ? [{ do: 'report', fields } as const] : []),
    ...(winner === null
      ? []
      : [{ do: 'play', sound: endings[Number(winner === me.idUser)]! } as const]),
    ends(pause),
  ];
}
