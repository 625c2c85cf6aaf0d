import type { Call, Feature, Line, LiveEvent } from '../feature';
import { showGroupMessage } from '../records/groups';
import { dataOf, isOwn, recordOf } from '../relays';
import { perWorld } from '../world/perWorld';
import { anyOf } from '../world/random';
import type { Group, GroupMessage, Member } from '../world/types';
import type { World } from '../world/world';

/** The chat of a group: who looks at it, and what they hear of each other. */
export const groupChat: Feature = {
  events: {
    /** Who opens the chat, and who leaves it: told to the others who look at it. */
    GroupConnect(event) {
      const group = groupNamed(event, 'groupConnect');
      if (!group) return;
      present(event.world).set(event.connection, { group: group.id, member: event.from! });
      // Staff may look on from outside: nobody hears of them.
      if (group.members.has(event.from!))
        tell(event, group, `groupConnect-${group.id}`, { idUser: event.from });
    },

    GroupDisconnect: goAway,
    disconnect: goAway,

    /** Only what has been sent, as it was sent. */
    GroupMessage(event) {
      const group = groupNamed(event, 'groupMessage');
      const said = recordOf(recordOf(dataOf(event.payload)).idUser);
      const message = group?.messages.find(({ id }) => id === Number(said.id));
      if (group && message && message.author === event.from) tellMessage(event, group, message);
    },
  },
};

/** Who looks at which chat, by connection. */
const present = perWorld(() => new Map<string, { group: number; member: number }>());

/** Sample members whose phone nobody holds look on, if they are there at all. */
export function isHere({ id, alwaysOnline }: Member, group: Group, world: World): boolean {
  if (!world.connected.present.has(id)) return alwaysOnline;
  return [...present(world).values()].some((each) => each.group === group.id && each.member === id);
}

/** The group that an event is about, if its sender may say so: "groupConnect-7". */
function groupNamed(event: LiveEvent, name: string): Group | undefined {
  const { id, data } = recordOf(event.payload);
  const [, group] = new RegExp(`^${name}-(\\d+)$`).exec(String(id)) ?? [];
  const found = event.world.groups.get(Number(group));
  const sender = event.world.members.get(event.from ?? 0);
  if (!found || !sender) return undefined;
  const mayLook = found.members.has(sender.id) || sender.staff > 0;
  const isSigned = name === 'groupMessage' || isOwn(event, data);
  return mayLook && isSigned ? found : undefined;
}

/** To all who look at the chat and still may. */
export function tell(
  { toMember, world }: Pick<Line, 'toMember'> & { world: World },
  group: Group,
  event: string,
  data: object,
): void {
  const readers = [...present(world).values()].filter((each) => each.group === group.id);
  for (const id of new Set(readers.map(({ member }) => member))) {
    if (group.members.has(id) || world.person(id).staff > 0) toMember(id, event, data);
  }
}

function goAway(event: LiveEvent): void {
  const was = present(event.world).get(event.connection);
  const group = was && event.world.groups.get(was.group);
  if (!group) return;
  present(event.world).delete(event.connection);
  tell(event, group, `groupDisconnect-${group.id}`, { idUser: was.member });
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

function tellMessage(
  event: Pick<Line, 'toMember'> & { world: World; here: string },
  group: Group,
  message: GroupMessage,
): void {
  const { world, here } = event;
  const view = { world, here, member: world.person(message.author) };
  tell(event, group, `groupMessage-${group.id}`, { idUser: showGroupMessage(message, view) });
}

/** Sample members who are there say something too, after a while. */
export function answerNowAndThen(group: Group, { world, here, toMember }: Call): void {
  if (Math.random() < 0.5) return;
  world.timers.after((2 + Math.random() * 5) * 1000, () => {
    const there = [...group.members.keys()]
      .map((id) => world.person(id))
      .filter(({ id, alwaysOnline }) => alwaysOnline && !world.connected.present.has(id));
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
