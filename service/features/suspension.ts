import type { Feature } from '../feature';
import { refuse } from '../feature';
import type { Written } from '../records/written';
import { showWritten, write } from '../records/written';
import { recordOf, signed } from '../relays';
import { appeals, showWarnings } from '../staff/warnings';
import { perWorld } from '../world/perWorld';
import type { Member } from '../world/types';
import type { World } from '../world/world';

/** The room of those who are suspended, newest first. */
const room = perWorld((world): Written[] =>
  [
    ['nora', 'Bonjour ! Dites-nous ici ce qui s’est passé, on lit tout.'],
    ['gabin_off', 'Salut, j’ai fait ma réclamation hier.'],
  ]
    .map(([pseudo = '', text = ''], place) => ({
      id: place + 1,
      author: world.sample(pseudo).id,
      text,
      date: Date.now() - (3 - place) * 3_600_000,
    }))
    .reverse(),
);

/** Those who are suspended, and the team. */
const isAdmitted = ({ gates, staff }: Member) => Boolean(gates.suspension) || staff > 0;

/** What a suspended member can still do: read why, answer, and write with the team. */
export const suspension: Feature = {
  members: {
    '/app/users/userBanContest.php?action=loadPage'(call) {
      const appeal = ownAppeal(call.world, call.member);
      return {
        statusCode: 1,
        dataReports: showWarnings(call),
        statusContest: appeal?.status ?? -1,
        contestReason: appeal?.reason ?? null,
        contestAdminMsg: appeal?.answer ?? null,
      };
    },

    '/app/users/userBanContest.php?action=contestSend'({ fields, member, world }) {
      const reason = fields.words('reason').trim();
      if (!member.gates.suspension) {
        return refuse(3, 'Ton compte n’est pas suspendu', 'Your account isn’t suspended');
      }
      if (ownAppeal(world, member)) {
        return refuse(3, 'Tu as déjà fait une réclamation', 'You have already appealed');
      }
      if (reason.length < 5) return refuse(2, 'Dis-nous en un peu plus', 'Tell us a bit more');
      const id = world.nextId('appeal');
      const date = Date.now();
      appeals(world).unshift({ id, member: member.id, reason, date, status: 0, answer: null });
      return undefined;
    },

    '/app/users/usersBanChat.php?type=showMain'(call) {
      const { member, world } = call;
      if (!isAdmitted(member)) return notAdmitted();
      return {
        statusCode: 1,
        reason: member.gates.suspension?.reason ?? '',
        dataMessages: showWritten(room(world), call),
      };
    },

    '/app/users/usersBanChat.php?type=sendMessage'(call) {
      const { fields, member, world } = call;
      if (isAdmitted(member)) return write(room(world), call);
      return { ...notAdmitted(), tempID: fields.text('tempID') };
    },
  },

  events: {
    ChatBan(event) {
      const { id, data } = recordOf(event.payload);
      const { idUser, id_user: author } = recordOf(data);
      const sender = event.world.members.get(event.from ?? 0);
      const isKnown = ['newConnection', 'disconnectUser', 'chatMessage'].includes(String(id));
      if (!isKnown || !sender || !isAdmitted(sender)) return;
      if (Number(idUser ?? author) !== sender.id) return;
      event.toAll(String(id), signed(event, data));
    },
  },
};

const ownAppeal = (world: World, { id }: Member) =>
  appeals(world).find(({ member }) => member === id);

const notAdmitted = () =>
  refuse(403, 'Ce salon est réservé aux comptes suspendus', 'For suspended accounts only');
