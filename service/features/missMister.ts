/*
 * Answers the app and the staff for an election in two categories, F and H. Its state lives in the
 * contest that `contestNow` gives: applications enter `candidates` unaccepted, the staff queue
 * accepts or deletes them, and votes are added to `votes` with the round they belong to. The phase
 * decides what is possible: round 2 is for those who run, round 3 for finalists alone. A vote is
 * stored by a request and told to the others only when the voter's live event follows.
 */
import type { Call, Feature } from '../feature';
import { refuse, unlessSuspended } from '../feature';
import type { Candidate, Category, Round } from '../records/contest';
import {
  contestNow,
  finalistsOf,
  phases,
  runningFor,
  standingOf,
  sumOf,
  timeLeft,
  votesFor,
} from '../records/contest';
import { averageOf } from '../records/reviews';
import { candidacies } from '../staff/candidacies';
import { decideOnce } from '../staff/cases';
import { rowOf } from '../staff/files';
import { pay } from '../trades';
import { SERVICE_ID } from '../world/world';

const actions = '/app/events/missMisterActions.php';
const show = '/app/events/missMisterShow.php';
const queue = '/app/admin/games_events/davovidirActions.php';
const REVEAL = 3000;

/** The election of Miss and Mister; its switch moves it from phase to phase. */
export const missMister: Feature = {
  members: {
    [`${show}?action=loadHome`](call) {
      const { member, world } = call;
      const contest = contestNow(world);
      const { phase, candidates, votes } = contest;
      const finalists = (category: Category) => finalistsOf(contest, category, 3);
      const shown = (category: Category) => {
        // The first vote shows bare pictures, each in an array of its own; the final shows full
        // cards, and in other phases both lists are empty.
        if (phase === phases.votes) {
          return seenBy(call, category).map(({ id }) => [world.person(id).picture]);
        }
        return phase === phases.final ? finalistsOf(contest, category).map(cardIn(call)) : [];
      };
      // Counts votes of the current phase alone, so a choice from round 2 no longer appears here
      // in round 3. Whoever got the vote must still be in `candidates`, because `cardIn` would
      // throw on undefined.
      const ownVote = (category: Category) =>
        votes
          .filter((vote) => vote.by === member.id && vote.category === category)
          .filter(({ round }) => round === phase)
          .map(({ to }) => ({ ...cardIn(call)(candidates.get(to)!), id_else_user: to }));
      const cast = (category: Category) =>
        phase === phases.votes
          ? sumOf(contest, runningFor(contest, category), 2)
          : sumOf(contest, finalists(category), 3);
      const person = (id: number) => rowOf(world.person(id));
      // A phase below zero goes out as 0. Percentages are worked out within a finalist's own
      // category: 3 votes against 1 give 75 and 25, however the other category voted. A category
      // without finalists leaves its place among the winners undefined.
      return {
        statusCode: 1,
        phaseDavovidir: Math.max(0, phase),
        isEnabledDavovidir: Number(phase !== phases.closed),
        getDavovidirRemainTimePhase: timeLeft(world, member.lang),
        isCandidate: standingOf(contest, member),
        dataMiss: shown('F'),
        dataMister: shown('H'),
        dataFinalist: [...finalists('H'), ...finalists('F')].map((each) => ({
          id_else_user: each.id,
          ...person(each.id),
          percent: percentOf(each, finalists(each.category), call, 3),
        })),
        dataWinners: [finalists('H')[0], finalists('F')[0]].map(
          (each) => each && { id_user: each.id, ...person(each.id) },
        ),
        hasVotedMiss: ownVote('F'),
        hasVotedMister: ownVote('H'),
        nbVotesMiss: String(cast('F')),
        nbVotesMister: String(cast('H')),
      };
    },

    [`${show}?action=loadCandidate`](call) {
      // Whatever isn't H counts as F, a missing type included.
      const category = call.fields.text('type') === 'H' ? 'H' : 'F';
      return { statusCode: 1, dataCandidate: seenBy(call, category).map(cardIn(call)) };
    },

    [`${show}?action=seeResultsFirstRound`](call) {
      const { world } = call;
      const contest = contestNow(world);
      if (contest.phase === phases.candidacies || contest.phase === phases.votes) {
        return refuse(4, 'Le premier tour n’est pas terminé', 'The first round isn’t over');
      }
      const results = (category: Category) => {
        const ranked = runningFor(contest, category, 2);
        // The rank is the place in the list plus one, so two candidates with equal votes still get
        // different ranks.
        return ranked.map((each, place) => ({
          id_user: each.id,
          ...rowOf(world.person(each.id)),
          gender: category,
          rank: place + 1,
          nbVotes: votesFor(contest, each, 2),
          percent: percentOf(each, ranked, call, 2),
        }));
      };
      return { statusCode: 1, votesFemale: results('F'), votesMale: results('H') };
    },

    [`${show}?action=showHistory`]({ world }) {
      const winner = (id: number | null) => {
        // A place without a winner is looked up as id 0. Whoever isn't found gives null, so the
        // rest of the history still loads.
        const member = world.members.get(id ?? 0);
        if (!member) return null;
        const banned = Number(!!member.gates.suspension);
        return { id_user: member.id, ...rowOf(member), banned, removed: 0, disabled: 0 };
      };
      return {
        statusCode: 1,
        dataUsers: contestNow(world).history.map(({ id, date, miss, mister }) => ({
          id,
          dateFR: date,
          maleInfo: winner(mister),
          femaleInfo: winner(miss),
        })),
      };
    },

    [`${actions}?action=participate`]: unlessSuspended(({ fields, member, world }) => {
      const contest = contestNow(world);
      const speech = fields.text('message');
      if (contest.phase !== phases.candidacies) {
        return refuse(200, 'Les inscriptions sont terminées', 'Sign-ups are closed');
      }
      // One application at a time. A refusal by the staff deletes the entry, after which the
      // member may apply again while sign-ups last.
      if (contest.candidates.has(member.id)) {
        return refuse(200, 'Tu as déjà envoyé ta candidature', 'You have already applied');
      }
      // The sex decides the category in which they run, and 'default.png' is what a member has
      // after deleting their picture.
      if (!member.sex || member.picture === 'default.png') {
        return refuse(4, 'Il manque ta photo ou ton genre', 'Your picture or gender is missing');
      }
      // Spaces around the text don't count: ' abc ' has 3 characters and is refused. What is
      // stored is the text as it was sent.
      if (speech.trim().length < 5) {
        return refuse(4, 'Écris au moins 5 caractères', 'Write at least 5 characters');
      }
      const { id, sex: category } = member;
      const others = { 2: 0, 3: 0 };
      contest.candidates.set(id, { id, category, speech, isAccepted: false, others });
      return undefined;
    }),

    [`${actions}?action=vote`]: unlessSuspended((call) => {
      const { fields, member, world } = call;
      const contest = contestNow(world);
      const { phase: round, candidates, votes } = contest;
      const chosen = candidates.get(fields.number('idElseUser'));
      const category = chosen?.category ?? 'F';
      // Outside rounds 2 and 3 the list is empty, which refuses every vote. Only round 2 leaves
      // out candidates from whom the voter is apart.
      const eligible =
        round === 2 ? seenBy(call, category) : round === 3 ? finalistsOf(contest, category) : [];
      // `includes` compares objects, not ids, so the lists must hold the same records as the
      // `candidates` map.
      if (!chosen || !eligible.includes(chosen)) {
        return refuse(4, 'Tu ne peux pas voter pour ce membre', 'You can’t vote for this member');
      }
      // Someone who is running may still vote in the other category.
      if (standingOf(contest, member) === 1 && member.sex === category) {
        return refuse(4, 'Tu es dans la course : pas de vote ici', 'You’re running: no vote here');
      }
      // A member has one vote per category and round, so up to two in round 2 and two more in
      // round 3.
      const own = votes.filter((vote) => vote.by === member.id && vote.round === round);
      if (own.some((vote) => vote.category === category)) {
        return refuse(4, 'Tu as déjà voté', 'You have voted already');
      }
      const isTold = false;
      votes.push({ by: member.id, to: chosen.id, category, round: round as Round, isTold });
      return undefined;
    }),

    [`${actions}?action=buyDavovidirWeekVoteDiscover`](call) {
      const { revealed } = contestNow(call.world);
      // Paid once: a member already in `revealed` gets through without paying, and a failed
      // payment leaves the set as it was.
      const refusal = revealed.has(call.member.id) ? undefined : pay(call, REVEAL);
      if (!refusal) revealed.add(call.member.id);
      return refusal;
    },

    [`${queue}?action=showPage`]({ world }) {
      const dataRequest = candidacies(world).map(({ id, category, speech }) => ({
        id_user: id,
        ...rowOf(world.person(id)),
        gender: category,
        speech,
      }));
      return { statusCode: 1, dataRequest };
    },

    /** 1 they take part, 0 they don't. */
    [`${queue}?action=setParticipation`](call) {
      const { fields, world } = call;
      candidacies(world);
      const { candidates } = contestNow(world);
      const to = fields.number('idUser');
      const candidate = candidates.get(to);
      const status = fields.text('status');
      // Checked before `decideOnce`, so an unknown status can't use up the decision.
      if (!['0', '1'].includes(status)) return refuse(2, 'Décision inconnue');
      // The last argument is true only for a candidate who exists and still waits; a missing or
      // already accepted one gives false.
      const refusal = decideOnce(call, 'candidacy', to, candidate?.isAccepted === false);
      if (refusal || !candidate) return refusal;
      if (status === '1') candidate.isAccepted = true;
      else candidates.delete(to);
      const type = status === '1' ? 'davovidir_accepted' : 'davovidir_refused';
      world.notify({ to, from: SERVICE_ID, type });
      return undefined;
    },
  },

  events: {
    /** Each vote is told once, and only one that was given. */
    Davovidir_vote({ from, world }) {
      // The oldest vote not yet told is taken, whatever the event carries. After voting in both
      // categories, a member's two events tell the two votes in turn, and a third finds nothing.
      const vote = contestNow(world).votes.find(({ by, isTold }) => by === from && !isTold);
      if (!vote) return;
      vote.isTold = true;
      // Everyone connected learns the category, but neither the voter nor the candidate.
      world.connected.toAll('davovidir_vote', { type: vote.category === 'H' ? 'mister' : 'miss' });
    },
  },
};

