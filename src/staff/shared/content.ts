import type { Read } from '../../shared/net/shapes';
import {
  changed,
  flag,
  id,
  kind,
  number,
  numberOrNull,
  record,
  text,
  textOrNull,
} from '../../shared/net/shapes';

interface Kind {
  /** As moderators call it. */
  label: string;
  color: string;
  /** How its own page is called, where members see it. */
  page?: string;
  /** What stands below it, and how that is counted. */
  below?: readonly [kind: ContentKind, words: string];
  /** What it stands under: the content itself, or the comment that it answers. */
  above?: readonly [kind: string, label: string, what: 'content' | 'comment'];
}

const gold = 'rgb(255,188,66)';
const brown = 'rgb(116,68,35)';
const green = 'rgb(0,169,70)';
const teal = 'rgb(0,184,191)';
const pink = 'rgb(203,111,171)';
const red = 'rgb(214,28,60)';
/** Of words on each of them. */
export const inkOn = (color: string) => ([brown, red].includes(color) ? 'white' : 'rgb(40,20,0)');
const comments = 'commentaires';
const answers = 'réponses';
const parent = 'Voir commentaire parent';

const names = [
  'poll',
  'poll_photos',
  'likeornot',
  'question_received',
  'poll_comment',
  'poll_photos_comment',
  'likeornot_comment',
  'question_comment',
  'poll_reply',
  'poll_photos_reply',
  'likeornot_reply',
  'question_reply',
  'message',
  'group_msg',
] as const;
export type ContentKind = (typeof names)[number];

/** All that members write, as the staff see it. */
export const contentKinds: Record<ContentKind, Kind> = {
  poll: { label: 'Sondage', color: gold, page: 'poll', below: ['poll_comment', comments] },
  poll_photos: {
    label: 'Duel photos',
    color: brown,
    page: 'poll_photos',
    below: ['poll_photos_comment', comments],
  },
  likeornot: {
    label: 'Publication',
    color: green,
    page: 'opinion',
    below: ['likeornot_comment', comments],
  },
  question_received: { label: 'Question posé', color: red, page: 'question_received' },
  poll_comment: {
    label: 'Commentaire (sondage)',
    color: gold,
    page: 'poll',
    below: ['poll_reply', answers],
    above: ['poll', 'Voir sondage', 'content'],
  },
  poll_photos_comment: {
    label: 'Commentaire (duel photos)',
    color: brown,
    page: 'poll_photos',
    below: ['poll_photos_reply', answers],
    above: ['poll_photos', 'Voir duel photos', 'content'],
  },
  likeornot_comment: {
    label: 'Commentaire (Publication)',
    color: green,
    page: 'opinion',
    below: ['likeornot_reply', answers],
    above: ['likeornot', 'Voir publication', 'content'],
  },
  question_comment: { label: 'Réponse (Question)', color: teal },
  poll_reply: {
    label: 'Réponse (Sondage)',
    color: gold,
    page: 'poll',
    above: ['poll_comment', parent, 'comment'],
  },
  poll_photos_reply: {
    label: 'Réponse (Duel photos)',
    color: brown,
    page: 'poll_photos',
    above: ['poll_photos_comment', parent, 'comment'],
  },
  likeornot_reply: {
    label: 'Réponse (publication)',
    color: green,
    page: 'opinion',
    above: ['likeornot_comment', parent, 'comment'],
  },
  question_reply: {
    label: 'Réponse (Question)',
    color: teal,
    above: ['question_comment', parent, 'comment'],
  },
  message: { label: 'Message', color: pink },
  group_msg: { label: 'Message de Groupe', color: pink },
};

const several = (name: string, count: number) =>
  Object.fromEntries(
    Array.from({ length: count }, (_, place) => [`${name}${place + 1}`, textOrNull]),
  );

