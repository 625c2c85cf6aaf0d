import { useEffect, useEffectEvent, useState } from 'react';
import { useNavigation } from '../shared/open/navigation';
import { postForm } from '../shared/net/requests';
import type { Read } from '../shared/net/shapes';
import { flag, id, list, numberOrNull, orNull, record, text } from '../shared/net/shapes';
import { Main } from '../shared/words/common';
import { showToast } from '../shared/ui/Toast';
import { useTexts } from '../shared/words/texts';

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
  usersBlocked: list(
    record({
      id_blocked: id,
      idElseUser: id,
      pseudoElseUser: text,
      nameElseUser: text,
      profileImgElseUser: text,
      isBlocked: flag,
      date: text,
    }),
  ),
  usersHidden: list(
    record({ idUser: id, pseudoUser: text, nameUser: text, profileImg: text, date: text }),
  ),
});
export type Settings = Read<typeof Settings>;

/** Changes what is in sight: to these values, or to what follows from those of now. */
export type ChangeSettings = (
  changes: Partial<Settings> | ((now: Settings) => Partial<Settings>),
) => void;

/** The settings are null until they are there. */
export function useSettings(): [settings: Settings | null, change: ChangeSettings] {
  const [settings, setSettings] = useState<Settings | null>(null);
  const navigation = useNavigation();
  const { errorOccured } = useTexts(Main);
  const giveUp = useEffectEvent(() => {
    showToast(errorOccured);
    navigation.goBack();
  });

  useEffect(() => {
    let left = false;
    let timer: ReturnType<typeof setTimeout>;
    void postForm({ path: '/app/users/userInfos.php', shape: Settings, bare: true }).then(
      (reply) => {
        if (left) return;
        // The page comes calmly: the wheel has turned at least once.
        if (reply.outcome === 'done') timer = setTimeout(setSettings, 1000, reply.data);
        else giveUp();
      },
    );
    return () => {
      left = true;
      clearTimeout(timer);
    };
  }, []);

  return [
    settings,
    (changes) =>
      setSettings(
        (now) => now && { ...now, ...(typeof changes === 'function' ? changes(now) : changes) },
      ),
  ];
}
