import type { Feature, LiveEvent } from '../feature';
import { present, tell, tellMessage } from '../records/groupChat';
import { dataOf, isOwn, recordOf } from '../relays';
import type { Group } from '../world/types';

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
        tell(event, group, event.from!, 'groupConnect', event.from);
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

function goAway(event: LiveEvent): void {
  const was = present(event.world).get(event.connection);
  const group = was && event.world.groups.get(was.group);
  if (!group) return;
  present(event.world).delete(event.connection);
  const others = [...present(event.world).values()];
  // By another line they still look at it.
  if (others.some(({ group, member }) => group === was.group && member === was.member)) return;
  tell(event, group, was.member, 'groupDisconnect', was.member);
}
