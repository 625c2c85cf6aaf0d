import type { Grade } from '../../shared/state/grades';
import type { IconName } from '../../shared/ui/pictures/glyphs';

/** How the page of a statistic lists what it knows. */
type Kind = 'visits' | 'people' | 'follows' | 'ranking' | 'contents';

export interface Statistic {
  kind: Kind;
  icon: IconName;
  /** Of its page. */
  ground: string;
  /** By which the service is asked for it. */
  flag: string;
  /** Under which its lists come. */
  lists: readonly string[];
  /** The least that shows who it was. */
  grade: Grade;
}

const about = {
  people: 'rgb(0,20,68)',
  contents: 'rgb(0,46,34)',
  profile: 'rgb(46,0,80)',
};

export const statistics = {
  visits: {
    kind: 'visits',
    icon: 'eye',
    ground: 'rgb(176,43,64)',
    flag: 'loadProfileVisits',
    lists: ['dataRecentsUsers', 'dataWeekUsers', 'dataTopUsers'],
    grade: 'premium',
  },
  unfollow: {
    kind: 'people',
    icon: 'account-minus',
    ground: about.people,
    flag: 'loadUnfollows',
    lists: ['dataUnfollows'],
    grade: 'detective',
  },
  blocked: {
    kind: 'people',
    icon: 'cancel',
    ground: about.people,
    flag: 'loadBlocked',
    lists: ['dataBlocked'],
    grade: 'detective',
  },
  favorites: {
    kind: 'people',
    icon: 'star',
    ground: about.people,
    flag: 'loadFavorites',
    lists: ['dataFavorites'],
    grade: 'vip',
  },
  notFollow: {
    kind: 'follows',
    icon: 'account-arrow-right-outline',
    ground: about.people,
    flag: 'loadNotFollow',
    lists: ['dataNotFollow'],
    grade: 'vip',
  },
  notFollower: {
    kind: 'follows',
    icon: 'account-question-outline',
    ground: about.people,
    flag: 'loadNotFollower',
    lists: ['dataNotFollower'],
    grade: 'vip',
  },
  vov: {
    kind: 'people',
    icon: 'hand-wave',
    ground: about.people,
    flag: 'loadVov',
    lists: ['dataVov'],
    grade: 'vip',
  },
  vovSended: {
    kind: 'people',
    icon: 'send',
    ground: about.people,
    flag: 'loadVovSended',
    lists: ['dataVov'],
    grade: 'vip',
  },
  loadTopContents: {
    kind: 'contents',
    icon: 'trending-up',
    ground: about.contents,
    flag: 'loadTopContents',
    lists: ['dataContents'],
    grade: 'vip',
  },
  loadMoreComments: {
    kind: 'ranking',
    icon: 'comment',
    ground: about.contents,
    flag: 'loadMoreComments',
    lists: ['dataUsers'],
    grade: 'vip',
  },
  loadMoreVotes: {
    kind: 'ranking',
    icon: 'chart-box',
    ground: about.contents,
    flag: 'loadVotes',
    lists: ['dataUsers'],
    grade: 'vip',
  },
  screenshots: {
    kind: 'people',
    icon: 'cellphone-screenshot',
    ground: about.profile,
    flag: 'loadScreenshots',
    lists: ['dataScreenshots'],
    grade: 'detective',
  },
  loadMessages: {
    kind: 'ranking',
    icon: 'chat',
    ground: about.profile,
    flag: 'loadMessages',
    lists: ['dataUsers'],
    grade: 'vip',
  },
} as const satisfies Record<string, Statistic>;

export type StatisticName = keyof typeof statistics;
