/*
 * Serves four staff screens: permissions, addresses shared or banned, identity checks, and the
 * reviews members give each other. The permission routes are wrapped in fromLevel with level 3.
 * Decisions on profiles and reviews first look up the open case, then pass whether it was found to
 * decideAbout or decideOnce, and change data only when no refusal comes back. The helpers at the
 * end build the rows that several replies share.
 */
import { handOut, throwAway } from '../closedMedias';
import type { Call, Feature } from '../feature';
import { fromLevel, notAllowed, refuse } from '../feature';
import { sessionsOf } from '../records/leaving';
import { broughtBy } from '../records/referrals';
import { reviews } from '../records/reviews';
import { ago } from '../records/view';
import { addressRefusal, bannedAddresses, banAddress, byAddress } from '../staff/addresses';
import { crowd, decideAbout, decideOnce } from '../staff/cases';
import { identityPhotos, verifications } from '../records/identity';
import { waitingProfiles } from '../staff/checks';
import { fileOf, rowOf } from '../staff/files';
import { newestSeen, sampleMarks } from '../staff/marks';
import type { Member } from '../world/types';
import type { World } from '../world/world';
import { SERVICE_ID } from '../world/world';

const permissions = '/app/admin/users/userPermissions.php';
const addresses = '/app/admin/users/userIP.php';
const checks = '/app/admin/users/userVerifications.php';
const marks = '/app/admin/users/userProfileReview.php';

/** Who may do what, from where members come, whether profiles are genuine and how they are rated. */
export const staffChecks: Feature = {
  members: {
    [`${permissions}?showUsers`]: fromLevel(3, ({ world }) => ({
      statusCode: 1,
      dataUsers: holders(world),
    })),

    [`${permissions}?addMemberSearch`]: fromLevel(3, ({ fields, world }) => {
      crowd(world);
      const wanted = fields.text('value').trim();
      // A member's number wins over a name: "12" finds member 12 and is tried as a name only if
      // there is none.
      const member = world.members.get(Number(wanted)) ?? world.memberNamed(wanted);
      if (!member || member.id === SERVICE_ID) return refuse(2, 'Aucun utilisateur trouvé...');
      return { statusCode: 1, dataUser: { id: member.id, ...rowOf(member) } };
    }),

    /** 1 to 3 a level, 4 the tick, 0 takes away what the member has. */
    [`${permissions}?setPermission`]: fromLevel(3, ({ fields, member: staff, world }) => {
      const member = world.members.get(fields.number('idElseUser'));
      const value = Number(fields.text('value'));
      if (!member || ![0, 1, 2, 3, 4].includes(value)) return notAllowed();
      // Value 0 alone is ambiguous, so the permission field tells what to take away: 0 with
      // permission 4 removes the tick, 0 with any other removes the staff level.
      const isTick = value === 4 || (value === 0 && fields.number('permission') === 4);
      // Comes before the test on oneself, so staff may change their own tick but not their own
      // level.
      if (isTick) member.isVerified = value === 4;
      // Else nobody might be left who can give it back.
      else if (member === staff) return refuse(3, 'Tu ne peux pas changer ton propre rôle');
      else {
        // Sessions are sent away only when the level drops to 0; going from 3 to 1 keeps them
        // open.
        member.staff = value;
        // On an open line they might still read what members write to the service.
        if (!value)
          for (const session of sessionsOf(world, member)) world.connected.sendAway(session);
      }
      return { statusCode: 1, dataUsers: holders(world) };
    }),

    [`${permissions}?setStatusPermission`]: fromLevel(3, ({ fields, world }) => {
      const member = world.members.get(fields.number('idElseUser'));
      // Level 0 counts as no staff, so only someone who holds a level can be hidden or shown.
      if (!member?.staff) return notAllowed();
      fileOf(world, member).isHidden = fields.flag('value');
      return undefined;
    }),

    [`${addresses}?loadHome`](call) {
      const { world } = call;
      crowd(world);
      // Maps each address to its members. The first list keeps addresses with at least two and
      // puts the most shared first; the second looks up the banned ones, which may have no members
      // at all.
      const known = byAddress(world);
      return {
        statusCode: 1,
        dataSameIP: [...known]
          .filter(([, members]) => members.length > 1)
          .sort(([, one], [, other]) => other.length - one.length)
          .map(([ip, members]) => address(call, ip, members)),
        dataLastBannedIP: [...bannedAddresses(world).keys()].map((ip) =>
          address(call, ip, known.get(ip)),
        ),
      };
    },

    // Matches from the start of the address, so "10." finds those that begin with it. An empty
    // search matches all, and the cut at 30 limits the reply.
    [`${addresses}?IPSearch`]: (call) => ({
      statusCode: 1,
      dataSearchedIP: [...byAddress(call.world)]
        .filter(([ip]) => ip.startsWith(call.fields.text('IPSearch').trim()))
        .slice(0, 30)
        .map(([ip, members]) => address(call, ip, members)),
    }),

    [`${addresses}?action=1`](call) {
      const ip = call.fields.text('ip');
      // Accepts digits, dots, colons and the letters a to f in either case, 3 to 45 characters in
      // all, which leaves room for both IPv4 and IPv6 notation.
      if (!/^[\d.:a-f]{3,45}$/i.test(ip)) return refuse(2, 'Ce n’est pas une adresse IP');
      const refusal = addressRefusal(call, ip);
      if (!refusal) banAddress(call.world, ip);
      return refusal;
    },

    [`${addresses}?action=0`]({ fields, world }) {
      bannedAddresses(world).delete(fields.text('ip'));
    },

    [`${checks}?type=showVerificationsProfile`]: ({ world }) => ({
      statusCode: 1,
      dataIdentity: waitingProfiles(world).map(({ member }) => ({
        id_user: member.id,
        ...rowOf(member),
      })),
    }),

    [`${checks}?type=showProfileVerification`]({ fields, world }) {
      const asked = fields.number('idUser');
      const found = waitingProfiles(world).find(({ member }) => member.id === asked);
      // A request that is no longer waiting is answered as a success with null, not as a refusal.
      if (!found) return { statusCode: 1, userInfos: null };
      const { member, request } = found;
      const referrer = broughtBy(world, member);
      return {
        statusCode: 1,
        userInfos: {
          ...rowOf(member),
          selfie: handOut(world, identityPhotos, request.selfie),
          identity_card: handOut(world, identityPhotos, request.identity),
          old_profile_img: request.before,
          birthdate: member.birthDate,
          referInfos: referrer?.pseudo ?? null,
          referInfosID: referrer?.id ?? null,
        },
      };
    },

    [`${checks}?type=acceptProfileVerification`]: (call) =>
      decideProfile(call, (member) => {
        // Accepting removes the request altogether; the tick on the member is what remains of it.
        verifications(call.world).delete(member.id);
        member.isVerified = true;
        return 'verification_success';
      }),

    [`${checks}?type=refuseProfileVerification`]: (call) =>
      decideProfile(call, (member) => {
        const request = verifications(call.world).get(member.id)!;
        // Refusing keeps the request, marked with status -1 and the reason.
        Object.assign(request, { status: -1, reason: call.fields.text('reason').trim() });
        return 'verification_refused';
      }),

    [marks](call) {
      const { fields, world } = call;
      sampleMarks(world);
      const author = fields.number('idUser');
      // With an author, all of that member's reviews count, whatever the note; without one, only
      // notes below 5. The filter yields a new array, so sorting leaves the stored order alone.
      const dataUsers = reviews(world)
        .filter((review) => (author ? review.author === author : review.note < 5))
        .sort((one, other) => other.date - one.date)
        .slice(0, 100)
        .flatMap(({ id, note, comment, anonymous, date, ...review }) => {
          const [from, to] = [review.author, review.about].map((each) => world.members.get(each));
          // A review whose author or subject is gone is dropped after the cut at 100, so the reply
          // may hold fewer than 100 rows.
          if (!from || !to) return [];
          return [
            {
              id,
              date: ago(date, call),
              seen: Number(id <= newestSeen(world).id),
              id_user: from.id,
              ...rowOf(from),
              id_else_user: to.id,
              pseudoElseUser: to.pseudo,
              nomElseUser: to.name,
              profileImgElseUser: to.picture,
              note,
              comment,
              anonymous: Number(anonymous),
            },
          ];
        });
      // Runs after the rows are built, so they are compared with the previous mark: with 7 seen
      // and reviews up to 9, 8 and 9 go out as unseen and the mark then becomes 9. Looking at one
      // author leaves it alone. The 0 covers an empty list, where Math.max would give -Infinity.
      if (!author) newestSeen(world).id = Math.max(0, ...reviews(world).map(({ id }) => id));
      return { statusCode: 1, dataUsers };
    },

    [`${marks}?type=deleteReview`](call) {
      const id = call.fields.number('idReview');
      const all = reviews(call.world);
      const place = all.findIndex((review) => review.id === id);
      // The place is -1 if the review is gone, and decideOnce is told so. The splice depends on a
      // refusal in that case, because splice(-1, 1) would remove the last review.
      const refusal = decideOnce(call, 'review', id, place >= 0);
      if (!refusal) all.splice(place, 1);
      return refusal;
    },
  },
};

