import type { Form, Reply } from '../../shared/net/requests';
import { isUnsure, postForm, seenIn } from '../../shared/net/requests';
import { perStay } from '../../shared/net/session';
import { changed, number, record, there } from '../../shared/net/shapes';

/** How many Vov a member had before the one that is under way. */
const before = perStay(new Map<string, Promise<number | null>>());

const countOf = (idUser: string): Form<number> => ({
  path: '/app/users/profileInfos.php',
  fields: { idUser },
  shape: changed(record({ nbVov: there(number) }), ({ nbVov }) => nbVov),
  bare: true,
});

/** To be called while the button is still held: a Vov that arrives without an answer adds one. */
export function countBefore(idUser: string): void {
  if (before.has(idUser)) return;
  const asked = postForm(countOf(idUser)).then((reply) =>
    reply.outcome === 'done' ? reply.data : null,
  );
  before.set(idUser, asked);
}

export async function giveVov(idElseUser: string, signal?: AbortSignal): Promise<Reply> {
  const known = (await before.get(idElseUser)) ?? null;
  const reply = await postForm<unknown>({
    path: '/app/users/userVov.php',
    fields: { idElseUser, giveVov: 1 },
    signal,
    arrival: seenIn(countOf(idElseUser), (now) => known !== null && now > known),
  });
  if (known === null || !isUnsure(reply)) before.delete(idElseUser);
  return reply;
}