/** Each kind has names of its own for the same things. */
const Sent = record({
  id,
  typeContent: kind(...names),
  id_user: text,
  pseudoUser: textOrNull,
  pseudo: textOrNull,
  nom: text,
  profileImg: textOrNull,
  profile_img: textOrNull,
  ipAsk: text,
  anonymous: flag,
  date: text,
  questions: textOrNull,
  question: textOrNull,
  subject: textOrNull,
  comment: textOrNull,
  reply: textOrNull,
  message: text,
  type: text,
  param: textOrNull,
  deleted: flag,
  file: textOrNull,
  ...several('answer', 6),
  ...several('photo', 4),
  private: flag,
  hidden: flag,
  nbComments: number,
  nbAnswers: number,
  nbVotes: numberOrNull,
  suspicious_word: textOrNull,
  toCheckPollDuo: flag,
  id_poll: textOrNull,
  id_poll_photos: textOrNull,
  id_likeornot: textOrNull,
  idContent: textOrNull,
  id_reply: textOrNull,
  id_comment: textOrNull,
  id_answer: textOrNull,
  id_group: text,
  id_destinataire: textOrNull,
  id_else_user: textOrNull,
  pseudoElseUser: text,
  profileImgElseUser: text,
});

export const StaffContent = changed(Sent, (sent) => {
  const { typeContent, anonymous } = sent;
  const named = sent as unknown as Record<string, string | null>;
  const filled = (name: string, count: number) =>
    Array.from({ length: count }, (_, place) => named[`${name}${place + 1}`]).filter(
      Boolean,
    ) as string[];
  const isQuestion = typeContent === 'question_received';
  const pseudo = isQuestion ? sent.pseudo : (sent.pseudoUser ?? sent.pseudo);
  const other = sent.id_destinataire ?? sent.id_else_user;
  return {
    id: sent.id,
    kind: typeContent,
    author: {
      /** Empty for who asks from outside, without an account. */
      id: isQuestion && pseudo === null ? '' : sent.id_user,
      name: sent.nom,
      pseudo: pseudo ?? '',
      shown:
        pseudo === null
          ? `${sent.ipAsk} (Anonyme externe)`
          : `${pseudo}${isQuestion && anonymous ? ' (Anonyme)' : ''}`,
      picture: sent.profileImg ?? sent.profile_img ?? 'default.png',
    },
    /** Who received it. */
    other: other && { id: other, pseudo: sent.pseudoElseUser, picture: sent.profileImgElseUser },
    date: sent.date,
    words: sent.questions ?? sent.question ?? sent.subject ?? sent.comment ?? sent.reply ?? '',
    message: sent.message,
    type: sent.type,
    /** What was written with something shared. */
    note: sent.param,
    isDeleted: sent.deleted,
    file: sent.file,
    answers: filled('answer', 6),
    photos: filled('photo', 4),
    isPrivate: sent.private,
    isHidden: sent.hidden,
    below: sent.nbComments || sent.nbAnswers,
    /** Only where it may become the poll of the day: other kinds may have theirs counted, too. */
    votes: typeContent === 'poll' ? sent.nbVotes : null,
    suspectWord: sent.suspicious_word,
    /** Two members may be asked it together, once staff agree. */
    waitsForDuo: sent.toCheckPollDuo,
    under: {
      content: sent.id_poll ?? sent.id_poll_photos ?? sent.id_likeornot ?? sent.idContent,
      comment: sent.id_reply ?? sent.id_comment ?? sent.id_answer,
    },
    group: sent.id_group,
  };
});
export type StaffContent = Read<typeof StaffContent>;

/** Ids are unique within a kind alone. */
export const contentKey = ({ kind: of, id: number }: StaffContent) => `${of} ${number}`;

/** Where members see it: a comment is brought forward there. */
export function pageOf({ kind: of, id: own, under }: StaffContent) {
  const { page: type, above } = contentKinds[of];
  if (!type) return null;
  if (!above) return { type, id: own };
  const isAnswer = above[2] === 'comment';
  const IDToShow = isAnswer ? under.comment : own;
  return under.content && IDToShow
    ? { type, id: under.content, IDToShow, isAnswerUnder: Number(isAnswer) }
    : null;
}
