import { newComment, newReply } from '../create';
import { paragraphs } from '../texts';
import type { Comment, Content } from '../types';
import type { Cast } from './contents';

/** The lines "> who what" and, under them, ">> who what". */
export function readComments(cast: Cast, lines: string[], posted: number): Comment[] {
  const { world, byKey } = cast;
  const written = lines.filter((line) => line.startsWith('>'));
  const gap = (Date.now() - posted) / (written.length + 2);
  const comments: Comment[] = [];
  written.forEach((line, index) => {
    const [, arrows, key = '', text = ''] = /^(>+) (\w+) (.*)/.exec(line) ?? [];
    const author = byKey.get(key)?.id;
    if (!author) throw new Error(`Nobody is called ${key}: ${line}`);
    const date = Math.round(posted + gap * (index + 1.4));
    if (arrows === '>>') {
      const reply = { ...newReply(world, author, text), date, reactions: reactions(cast, 4) };
      comments.at(-1)!.replies.push(reply);
    } else {
      comments.push({ ...newComment(world, author, text), date, reactions: reactions(cast, 14) });
    }
  });
  return comments;
}

const chatter = Object.fromEntries(
  paragraphs('chatter.txt').map(([kind = '', ...lines]) => [kind, lines]),
);

/** Older, smaller talk under what was written for this very content. */
export function addChatter(cast: Cast, content: Content): void {
  const { world, luck, everybody } = cast;
  const told = content.comments.splice(0);
  const first = told[0]?.date ?? Date.now();
  const count = content.lang === 'EN' ? 0 : crowd(content, luck.next());
  const lines = [...chatter.any!, ...(chatter[content.kind] ?? [])];
  const moments = Array.from({ length: count }, () => luck.next()).sort();
  luck.some(lines, count).forEach((text, index) => {
    const comment = newComment(world, luck.pick(everybody).id, text);
    comment.date = Math.round(content.date + (first - content.date) * moments[index]!);
    comment.reactions = reactions(cast, 5);
    if (luck.chance(0.04)) comment.sound = luck.between(1, 8);
    if (luck.chance(0.04)) comment.audio = `voice-${comment.id}-${luck.between(2, 8)}.wav`;
    world.addComment(content, comment);
  });
  for (const comment of told) world.addComment(content, comment);
  if (content.isTrend) longThread(cast, content.comments.at(-1)!);
}

/** Most get a few words, the talk of the day gets pages. */
function crowd(content: Content, luck: number): number {
  return content.isTrend ? 34 : Math.floor(luck ** 2 * 13);
}

/** A comment that everybody had to answer. */
function longThread({ world, luck, everybody }: Cast, comment: Comment): void {
  for (const text of luck.some(chatter.any!, 18)) {
    const reply = newReply(world, luck.pick(everybody).id, text);
    reply.date = comment.date + (comment.replies.length + 1) * 10_000;
    world.addReply(comment, reply);
  }
}

function reactions({ luck, everybody }: Cast, most: number): Map<number, number> {
  const count = Math.floor(luck.next() ** 2 * (most + 1));
  return new Map(
    luck
      .some(everybody, count)
      .map((member) => [member.id, luck.chance(0.6) ? 1 : luck.pick([2, 4, 4, 4, 6, 7])]),
  );
}
