import type { Call, Feature } from '../feature';
import { badPhoto, refuse, unlessSuspended } from '../feature';
import { keepFile } from '../medias';
import { contests } from '../records/photoContest';
import { showcaseOf } from '../records/showcase';
import { DAY } from '../time';

const theme = 'Lumière du soir';

/** The photo contest: entries in phase 2, votes in phase 3, results in 1 and 0. */
export const photoContest: Feature = {
  members: {
    '/app/events/vuzidirizoShow.php?action=loadHome'(call) {
      const { member, world } = call;
      const { entries, votes } = contests(world);
      const phase = world.switches.events.vuzidirizo;
      const shown = [...entries.keys()].filter((id) => !world.areApart(member, id));
      const ranked = shown.sort((one, other) => votesOf(call, other) - votesOf(call, one));
      const voted = votes.get(member.id);
      return {
        statusCode: 1,
        statusVuzidirizo: phase,
        remainTime: remains[member.lang][phase === 2 ? 0 : 1],
        lastVuzidirizoDate: '14 décembre',
        theme,
        isParticipate: Number(entries.has(member.id)),
        votedUser: voted ? entryOf(call, voted) : null,
        nbVotes: String(shown.reduce((sum, id) => sum + votesOf(call, id), 0)),
        dataUsers: phase === 2 ? [] : ranked.map((id, place) => entryOf(call, id, place + 1)),
      };
    },

    '/app/events/vuzidirizoShow.php?action=seeAllVuzidIrizoTheme'(call) {
      const { fields, member, world } = call;
      const wanted = fields.text('theme');
      const found = [...world.members.values()].flatMap((owner) =>
        world.areApart(member, owner.id)
          ? []
          : showcaseOf(owner, call)
              .entries.filter((entry) => entry.theme === wanted)
              .map(({ id, photo, legend }) => ({
                id: owner.id,
                id_vuzidirizo_user: id,
                pseudo: owner.pseudo,
                profile_img: owner.picture,
                photo,
                legend,
              })),
      );
      return { statusCode: 1, dataVuzidirizoTheme: found };
    },

    '/app/events/vuzidirizoActions.php?action=sendVuzidirizo': unlessSuspended((call) => {
      const { fields, files, member, world } = call;
      const { entries } = contests(world);
      if (world.switches.events.vuzidirizo !== 2 || entries.has(member.id)) {
        return refuse(4, 'Tu ne peux plus participer', 'You can’t enter any more');
      }
      const photo = keepFile(world, files.photo, 'events/vuzidirizo_medias');
      if (!photo) return badPhoto();
      const id = world.nextId('photo entry', 700);
      const legend = fields.text('legendVuzidirizo');
      entries.set(member.id, { id, photo, legend, votes: new Set() });
      if (fields.flag('saved')) {
        const entry = { id, photo, theme, legend, date: Date.now(), likes: new Set<number>() };
        showcaseOf(member, call).entries.unshift(entry);
      }
      return undefined;
    }),

    '/app/events/vuzidirizoActions.php?action=vote'({ fields, member, world }) {
      const { entries, votes } = contests(world);
      const chosen = fields.number('idElseUser');
      const entry = entries.get(chosen);
      if (!entry || chosen === member.id || world.switches.events.vuzidirizo !== 3) {
        return refuse(4, 'Tu ne peux pas voter pour cette photo', 'You can’t vote for this photo');
      }
      if (votes.has(member.id)) return refuse(4, 'Tu as déjà voté', 'You have voted already');
      votes.set(member.id, chosen);
      entry.votes.add(member.id);
      return undefined;
    },
  },
};

const votesOf = ({ world }: Call, id: number) => contests(world).entries.get(id)!.votes.size;

function entryOf(call: Call, id: number, rank = 0) {
  const { world } = call;
  const { id: entry, photo, legend } = contests(world).entries.get(id)!;
  const { pseudo, picture } = world.members.get(id)!;
  return {
    id,
    id_vuzidirizo_user: entry,
    pseudo,
    profile_img: picture,
    photo,
    legend: legend || null,
    dateFR: new Date(Date.now() - DAY).toLocaleDateString('fr-FR', {
      day: 'numeric',
      month: 'long',
    }),
    rank,
    nbVotes: votesOf(call, id),
  };
}

const remains = { FR: ['1 jour et 4 heures', '9 heures'], EN: ['1 day and 4 hours', '9 hours'] };
