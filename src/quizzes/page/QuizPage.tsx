import { useEffect } from 'react';
import type { LoadedState } from '../../shared/ask/useLoaded';
import { useLoaded } from '../../shared/ask/useLoaded';
import { useSignal } from '../../shared/basics/signal';
import { isMe } from '../../shared/net/session';
import { pushScreen, useNavigation } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { Reconnecting } from '../../shared/ui/Reconnecting';
import { Spinner } from '../../shared/ui/Spinner';
import { useAskToLeave } from '../../shared/ui/useAskToLeave';
import { Main } from '../../shared/words/common';
import { gameName } from '../../shared/ui/games';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { Disc, FailedCard, Ground } from '../Ground';
import type { Kind } from '../kinds';
import { End } from '../play/End';
import { isOn } from '../play/party';
import { Room } from '../play/Room';
import { Round } from '../play/Round';
import { usePlay } from '../play/usePlay';
import { openEditor } from '../open';
import { pageOf, quizzesChanged } from '../records';
import * as texts from '../texts';
import { Menu } from './Menu';

interface QuizPageProps {
  kind: Kind;
  id: string;
  dataParty?: object;
  launchInstantly?: boolean;
}

type PageData = NonNullable<ReturnType<ReturnType<typeof pageOf>>>;

/** One quiz or blind test: who has played it best, and the way to play it. */
export function QuizPage({ kind, id, ...arrival }: QuizPageProps) {
  const name = gameName(kind.key, useLanguage());
  const page = useLoaded({
    path: kind.show.path,
    fields: { type: kind.show.one, [kind.id]: id },
    shape: pageOf(kind, id),
    onLoaded({ popupShowWelcome }) {
      const isVisit = page.data === null && !arrival.launchInstantly;
      if (isVisit && !popupShowWelcome) openSheet('modalWelcomeQuizzShow', { kind: kind.key });
    },
  });
  if (page.data) return <Playable kind={kind} page={page} data={page.data} {...arrival} />;
  return (
    <Ground kind={kind} title={name}>
      {page.status === 'failed' ? (
        <FailedCard error={page.error} onRetry={page.refresh} />
      ) : (
        <Spinner size={44} color="white" />
      )}
    </Ground>
  );
}

interface PlayableProps extends Omit<QuizPageProps, 'id'> {
  page: LoadedState<PageData>;
  data: PageData;
}

function Playable({ kind, page, data, dataParty, launchInstantly = false }: PlayableProps) {
  // Its author comes back from the editor.
  useSignal(quizzesChanged, (changed) => {
    if (changed.kind === kind.key && !changed.gone) page.refresh();
  });
  const words = useTexts(texts.Party);
  const main = useTexts(Main);
  const name = gameName(kind.key, useLanguage());
  const quiz = data[kind.record];
  const [play, tell] = usePlay({ kind, quiz, dataParty, joins: launchInstantly });
  // What it was opened with happens once, whatever opens it again.
  const navigation = useNavigation();
  useEffect(
    () => navigation.setParams({ dataParty: undefined, launchInstantly: undefined }),
    [navigation],
  );
  const isPlaying = isOn(play);
  const loss = play.party?.gameType === 'alone' ? words.quitAloneText : words.quitText;
  const leave = useAskToLeave(isPlaying ? { title: words.quit, text: loss } : null);

  const report = () =>
    pushScreen('ContentReport', {
      title: `${name} ${main.from} ${quiz.pseudo}`,
      typeContent: kind.key,
      idContent: quiz.id,
      idUser: quiz.id_user,
      pseudoUser: quiz.pseudo,
    });
  const remove = () =>
    openSheet('modalQuizzDelete', { kind: kind.key, id: quiz.id, onDeleted: leave });
  const actions = isMe(quiz.id_user) ? (
    <>
      <Disc kind={kind} icon="pencil" label={main.edit} onPress={() => openEditor(kind, quiz.id)} />
      <Disc kind={kind} icon="trash-can-outline" label={main.delete} onPress={remove} />
    </>
  ) : (
    <Disc kind={kind} icon="flag-outline" label={main.report} onPress={report} />
  );

  const { stage, party } = play;
  const isOver = stage === 'on' && party?.gameStatus === 'finished';
  return (
    <Ground kind={kind} title={isOver ? undefined : name} right={stage === 'menu' && actions}>
      {stage === 'menu' && <Menu kind={kind} quiz={quiz} data={data} tell={tell} />}
      {stage === 'asking' && <Spinner size={44} color="white" />}
      {stage === 'room' && <Room kind={kind} title={quiz.title} play={play} tell={tell} />}
      {isPlaying && <Round kind={kind} play={play} tell={tell} />}
      {isOver && (
        <End
          kind={kind}
          party={party}
          onLeave={() => {
            tell({ type: 'end' });
            page.refresh();
          }}
        />
      )}
      <Reconnecting covers isSure={play.isSure || !isOn(play)} />
    </Ground>
  );
}
