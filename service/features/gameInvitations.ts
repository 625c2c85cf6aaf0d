/*
 * Keeps the invitations by which one member asks another into a game, and passes on what the apps
 * tell each other around the lobby. The requests add entries to a shared list and take them out
 * through forget, while the socket events mostly go to everyone through toAll once their sender is
 * checked. Sample members are played by the service: an invitation starts a timer for join, which
 * knocks at the host's lobby, and comeIn notes that the host has answered and picks a team.
 * Invitations also lapse when their sender stays disconnected.
 */
import type { Feature, LiveEvent } from '../feature';
import { notAllowed, refuse } from '../feature';
import { areApart, isSample } from '../parties/lobby';
import { favouriteUsers } from '../records/bonds';
import { invitations } from '../records/gameInvitations';
import { dataOf, isOwn, recordOf, signed } from '../relays';
import { isSeenOnline } from '../records/grades';
import { playedWith } from '../records/gameResults';
import { perWorld } from '../world/perWorld';
import type { World } from '../world/world';

/** Milliseconds: whoever stays away for so long isn’t waiting in their lobby any more. */
const ABSENCE = 5 * 60_000;

/** In whose lobby each sample member is; `isIn` once the host has let them in. */
const guests = perWorld(() => new Map<number, { host: number; isIn: boolean }>());

/** Members who invite each other to a game, and the lobby where they come together. */
export const gameInvitations: Feature = {
  members: {
    '/app/games/tovregameShow.php?showInfosInvitPlayer'(call) {
      const { member, world } = call;
      const favourites = favouriteUsers(world).get(member.id) ?? new Set();
      const isThere = (id: number) => !areApart(world, member.id, id);
      // Favourites come first, and within each half those online, because 'online' sorts after the
      // empty text and the comparison is reversed.
      return {
        statusCode: 1,
        dataFriends: [...member.follows]
          .filter(isThere)
          .map((id) => world.person(id))
          .map((friend) => ({
            id: friend.id,
            pseudo: friend.pseudo,
            nom: friend.name,
            profile_img: friend.picture,
            lastOnline: isSeenOnline(friend, call) ? 'online' : '',
            favorite: Number(favourites.has(friend.id)),
          }))
          .sort(
            (one, other) =>
              other.favorite - one.favorite || other.lastOnline.localeCompare(one.lastOnline),
          ),
        dataLastPlayed: playedWith(call).filter(({ id }) => isThere(id)),
        referralCode: member.referralCode,
      };
    },

    '/app/games/tovregameActions.php?action=invitToPlay'(call) {
      const { fields, member, world } = call;
      const to = fields.number('idElseUser');
      const game = fields.text('game');
      if (to === member.id || areApart(world, member.id, to)) return notAllowed();
      // Dropping an equal invitation first means that asking again renews it and doesn't list it
      // twice.
      forget(world, member.id, to, game);
      invitations(world).push({ from: member.id, to, game, infos: fields.text('infosGame') });
      if (isSample(world, to)) {
        // Clearing the old entry stops any knocking left from an earlier invitation, since knock
        // goes on only while its own guest object is in the map.
        guests(world).delete(to);
        world.timers.after(2000 * world.switches.pace, () => join(world, to, member.id, game));
      }
      return undefined;
    },

    '/app/games/tovregameActions.php?action=acceptInvitation'({ fields, member, world }) {
      const host = world.members.get(fields.number('idElseUser'));
      const isThere = host && !world.areApart(member, host.id);
      // Here forget is both the test and the removal, so accepting the same invitation a second
      // time gets the 404. When the two are kept apart it isn't reached, and the invitation stays
      // listed.
      if (!isThere || !forget(world, host.id, member.id, fields.text('game'))) {
        return refuse(404, 'Cette invitation n’est plus valable', 'This invitation is over');
      }
      const { id, pseudo, name, picture } = host;
      return { statusCode: 1, userSelected: { id, pseudo, nom: name, profile_img: picture } };
    },

    /** By either of the two. */
    '/app/games/tovregameActions.php?action=cancelInvit'({ fields, member, world }) {
      // The caller may be the one who invited or the one invited, so both directions are tried; a
      // direction without an entry changes nothing.
      const other = fields.number('idElseUser');
      forget(world, member.id, other, fields.text('game'));
      forget(world, other, member.id, fields.text('game'));
    },
  },

  events: {
    tovregame_user_invit(event) {
      const data = recordOf(dataOf(event.payload));
      // Hosts turn guests away by the guest's id.
      const isSentAway = Number(data.answer) === -1 && Number(data.host) === event.from;
      if (isSentAway) event.toAll(event.event, data);
      else toAll(event);
    },
    tovregame_user_online(event) {
      toAll(event);
      // Runs after the relay, so the apps hear that somebody is online before they hear which team
      // a sample member takes.
      comeIn(event);
    },
    tovregame_user_params: toAll,
    tovregame_user_ask_lobby_infos: toAll,
    tovregame_user_receive_lobby_infos: toAll,
    tovregame_party_launch: toAll,
    tovregame_online_confirm: toAll,
    /** Sample members who have come stay. */
    tovregame_ask_online_confirm(event) {
      toAll(event);
      const { usersConcernedID } = recordOf(dataOf(event.payload));
      if (!Array.isArray(usersConcernedID)) return;
      // Ids may arrive as text, while the guests map is keyed by numbers.
      for (const idUserSession of usersConcernedID.map(Number)) {
        const { world, from, toSender } = event;
        // Answers only for sample members whose current host is the sender, so one who has since
        // gone to another lobby stays silent.
        if (!isSample(world, idUserSession) || guests(world).get(idUserSession)?.host !== from)
          continue;
        toSender('tovregame_online_confirm', { idUserSession, idElseUser: from });
      }
    },
    disconnect({ from = 0, world }) {
      if (!invitations(world).some((each) => each.from === from)) return;
      // The list is read again when the timer fires, so invitations accepted or cancelled in the
      // meantime are left out. Whoever is connected again by then keeps theirs. The filter also
      // gives the loop its own array, which forget can't disturb by splicing the shared one.
      world.timers.after(ABSENCE * world.switches.pace, () => {
        if (world.connected.present.has(from)) return;
        for (const { to, game } of invitations(world).filter((each) => each.from === from)) {
          forget(world, from, to, game);
        }
      });
    },
  },
};

