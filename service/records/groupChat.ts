import type { Call, Line } from '../feature';
import { perWorld } from '../world/perWorld';
import { anyOf } from '../world/random';
import type { Group, GroupMessage, Member } from '../world/types';
import type { World } from '../world/world';
import { isLookingOn, showGroupMessage } from './groups';

/** Who looks at which chat, by connection. */
export const present = perWorld(() => new Map<string, { group: number; member: number }>());

/** Members whom the service plays look on. */
export function isHere({ id, isPlayed }: Member, group: Group, world: World): boolean {
  if (isPlayed) return true;
  return [...present(world).values()].some((each) => each.group === group.id && each.member === id);
}

/** What a member does, to all who look at the chat and still may. */
export function tell(
  { toMember, world }: Pick<Line, 'toMember'> & { world: World },
  group: Group,
  by: number,
  event: 'groupConnect' | 'groupDisconnect' | 'groupMessage',
  idUser: unknown,
): void {
  const readers = [...present(world).values()].filter((each) => each.group === group.id);
  for (const id of new Set(readers.map(({ member }) => member))) {
    const reader = world.person(id);
    const isMember = group.members.has(id) && !world.areApart(reader, by);
    if (isMember || isLookingOn(group, reader)) toMember(id, `${event}-${group.id}`, { idUser });
  }
}

export function tellMessage(
  event: Pick<Line, 'toMember'> & { world: World; here: string },
  group: Group,
  message: GroupMessage,
): void {
  const { world, here } = event;
  const view = { world, here, member: world.person(message.author) };
  tell(event, group, message.author, 'groupMessage', showGroupMessage(message, view));
}

export function write(
  group: Group,
  { id: author }: Member,
  said: Pick<GroupMessage, 'type' | 'text'>,
  world: World,
): GroupMessage {
  const message = { id: world.nextId('group message'), author, date: Date.now(), ...said };
  group.messages.push(message);
  return message;
}

/** Sample members who are there say something too, after a while. */
export function answerNowAndThen(group: Group, { world, here, toMember }: Call): void {
  if (Math.random() < 0.5) return;
  world.timers.after((2 + Math.random() * 5) * 1000, () => {
    const there = [...group.members.keys()]
      .map((id) => world.person(id))
      .filter(({ isPlayed }) => isPlayed);
    const author = anyOf(there);
    const text = anyOf(group.answers);
    if (!author || !text || !world.groups.has(group.id)) return;
    tellMessage(
      { world, here, toMember },
      group,
      write(group, author, { type: 'text', text }, world),
    );
  });
}
