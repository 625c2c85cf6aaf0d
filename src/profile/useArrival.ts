import { useRef } from 'react';
import type { ScreenProps } from '../shared/open/names';
import { isMe } from '../shared/net/session';
import { openSheet } from '../shared/open/openSheet';
import { hearVisits, takeVisits } from '../shared/people/ownProfile';
import { dispatch } from '../shared/state/store';
import { useOpenQuestion } from '../content/questions/useOpenQuestion';
import type { Profile } from './records';

/** What a profile opens by itself once it is there: what the member came for, else what is new. */
export function useArrival({ route, navigation }: ScreenProps<'Profile'>) {
  const { askBFF, askBFFName = '', question, picture, contestPhoto } = route.params;
  const openQuestion = useOpenQuestion();
  const hasArrived = useRef(false);

  return (profile: Profile) => {
    const isOwn = isMe(profile.id);
    if (isOwn && !askBFF) {
      dispatch({ type: 'EDIT_USER_INFOS', value: { type: 'bio', newValue: profile.bio ?? '' } });
    }
    if (isOwn) {
      // Of those who leave nobody tells the app.
      const value = { type: 'followers', newValue: profile.followers } as const;
      dispatch({ type: 'EDIT_USER_INFOS', value });
      hearVisits(profile);
    }
    // The member has gone on meanwhile, or the profile was there before.
    if (!navigation.isFocused() || hasArrived.current) return;
    hasArrived.current = true;
    if (askBFF) openSheet('modalTreatBFF', { user: profile, name: askBFFName });
    else if (question) openQuestion(question);
    // The page opens these once it has them, if nothing lies over it.
    else if (picture || contestPhoto) return;
    else if (!isOwn && profile.showVovInfos) openSheet('modalVovInfosProfile');
    else if (isOwn) {
      const usersPP = takeVisits();
      if (usersPP) openSheet('modalSocialFollowInfosProfile', { usersPP });
    }
  };
}
