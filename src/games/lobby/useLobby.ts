import type { NavigationState, PartialState } from '@react-navigation/native';
import { CommonActions } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { vibrate } from '../../platform/haptics';
import { askAll } from '../../shared/ask/appSocket';
import { useParty } from '../../shared/ask/useParty';
import { sendRequest } from '../../shared/ask/useRequest';
import { useQuiet } from '../../shared/media/useQuiet';
import { perStay, session } from '../../shared/net/session';
import { id, nameText, number, record, text } from '../../shared/net/shapes';
import type { ScreenName } from '../../shared/open/names';
import { useNavigation } from '../../shared/open/navigation';
import { isUnfinished } from '../../shared/open/useLeaveGuard';
import { getState } from '../../shared/state/store';
import { playSound } from '../../shared/ui/sounds';
import { showToast } from '../../shared/ui/Toast';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { gameName, games } from '../../shared/ui/games';
import type { LobbyPlayer } from '../handOver';
import { cancelInvitation, partFrom } from '../invitations/invitation';
import { forgetFrom, parted } from '../invitations/pending';
import { ownPlayer } from '../ownPlayer';
import { lobbyHears } from './heard';
import type { Lobby, LobbyAct, LobbyEvent, LobbyParams, Person } from './lobby';
import { goesOn, lobbyStep } from './step';
import { TovreGameInvit } from './texts';

const path = '/app/games/tovregameActions.php';

/** The quiz parties of friends that this phone has opened. */
const opened = perStay(new Set<string>());

