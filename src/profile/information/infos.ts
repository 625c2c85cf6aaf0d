import type { Read } from '../../shared/net/shapes';
import { flag, list, number, orNull, record, text, textOrNull } from '../../shared/net/shapes';
import { tellingFollow } from '../../shared/state/follows';
import { Person } from '../records';

const Told = record({
  ...Person.entries,
  sex: orNull(record({ string: textOrNull })),
  /** As it is shown. */
  registerDate: text,
  /** Their names elsewhere. */
  snapchat: textOrNull,
  instagram: textOrNull,
  nbVov: number,
  private: flag,
  /** They have blocked the member. */
  hasBeenBlocked: flag,

  davovidir: number,
  nbFavorited: number,
  nbTopContents: number,
  /** As it is shown. */
  spendTimeConnected: text,
  profileVisits: number,
  badges: number,
  success: number,
  nbVotes: number,
  /** Questions that they asked. */
  stats: orNull(record({ asked: number, askedAnonymous: number })),
  nbColorsUser: number,

  isFavoriteUser: flag,
  /** The member hears of what they post. */
  isNotificateUser: flag,
  /** How many members have blocked them. */
  nbBlocked: number,
  userInterest: list(text),
});

/** What the information page tells of a member. */
export const Infos = tellingFollow(Told, ({ id, followStatus }) => [id, followStatus ? 1 : 'no']);
export type Infos = Read<typeof Infos>;

export type Action =
  'favorite' | 'share' | 'notifications' | 'mask' | 'askBFF' | 'report' | 'block' | 'interests';

export interface Standing {
  isOwn: boolean;
  /** The member has blocked them. */
  isBlocked: boolean;
  /** In whose name the service itself writes. */
  isService: boolean;
  isSuperAdmin: boolean;
  /** The member has one of the highest staff's rights. */
  viewerIsSuperAdmin: boolean;
  /** The member has asked them to be best friends, or tried to, since the page opened. */
  hasAsked: boolean;
}

/** A private account that the member doesn't follow. */
export const isClosed = (
  { private: isPrivate, followStatus }: Pick<Infos, 'private' | 'followStatus'>,
  isOwn: boolean,
) => isPrivate && !followStatus && !isOwn;

/** What the member can do with somebody, from top to bottom. */
export function actionsOf(
  infos: Pick<Infos, 'private' | 'followStatus' | 'hasBeenBlocked' | 'isUserBFF'>,
  standing: Standing,
): Action[] {
  const { isOwn, isBlocked, isService, isSuperAdmin, viewerIsSuperAdmin, hasAsked } = standing;
  if (isOwn || infos.hasBeenBlocked) return [];
  const isNear = !isBlocked && !isClosed(infos, isOwn);
  const actions: Record<Action, boolean> = {
    favorite: isNear,
    share: true,
    notifications: isNear,
    mask: !isService && !isSuperAdmin,
    askBFF: isNear && !isService && !infos.isUserBFF && !hasAsked,
    report: !isService,
    block: !isService,
    interests: viewerIsSuperAdmin,
  };
  return (Object.keys(actions) as Action[]).filter((action) => actions[action]);
}

/** How a rating is told: nothing yet, poor, fair or good. */
export function gradeOf({ nbReview, avgReview }: Pick<Infos, 'nbReview' | 'avgReview'>) {
  if (nbReview === 0) return 'none';
  return avgReview < 4 ? 'poor' : avgReview < 7 ? 'fair' : 'good';
}
