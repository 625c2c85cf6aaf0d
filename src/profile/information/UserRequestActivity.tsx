/*
 * Shows two pages of members, those who may see the viewer's activity and those who ask to, both
 * drawn from one loaded reply. Each row sends its own answer, and once that is done the reply is
 * changed in place by `afterAnswer`, so a member moves between the pages without a new load. If
 * the service refuses an answer, the reply is asked for anew instead.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import type { ScreenProps } from '../../shared/open/names';
import { useRequest } from '../../shared/ask/useRequest';
import { useLoaded } from '../../shared/ask/useLoaded';
import { Loaded } from '../../shared/ask/Loaded';
import { seenIn } from '../../shared/net/requests';
import { useTogether } from '../../shared/state/apart';
import { Main } from '../../shared/words/common';
import { Button } from '../../shared/ui/Button';
import { Calm } from '../../shared/ui/Calm';
import { column } from '../../shared/ui/column';
import { PageTabs } from '../../shared/ui/PageTabs';
import { Pager } from '../../shared/ui/Pager';
import { PersonRow } from '../../shared/people/PersonRow';
import { RoundButton } from '../../shared/ui/RoundButton';
import { RowShapes } from '../../shared/ui/Skeleton';
import { Spinner } from '../../shared/ui/Spinner';
import { StateView } from '../../shared/ui/StateView';
import { showToast } from '../../shared/ui/Toast';
import { useLanguage, useTexts } from '../../shared/words/texts';
import type { Answer, Viewer } from './activityViewers';
import { afterAnswer, isSettled, ViewersReply } from './activityViewers';
import * as texts from './texts';

/**
 * Kept outside the component because two places need the same request: the page loads it, and each
 * row hands it to `seenIn` to check on its answer.
 */
const asksViewers = {
  path: '/app/users/userActivityShow.php',
  fields: { showUserRequestActivity: '1' },
  shape: ViewersReply,
};

/** Who may see what the member votes, and who would like to. */
export default function UserRequestActivity({ route }: ScreenProps<'UserRequestActivity'>) {
  const words = useTexts(texts.UserRequestActivity);
  // 0 is the page of the authorized, 1 that of the requests. The screen may be opened without
  // params and then starts at 0.
  const [page, setPage] = useState(route.params?.page ?? 0);

  const viewers = useLoaded(asksViewers);
  // The empty lists stand in until the reply is there, so both hooks run on every render.
  const authorized = useTogether(viewers.data?.usersAutorized ?? []);
  const asking = useTogether(viewers.data?.usersAsked ?? []);

  // Works on the current reply, not on the lists as drawn, because several rows may be waiting at
  // once. Accepting ben with [ada, ben] asking and [cem] authorized leaves [ada] asking and [ben,
  // cem] authorized.
  const settle = (viewer: Viewer, answer: Answer) =>
    viewers.change((now) => afterAnswer(now, viewer, answer));
  // Serves both pages: `isAllowed` picks the buttons of the rows, `lack` the words for an empty
  // page.
  const draw = (members: Viewer[], isAllowed: boolean, lack: string) => {
    if (members.length === 0) {
      return <StateView icon="chart-box" title={words.noUserHere} text={lack} />;
    }
    // Rows are keyed by member id, so a row keeps its own running request when one above it leaves
    // the list.
    return (
      <ScrollView contentContainerStyle={column}>
        {members.map((viewer) => (
          <Row
            key={viewer.id}
            viewer={viewer}
            isAllowed={isAllowed}
            onSettled={settle}
            onUnsettled={viewers.renew}
          />
        ))}
        {/* The next ones move up with the answer, while the finger is on its way to one of them. */}
        <Calm after={members.length} />
      </ScrollView>
    );
  };
  // The tabs and the pager share `page`, so the two children of the pager must stay in the order
  // of the tabs.
  return (
    <View style={styles.fill}>
      <PageTabs
        tabs={[{ title: words.authorized }, { title: words.requests }]}
        page={page}
        onChange={setPage}
      />
      <Pager page={page} onChange={setPage}>
        <Loaded of={viewers} skeleton={<RowShapes />}>
          {() => draw(authorized, true, words.noUserHereDesc2)}
        </Loaded>
        <Loaded of={viewers} skeleton={<RowShapes />}>
          {() => draw(asking, false, words.noUserHereDesc)}
        </Loaded>
      </Pager>
    </View>
  );
}

interface RowProps {
  viewer: Viewer;
  /**
   * True offers only removal, false offers accepting and refusing.
   */
  isAllowed: boolean;
  onSettled: (viewer: Viewer, answer: Answer) => void;
  /** The service knows better: it was settled before. */
  onUnsettled: () => void;
}

/**
 * Holds its own request, so one member's answer doesn't keep the others waiting.
 */
function Row({ viewer, isAllowed, onSettled, onUnsettled }: RowProps) {
  const main = useTexts(Main);
  const words = useTexts(texts.UserRequestActivity);
  const { id, pseudo, nom, profile_img } = viewer;
  const request = texts.ownOf(pseudo, words.request, useLanguage());
  // Typed by `Answer`, so a new kind of answer doesn't compile until it has its words here.
  const told: Record<Answer, string> = {
    acceptActivity: `${request} ${words.accepted}`,
    refuseActivity: `${request} ${words.refused}`,
    deleteActivity: `${pseudo} ${words.nowCantSee}`,
  };
  // `isSettled` tells from the two lists whether the answer took effect: the member no longer
  // asks, and is authorized exactly if the answer was to accept.
  const [answer, isBusy] = useRequest((action: Answer) => ({
    path: '/app/users/userActivityActions.php',
    fields: { idElseUser: id, action },
    arrival: seenIn(asksViewers, (now) => isSettled(now, viewer, action)),
    toast: 'long',
    onDone() {
      showToast(told[action], 'long');
      onSettled(viewer, action);
    },
    onRefused: onUnsettled,
  }));

  // While an answer is under way the spinner takes the place of the buttons, so no second answer
  // can be pressed for the same member.
  return (
    <PersonRow id={id} pseudo={pseudo} name={nom} picture={profile_img} disabled={isBusy}>
      {isBusy ? (
        <Spinner style={styles.busy} />
      ) : isAllowed ? (
        <Button
          small
          kind="second"
          danger
          label={words.delete}
          accessibilityLabel={`${words.delete} ${pseudo}`}
          onPress={() => void answer('deleteActivity')}
        />
      ) : (
        <>
          <Button
            small
            label={main.accept}
            color="rgb(30, 130, 70)"
            accessibilityLabel={`${main.accept} ${pseudo}`}
            onPress={() => void answer('acceptActivity')}
          />
          <RoundButton
            icon="close"
            label={`${main.refuse} ${pseudo}`}
            onPress={() => void answer('refuseActivity')}
          />
        </>
      )}
    </PersonRow>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  busy: { margin: 0, marginRight: 16 },
});
