/*
 * Maps the names of pictures to what is drawn for them: an icon, an emoji or a piece of art.
 * `useDrawing` looks a name up here first and turns to `morePictures` only when it finds none, so
 * these entries are there at the first drawing, without a fetch. An icon's colour is either a key
 * of the theme, which `paint` looks up in the palette it is given, or a colour value that it hands
 * back as it is. All imports here are types, so loading this table brings neither the art nor the
 * later pictures along.
 */
import type { ColorName } from '../theme';
import type { ArtName } from './art/files';
import type { IconName } from './glyphs';
import type { morePictures } from './morePictures';

/** A colour of the theme by its name, or any other. */
export type Paint = ColorName | (string & {});

/** An icon without a colour takes that of the theme's text, so it shows on all three grounds. */
export type Drawing = { icon: IconName; color?: Paint } | { emoji: string } | { art: ArtName };

/**
 * `satisfies` checks each entry of `pictures` as a `Drawing` yet keeps its keys literal;
 * annotating the table as `Record<string, Drawing>` would widen this type to any string and let
 * misspelt names through. Should a name stand in both tables, `useDrawing` takes the entry from
 * `pictures`.
 */
export type PictureName = keyof typeof pictures | keyof typeof morePictures;

/**
 * These four stay the same in every theme, since none of the values is a key of a palette. Mind
 * the quotes in the table: `gold` is this value, while `'gold'` would be the theme's own, which is
 * rgb(148,108,0) on white and rgb(255,204,0) on black.
 */
const gold = 'rgb(255, 179, 0)';
const green = 'rgb(39, 168, 90)';
const red = 'rgb(224, 36, 62)';
const blue = 'rgb(34, 126, 220)';

/**
 * The pictures that the first screens name; all others stand in `morePictures.ts`, which comes after
 * them.
 */
export const pictures = {
  // Tab bar
  'tab/homeActive': { icon: 'home', color: 'mainColor' },
  'tab/homeInactive': { icon: 'home-outline', color: 'quiet' },
  'tab/searchActive': { icon: 'magnify', color: 'mainColor' },
  'tab/searchInactive': { icon: 'magnify', color: 'quiet' },
  'tab/messagesActive': { icon: 'chat', color: 'mainColor' },
  'tab/messagesInactive': { icon: 'chat-outline', color: 'quiet' },
  'tab/gameActive': { icon: 'gamepad-variant', color: 'mainColor' },
  'tab/gameInactive': { icon: 'gamepad-variant-outline', color: 'quiet' },

  // Moving about, closing, confirming
  bottom: { icon: 'arrow-down-bold', color: red },
  top: { icon: 'arrow-up-bold', color: green },
  cross_red: { icon: 'close-thick', color: 'danger' },
  cancel: { icon: 'close-circle-outline' },
  check: { icon: 'check-decagram', color: green },
  goodAnswer: { icon: 'check-circle', color: green },
  exclamationMarkRed: { icon: 'alert-circle', color: 'danger' },
  empty: { icon: 'circle-off-outline' },

  // A content and what can be done with it
  voteColored: { icon: 'chart-box', color: 'active' },
  voteBlank: { icon: 'chart-box', color: 'white' },
  comment: { icon: 'comment-outline', color: 'quiet' },
  commentBlank: { icon: 'comment', color: 'white' },
  user: { icon: 'account-multiple-outline', color: 'quiet' },
  likeBlank: { icon: 'heart', color: 'white' },
  likeFullRed: { icon: 'heart', color: red },
  fav: { icon: 'star', color: gold },
  pinFull: { icon: 'pin' },
  edit: { icon: 'pencil-outline' },
  delete: { icon: 'trash-can-outline' },
  report: { icon: 'flag-outline' },
  mute: { icon: 'eye-off-outline' },
  share: { icon: 'send-outline' },
  promoteBlank: { icon: 'bullhorn-outline' },
  promoteColored: { icon: 'bullhorn', color: 'mainColor' },
  markRead: { icon: 'check-all' },
  public: { icon: 'earth' },
  private: { icon: 'lock' },
  privateColored: { icon: 'lock', color: 'mainColor' },

  // Members
  userHidden: { art: 'hiddenMember' },
  online: { icon: 'access-point', color: green },
  male: { icon: 'gender-male', color: blue },
  female: { icon: 'gender-female', color: 'rgb(233, 0, 120)' },
  bff: { icon: 'heart-multiple', color: 'mainColor' },
  vov: { icon: 'hand-wave', color: gold },
  swipeColored: { icon: 'cards', color: 'mainColor' },
  'UserMenu/see': { icon: 'eye', color: 'mainColor' },

  // Marks beside a name
  logo: { art: 'logo' },
  verified: { art: 'verified' },
  fondateur: { art: 'founder' },
  admin: { art: 'admin' },
  modo: { art: 'moderator' },
  mediator: { art: 'mediator' },
  miss: { art: 'miss' },
  mister: { art: 'mister' },
  vip: { art: 'vip' },
  detective: { art: 'detective' },
  detectiveBadge: { art: 'detective' },
  premium: { art: 'premium' },
  premiumBadge: { art: 'premium' },
  'badgeUsers/year1': { art: 'year1' },
  'badgeUsers/year2': { art: 'year2' },
  'badgeUsers/year3': { art: 'year3' },
  'badgeUsers/year4': { art: 'year4' },
  'badgeUsers/year5': { art: 'year5' },
  'badgeUsers/newBadge': { art: 'newMember' },
} as const satisfies Record<string, Drawing>;
