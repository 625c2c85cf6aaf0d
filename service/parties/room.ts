import type { Feature } from '../feature';
import { frame } from './frame';
import type { Game } from './game';
import type { Party } from './party';

interface RoomGame extends Game {
  /**
   * How many may play together, fewest first. None for a game that friends alone play: its host
   * numbers the party.
   */
  sizes: readonly number[];
  /** The same for those who want to play in teams (`partyType` 2). */
  teamSizes?: readonly number[];
  /** Sample members join until so many are there, not only as many as it takes. */
  company?: number;
  /** Seconds for which others may still join once there are enough. */
  countdown?: number;
}

/** Milliseconds for the app to launch a party when it is asked to. */
const LAUNCH = 15_000;

/**
 * A game for a room. Those who look for others wait in a lobby; when its countdown is over all are
 * asked whether they are there, and one of them launches the party. Others may watch it.
 */
export function room({
  sizes,
  teamSizes = [],
  countdown = 10,
  company,
  ...game
}: RoomGame): Feature {
  return frame(
    { ...game, moves: 'user_play' },
    {
      SET_NEW_PLAYER_LOBBY(heard) {
        const { hall, from, data } = heard;
        const launch = (players: readonly number[], idUser: number) =>
          hall.tell(players, 'SERVER_ASK_TO_LAUNCH_PARTY', { idUser });
        if (data.playAlone) {
          hall.meet([from]);
          return launch([from], from);
        }
        const roomID = hall.world.nextId('room');
        const tell = (event: string, players: readonly number[], more = {}) => {
          const dataUsers = players.map((id) => hall.card(id));
          hall.tell(players, event, { dataUsers, ...more });
        };
        hall.seek(heard, {
          sizes: Number(data.partyType) === 2 ? teamSizes : sizes,
          countdown,
          company,
          onChange: (players) => tell('SET_NEW_PLAYER_LOBBY', players),
          onCount: (players, timer) => tell('SERVER_SEND_TIMER', players, { timer }),
          onHold: (players) => tell('SERVER_DELETE_TIMER', players),
          onAsk: (players) => tell('SERVER_ASK_IS_READY', players, { roomID }),
          onCancel: (players) => tell('CANCEL_ROOM', players),
          onMeet(players) {
            const launcher = players.find((id) => !hall.isSample(id))!;
            launch(players, launcher);
            hall.world.timers.after(LAUNCH, () => {
              if (!hall.partyOf(launcher)) tell('CANCEL_ROOM', players);
            });
          },
        });
      },

      RECEIVE_CONFIRM_READY_FOR_PARTY: ({ hall, from }) => hall.confirm(from),

      start_party({ hall, from, data }) {
        const id = Number(data.partyID);
        if (!sizes.length && !hall.parties.has(id) && Array.isArray(data.playersSort)) {
          hall.open(from, data.playersSort.map(Number), true, id);
        }
        const party = hall.parties.get(id);
        if (!party?.entrants.includes(from)) return;
        if (!party.start) hall.begin(party, data);
        party.tell('start_party', { data, playersConcerned: party.players });
      },

      /** Asked by every screen of the game when it opens. */
      show_current_parties({ hall, from }) {
        for (const { id: partyID, players, start } of hall.openTo(from)) {
          if (players.includes(from)) continue;
          const told = { idUser: players[0], playersInfos: start?.playersInfos, partyID };
          hall.tell([from], 'send_info_spectator_current_party', told);
        }
      },

      ask_spectator({ hall, from, data }) {
        const isAsked = ({ id }: Party) => id === Number(data.partyID);
        const party = hall.openTo(from).find(isAsked);
        if (!party) {
          // Whoever has watched it may ask how it has ended.
          const last = hall.partyOf(from);
          if (last?.spectators.has(from) && isAsked(last)) last.tell('ask_spectator', data, from);
          return;
        }
        hall.leave(from);
        party.spectators.add(from);
        party.tell('ask_spectator', data, from);
        // The first player lets them in; a sample player has no phone to do so.
        const told = party.samples.has(party.players[0]!) && game.snapshot?.(party, from);
        if (told) hall.tell([from], 'send_spectator_infos', { idUserReceive: from, ...told });
      },

      /** A player lets a spectator in. */
      send_spectator_infos({ hall, from, data }) {
        const spectator = Number(data.idUserReceive);
        const party = hall.partyOf(from);
        if (!party?.players.includes(from) || !party.spectators.has(spectator)) return;
        hall.tell([spectator], 'send_spectator_infos', data);
      },
    },
  );
}
