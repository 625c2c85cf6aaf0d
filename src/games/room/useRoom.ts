import { useEffect } from 'react';
import { vibrate } from '../../platform/haptics';
import { hideNavigationBar } from '../../platform/systemBars';
import { sendToAll } from '../../shared/ask/appSocket';
import type { LoadedState } from '../../shared/ask/useLoaded';
import { useLoaded } from '../../shared/ask/useLoaded';
import { lobbyQuestions } from '../../shared/ask/lobby';
import { useParty } from '../../shared/ask/useParty';
import { postForm } from '../../shared/net/requests';
import type { Mark } from '../../shared/net/shapes';
import { changed, list, mustMark, orNull, record } from '../../shared/net/shapes';
import { useNavigation } from '../../shared/open/navigation';
import { dispatch, getState, useStore } from '../../shared/state/store';
import { playSound, stopSound } from '../../shared/ui/sounds';
import { showToast } from '../../shared/ui/Toast';
import { GameWords } from '../../shared/words/games';
import { useTexts } from '../../shared/words/texts';
import { chatEvents } from '../frame/chat';
import type { RoomHandOver } from '../handOver';
import { ownPlayer } from '../ownPlayer';
import type { Room, RoomAct, RoomEvent, RoomFrame, RoomGame } from './game';
import { endEvents, Figures, liveLists, pageOf, RoomHome, roomEvents } from './game';
import { gameEvents } from '../frame/gameEvents';
import { errorPage } from '../frame/errorPage';
import { postResult } from '../frame/postResult';
import { fieldSteps } from '../frame/steps';
import { noParty } from './meet';
import { goesOn, isRunning } from './party';
import { roomStep } from './step';
import * as texts from './texts';

/** What the screen of such a game is opened with. */
export type RoomParams =
  | (Partial<RoomHandOver> & {
      /** Somebody waits for a party already. */
      launchInstantly?: boolean;
      /** The number of a party to watch. */
      askSpectator?: Mark;
    })
  | undefined;

const Opened = record({ partyID: mustMark });
const Result = record({
  statsUsers: orNull(
    changed((value) => Object.values((value as object | null) ?? {}), list(Figures)),
  ),
});

