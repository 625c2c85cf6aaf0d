import { DAY } from '../../time';
import type { Content, Kind, Member, Notice } from '../types';
import type { Cast } from './contents';

type Told = [type: string, details?: Partial<Notice>];

/** One of every kind of notification, read long ago. */
export function addFormerNotices({ world, everybody }: Cast, member: Member): void {
  const others = everybody.filter((other) => other !== member && other.id !== 1);
  const written = (kind: Kind, own = true): Content =>
    world.contentsOf(kind).find(({ author }) => (author === member.id) === own)!;
  const poll = written('poll');
  const duel = written('poll_photos');
  const post = written('opinion');
  const question = world
    .contentsOf('question_received')
    .find(({ receiver, answer }) => receiver === member.id && answer)!;
  const waiting = world
    .contentsOf('question_received')
    .find(({ receiver, answer }) => receiver === member.id && !answer)!;
  const under = (about: Content) => {
    const comment = about.comments.at(-1);
    return { about, target: comment?.id, extra: comment?.text };
  };
  const replied = (kind: Kind) => {
    const about = world
      .contentsOf(kind)
      .find(({ comments }) => comments.some(({ replies }) => replies.length > 0))!;
    const reply = about.comments.flatMap(({ replies }) => replies)[0]!;
    return { about, target: reply.id, extra: reply.text };
  };
  const story = world.stories.find(({ author }) => author !== member.id)!;
  const group = [...world.groups.values()][0]!.id;
  const nobody = { from: 0 };
  const rozider = { from: 1 };

  const told: Told[] = [
    ['user_follow_accept'],
    ['ask_bff', { subject: 'Les inséparables' }],
    ['modify_bff', { subject: 'Les inséparables' }],
    ['accept_bff'],
    ['askQuestion', { ...nobody, about: waiting.id, subject: waiting.text }],
    ['poll_answer', { about: poll, others: 1 }],
    ['poll_answer_hidden', { about: poll, others: 4 }],
    ['poll_photos_answer', { about: duel }],
    ['poll_photos_answer_hidden', { about: duel }],
    ['poll_ended', { about: written('poll', false) }],
    ['poll_top_user', { about: poll }],
    ['user_react_likeornot', { about: post, others: 2 }],
    ['comment_poll', under(poll)],
    ['comment_poll_photos', under(duel)],
    ['opinion_comment', under(post)],
    ['comment_reply', replied('poll')],
    ['comment_reply_all', replied('poll')],
    ['comment_reply_poll_photos', replied('poll_photos')],
    ['comment_reply_other_poll_photos', replied('poll_photos')],
    ['opinion_reply', replied('opinion')],
    ['opinion_reply_other', replied('opinion')],
    ['user_ask_question', { about: written('opinion', false) }],
    ['questionReceivedAnswer', { about: question }],
    ['question_received_answer', under(question)],
    ['question_received_answer_himself', under(question)],
    ['question_received_answer_participation', under(question)],
    ['comment_poll_identify', under(poll)],
    ['poll_identify', { about: written('poll', false) }],
    ['poll_photos_identify', { about: written('poll_photos', false) }],
    ['opinion_identify', { about: written('opinion', false) }],
    ['comment_poll_photos_identify', under(duel)],
    ['opinion_comment_identify', under(post)],
    ['answer_poll_identify', replied('poll')],
    ['answer_poll_photos_identify', replied('poll_photos')],
    ['answer_answer_question_identify', replied('poll')],
    ['opinion_answer_identify', replied('opinion')],
    ['poll_comment_like', under(poll)],
    ['poll_photos_comment_like', under(duel)],
    ['opinion_comment_like', { ...under(post), others: 1 }],
    ['poll_answer_like', replied('poll')],
    ['poll_photos_answer_like', replied('poll_photos')],
    ['opinion_answer_like', replied('opinion')],
    ['poll_repost', { about: poll }],
    ['poll_photos_repost', { about: duel }],
    ['comment_repost_poll', under(poll)],
    ['comment_repost_poll_photos', under(duel)],
    ['comment_repost_opinion', under(post)],
    ['user_repost_likeornot', { about: post }],
    ['user_screenshot', nobody],
    ['user_vov'],
    ['user_review_profile'],
    ['user_review_profile_modify'],
    ['user_like_profile_picture1', { target: 1, others: 3 }],
    ['user_like_profile_picture2', { target: 2 }],
    ['user_like_profile_picture3', { target: 3 }],
    ['user_ask_activity'],
    ['user_accept_activity'],
    ['story_show_user_mention', { from: story.author, about: story.id }],
    ['group_ask', { about: group }],
    ['group_accept', { about: group }],
    ['razarero_like', nobody],
    ['razarero_match'],
    ['davovidir_refused', rozider],
    ['davovidir_accepted', rozider],
    ['davovidir_winner', rozider],
    ['davovidir_first_win', rozider],
    ['davovidir_finale_lost', rozider],
    ['davovidir_first_lost', rozider],
    ['vuzidirizo_first_week', rozider],
    ['vuzidirizo_first_day', rozider],
    ['user_like_vuzidirizo', { target: 1 }],
    ['veroz_first', rozider],
    ['veroz_second', rozider],
    ['roulette_won', { ...rozider, subject: '250 Doro' }],
    ['user_daily_bonus', { ...rozider, subject: 'Ton bonus du jour : 50 Doro' }],
    ['success', { ...rozider, subject: 'Succès débloqué : 100 votes' }],
    ['user_offer', { subject: 'Chapeau de paille' }],
    ['user_tovreboost', rozider],
    ['premium_finished', rozider],
    ['detective_finished', rozider],
    ['vip_finished', rozider],
    ['verification_success', rozider],
    ['verification_refused', rozider],
    ['verification_ask', { ...rozider, subject: 'Fais vérifier ton profil pour obtenir la coche' }],
    ['referral_gift', { ...rozider, subject: 'Ton parrainage te rapporte 500 Doro' }],
    ['referral_enter'],
    ['referral_success'],
  ];
  const start = Date.now() - 30 * DAY;
  world.notices.push(
    ...told.map(([type, details], place) => {
      const from = others[place % others.length]!.id;
      return {
        ...{ id: world.nextId('notice'), to: member.id, type, from, about: from, others: 0 },
        ...{ earlier: [], target: 0, subject: '', extra: '' },
        ...{ isRead: true, date: start - place * DAY },
        ...details,
      };
    }),
  );
}
