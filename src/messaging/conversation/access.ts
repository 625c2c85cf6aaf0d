import type { About } from './records';

/** What the other member has set, and what has become of their account, as far as it bears on writing. */
export type Standing = Pick<
  About,
  | 'userPrivacyAge'
  | 'getUserPrivacyStatusMsg'
  | 'isBanned'
  | 'isDisabled'
  | 'needProfilePicture'
  | 'callStatus'
>;

export interface Writer {
  age: number | null;
  banned: boolean;
  /** One of the two has blocked the other. */
  isApart: boolean;
}

export type Closed =
  | 'restrictedAge'
  | 'unknownAge'
  | 'receiveFollow'
  | 'banned'
  | 'disabled'
  | 'ownBan'
  | 'blocked'
  | 'needProfilePicture';

export interface Access {
  /** Why the member can't write; null: they can. */
  closed: Closed | null;
  /** The age is one of the reasons. */
  byAge: boolean;
  /** All that is left to do is to delete the conversation. */
  isOver: boolean;
  mayCall: boolean;
}

/** What a member may do in a conversation. */
export function accessTo(other: Standing, me: Writer): Access {
  const age = closedByAge(other.userPrivacyAge, me.age);
  const isGone = other.isBanned || other.isDisabled;
  // The last that holds is told.
  const closed: Closed | null = other.getUserPrivacyStatusMsg
    ? 'receiveFollow'
    : other.isBanned
      ? 'banned'
      : other.isDisabled
        ? 'disabled'
        : me.banned
          ? 'ownBan'
          : me.isApart
            ? 'blocked'
            : other.needProfilePicture
              ? 'needProfilePicture'
              : age;
  return {
    closed,
    byAge: age !== null,
    isOver: (isGone || me.isApart) && !me.banned,
    mayCall:
      other.callStatus !== 2 &&
      !me.isApart &&
      (closed === null || (closed === 'needProfilePicture' && age === null)),
  };
}

/** Both ends belong to the range; one that is missing leaves its side open. */
function closedByAge({ min, max }: Standing['userPrivacyAge'], age: number | null): Closed | null {
  if (min === null && max === null) return null;
  if (age === null) return 'unknownAge';
  return age < (min ?? 0) || age > (max ?? Infinity) ? 'restrictedAge' : null;
}
