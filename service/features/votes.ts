/*
 * Stores what members answer to polls, photo duels and opinions, and takes it back. Each content
 * has a votes map from member id to answer, and an id found there is what refuses a second vote.
 * Polls and duels share vote, which checks the answer, stores it and notifies the author. Opinions
 * do the same in their own handler, because their values follow other rules.
 */
import type { Call, Feature } from '../feature';
import { contentGone, refuse, unlessSuspended } from '../feature';
import { isEnded } from '../records/contents';
import { isGhostTo } from '../records/grades';
import { findContent } from '../records/readable';
import type { Content, Duel, Opinion, Poll } from '../world/types';

/** Votes and reactions: one each, until it is taken back. */
export const votes: Feature = {
  members: {
    '/app/contents/polls/pollsActions.php?action=vote': unlessSuspended((call) => {
      const { fields } = call;
      const poll = findContent(call, 'poll', fields.number('idPoll')) as Poll | undefined;
      if (!poll) return contentGone();
      if (isEnded(poll)) return refuse(5, 'Ce sondage est terminé', 'This poll has ended');
      return vote(call, poll, fields.number('answerChoosed'), poll.answers.length);
    }),

    '/app/contents/polls_photos/pollsPhotosActions.php?action=vote': unlessSuspended((call) => {
      const { fields } = call;
      const duel = findContent(call, 'poll_photos', fields.number('idPollPhotos')) as
        Duel | undefined;
      if (!duel) return contentGone();
      return vote(call, duel, fields.number('photoChoosen'), duel.photos.length);
    }),

    '/app/contents/opinions/opinionsActions.php?type=react': unlessSuspended((call) => {
      const { fields, member, world } = call;
      const opinion = findContent(call, 'opinion', fields.number('idOpinion')) as
        Opinion | undefined;
      if (!opinion) return contentGone();
      if (opinion.votes.has(member.id)) return already();
      // With a bar the value is kept from 0 to 100, so 130 counts as 100. Without one it is 1 for
      // action 1 and 0 for anything else.
      const value = opinion.bar
        ? Math.min(Math.max(fields.number('percent'), 0), 100)
        : Number(fields.number('action') === 1);
      opinion.votes.set(member.id, value);
      // Sender 0 stands in for a member whom the author may not learn about.
      world.notify({
        to: opinion.author,
        from: isGhost(call, opinion) ? 0 : member.id,
        type: 'user_react_likeornot',
        about: opinion,
      });
      return undefined;
    }),

    '/app/contents/contentActions.php?action=cancelReact'(call) {
      const { fields, member } = call;
      const content = findContent(call, fields.text('typeContent'), fields.number('idContent'));
      // Content of a kind that has no votes is answered as if it were gone.
      if (!content || !('votes' in content)) return contentGone();
      // Without a vote this changes nothing. Afterwards the member can answer anew, since only the
      // map is asked.
      content.votes.delete(member.id);
      return undefined;
    },
  },
};

/** Then the author hears that somebody has answered, but not who. */
const isGhost = ({ member, world }: Call, { author }: Content) =>
  isGhostTo({ world, member: world.person(author) }, member);

function vote(call: Call, content: Poll | Duel, answer: number, answers: number) {
  const { member, world } = call;
  // Answers count from 1: of four, 1 to 4 pass, while 0, 5, 2.5 and NaN are refused.
  if (!Number.isInteger(answer) || answer < 1 || answer > answers) {
    return refuse(3, 'Cette réponse n’existe pas', 'There is no such answer');
  }
  // Checked before storing, as set would silently overwrite the first answer and the author would
  // be notified again.
  if (content.votes.has(member.id)) return already();
  content.votes.set(member.id, answer);
  world.notify({
    to: content.author,
    from: member.id,
    type: `${content.kind}_answer${isGhost(call, content) ? '_hidden' : ''}`,
    about: content,
  });
  return undefined;
}

const already = () => refuse(4, 'Tu as déjà répondu', 'You have already answered');