/** Who runs, without those from whom the member is apart. */
const seenBy = ({ member, world }: Call, category: Category) =>
  runningFor(contestNow(world), category).filter(({ id }) => !world.areApart(member, id));

/**
 * Takes the call first and the candidate second, so that `cardIn(call)` can be handed straight to
 * `map`.
 */
const cardIn =
  ({ world }: Call) =>
  ({ id, category, speech }: Candidate) => {
    const { avgReview, nbReview } = averageOf(world, id);
    // `spendTime` follows from the id alone and stays between 1 and 40: id 85 leaves 5, which
    // gives '6 h'. An average of -1 stands for no reviews at all.
    return {
      id,
      id_user: id,
      ...rowOf(world.person(id)),
      spendTime: `${1 + (id % 40)} h`,
      avgReview: nbReview ? avgReview : -1,
      speech,
      gender: category,
    };
  };

/**
 * The share of `one` in the votes of `all`, as a whole number. No votes give 0 instead of a
 * division by zero. Each share is rounded by itself, so three equal candidates get 33 each and 99
 * together.
 */
function percentOf(one: Candidate, all: Candidate[], { world }: Call, round: Round): number {
  const contest = contestNow(world);
  const sum = sumOf(contest, all, round);
  return sum ? Math.round((100 * votesFor(contest, one, round)) / sum) : 0;
}
