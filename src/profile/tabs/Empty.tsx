/*
 * Turns the reason why a tab is empty into a notice, with a button where something can be done
 * about it. Empty picks the notice by lack, then by tab and by access where these matter. Wording
 * that differs by tab comes from see and nothingYet, icons from signs. Masked sends a request of
 * its own, while PrivateActivity passes the outcome of asking up through onAsked, so the state of
 * the access stays with the parent.
 */
import { StyleSheet, View } from 'react-native';
import { useNavigation } from '../../shared/open/navigation';
import { useRequest } from '../../shared/ask/useRequest';
import type { StateViewProps } from '../../shared/ui/StateView';
import { StateView } from '../../shared/ui/StateView';
import { useTexts } from '../../shared/words/texts';
import { setHidden } from '../../content/options/requests';
import { AskForActivity } from '../actions/AskForActivity';
import type { Profile } from '../records';
import { useAccent } from '../records';
import type { Lack } from '../relation';
import * as texts from '../texts';
import type { Access } from './lists';

/**
 * These names are also the keys of signs and of the lookup in see, so a new tab needs an entry in
 * both.
 */
export type TabName = 'contents' | 'questions' | 'activity';

interface EmptyProps {
  tab: TabName;
  lack: Lack;
  profile: Profile;
  /** Of the activity, once it is known. */
  access: Access | null;
  /** The member has asked to see the activity, or has taken that back. */
  onAsked: (isAsked: boolean) => void;
}

/** Why there is nothing in a tab, and what can be done about it. */
export function Empty({ tab, lack, profile, access, onAsked }: EmptyProps) {
  const words = useTexts(texts.Profile);
  const navigation = useNavigation();
  const { pseudo } = profile;

  // null means that nothing is lacking, so nothing is drawn. For the other values the tab matters
  // in some cases and not in others: a restricted or blocked profile gets the same notice in all
  // three tabs.
  switch (lack) {
    case null:
      return null;
    case 'restricted':
      return <Refused title={`${pseudo} ${words.restrictProfile}`} />;
    case 'blocked':
      return <Refused title={`${words.youBlocked} ${pseudo}`} />;
    case 'private':
    case 'asked': {
      // The title is built around the name, so each case supplies the words before and after it.
      // For 'private' the second half depends on the tab, for 'asked' the first half does.
      const [before, after] =
        lack === 'private'
          ? [words.followHim, see(tab, words)]
          : [
              tab === 'contents' ? words.acceptRequestSee3 : words.acceptRequestSee,
              words.acceptRequest2,
            ];
      return <StateView icon="lock" sticker="🔑" title={`${before} ${pseudo} ${after}`} />;
    }
    case 'filtered':
      return <StateView {...signs[tab]} title={words.nothingHere} />;
    case 'hidden':
      return <Masked profile={profile} />;
    // On one's own profile the contents tab alone offers a way out, a button to create a post; the
    // other two just say that there is nothing.
    case 'nothingOwn':
      if (tab === 'questions') return <StateView {...signs.questions} title={words.dontHaveQst} />;
      if (tab === 'activity')
        return <StateView {...signs.activity} title={words.dontHaveActivity} />;
      return (
        <StateView
          {...signs.contents}
          title={words.noContentsUser}
          action={{
            label: words.contentCreate,
            onPress: () => navigation.replace('contentCreate', { typeContent: 'opinion' }),
          }}
        />
      );
    case 'nothing':
      // An accessActivity of 0 and an access that is not known yet both fail this test and get the
      // plain notice. Values 1 and 2 mean that the activity is kept private, which explains the
      // empty list better than "nothing yet" would.
      if (tab === 'activity' && access?.accessActivity) {
        return <PrivateActivity profile={profile} access={access} onAsked={onAsked} />;
      }
      return <StateView {...signs[tab]} {...nothingYet(tab, pseudo, words)} />;
  }
}

/**
 * The keys are taken from the French texts but the values are widened to string, so the texts of
 * either language fit.
 */
type Words = Record<keyof (typeof texts.Profile)['FR'], string>;

/**
 * satisfies makes sure that each tab has a sign, while as const keeps the icon names as exact
 * literals instead of plain strings.
 */
const signs = {
  contents: { icon: 'text-box-outline', sticker: '🌱' },
  questions: { icon: 'comment-question-outline', sticker: '💬' },
  activity: { icon: 'chart-box-outline', sticker: '👀' },
} as const satisfies Record<TabName, Partial<StateViewProps>>;

function see(tab: TabName, words: Words): string {
  return {
    contents: words.seeContents2,
    questions: words.seeContents,
    activity: words.seeContents3,
  }[tab];
}

/**
 * The result is spread over the sign of the tab, so it may carry any props of StateView; the
 * activity has a title and no text.
 */
function nothingYet(tab: TabName, pseudo: string, words: Words) {
  switch (tab) {
    case 'contents':
      return {
        title: `${words.unfortunately} ${pseudo} ${words.noContentsYet}`,
        text: words.contentsDesc,
      };
    case 'questions':
      return { title: `${pseudo} ${words.questionsDesc2}`, text: words.questionsDesc3 };
    case 'activity':
      return { title: `${pseudo} ${words.activityDesc}` };
  }
}

function Refused({ title }: { title: string }) {
  return <StateView icon="cancel" sticker="🚫" title={title} danger />;
}

function Masked({ profile }: { profile: Profile }) {
  const words = useTexts(texts.Profile);
  // The request runs when the button is pressed, not on render. It sets hidden to false for this
  // profile, and void drops the promise since nothing here waits for it.
  const [unmask] = useRequest(() => setHidden(profile, false));
  return (
    <StateView
      icon="eye-off-outline"
      sticker="🙈"
      title={`${words.hiddenContents1} ${profile.pseudo}`}
      action={{ label: words.showContents, onPress: () => void unmask() }}
    />
  );
}

/**
 * access cannot be null here, unlike in EmptyProps: Empty has checked it before drawing this.
 */
interface PrivateActivityProps extends Pick<EmptyProps, 'profile' | 'onAsked'> {
  access: Access;
}

/** They let in who asks, or nobody. */
function PrivateActivity({ profile, access, onAsked }: PrivateActivityProps) {
  const { activityPrivate } = useTexts(texts.Profile);
  const { chosen } = useAccent(profile);
  // 0 was sorted out by Empty, so 1 shows the button for asking and 2, which lets nobody in, shows
  // just the notice.
  const { accessActivity, statusAskActivity } = access;
  return (
    <View>
      <StateView icon="lock" sticker="🔑" title={activityPrivate} style={styles.close} />
      {accessActivity !== 2 && (
        <AskForActivity
          idUser={profile.id}
          isAsked={statusAskActivity}
          onAsked={onAsked}
          color={chosen}
        />
      )}
    </View>
  );
}

// The button belongs to the words above it.
const styles = StyleSheet.create({ close: { paddingBottom: 20 } });
