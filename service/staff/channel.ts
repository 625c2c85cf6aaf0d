import type { Call } from '../feature';
import { ago } from '../records/view';
import { HOUR } from '../time';
import { perWorld } from '../world/perWorld';
import type { Member } from '../world/types';

/** What staff write to each other, or what one of them has done about a member. */
interface Item {
  id: number;
  type: 'text' | 'image' | 'ban' | 'shadowban' | 'avert' | 'penalty' | 'pin_user';
  author: number;
  text: string;
  date: number;
  about: number | null;
}

/** The channel of the staff, newest first. */
export const channel = perWorld((world): Item[] =>
  ['J’ai vu passer beaucoup de comptes avec VPN ce soir, ouvrez l’œil.', 'Je prends les vérifs']
    .map((text, place): Item => ({
      id: world.nextId('staff item'),
      type: 'text',
      author: world.sample('nora').id,
      text,
      date: Date.now() - (5 - place) * HOUR,
      about: null,
    }))
    .reverse(),
);

/** Up to where each of the staff has read it. */
export const marks = perWorld(() => new Map<number, number>());

export function put({ member, world }: Call, item: Pick<Item, 'type' | 'text' | 'about'>): Item {
  const items = channel(world);
  const id = world.nextId('staff item');
  const whole = { id, author: member.id, date: Date.now(), ...item };
  items.unshift(whole);
  return whole;
}

/** Tells the team what has been done about somebody. */
export function announce(call: Call, type: Item['type'], text: string, { id: about }: Member) {
  put(call, { type, text, about });
}

export function showItem({ id, type, author, text, date, about }: Item, call: Call) {
  const { members } = call.world;
  const writer = members.get(author);
  const other = members.get(about ?? 0);
  const readers = [...marks(call.world)].flatMap(([reader, mark]) =>
    mark >= id && reader !== author ? [members.get(reader)?.pseudo ?? ''] : [],
  );
  return {
    id,
    type,
    date: ago(date, call),
    id_user: author,
    pseudo: writer?.pseudo ?? '',
    profile_img: writer?.picture ?? 'default.png',
    message: text,
    seen: readers.join(', ') || null,
    ...(other && {
      idElseUser: other.id,
      pseudoElseUser: other.pseudo,
      profileImgElseUser: other.picture,
    }),
  };
}