/** Every lobby hears everything, its own words too, and keeps what concerns it. */
function toAll(event: LiveEvent): void {
  const data = dataOf(event.payload);
  // Events without a member behind them, or whose data isn't the sender's own, are dropped without
  // an answer.
  if (event.from && isOwn(event, data)) event.toAll(event.event, signed(event, data));
}

/** True if there was one. */
function forget(world: World, from: number, to: number, game: string): boolean {
  const all = invitations(world);
  // All three must match: an invitation to another game between the same two stays.
  const place = all.findIndex((each) => each.from === from && each.to === to && each.game === game);
  if (place >= 0) all.splice(place, 1);
  return place >= 0;
}

/** A sample member takes their seat, unless they are no longer wanted. */
function join(world: World, sample: number, host: number, game: string): void {
  // Uses the invitation up. If it was cancelled or renewed and already used while the timer ran,
  // there is nothing to forget and the sample member stays away.
  if (!forget(world, host, sample, game)) return;
  const pair = { idUserSession: sample, idElseUser: host };
  // This game has its own connection message: the sample member asks the host once, with no guest
  // entry and no knocking.
  if (game === 'poll_duo') {
    const asked = { type: 'askInfosHost', ...pair };
    return world.connected.toMember(host, 'poll_duo_connect_transact', asked);
  }
  const { pseudo, picture: profileImg } = world.person(sample);
  const guest = { host, isIn: false };
  guests(world).set(sample, guest);
  // Up to six knocks, five seconds apart, so the last comes 25 seconds after the first.
  knock(6);

  /** As a member's app does, until the host's has heard it. */
  function knock(times: number): void {
    // Comparing the object and not just the host ends an old series of knocks even when the same
    // host has invited again.
    if (guest.isIn || times === 0 || guests(world).get(sample) !== guest) return;
    world.connected.toMember(host, 'tovregame_user_online', { ...pair, pseudo, profileImg });
    world.timers.after(5000, () => knock(times - 1));
  }
}

/** The host has let a sample member in, who takes the team that needs them most. */
function comeIn({ from, payload, world, toAll }: LiveEvent): void {
  // In the host's answer idElseUser is the sample member. The entry is marked only if that host is
  // the one they came for, which ends the knocking.
  const { idElseUser, partyType, game, playersInfos } = recordOf(dataOf(payload));
  const sample = Number(idElseUser);
  const guest = guests(world).get(sample);
  if (guest && guest.host === from) guest.isIn = true;
  if (Number(partyType) !== 2 || !Array.isArray(playersInfos) || !isSample(world, sample)) return;
  const teams = playersInfos.map((player) => recordOf(player).team);
  const strength = (team: string) => teams.filter((each) => each === team).length;
  // With teams A, A and B the strengths are 2 and 1, so B comes first. On a tie the stable sort
  // leaves A in front.
  const [team] = ['A', 'B'].sort((one, other) => strength(one) - strength(other));
  // This toAll comes from the event and hides the function above, so the message goes out as built
  // here, in the sample member's name.
  toAll('tovregame_user_params', { idUser: sample, game, type: 'chooseTeam', action: 1, team });
}
