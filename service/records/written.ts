import type { Call } from '../feature';
import { refuse } from '../feature';
import { ago } from './view';

/** A message in a room where many write to all. */
export interface Written {
  id: number;
  author: number;
  text: string;
  date: number;
}

/** The team reads everybody, and is read by everybody: no block gets between them. */
export const showWritten = (room: readonly Written[], call: Call) =>
  room
    .filter(({ author }) => {
      const isTeam = call.member.staff > 0 || (call.world.members.get(author)?.staff ?? 0) > 0;
      return isTeam || !call.world.areApart(call.member, author);
    })
    .map(({ id, author, text, date }) => {
      const member = call.world.members.get(author);
      return {
        id,
        id_user: author,
        pseudo: member?.pseudo ?? '',
        profile_img: member?.picture ?? 'default.png',
        message: text,
        date: ago(date, call),
      };
    });

/** The newest stands first. */
export function write(room: Written[], { fields, member, world }: Call) {
  const tempID = fields.text('tempID');
  const text = fields.words('message');
  if (!text.trim()) return { ...refuse(2, 'Écris quelque chose', 'Write something'), tempID };
  const id = world.nextId('written', 100);
  room.unshift({ id, author: member.id, text, date: Date.now() });
  return { statusCode: 1, tempID, IDContentCreated: id };
}
