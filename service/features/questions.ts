/*
 * Carries questions from asking, through answering, to finding out who asked. The routes that ask
 * check the text, the receiver's settings and the pace, then hand over to `ask`, which stores the
 * question and notifies the receiver. Reading goes through `shownQuestions`, which applies
 * `mayRead` and is narrowed by `received`, `answered`, `asked` and `own`. A question waits as long
 * as its `answer` is null, and it can be answered once. Author 0 stands for a visitor without an
 * account.
 */
import type { Call, Feature } from '../feature';
import { refuse, unlessSuspended } from '../feature';
import { noteDeed } from '../records/achievements';
import { showContent } from '../records/contents';
import { mayRead } from '../records/readable';
import { report } from '../staff/reported';
import { MINUTE } from '../time';
import { pay } from '../trades';
import { newPost } from '../world/create';
import { isOn } from '../world/settings';
import type { Member, Question } from '../world/types';
import type { World } from '../world/world';

/**
 * Applies to the answered and asked lists; waiting questions are sent all at once.
 */
const PAGE = 10;
const REVEAL_PRICE = 500;
/** So many a minute from one member to another, or from all visitors together. */
const MOST_QUESTIONS = 5;

/** Questions that members ask each other, often without saying who they are. */
export const questions: Feature = {
  open: {
    /** From the page behind a member's link. */
    '/ask'({ fields, world }) {
      const receiver = world.members.get(fields.number('id'));
      const text = fields.text('question').trim();
      if (!receiver) return refuse(404, 'Ce lien ne mène à personne', 'This link leads to nobody');
      if (!text) return refuse(3, 'Écris ta question', 'Write your question');
      // Visitors have a setting of their own, apart from the one for anonymous questions from
      // members.
      if (!isOn(world, receiver.id, 'questionReceivedExternal')) return unwanted();
      // Visitors share author 0, so their questions to this receiver count together: five within a
      // minute from different people hold up the sixth.
      if (isHasty(world, 0, receiver)) return hasty();
      ask(world, 0, receiver.id, text.slice(0, 300), true);
      return undefined;
    },
  },

  members: {
    '/app/contents/questions/questionsReceivedShow.php'(call) {
      const { member } = call;
      // Null alone means waiting. Blank answers are refused on the way in, so an answered question
      // has some text.
      const waiting = received(call).filter(({ answer }) => answer === null);
      return {
        statusCode: 1,
        questionsReceived: waiting.map((question) => showContent(question, call)),
        questionsReceivedAnswered: page(call, answered(call)),
        dataQuestionsAsked: page(call, asked(call)),
        questionsReceivedNB: waiting.filter(({ receiver }) => receiver === member.id).length,
      };
    },
    '/app/contents/questions/questionsReceivedShow.php?loadMoreReceived': (call) => ({
      statusCode: 1,
      questionsReceivedAnswered: page(call, answered(call)),
    }),
    '/app/contents/questions/questionsReceivedShow.php?loadMoreAsked': (call) => ({
      statusCode: 1,
      dataQuestionsAsked: page(call, asked(call)),
    }),

    '/app/contents/questions/questionsReceivedInfos.php'(call) {
      const question = own(call);
      if (!question) return gone();
      return { statusCode: 1, question: { ...showContent(question, call), reportWanted: 0 } };
    },

    '/app/contents/questions/questionsReceivedActions.php?action=answer': unlessSuspended(
      (call) => {
        const { fields, member, world } = call;
        // Looked up among the questions the caller received, so nobody can answer one sent to
        // somebody else.
        const question = own(call);
        if (!question) return gone();
        const answer = fields.text('answer').trim();
        if (!answer) return refuse(3, 'Écris ta réponse', 'Write your answer');
        // Checked before the answer is written, so a second request can't replace the first answer
        // or notify the asker again.
        if (question.answer !== null) {
          return refuse(250, 'Tu as déjà répondu', 'You have already answered');
        }
        question.answer = answer;
        world.notify({
          to: question.author,
          from: member.id,
          type: 'questionReceivedAnswer',
          about: question,
        });
        return undefined;
      },
    ),

    '/app/contents/questions/questionsReceivedActions.php?action=ask': unlessSuspended((call) => {
      const { fields, member, world } = call;
      const receiver = world.members.get(fields.number('idElseUser'));
      const text = fields.text('question').trim();
      // An unknown receiver, oneself and a member kept apart by a block get the same reply.
      if (!receiver || receiver === member || world.areApart(member, receiver.id)) return gone();
      if (!text) return refuse(3, 'Écris ta question', 'Write your question');
      const anonymous = fields.flag('anonymous');
      // The setting matters for anonymous questions alone; a signed one gets past it.
      if (anonymous && !takesAnonymous(world, receiver)) return unwanted();
      if (isHasty(world, member.id, receiver)) return hasty();
      ask(world, member.id, receiver.id, text, anonymous);
      return undefined;
    }),

    '/app/contents/questions/questionsReceivedActions.php?action=setParticipationStatus'(call) {
      const question = own(call);
      if (!question) return gone();
      question.isOpen = call.fields.flag('value');
      return undefined;
    },

    '/app/contents/questions/questionsReceivedActions.php?sharedLink'() {},

    /** To a handful of members who are online. */
    '/app/contents/questions/questionsReceivedRandom.php': unlessSuspended((call) => {
      const { fields, member, world } = call;
      const text = fields.text('question').trim();
      if (!text) return refuse(3, 'Écris ta question', 'Write your question');
      // The pace is checked for each receiver, and those asked too often are left out without
      // failing the request. The cut to ten comes last, so members who were filtered out take up
      // no places. With nobody left, the reply is still a success and `info` is "0".
      const receivers = [...world.members.values()]
        .filter((other) => other !== member && world.isOnline(other))
        .filter((other) => !world.areApart(member, other.id) && takesAnonymous(world, other))
        .filter((other) => !isHasty(world, member.id, other))
        .slice(0, 10);
      for (const receiver of receivers) ask(world, member.id, receiver.id, text, true);
      noteDeed(world, 'user_ask_question_random', member.id);
      return { statusCode: 1, info: String(receivers.length) };
    }),

    '/app/contents/contentReport.php?hideQuestion'(call) {
      const question = own(call, 'idContent');
      if (!question) return;
      // Reported while the question is still in the world, then removed.
      report(call, 'auto');
      call.world.remove(question);
    },

    '/app/economy/discoverAnonymous.php'(call) {
      const { fields, member, world } = call;
      const question = world
        .contentsOf('question_received')
        .find(({ id }) => id === fields.number('idQuestion'));
      // Until it is answered it is between the two of them.
      if (!question || !mayRead(question, call)) return gone();
      // A visitor's question has author 0, so the lookup finds nobody and the refusal comes before
      // any payment.
      const asker = world.members.get(question.author);
      if (!asker) return refuse(4, 'Cette personne n’a pas de compte', 'They have no account');
      // The grade spares the price for questions the member received, not for those read on
      // another profile.
      const isFree =
        question.receiver === member.id && ['detective', 'vip'].includes(member.grade ?? '');
      // Paying once is enough: `revealedTo` remembers who has learned the name, and later requests
      // for the same question skip the payment.
      const isPaid = isFree || question.revealedTo.has(member.id);
      const refusal = isPaid ? undefined : pay(call, REVEAL_PRICE);
      if (refusal) return refusal;
      // Reached after a successful payment or when none was due, so a refused payment reveals
      // nothing.
      question.revealedTo.add(member.id);
      const { id: id_user, pseudo, picture: profile_img } = asker;
      return { statusCode: 1, dataUserAnonymous: { id_user, pseudo, profile_img } };
    },
  },
};

