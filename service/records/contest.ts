import { isNewcomer } from '../world/create';
import { perWorld } from '../world/perWorld';
import type { Member } from '../world/types';
import type { World } from '../world/world';
import type { View } from './view';

export type Category = 'F' | 'H';
/** Votes are given in the phases 2, the first round, and 3, the final. */
export type Round = 2 | 3;
export const phases = { closed: -1, results: 0, candidacies: 1, votes: 2, final: 3 };

export interface Candidate {
  id: number;
  category: Category;
  speech: string;
  /** false until staff have decided. */
  isAccepted: boolean;
  /** Votes from outside the sample, by round. */
  others: Record<Round, number>;
}

interface Vote {
  by: number;
  to: number;
  category: Category;
  round: Round;
  /** Those who look at the contest have heard of it. */
  isTold: boolean;
}

interface Edition {
  candidates: Map<number, Candidate>;
  votes: Vote[];
  /** Who has paid to see who voted for them. */
  revealed: Set<number>;
}

export interface Contest extends Edition {
  phase: number;
  /** As long as the phase was to last when it was last looked at, in seconds. */
  lasts: number;
  endsAt: number;
  history: { id: number; date: string; miss: number | null; mister: number | null }[];
}

const speeches: Record<Category, [name: string, speech: string][]> = {
  F: [
    ['zoe.lmbrt', 'Je ris trop fort au cinéma et je l’assume'],
    ['awa.officiel', 'Un sourire, une playlist et on refait le monde'],
    ['lina.nonna', 'Votez pour moi, je partage mes lasagnes'],
    ['diane.d', 'La montagne le week-end, vous le reste du temps'],
    ['oceane.mer', 'Les cheveux salés toute l’année'],
    ['clara_bcl', 'Je connais toutes les chorégraphies de 2009'],
    ['kenza.dev', 'Je code, je danse, jamais les deux à la fois'],
    ['emma.dnc', 'Toujours la première sur la piste'],
    ['fatou.ndr', 'Championne de blagues nulles depuis 2000'],
    ['chloe.b', 'Marseille en force !'],
  ],
  H: [
    ['ilyes.bnz_93', 'Le 93 dans le cœur, vous dans mes messages'],
    ['max_ence', 'Invaincu au babyfoot, battu par mon chat'],
    ['malik.10', 'Je fais les meilleures passes, même dans la vie'],
    ['tom.jrd', 'Je réponds toujours, même à 3 h du matin'],
    ['nathan.run', 'Dix kilomètres avant le petit déjeuner'],
    ['paulo_lo', 'Guitare, feu de camp et fausses notes'],
    ['sami.h', 'Je cuisine mieux que ta grand-mère. Presque.'],
    ['marius.f', 'Un livre dans chaque poche'],
  ],
};

/** Who tries the contest out has votes of their own to give. */
const undecided = ['camille', 'hugo', 'nora', 'lea.mrtn'];

function newEdition(world: World): Edition {
  const all = (['F', 'H'] as const).flatMap((category) =>
    speeches[category].map(([pseudo, speech], place): Candidate => {
      const { id } = world.sample(pseudo);
      const others = { 2: 12 + ((place * 37 + 61) % 90), 3: 340 + ((place * 53) % 170) };
      return { id, category, speech, isAccepted: true, others };
    }),
  );
  const votes = [...world.members.values()]
    .filter((each) => each.id > 1 && !undecided.includes(each.pseudo) && !isNewcomer(each))
    .slice(0, 40)
    .flatMap(({ id: by }, place) =>
      (['F', 'H'] as const).flatMap((category) => {
        const own = all.filter((each) => each.category === category && each.id !== by);
        const { id: to } = own[place % own.length]!;
        return { by, to, category, round: 2 as const, isTold: true };
      }),
    );
  return { candidates: new Map(all.map((each) => [each.id, each])), votes, revealed: new Set() };
}

