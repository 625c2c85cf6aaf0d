import { subjects } from './subjects';
import { useEffect } from 'react';
import { vibrate } from '../../platform/haptics';
import { useParty } from '../../shared/ask/useParty';
import { sendRequest } from '../../shared/ask/useRequest';
import { errorOf, postForm } from '../../shared/net/requests';
import { session } from '../../shared/net/session';
import { list, mustMark, record } from '../../shared/net/shapes';
import type { ScreenParams } from '../../shared/open/names';
import { useNavigation } from '../../shared/open/navigation';
import { conversationOutdated } from '../../shared/state/signals';
import { useStore } from '../../shared/state/store';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import { cancelInvitation } from '../invitations/invitation';
import { forgetFrom } from '../invitations/pending';
import { ownPlayer } from '../ownPlayer';
import type { PollsDuo, PollsDuoAct, PollsDuoEvent } from './game';
import { firstDuo, goesOn, hears, Poll, step } from './game';
import * as texts from './texts';

const Drawn = record({ partyID: mustMark, dataQuestions: list(Poll) });
const nbQuestions = 10;

/** A duel of polls as this device knows it, and a way to tell it what the member does. */
export function useDuo({
  other,
  hasBeenInvited = false,
}: ScreenParams['PollsGame']): [PollsDuo, (event: PollsDuoEvent) => void] {
  const { idUser: idElseUser } = other;
  const words = useTexts(texts.PollsGame);
  const navigation = useNavigation();

  const [duo, tell] = useParty<PollsDuo, PollsDuoEvent, PollsDuoAct>({
    start: () => firstDuo(ownPlayer(), other, !hasBeenInvited),
    step,
    goesOn,
    keeps: hasBeenInvited ? undefined : `poll_duo ${idElseUser}`,
    hears,
    act,
    page: 'PollsGame',
    reportsAs: null,
    rests: true,
    isLit: ({ stage }) => stage !== 'home' && stage !== 'end',
  });

  useEffect(() => {
    if (!hasBeenInvited) return;
    // It has been taken up, once.
    cancelInvitation(idElseUser, 'poll_duo');
    navigation.setParams({ hasBeenInvited: undefined });
  }, [hasBeenInvited, idElseUser, navigation]);
  useEffect(() => {
    return () => {
      // Subjects are chosen for one visit.
      subjects.clear();
      conversationOutdated.send(idElseUser);
    };
  }, [idElseUser]);

  // Both have invited each other. One of them goes to the other, or both would wait.
  const invitation = useStore(({ mainReducer }) => mainReducer.tovreGameInvitations);
  const isMutual =
    duo.stage === 'inviting' &&
    invitation?.game === 'poll_duo' &&
    invitation.idUserSession === idElseUser;
  useEffect(() => {
    if (!isMutual) return;
    const meet = () => {
      forgetFrom(idElseUser);
      tell({ type: 'yield' });
    };
    const isFirst = Number(session.idUserSession) < Number(idElseUser);
    const timer = setTimeout(meet, isFirst ? 0 : 5000);
    return () => clearTimeout(timer);
  }, [isMutual, idElseUser, tell]);

  function act(act: PollsDuoAct): void {
    switch (act.do) {
      case 'invite':
        return sendRequest({
          path: '/app/games/tovregameActions.php',
          fields: {
            action: 'invitToPlay',
            idElseUser,
            game: 'poll_duo',
            quizzTitle: '',
            infosGame: 'null',
          },
          unread: true,
          undo: () => tell({ type: 'withdraw' }),
        });
      case 'withdraw':
        return cancelInvitation(idElseUser, 'poll_duo');
      case 'draw':
        return void draw();
      case 'vote': {
        const { idPoll, answerChoosed } = act;
        const fields = { action: 'vote', idPoll, answerChoosed };
        const path = '/app/contents/polls/pollsActions.php';
        return sendRequest({ path, fields, unread: true, silent: true });
      }
      case 'post': {
        const fields = { type: 'poll_duo', idElseUser, percentGame: act.percentGame };
        const path = '/app/social/messages/MessageSend.php';
        return void postForm({ path, fields, unread: true }).then(() =>
          conversationOutdated.send(idElseUser),
        );
      }
      case 'say': {
        const said = words[act.words];
        return showToast(act.words === 'refused' ? `${other.pseudo} ${said}` : said, 'long');
      }
      case 'vibrate':
        return vibrate(50);
      case 'close':
        return navigation.goBack();
    }
  }

  async function draw(): Promise<void> {
    const reply = await postForm({
      path: '/app/games/pollsDuoActions.php',
      fields: {
        action: 'setPartyInfos',
        idElseUser,
        interests: subjects.get().join(','),
        nbQuestions,
      },
      shape: Drawn,
    });
    if (reply.outcome === 'done') {
      const { partyID, dataQuestions: polls } = reply.data;
      return tell({ type: 'drawn', partyID, polls });
    }
    showToast(errorOf(reply) || words.unablePolls);
    navigation.goBack();
  }

  return [duo, tell];
}
