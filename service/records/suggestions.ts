import { isOn } from '../world/settings';
import { publicUser } from './members';
import type { View } from './view';

/** Members whom friends follow, the best known first. */
export function suggestions(view: View) {
  const { world, member } = view;
  const friends = [...member.follows].map((id) => world.person(id));
  return [...world.members.values()]
    .filter(
      (other) =>
        other !== member &&
        other.id !== 1 &&
        !member.follows.has(other.id) &&
        isOn(world, other.id, 'suggestShowed') &&
        !world.areApart(member, other.id),
    )
    .map((other) => ({ other, common: friends.filter(({ follows }) => follows.has(other.id)) }))
    .sort((one, two) => two.common.length - one.common.length)
    .map(({ other, common }) => publicUser(other, view, why(common.length, common[0]?.name, view)));
}

function why(count: number, name: string | undefined, { member }: View): string | null {
  if (!name) return null;
  if (member.lang === 'EN') return count > 1 ? `${count} friends in common` : `Followed by ${name}`;
  return count > 1 ? `${count} amis en commun` : `Suivi par ${name}`;
}
