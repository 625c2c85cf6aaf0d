import { YEAR } from '../time';
import { yearsSince } from '../world/adults';
import { isOn } from '../world/settings';
import type { Member } from '../world/types';
import { dayOf } from './bonds';
import { isSeenOnline, shownGrade } from './grades';
import { showcaseOf } from './showcase';
import { songRecord } from './songs';
import type { View } from './view';

const MONTH = YEAR / 12;

/** No address is longer; on a long text the comparison would take minutes. */
export const isEmail = (text: string): boolean => text.length <= 254 && /^\S+@\S+\.\S+$/.test(text);

/** The author of something: name, picture and marks. */
export function face(member: Member, view: View) {
  const grade = shownGrade(member, view);
  const years = Math.floor((Date.now() - member.joined) / YEAR);
  return {
    pseudo: member.pseudo,
    nom: member.name,
    name_color: member.nameColor,
    profile_img: member.picture,
    profile_outline_color: member.outline,
    badge: member.badge,
    hat: member.hat,
    isMiss: member.title === 'miss',
    isMister: member.title === 'mister',
    vip: Number(grade === 'vip'),
    detective: Number(grade === 'detective'),
    premium: Number(grade === 'premium'),
    userYear: years,
    isNew: Date.now() - member.joined < MONTH,
    userStatus: Number(isSeenOnline(member, view)),
  };
}

/** What stands in for an author who stays anonymous. Staff and the author know better. */
export const hiddenFace = {
  pseudo: '',
  nom: '',
  name_color: null,
  profile_img: 'default.png',
  profile_outline_color: null,
  badge: null,
  hat: null,
  isMiss: false,
  isMister: false,
  vip: 0,
  detective: 0,
  premium: 0,
  userYear: 0,
  isNew: false,
  userStatus: 0,
};

/** 0 not followed, 1 followed, 2 asked; null for oneself. */
function followState(member: Member, { member: viewer }: View): number | null {
  if (member === viewer) return null;
  if (viewer.follows.has(member.id)) return 1;
  return member.followRequests.has(viewer.id) ? 2 : 0;
}

/** A member in a list, as `viewer` sees them; `why` says what brought them there. */
export function publicUser(member: Member, view: View, why: string | null = null) {
  return {
    id: member.id,
    ...face(member, view),
    ...toldBy(member, view),
    isFollowing: followState(member, view),
    isPrivate: Number(member.isPrivate),
    isHidden: 0,
    banned: Number(!!member.gates.suspension),
    disabled: 0,
    typeMSG: why,
  };
}

/** Where members live and how old they are, as far as they tell others. */
export function toldBy(member: Member, { world, member: viewer }: View) {
  const tells = (key: string) =>
    member === viewer || (isOn(world, member.id, key) && !world.areApart(viewer, member.id));
  return {
    city: tells('showCity') ? member.city : null,
    age: tells('showAge') ? ageOf(member) : null,
  };
}

export function ageOf({ birthDate }: Member): number | null {
  return birthDate ? yearsSince(birthDate) : null;
}

/** As it is shown. */
export const birthDayOf = (member: Member) =>
  member.birthDate && dayOf(Date.parse(`${member.birthDate}T12:00`), member);

/** The member's own record, of which the app keeps a copy. */
export function ownRecord(view: View) {
  const { member, world } = view;
  const { suspension, username } = member.gates;
  const { cover, hasCover, pictures, color, voice, instagram, snapchat, song, hasSong } =
    showcaseOf(member, view);
  return {
    id: member.id,
    ...face(member, view),
    lang: member.lang,
    langPreference: member.allLanguages ? 'global' : null,
    country_code: member.country,
    email: member.email,
    phone: member.phone,
    bio: member.bio,
    city: member.city,
    sex: member.sex && { gender: member.sex, string: member.sex === 'F' ? 'Femme' : 'Homme' },
    birthdate: { age: ageOf(member), int: member.birthDate, string: birthDayOf(member) },
    instagram,
    snapchat,
    bio_audio: voice,
    verified: Number(member.isVerified),
    profile_img2: pictures[0],
    profile_img3: pictures[1],
    hasProfileCover: hasCover,
    profile_color: color,
    profileCover: cover,
    music: song ? JSON.stringify(songRecord(song, view)) : hasSong ? '-1' : null,
    private: Number(member.isPrivate),
    followers: member.moreFollowers + world.followersOf(member).length,
    follows: member.follows.size,
    followsUsersID: [...member.follows].map(String),
    gigs: member.gigs,
    didorizire: member.didoRizire,
    profile_type: 0,
    review_app: Number(member.hasReviewedApp),
    register_type: member.provider,
    token_user_mobile: member.pushToken,
    pseudo_need_change: Number(username),
    banned: Number(!!suspension),
    bannedUntil: suspension?.until ?? null,
    bannedReason: suspension?.reason ?? null,
  };
}
