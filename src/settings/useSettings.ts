import { useSteps } from '../shared/basics/useSteps';
import { useLoaded } from '../shared/ask/useLoaded';
import type { LoadedState } from '../shared/ask/useLoaded';
import type { Read } from '../shared/net/shapes';
import { flag, numberOrNull, orNull, record, text } from '../shared/net/shapes';

/** What of the account can be changed by itself, as the service calls it. */
export type Credential = 'email' | 'phone' | 'setPassword';

/** All that the member has set, as the service keeps it. */
const Settings = record({
  userNotifPollVote: flag,
  userNotifContentLike: flag,
  userNotifAnswerQuestion: flag,
  userNotifLikeornotReact: flag,
  userNotifComments: flag,
  userNotifPrivateMsg: flag,
  userNotifContentCreate: flag,
  userNotifUserFollow: flag,
  livesStart: flag,
  vuzidirizo: flag,

  isUserWantAnonymQuestion: flag,
  isUserWantExternalQuestion: flag,
  /** On: nobody finds the member by their number. */
  numberFindDisabled: flag,
  suggestShowed: flag,
  showCity: flag,
  showAge: flag,
  showFollows: flag,

  /** Who may mention the member: 0 everybody, 1 whom they follow, 2 nobody. */
  mentionPrivacy: numberOrNull,
  /** Who sees their activity: 0 everybody, 1 on request, 2 nobody. */
  accessActivity: numberOrNull,
  userPrivate: flag,

  userEmail: text,
  /** As it is shown, and as the member edits it. */
  userPhone: orNull(record({ space: text, string: text })),
});
export type Settings = Read<typeof Settings>;

/** Changes what is in sight: to these values, or to what follows from those of now. */
export type ChangeSettings = (
  changes: Partial<Settings> | ((now: Settings) => Partial<Settings>),
) => void;

/** The page comes calmly: the wheel has turned once. */
const oneTurn = [1000];

export function useSettings(): [settings: LoadedState<Settings>, change: ChangeSettings] {
  const settings = useLoaded({ path: '/app/users/userInfos.php', shape: Settings, bare: true });
  const hasTurned = useSteps(oneTurn) > 0;
  return [
    hasTurned ? settings : { ...settings, data: null, status: 'loading' },
    (changes) =>
      settings.change((now) => ({
        ...now,
        ...(typeof changes === 'function' ? changes(now) : changes),
      })),
  ];
}