/** Lets somebody ask; 0 is a visitor who followed a member's link. */
function ask(
  world: World,
  author: number,
  receiver: number,
  text: string,
  anonymous: boolean,
): void {
  // The true author is stored even when the question is anonymous; the pace limit, the asked list
  // and the paid reveal depend on it.
  const question: Question = {
    ...newPost(world, 'question_received', author, text, anonymous),
    kind: 'question_received',
    receiver,
    answer: null,
    isOpen: true,
    revealedTo: new Set(),
  };
  world.contents.unshift(question);
  // The notification gets 0 in place of an anonymous asker, or it would give away who wrote the
  // question.
  const from = anonymous ? 0 : author;
  world.notify({ to: receiver, from, type: 'askQuestion', about: question.id, subject: text });
}

/** A page full of questions is no question any more. */
const isHasty = (world: World, author: number, { id }: Member) =>
  world
    .contentsOf('question_received')
    .filter((each) => each.author === author && each.receiver === id)
    .filter(({ date }) => Date.now() - date < MINUTE).length >= MOST_QUESTIONS;

const received = (call: Call) =>
  shownQuestions(call).filter(({ receiver }) => receiver === call.member.id);

const answered = (call: Call) => received(call).filter(({ answer }) => answer !== null);

const asked = (call: Call) =>
  shownQuestions(call).filter(({ author }) => author === call.member.id);

/**
 * Reading rights are applied here once, for the lists and for `own` alike, so a question the
 * caller may no longer read is gone for the actions too.
 */
const shownQuestions = (call: Call) =>
  call.world.contentsOf('question_received').filter((question) => mayRead(question, call));

function page(call: Call, questions: Question[]) {
  // The client's list holds texts, hence the `String` around the id. What it already has is
  // dropped before the cut, so the next request moves on to the following ten.
  const shown = new Set(call.fields.list('indexAlreadyLoaded'));
  return questions
    .filter(({ id }) => !shown.has(String(id)))
    .slice(0, PAGE)
    .map((question) => showContent(question, call));
}

/**
 * Undefined when the question doesn't exist, can't be read or was sent to another member; callers
 * don't learn which.
 */
const own = (call: Call, field = 'idQuestionReceived') =>
  received(call).find(({ id }) => id === call.fields.number(field));

const takesAnonymous = (world: World, { id }: Member) => isOn(world, id, 'questionReceivedAnonym');

const unwanted = () =>
  refuse(6, 'Ce membre n’accepte pas ces questions', 'They don’t take such questions');

const hasty = () =>
  refuse(7, 'Attends un peu avant la prochaine question', 'Wait a little before the next question');

const gone = () => refuse(404, 'Cette question n’existe plus', 'This question is gone');
