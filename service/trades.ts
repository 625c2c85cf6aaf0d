import type { Call, Refusal } from './feature';
import { refuse } from './feature';
import { perWorld } from './world/perWorld';
import type { Member } from './world/types';
import type { World } from './world/world';

/** What was answered, by the key that the app gave it; null: given up, it may not happen. */
const answers = perWorld(() => new Map<string, unknown>());

const keyOf = ({ member }: Call, key: string) => `${member.id} ${key}`;

/**
 * Lets what costs or brings Doro happen once, however often its request arrives, and what is written in a
 * chat, which bears a number of its own. What was refused may be tried again. Each answer to a trade says
 * how many Doro are left by now.
 */
export async function doneOnce(call: Call, act: () => unknown): Promise<unknown> {
  const { fields, world } = call;
  const traded = fields.text('tradeKey');
  const written = !world.isPlain && fields.number('tempID');
  if (!traded && !written) return act();
  const key = keyOf(call, traded || `${written} ${fields.text('message')}`);
  const known = answers(world);
  const tell = (answer: unknown) => (traded ? withBalance(call, answer) : answer);
  if (known.get(key) === null) return refuse(410, 'Cet achat a été abandonné', 'Given up');
  if (!known.has(key)) {
    const answer = Promise.resolve(act()).then((said) => said ?? { statusCode: 1 });
    known.set(key, answer);
    const isDone = await answer.then(
      (said) => (said as { statusCode: number }).statusCode === 1,
      () => false,
    );
    if (!isDone) known.delete(key);
    return tell(answer);
  }
  return tell(known.get(key));
}

const withBalance = async ({ member }: Call, answer: unknown) => ({
  ...((await answer) as object),
  userGigs: member.gigs,
});

/** What a trade was answered whose answer was lost; one that hasn't arrived is given up for good. */
export async function soughtTrade(call: Call) {
  const key = keyOf(call, call.fields.text('tradeSought'));
  const known = answers(call.world);
  if (!known.has(key)) known.set(key, null);
  const answer = known.get(key);
  const tradeAnswer = answer ? await withBalance(call, answer) : null;
  return { statusCode: 1, userGigs: call.member.gigs, tradeAnswer };
}

/** What each member plays for right now: it is theirs, but it can't be spent. */
const stakes = perWorld(() => new Map<Member, number>());

/** What a member can pay or stake. */
export const freeGigs = (world: World, member: Member): number =>
  member.gigs - (stakes(world).get(member) ?? 0);

/** Until the game that they play has ended, so much stays with the member. */
export function putAtStake(world: World, member: Member, gigs: number): () => void {
  const all = stakes(world);
  all.set(member, (all.get(member) ?? 0) + gigs);
  return () => void all.set(member, all.get(member)! - gigs);
}

/** Takes the price from the member; what is returned says why it can't be. */
export function pay({ member, fields, world }: Call, price: number): Refusal | undefined {
  const agreed = fields.text('agreedPrice');
  if (agreed !== '' && Number(agreed) !== price) {
    const changed = refuse(409, 'Le prix a changé', 'The price has changed');
    return { ...changed, newPrice: price } as Refusal;
  }
  if (member.gigs < price) return refuse(4, 'Tu n’as pas assez de Doro', 'Not enough Doro');
  if (freeGigs(world, member) < price) {
    return refuse(4, 'Une partie de tes Doro est en jeu', 'Some of your Doro are at stake');
  }
  member.gigs -= price;
  return undefined;
}
