import type { Echo } from '../echo';
import { openEcho } from '../echo';
import type { Feature, LiveEvent } from '../feature';
import { conversation, showMessage } from '../records/conversations';
import { dataOf, recordOf } from '../relays';
import { newMessage } from '../world/create';
import { perWorld } from '../world/perWorld';
import type { Member } from '../world/types';
import type { World } from '../world/world';

/** How long a call waits for phones on which the app is only being opened. */
const RINGS = 45_000;

interface Ringing {
  from: number;
  said: object;
  stop: () => void;
}

/** What rings at whose phones. */
const ringing = perWorld(() => new Map<number, Ringing>());

/** Voice and video between two members: the service only carries what their phones tell each other. */
export const calls: Feature = {
  members: {
    /** Wakes phones on which the app is closed. There are none here. */
    '/app/social/messages/MessageSend.php?type=callSendNotif'() {},

    /** Who has called tells how it went; it stands in the conversation. */
    '/app/social/messages/MessageSend.php?type=callInfo'({
      fields,
      here,
      member,
      toMember,
      world,
    }) {
      const other = world.members.get(fields.number('idElseUser'));
      if (!other || world.areApart(member, other.id)) return;
      const isRead = fields.flag('callStatus');
      const said = { from: member.id, to: other.id, type: 'call', text: '', isRead } as const;
      const message = newMessage(world, { ...said, param: isRead ? '1' : '0' });
      world.messages.push(message);
      if (isRead) return;
      const view = { world, member: other, here };
      toMember(other.id, `MessagesUserID=${other.id}`, {
        type: 'message',
        idUser: member.id,
        idElseUser: other.id,
        dataMessage: { ...showMessage(message, view), ...conversation(message, view) },
      });
    },
  },

  events: {
    /** To all phones of both members: so each learns what the others of its member do. */
    callUser({ from, payload, toMember, world }) {
      const said = recordOf(dataOf(payload));
      const sender = world.members.get(from ?? 0);
      const receiver = world.members.get(Number(said.idElseUser));
      if (!sender || !receiver || sender === receiver || Number(said.idUser) !== sender.id) return;
      if (world.areApart(sender, receiver.id)) return;

      const waiting = ringing(world);
      if (said.type === 'call') {
        const stop = world.timers.after(RINGS, () => waiting.delete(receiver.id));
        waiting.set(receiver.id, { from: sender.id, said, stop });
      }
      if (said.type === 'answer') endRinging(waiting, sender.id, receiver.id);
      if (said.type === 'stopCall') endRinging(waiting, receiver.id, sender.id);
      for (const { id } of [receiver, sender]) toMember(id, 'callUser', said);
      if (isSample(receiver, world)) answerAlone(sender.id, receiver.id, said, { toMember, world });
    },

    /** Who opens the app because it rings finds it ringing. */
    onConnectedSocket({ from = 0, payload, toSender, world }) {
      const call = ringing(world).get(from);
      if (call && recordOf(payload).page === 'Home') toSender('callUser', call.said);
    },

    /** Whoever is gone calls nobody any more. */
    disconnect({ from = 0, toMember, world }) {
      if (world.connected.present.has(from)) return;
      endEcho(from, world);
      for (const [called, { from: caller }] of ringing(world)) {
        if (caller !== from) continue;
        endRinging(ringing(world), called, caller);
        const said = { type: 'stopCall', idUser: caller, idElseUser: called };
        toMember(called, 'callUser', said);
      }
    },
  },
};

function endRinging(waiting: Map<number, Ringing>, called: number, caller: number): void {
  const call = waiting.get(called);
  if (call?.from !== caller) return;
  call.stop();
  waiting.delete(called);
}

/** Those who are always there, while nobody uses the app in their name. */
const isSample = ({ id, alwaysOnline }: Member, world: World) =>
  alwaysOnline && !world.connected.present.has(id);

const THINKS = 3000;
const echoes = perWorld(() => new Map<number, Echo>());

/** So that a call can be seen in one browser alone. */
function answerAlone(
  idElseUser: number,
  idUser: number,
  said: Record<string, unknown>,
  { toMember, world }: Pick<LiveEvent, 'toMember' | 'world'>,
): void {
  const { callStartLaunch } = said;
  const say = (message: object) =>
    toMember(idElseUser, 'callUser', { ...message, idUser, idElseUser, callStartLaunch });
  const open = echoes(world);
  async function answer(): Promise<void> {
    const echo = await openEcho(say);
    if (!echo || ringing(world).get(idUser)?.said !== said) return echo?.close();
    endRinging(ringing(world), idUser, idElseUser);
    endEcho(idElseUser, world);
    open.set(idElseUser, echo);
    say({ type: 'answer', status: 1 });
  }

  if (said.type === 'call') {
    world.timers.after(THINKS, () => void answer().catch(console.error));
  } else if (said.type === 'stopCall') {
    endEcho(idElseUser, world);
  } else {
    if (said.type === 'statusWebcam') say({ type: 'statusWebcam', status: said.status });
    void open.get(idElseUser)?.hear(said).catch(console.error);
  }
}

function endEcho(caller: number, world: World): void {
  echoes(world).get(caller)?.close();
  echoes(world).delete(caller);
}