/** A game for a room, from its home to the end of a party: what is there, and what can happen. */
export function useRoom<Table, Play extends { type: string }>(
  game: RoomGame<Table, Play>,
  params: RoomParams,
): {
  home: LoadedState<RoomHome>;
  room: Room<Table>;
  tell: (event: Play | RoomEvent<Table>) => void;
} {
  const main = useTexts(GameWords);
  const words = useTexts(texts.Room);
  const navigation = useNavigation();
  const path = `/app/games/${game.script}`;

  const [room, tell] = useParty<Room<Table>, Play | RoomEvent<Table>, RoomAct>({
    start: () => opened(game, params),
    step: (now, event) => roomStep(game, now, event),
    goesOn: (now) => goesOn(game, now),
    keeps: params?.launchWith ? undefined : game.key,
    hears: {
      ...chatEvents,
      ...lobbyQuestions,
      ...(game.inTeams && endEvents),
      ...gameEvents(game.prefix, roomEvents(game.table)),
      ...game.hears,
    },
    act,
    page: pageOf(game),
    reportsAs: errorPage(game.script),
    extras: game.inTeams ? whereabouts : undefined,
    // Once it is decided nobody is taken for gone who only looks at another app: they may all play on.
    rests: (now) => !game.staysConnected && isWaitedFor(now),
    isLit: isWaitedFor,
  });

  const home = useLoaded({
    path: `${path}Show.php`,
    fields: { action: 'loadHome' },
    shape: RoomHome,
    onLoaded: ({ hasPenality }) => tell({ type: 'loaded', hasPenality }),
  });

  function whereabouts(): Record<string, unknown> {
    return { isOnGame: room.stage === 'playing' };
  }

  function act(act: RoomAct): void {
    if (act.do === 'vibrate') vibrate(act.time);
    else if (act.do === 'play') playSound(act.sound);
    else if (act.do === 'silence') stopSound(act.sound);
    else if (act.do === 'glide') fieldSteps.send(act);
    else if (act.do === 'sayLeft') showToast(`${act.pseudo} ${words.leftParty}`);
    else if (act.do === 'leave') navigation.goBack();
    else if (act.do === 'say') showToast({ ...main, ...words }[act.words], 'long');
    else if (act.do === 'announce') announce(act.party);
    else if (act.do === 'open') void open(act);
    else void post(act);
  }

  function announce(party: object): void {
    const { currentLiveData: live } = getState().tovreLiveReducer;
    if (!live || !game.liveList) return;
    const lists = liveLists.map((list) => [list, list === game.liveList ? [party] : []]);
    sendToAll('START_PARTY_GAME_ALL', { roomID: live.roomID, ...Object.fromEntries(lists) });
  }

  async function open({ players, withFriend }: RoomAct & { do: 'open' }): Promise<void> {
    const fields = { action: 'setParty', users: players, hasInvited: Number(withFriend) };
    const reply = await postForm({ path: `${path}Actions.php`, fields, shape: Opened });
    if (reply.outcome === 'done') return tell({ type: 'opened', partyID: reply.data.partyID });
    tell({ type: 'unopened', isRefused: reply.outcome === 'refused' });
  }

  async function post({ action, fields }: RoomAct & { do: 'post' }): Promise<void> {
    // Whoever has given up is gone.
    const unread = action === 'setGiveUp';
    const reply = await postResult({
      path: `${path}Actions.php`,
      fields: { action, ...fields },
      shape: Result,
      unread,
    });
    if (reply.outcome !== 'done' && !unread) showToast(main.errorOccured);
    if (reply.outcome === 'done' && reply.data.statsUsers?.length) {
      const partyID = fields.partyID ?? fields.idParty ?? '';
      tell({ type: 'figures', partyID, statsUsers: reply.data.statsUsers });
    }
  }

  const isOn = isRunning(room) && !room.isSpectator;
  const isLive = useStore(({ tovreLiveReducer }) => tovreLiveReducer.currentLiveData !== null);
  const isInGame = isOn && isLive;
  useEffect(() => {
    if (!isInGame) return;
    // From now on it counts what the live room's chat receives.
    dispatch({ type: 'SET_GAME_STATUS', value: true });
    return () => {
      dispatch({ type: 'SET_GAME_STATUS', value: false });
      dispatch({ type: 'SET_LIVE_CHAT_GAME', value: 0 });
    };
  }, [isInGame]);

  const isAtHome = room.stage === 'home';
  useEffect(() => {
    if (isAtHome) return;
    hideNavigationBar(true);
    return () => hideNavigationBar(false);
  }, [isAtHome]);

  // What it was opened with happens once, whatever opens it again.
  useEffect(() => navigation.replaceParams(undefined), [navigation]);

  return { home, room, tell };
}

const isWaitedFor = <Table>(room: Room<Table>) => room.stage === 'lobby' || isRunning(room);

function opened<Table>(
  { table }: RoomFrame<Table>,
  { launchInstantly = false, askSpectator, partyType = 1, ...handed }: NonNullable<RoomParams> = {},
): Room<Table> {
  const { launchWith, hostParty = false, players = [], playersInfos = [], partySettings } = handed;
  const friends = { hostParty, players, playersInfos, partyType, partySettings };
  return {
    ...noParty,
    stage: 'home',
    me: ownPlayer(),
    hasPenality: false,
    launchInstantly,
    friends: launchWith ? { launchWith, ...friends } : null,
    partyType,
    currentParties: [],
    askSpectator: askSpectator ?? null,
    // Nothing else has been told yet.
    table: table({ partySettings })!,
  };
}