const contests = perWorld((world): Contest => {
  const id = (pseudo: string) => world.sample(pseudo).id;
  return {
    ...newEdition(world),
    phase: phases.candidacies,
    lasts: 0,
    endsAt: 0,
    history: [
      { id: 3, date: '29 novembre', miss: id('awa.officiel'), mister: id('gerard.pergola') },
      { id: 2, date: '15 novembre', miss: id('lea.mrtn'), mister: id('noah_b') },
      { id: 1, date: '1 novembre', miss: null, mister: id('hugo') },
    ],
  };
});

/** As it stands. Sign-ups begin a new edition, and results crown the winners. */
export function contestNow(world: World): Contest {
  const contest = contests(world);
  const { events } = world.switches;
  if (contest.lasts !== events.davovidirEnds) {
    contest.lasts = events.davovidirEnds;
    contest.endsAt = Date.now() + contest.lasts * 1000;
  }
  if (contest.lasts && Date.now() >= contest.endsAt) {
    events.davovidir = (events.davovidir + 1) % 4;
    events.davovidirEnds = contest.lasts = 0;
  }
  const { phase } = contest;
  contest.phase = events.davovidir;
  if (contest.phase === phase) return contest;
  if (contest.phase === phases.candidacies) Object.assign(contest, newEdition(world));
  if (contest.phase === phases.results) crown(world, contest);
  return contest;
}

function crown(world: World, contest: Contest): void {
  const [miss, mister] = (['F', 'H'] as const).map(
    (category) => finalistsOf(contest, category, 3)[0]?.id ?? null,
  );
  for (const member of world.members.values()) {
    member.title = member.id === miss ? 'miss' : member.id === mister ? 'mister' : null;
  }
  const date = new Date().toLocaleDateString('fr-FR', { day: 'numeric', month: 'long' });
  contest.history.unshift({ id: contest.history.length + 1, date, miss: miss!, mister: mister! });
}

const units = {
  FR: ['2 j 06 h', '1 j 04 h', '5 h 12', '9 jours', 'seconde'],
  EN: ['2 d 06 h', '1 d 04 h', '5 h 12', '9 days', 'second'],
};

/** How long the phase still lasts, ready to be shown. */
export function timeLeft(world: World, lang: Member['lang']): string {
  const { phase, lasts, endsAt } = contestNow(world);
  const seconds = Math.ceil((endsAt - Date.now()) / 1000);
  if (lasts) return `${seconds} ${units[lang][4]}${seconds > 1 ? 's' : ''}`;
  return units[lang][(phase + 3) % 4]!;
}

/** 0 none, 1 accepted, 2 waiting. */
export function standingOf({ candidates }: Contest, { id }: Member): number {
  const own = candidates.get(id);
  return own ? (own.isAccepted ? 1 : 2) : 0;
}

/** Who is in the race; ranked by the votes of a round. */
export function runningFor(contest: Contest, category: Category, round?: Round): Candidate[] {
  const running = [...contest.candidates.values()].filter(
    (each) => each.isAccepted && each.category === category,
  );
  if (!round) return running;
  return running.sort(
    (one, other) => votesFor(contest, other, round) - votesFor(contest, one, round),
  );
}

/** The two with most votes in the first round; ranked by those of a round. */
export function finalistsOf(contest: Contest, category: Category, round: Round = 2): Candidate[] {
  const finalists = runningFor(contest, category, 2).slice(0, 2);
  return finalists.sort(
    (one, other) => votesFor(contest, other, round) - votesFor(contest, one, round),
  );
}

export const votesFor = ({ votes }: Contest, { id, others }: Candidate, round: Round) =>
  others[round] + votes.filter((vote) => vote.to === id && vote.round === round).length;

export const sumOf = (contest: Contest, candidates: Candidate[], round: Round) =>
  candidates.reduce((sum, each) => sum + votesFor(contest, each, round), 0);

/** Each member once, whatever rounds they have voted in. */
export const votersFor = (world: World, id: number): number[] => [
  ...new Set(contestNow(world).votes.flatMap(({ by, to }) => (to === id ? [by] : []))),
];

/** By their grade, or for a price. */
export const seesVoters = ({ member, world }: Pick<View, 'member' | 'world'>) =>
  ['detective', 'vip'].includes(member.grade ?? '') || contestNow(world).revealed.has(member.id);