/** The lobby as this device knows it, and a way to tell it what the member does. */
export function useLobby(params: LobbyParams): [Lobby, (event: LobbyEvent) => void] {
  const { typeContent: game, dataQuizz } = params;
  const navigation = useNavigation();
  const words = useTexts(TovreGameInvit);
  const language = useLanguage();
  useQuiet();

  const [lobby, tell] = useParty<Lobby, LobbyEvent, LobbyAct>({
    start: () => firstLobby(params),
    step: lobbyStep,
    hears: lobbyHears,
    goesOn,
    keeps: `lobby ${game} ${params.isHost ? '' : params.idElseUser}`,
    reportsAs: 'TovreGameInvit',
    rests: true,
    isLit: () => true,
    act(act) {
      switch (act.do) {
        case 'invite':
          return invite(act.person);
        case 'meet':
          return meet(act.person);
        case 'withdraw':
          // Until now the service may have told the guest again of what they have taken up.
          if (!params.isHost) forgetFrom(act.id);
          return cancelInvitation(act.id, game);
        case 'part':
          return act.from.forEach((each) => partFrom(each, act.isTold));
        case 'say':
          return showToast(words[act.words].replace('…', act.names?.join(', ') ?? ''), 'long');
        case 'greet':
          vibrate(300);
          return playSound('user_online');
        case 'leave':
          return navigation.goBack();
        case 'join': {
          const { id: idElseUser } = act.host;
          forgetFrom(idElseUser);
          const params = { typeContent: game, hasBeenInvited: true, idElseUser } as const;
          return navigation.replace('TovreGameInvit', params);
        }
        case 'open':
          return openGame(games[game].screen, act.handOver);
        case 'openQuiz': {
          const { partyID, typeContent, idContent, dataParty } = act.party;
          opened.add(partyID);
          const quiz = typeContent === 'quiz' ? 'QuizzCommunityShow' : 'BlindTestCommunityShow';
          const ids = { quizzID: idContent, blindtestID: idContent };
          return openGame(quiz, { ...ids, dataParty, launchInstantly: true });
        }
        case 'createParty':
          return void createParty(act.players);
      }
    },
  });

  const enter = useEffectEvent(() => {
    // Whoever is in the live room may come, also who was left in the lobby before.
    if (params.withLive) parted.clear();
    if (params.isHost) {
      // The live room has closed while its member chose what to play there.
      if (params.withLive && !lobby.liveRoom) {
        showToast(words.noLive, 'long');
        return navigation.goBack();
      }
      if (params.invitPlayer) tell({ type: 'invite', person: params.invitPlayer });
      // Who was in it before the page was loaded anew still is.
    } else if (!params.withLive && !lobby.host.pseudo) {
      sendRequest({
        path,
        fields: { action: 'acceptInvitation', game, idElseUser: params.idElseUser },
        shape: record({ userSelected: Inviter }),
        onDone: ({ userSelected: host }) => tell({ type: 'accepted', host }),
        onRefused: () => tell({ type: 'refused' }),
        onFailed: () => navigation.goBack(),
      });
    }
  });
  useEffect(() => enter(), []);

  function invite(person: Person) {
    parted.delete(person.id);
    const isQuiz = dataQuizz != null;
    sendRequest({
      path,
      fields: {
        action: 'invitToPlay',
        idElseUser: person.id,
        game,
        quizzTitle: isQuiz ? dataQuizz.title : '',
        infosGame: JSON.stringify(dataQuizz ?? null),
      },
      onDone: () =>
        tell({ type: 'invited', person, gameFR: gameName(game, language, dataQuizz?.title) }),
      undo: () => tell({ type: 'uninvited', person }),
    });
  }

  /** It is as if both had invited each other now. */
  function meet(person: Person) {
    const held = getState().mainReducer.tovreGameInvitations;
    if (held?.idUserSession !== person.id) return;
    tell({ type: 'invitedBy', person, to: session.idUserSession, game: held.game });
  }

  async function createParty(players: LobbyPlayer[]) {
    const userInfos = players.map(({ idUser, pseudo, profileImg }) => ({
      idUser,
      pseudo,
      profile_img: profileImg,
      socketID: null,
    }));
    const answer = Created(
      await askAll('GameQuizBTestEvent', {
        type: 'createLobby',
        gameType: 'private',
        idUserHost: session.idUserSession,
        dataContent: dataQuizz,
        userInfos,
        idContent: dataQuizz?.id,
        typeContent: game === 'quizz' ? 'quiz' : 'blindtest',
      }),
    );
    if (answer?.statusCode === 1) return;
    showToast(answer ? answer.error || words.noParty : words.noConnection, 'long');
    tell({ type: 'partyRefused' });
  }

  /** Nothing that led here stays under the game, but what the member has begun there; who rings just now, above it. */
  function openGame(name: ScreenName, handOver: object) {
    const rings = getState().callReducer.callData?.statusCall === 'called';
    navigation.dispatch(({ routes: [tabs, ...others] }) => {
      const ring = others.filter((each) => rings && each.name === 'Call');
      const routes = [tabs, ...others.filter(isUnfinished), { name, params: handOver }, ...ring];
      const index = routes.length - 1;
      return CommonActions.reset({ index, routes } as PartialState<NavigationState>);
    });
  }

  return [lobby, tell];
}

const Inviter = record({ id, pseudo: text, nom: nameText, profile_img: text });
const Created = record({ statusCode: number, error: text });

function firstLobby(params: LobbyParams): Lobby {
  const { typeContent: game, partyType = 1, dataQuizz = null, withLive } = params;
  const { nom, ...player } = ownPlayer();
  const { idUser, pseudo, profileImg: profile_img } = player;
  const me = { ...player, isPresent: true, team: '' };
  const live = withLive ? getState().tovreLiveReducer.currentLiveData : null;
  return {
    game,
    partyType,
    me,
    isHost: !!params.isHost,
    host: params.isHost
      ? { id: idUser, pseudo, nom, profile_img }
      : { id: params.idElseUser, pseudo: '', profile_img: '' },
    players: [me],
    stage: 'open',
    former: [...opened],
    confirmed: [],
    announced: [],
    withdrawn: [],
    isSure: !!params.isHost,
    isReconnecting: false,
    liveRoom: live?.roomID ?? null,
    dataQuizz,
    partySettings: (params.isHost && params.partySettings) || null,
  };
}
