import type { IconName } from '../shared/ui/pictures/glyphs';
import type { MediaFolder } from '../shared/net/medias';
import * as texts from './texts';

/** How one of the two kinds looks, in every theme. */
interface Look {
  ground: readonly [string, string];
  /** Under white words. */
  plate: string;
  /** Of words straight on the ground. */
  ink: string;
  /** Of words on white. */
  accent: string;
}

/**
 * Quizzes and blind tests are the same to members but for what is asked. Whatever differs stands here:
 * how the service names things, and how they look and read.
 */
export const kinds = {
  quizz: {
    key: 'quizz',
    icon: 'head-question' as IconName,
    typeContent: 'quiz',
    /** By this name its page announces itself. */
    page: 'QuizzCommunityShow',
    texts: texts.Quizz,
    look: {
      ground: ['rgb(250, 113, 152)', 'rgb(255, 122, 0)'],
      plate: 'rgba(84,0,92,.7)',
      ink: 'rgb(50,0,30)',
      accent: 'rgb(140,0,70)',
    } as Look,
    /** Of the header above a list. */
    header: 'rgb(168,24,92)',
    /** Over the picture of a quiz, under white words. */
    veil: 'rgba(56,4,64,.76)',
    icons: 'games/quizz_community_medias/icons/' as MediaFolder,
    id: 'quizzID',
    record: 'dataQuizz',
    show: { path: '/app/games/quizzShow.php', list: 'loadCommunityQuizz', one: 'showQuizz' },
    search: { path: '/app/games/quizzActions.php', found: 'searchQuizz' },
    act: {
      path: '/app/games/quizzCommunityActions.php',
      by: 'action',
      code: 'getSearchedQuizz',
      typed: 'quizzCode',
      remove: 'deleteQuizz',
      questions: 'getQuizzQuestions',
      create: 'quizzCreate',
      add: 'questionAdd',
    },
    /** The number of the page that tells what an editor is for. */
    popup: 43,
  },
  blindtest: {
    key: 'blindtest',
    icon: 'music' as IconName,
    typeContent: 'blindtest',
    page: 'BlindTestCommunityShow',
    texts: texts.BlindTest,
    look: {
      ground: ['rgb(66, 130, 235)', 'rgb(0, 190, 254)'],
      plate: 'rgba(6,24,96,.7)',
      ink: 'rgb(6,24,74)',
      accent: 'rgb(16,62,160)',
    } as Look,
    header: 'rgb(28,72,176)',
    veil: 'rgba(6,20,72,.76)',
    icons: 'games/blindtest_medias/icons/' as MediaFolder,
    id: 'blindtestID',
    record: 'dataBlindtest',
    show: {
      path: '/app/games/blindtestCommunityShow.php',
      list: 'loadCommunityBlindtest',
      one: 'showBlindtest',
    },
    search: { path: '/app/games/blindtestCommunityActions.php', found: 'searchBlindtest' },
    act: {
      path: '/app/games/blindtestCommunityActions.php',
      by: 'type',
      code: 'getSearchedBlindTest',
      typed: 'blindtestCode',
      remove: 'deleteBlindTest',
      questions: 'getBlindTestQuestions',
      create: 'blindtestCreate',
      add: 'musicAdd',
    },
    popup: 48,
  },
} as const;

export type KindKey = keyof typeof kinds;
export type Kind = (typeof kinds)[KindKey];

/** What an action of the service is asked with. */
export function actOn<const Name extends string>({ act }: Kind, name: Name, fields: object = {}) {
  return { path: act.path, fields: { [act.by]: name, ...fields } };
}
