import { useEffect, useEffectEvent, useRef } from 'react';
import type { LoadedState } from '../shared/ask/useLoaded';
import { useLoaded } from '../shared/ask/useLoaded';
import { useSignal } from '../shared/basics/signal';
import { postForm } from '../shared/net/requests';
import { isMe } from '../shared/net/session';
import type { Read } from '../shared/net/shapes';
import { flag, numberOr, orNull, record, text, twofold } from '../shared/net/shapes';
import { useInFront, useReturn } from '../shared/open/useInFront';
import { hearBarred, keepApart, useBarring } from '../shared/people/barred';
import { useFollow } from '../shared/people/useFollow';
import type { FollowState } from '../shared/state/follows';
import { standingTo } from '../shared/state/follows';
import { hearOwnLook } from '../shared/state/ownRecord';
import { contentDeleted, profileOutdated } from '../shared/state/signals';
import { useStore } from '../shared/state/store';
import { Main } from '../shared/words/common';
import { showToast } from '../shared/ui/Toast';
import { useTexts } from '../shared/words/texts';
import { Profile } from './records';
import { isOpen } from './relation';

/** Here 0 is the code of a profile that may be shown. */
const Verdict = record({
  isUserExist: flag,
  isBanned: flag,
  statusCode: numberOr(-1),
  error: text,
});
const Answer = twofold(Verdict, orNull(Profile));

/** In milliseconds. */
const pause = 20_000;

interface Source {
  id: string;
  /** Also when it is loaded anew. */
  onLoaded: (profile: Profile) => void;
  /** There is nothing to see. */
  onNothing: () => void;
}

export interface ShownProfile {
  /** Whether it has come. */
  answer: Omit<LoadedState<unknown>, 'change'>;
  /** null until it has come. */
  profile: Profile | null;
  /** As it came. */
  loaded: Profile | null;
  /** Follows them, asks a private account, and takes either back. */
  follow: () => void;
  change: (change: Partial<Profile>) => void;
}

/** A member's profile, with what the member has pressed since it was loaded. */
export function useProfile({ id, onLoaded, onNothing }: Source): ShownProfile {
  const isStaff = useStore((state) => state.profileUpdate.userStatus > 0);
  const { isMasked: isHidden } = useBarring(id);
  const { errorOccured } = useTexts(Main);
  const answer = useLoaded({
    of: id,
    path: '/app/users/profile.php',
    fields: { idUser: id },
    shape: Answer,
    bare: 'always',
    onLoaded([verdict, profile], askedAt) {
      if (profile && mayShow(verdict, isStaff)) {
        // Blocked or masked on another phone, or no longer: this one learns it here.
        const { blockedUser, beenBlocked, isHidden } = profile;
        if (hearBarred('blocked', profile, blockedUser, askedAt)) {
          keepApart(id, blockedUser || beenBlocked);
        }
        hearBarred('masked', profile, isHidden, askedAt);
        const { pseudo, profile_img } = profile;
        if (isMe(id)) hearOwnLook({ pseudo, profile_img }, askedAt);
        onLoaded(profile);
      } else {
        showToast(verdict.error || errorOccured);
        onNothing();
      }
    },
  });
  const [verdict, told] = answer.data ?? [];
  const loaded = verdict && told && mayShow(verdict, isStaff) ? told : null;

  // To load a profile is to visit it, which its owner is told: only the member's own is loaded anew by itself.
  const isInFront = useInFront();
  const renewOwn = () => {
    if (loaded && isMe(id)) answer.renew();
  };
  useSignal(contentDeleted, renewOwn);
  // Out of sight it is renewed as the member comes back.
  useSignal(profileOutdated, () => isInFront && renewOwn());
  const isClosed = loaded !== null && !isOpen(loaded);
  useReturn(() => {
    renewOwn();
    if (loaded && !isMe(id)) void postForm(standingTo(id));
  });

  const [state, press] = useFollow({ id, isPrivate: loaded && loaded.isPrivate }, 'profile');
  const isLetIn = isClosed && state === 1 && isInFront;
  const enter = useEffectEvent(answer.renew);
  useEffect(() => {
    if (isLetIn) enter();
  }, [isLetIn]);
  const later = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(later.current), [id]);
  function follow() {
    press();
    // On another phone the member may just have pressed it, too: one of both shows what is no longer so.
    clearTimeout(later.current);
    later.current = setTimeout(() => void postForm(standingTo(id)), pause);
  }
  return {
    answer,
    loaded,
    profile: loaded && { ...withFollow(loaded, state), isHidden },
    follow,
    change: (change) =>
      answer.change(([now, profile]) => [now, profile && { ...profile, ...change }]),
  };
}

/** Staff alone see the profile of a banned member. */
function mayShow({ isUserExist, isBanned, statusCode }: Read<typeof Verdict>, isStaff: boolean) {
  return isBanned ? isStaff : isUserExist && statusCode === 0;
}

function withFollow(profile: Profile, state: FollowState): Profile {
  const followStatus = state === 1;
  return {
    ...profile,
    followStatus,
    sendFollowRequest: state === 2,
    followers: profile.followers + Number(followStatus) - Number(profile.followStatus),
  };
}
