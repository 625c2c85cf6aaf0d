import { session } from '../shared/net/session';
import type { Read } from '../shared/net/shapes';
import {
  changed,
  fileOrNull,
  flag,
  flagUnlessNo,
  id,
  json,
  list,
  nameText,
  number,
  numberOrNull,
  oneOf,
  orNull,
  otherwise,
  present,
  record,
  text,
  textOrNull,
} from '../shared/net/shapes';
import { followIn, tellingFollow } from '../shared/state/follows';
import { DataSong, UserLook } from '../shared/state/records';
import { Highlight } from '../shared/state/stories';
import { getThemeColor, isDark, useColors } from '../shared/ui/theme';

/** What the profile and its information page both know of a member. */
export const Person = record({
  id: id,
  pseudo: text,
  name: nameText,
  /** null: the theme's own colour. */
  name_color: textOrNull,
  profileImg: otherwise(textOrNull, 'default.png'),
  followStatus: flag,
  /** Out of 10. */
  avgReview: number,
  nbReview: number,
  /** Their best friend; false: none. */
  isUserBFF: present,
  BFF_idUser: text,
  BFF_pseudo: text,
  BFF_profileImg: text,
  BFF_nom: nameText,
  BFF_name: text,
  /** Since when, as it is shown. */
  BFF_date: text,
  groupInfo: orNull(record({ id: id, icon: text, title: text })),
});
export type Person = Read<typeof Person>;

/** What a member's profile shows. It can be drawn wherever a member's look is asked for. */
const ShownProfile = changed(
  record({
    ...UserLook.entries,
    ...Person.entries,
    profileImg2: textOrNull,
    profileImg3: textOrNull,
    profileCover: fileOrNull,
    /** Position in the palette of profiles, from 1; 0: none. */
    profileColor: number,
    verified: flag,
    userStatusShow: flag,
    /** "En ligne", or when they were last there, as it is shown. */
    userStatus: orNull(record({ string: text })),
    sex: oneOf(['F'], null),
    /** Their age; null: not shown. */
    birthdate: numberOrNull,
    /** 2001-12-31 */
    birthdateInt: textOrNull,
    city: textOrNull,

    isPrivate: flag,
    sendFollowRequest: flag,
    isFollowedByUser: flag,
    followers: number,
    follows: number,
    gigs: number,
    /** Who follows them, and whom, is theirs to know. */
    restrictedFollows: flag,
    getFollowers: list(record({ id: id, pseudo: text })),
    /** They have blocked the member. */
    beenBlocked: flag,
    /** The member has blocked them. */
    blockedUser: flag,
    /** The member has masked their contents. */
    isHidden: flag,
    isBanned: flag,
    /** When they joined. */
    date_register: textOrNull,

    nbContentsUser: number,
    /** Questions that they have answered. */
    stats: orNull(record({ answered: number })),
    /** Entries in the photo contest. */
    vuzidirizoUser: number,
    music: orNull(json(DataSong)),
    bio: textOrNull,
    bio_audio: textOrNull,
    dataStoriesProfile: list(Highlight),

    /** Others may ask them without a name. */
    isUserWantReceivedAnonymQuestion: flagUnlessNo,

    showSuggest: flag,
    showVovInfos: flag,
    showSocialFollowInfos: flag,
    /** Pictures of those who visited the member. */
    usersPP: list(text),
  }),
  (profile) => ({ ...profile, nom: profile.name, profile_img: profile.profileImg }),
);
export const Profile = tellingFollow(ShownProfile, (profile) => [profile.id, followIn(profile)]);
export type Profile = Read<typeof Profile>;

/** An entry of the photo contest. */
export const PhotoEntry = record({
  id: id,
  id_vuzidirizo_user: id,
  id_user: text,
  pseudo: text,
  profile_img: text,
  photo: text,
  /** As it is shown. */
  date: text,
  /** The words under the picture. */
  legend: textOrNull,
  /** What the contest asked for. */
  theme: text,
  /** Ids of the members who like it. */
  likes: list(id),
});
export type PhotoEntry = Read<typeof PhotoEntry>;

/** Which contents the profile shows. */
export interface ContentsFilter {
  /** 1 all, 2 polls, 3 contents, 4 photo duels. */
  typeContentsToShow: number;
  contentsOrder: number;
  /** 31-12-2001; null: no bound. */
  dateMinSelected: string | null;
  dateMaxSelected: string | null;
}

export interface Accent {
  /** The colour that they chose themselves. */
  chosen?: string;
  /** Lines, rings and spinners. */
  color: string;
  /** Below white words. */
  fill: string;
  /** Words and icons: few accents can be read on a dark ground. */
  ink: string;
}

/** The colour that a member chose for their profile, or the theme's own. */
export function useAccent({ profileColor }: Pick<Profile, 'profileColor'>): Accent {
  const colors = useColors();
  const chosen = session.colorsProfile[profileColor - 1]?.value;
  const isPurple = colors === getThemeColor('colored');
  return {
    chosen,
    color: chosen ?? (isPurple ? 'white' : magenta),
    fill: chosen ?? (isPurple ? colors.thirdTextColor : magenta),
    ink: isDark(colors) ? colors.mainTextColor : (chosen ?? magenta),
  };
}

const magenta = 'rgb(152,0,122)';
