import type { Read } from '../../shared/net/shapes';
import { id, number, record, text, textOrNull } from '../../shared/net/shapes';

/** Something that a member has done, or tried to. */
export const LogLine = record({
  id,
  date: text,
  /** 1: it was done. */
  statusCode: number,
  object: text,
  color: text,
  /** Empty without one. */
  profileImg: text,
  idUser: text,
  /** In the log of the staff: whom it was done to. */
  idElseUser: textOrNull,
  typeContent: text,
  idContent: text,
  idUnderContent: text,
  idUnderAnswers: text,
});
export type LogLine = Read<typeof LogLine>;

interface Link {
  label: string;
  idContent: string;
  typeContent: string;
}

/** What stands on each other, by what the log calls it: the content, a comment, a reply to that. */
const kinds: Record<
  string,
  [typeContent: string, content: string, comment: string, reply: string]
> = {
  poll: ['poll', 'Voir le sondage', 'Voir le commentaire', 'Voir la réponse crée (sondage)'],
  question: [
    'question',
    'Voir la question',
    'Voir le commentaire (question)',
    'Voir la réponse crée (question)',
  ],
  opinion: [
    'likeornot',
    'Voir la publication',
    'Voir le commentaire (publication)',
    'Voir la réponse crée (publication)',
  ],
  poll_photos: [
    'poll_photos',
    'Voir le duel photos',
    'Voir le commentaire (duel photos)',
    'Voir la réponse crée (duel photos)',
  ],
};

/** The contents that a line is about, from the uppermost down. */
export function contentsOf(line: LogLine): Link[] {
  const [, name = '', part] = /^(.+?)(?:_(comment|answer|reply))?$/.exec(line.typeContent) ?? [];
  if (!Object.hasOwn(kinds, name)) return [];
  const [kind, content, comment, reply] = kinds[name]!;
  const links = [
    { label: content, idContent: line.idContent, typeContent: kind },
    { label: comment, idContent: line.idUnderContent, typeContent: `${kind}_comment` },
    { label: reply, idContent: line.idUnderAnswers, typeContent: `${kind}_reply` },
  ];
  const told = links.slice(0, part === 'reply' ? 3 : part ? 2 : 1);
  // What was refused was never there.
  return told.filter(({ idContent }) => Number(idContent) > 0);
}