/** The staff by their levels, and those who bear the tick. */
function holders(world: World) {
  // The service's own account is left out of every section. Levels match exactly while the tick is
  // separate, so a verified moderator appears both among the moderators and among the verified.
  const members = [...world.members.values()].filter(({ id }) => id !== SERVICE_ID);
  const section = (title: string, permission: number) => ({
    title,
    data: members
      .filter(({ staff, isVerified }) => (permission === 4 ? isVerified : staff === permission))
      .map((member) => ({
        id: member.id,
        ...rowOf(member),
        permission,
        hidden: fileOf(world, member).isHidden,
      })),
  });
  return [
    section('Fondateurs', 3),
    section('Admins', 2),
    section('Modérateurs', 1),
    section('Certifiés', 4),
  ];
}

/**
 * The members default to none, for banned addresses from which nobody is known. An address counts
 * as banned when it has an entry, whose value is the time shown as its date.
 */
function address(call: Call, ip: string, members: Member[] = []) {
  const banned = bannedAddresses(call.world).get(ip);
  return {
    id: ip,
    ip,
    date: banned ? ago(banned, call) : undefined,
    isBanned: Number(banned !== undefined),
    users: members.map((member) => ({ id: member.id, ...rowOf(member) })),
  };
}

/** `decide` gives the notification by which the member hears of it. */
function decideProfile(call: Call, decide: (member: Member) => string) {
  // Shared by accepting and refusing; only the callback differs.
  const { fields, world } = call;
  const id = fields.number('idUser');
  const found = waitingProfiles(world).find(({ member }) => member.id === id);
  const refusal = decideAbout(call, 'profile', !!found);
  if (refusal || !found) return refusal;
  // The photos are thrown away whatever the decision, but only once no refusal stands in the way.
  throwAway(world, identityPhotos, found.request.selfie, found.request.identity);
  // The callback runs while the notification is being put together, so the member's state has
  // changed before notify is called.
  world.notify({ to: id, from: SERVICE_ID, type: decide(found.member) });
  return undefined;
}
