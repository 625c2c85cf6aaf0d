/*
 * Lets staff look at one account and act on it: its fields, warnings, currency, checks, bans and
 * deletion. Most actions are wrapped by about, which checks level, then that the member exists,
 * then rank, before the action runs; shutsOut also keeps staff from locking themselves out.
 * Changes go partly to the member and its gates, partly to the staff file from fileOf, and a ban
 * is written to both. Timed bans end through world.timers, whose callbacks first check that the
 * ban is still the one they were set for.
 */
import type { Call, Feature } from '../feature';
import { fromLevel, notAllowed, refuse } from '../feature';
import { findMedia, keepFile } from '../medias';
import { endGrade, gradeSettings, grantGrade } from '../records/grades';
import { deleteMember, sessionsOf } from '../records/leaving';
import { dropIdentity } from '../records/identity';
import { book } from '../records/ledger';
import { showcaseOf } from '../records/showcase';
import { ago } from '../records/view';
import { addressRefusal, banAddress } from '../staff/addresses';
import { isBirthDate } from '../staff/ages';
import { decideOnce } from '../staff/cases';
import { announce } from '../staff/channel';
import { askIdentity } from '../staff/checks';
import { fileOf, momentOf, rowOf } from '../staff/files';
import { euros, payments } from '../staff/payments';
import { asDeletion, rankRefusal } from '../staff/rank';
import { warnings, warningsOf } from '../staff/warnings';
import { DAY, HOUR, MINUTE } from '../time';
import { trustAge } from '../world/adults';
import { keepPassword } from '../world/passwords';
import type { Grade, Member } from '../world/types';
import { SERVICE_ID } from '../world/world';

/** By their codes; 7 is for good. */
const shadowTimes = [0, 10 * MINUTE, 30 * MINUTE, HOUR, 6 * HOUR, DAY, 7 * DAY, null];

/** How far an identity check has come, by its codes. */
const checkStatus: Record<number, string> = {
  [-1]: 'refusé',
  0: 'demandé',
  2: 'redemandé',
  3: 'photo reçue',
};

/**
 * The labels the app sends for grades, against the values kept on the member. Their keys also go
 * into guarded below, so a grade added here is guarded as well.
 */
const grades = new Map<string, Grade>([
  ['Premium', 'premium'],
  ['Detective', 'detective'],
  ['VIP', 'vip'],
]);

/** What staff write over: the field of the account behind each label of the app. */
const plainFields = new Map(
  Object.entries<'name' | 'email' | 'phone' | 'city' | 'bio'>({
    Nom: 'name',
    Email: 'email',
    Telephone: 'phone',
    Ville: 'city',
    Bio: 'bio',
  }),
);

/** By these an account could be taken over, or somebody be given what costs money. */
const guarded = new Set(['Email', 'Telephone', 'Mot de passe', ...grades.keys()]);

/** What staff do about one member. */
export const staffMembers: Feature = {
  members: {
    '/app/admin/users/userProfile.php?loadProfile': known((call, member) => ({
      statusCode: 1,
      userInfos: record(call, member),
    })),

    '/app/admin/users/userProfile.php?setProfileInfos': about((call, member) => {
      const { fields, world, member: staff } = call;
      const [type, value] = [fields.text('type'), fields.text('value').trim()];
      // Comes before any branch writes. Level 1 may change a city or a bio, for instance, but
      // needs level 2 for what is in guarded.
      if (staff.staff < 2 && guarded.has(type)) return notAllowed();
      const plain = plainFields.get(type);
      const grade = grades.get(type);
      // Plain fields take the trimmed value as it is, and an empty one is stored as empty text.
      if (plain) member[plain] = value;
      else if (grade) {
        // A member has one grade at a time, so a different one ends before the new one starts: a
        // VIP given Premium loses VIP first. The same grade isn't ended before it is granted
        // again. "false" ends and grants nothing.
        if (value === 'false' || member.grade !== grade) endGrade(world, member);
        const by = `Offert par ${staff.pseudo}`;
        if (value !== 'false') grantGrade(world, member, grade, daysIn(value), by);
      } else if (type === 'Photo de profil') {
        // A name must belong to an avatar that the world knows; an empty value skips the check and
        // puts the default picture back.
        if (value && !findMedia(world, 'users/avatars', value)) {
          return refuse(2, 'Cette photo n’existe pas');
        }
        member.picture = value || 'default.png';
      } else if (type === 'IP') {
        if (!value) return refuse(2, 'Entre une adresse IP');
        // The address lives in the staff file, not on the member. Address bans and the search for
        // accounts that share an address read it from there.
        fileOf(world, member).ip = value;
      } else if (type === 'Sexe') member.sex = value === 'H' ? 'H' : value === 'F' ? 'F' : null;
      else if (type === 'Plateforme')
        fileOf(world, member).platform = value === 'ios' ? 'ios' : 'android';
      else if (type === 'Statut du profil') member.isPrivate = value === '1';
      else if (type === 'Type Inscription') member.provider = null;
      else if (type === 'Date de naissance') {
        // An empty date passes and clears the birth date to null. trustAge comes after the
        // assignment because it is given just the member, and so can see nothing but the date
        // already stored.
        if (value && !isBirthDate(value)) return refuse(2, 'Cette date n’est pas possible');
        member.birthDate = value || null;
        trustAge(member);
      } else if (type === 'Mot de passe') {
        // Both refusals stand before the sessions are ended, so a password that is turned down
        // signs nobody out. Staff can't do this to themselves, as it would end their own sessions
        // too.
        if (member === staff) return ownAccount();
        if (value.length < 6) return refuse(2, 'Six caractères au moins');
        // Whoever has taken the account over is out.
        for (const session of sessionsOf(world, member)) world.endSession(session);
        // What is stored is the result of keepPassword, not the text that was typed.
        member.password = keepPassword(value);
      } else return refuse(2, 'Ce champ ne peut pas être modifié');
      // Read after the change. One end serves all three fields, since there is a single grade to
      // expire.
      const end = momentOf(gradeSettings(world, member).until);
      return {
        statusCode: 1,
        returnedValue: value,
        premiumExpiration: end,
        detectiveExpiration: end,
        VIPExpiration: end,
      };
    }),

    /** "none" takes the pin away. */
    '/app/admin/users/userProfile.php?setProfileInfos&type=tag': about((call, member) => {
      const text = call.fields.text('value').trim();
      const pin = { by: call.member.pseudo, text, date: Date.now() };
      // Empty text is refused rather than taken as a removal; "none" does that, and isn't
      // announced.
      if (!text) return refuse(2, "Entre un tag pour l'utilisateur");
      fileOf(call.world, member).pin = text === 'none' ? null : pin;
      if (text !== 'none') announce(call, 'pin_user', text, member);
      return undefined;
    }),

    '/app/admin/users/userProfile.php?setProfileInfos&type=deleteProfileImg': about(
      (call, member) => {
        const number = call.fields.number('value');
        const { pictures } = showcaseOf(member, call);
        // 1 is the main picture, which falls back to the default. 2 and 3 are places 0 and 1 of
        // the showcase, hence the minus 2. They are set to null rather than cut out, so the third
        // picture doesn't move into the second's place.
        if (number === 1) member.picture = 'default.png';
        else if (number === 2 || number === 3) pictures[number - 2] = null;
        else return refuse(2, 'Cette photo n’existe pas');
        return undefined;
      },
    ),

    '/app/admin/users/userProfile.php?setPermissionsUser': about(({ fields, world }, member) => {
      // Replaces the whole list, so the app has to send all that is withheld and not just what
      // changed; an empty list gives everything back.
      fileOf(world, member).withheld = fields.list('permissions');
    }, 2),

    '/app/admin/users/userAvert.php?userAvert': about((call, member) => {
      const { fields, files, world, member: staff } = call;
      const reason = fields.words('reason').trim();
      const percent = fields.number('percentGigsPenalty');
      if (!reason) return refuse(2, 'Choisis une raison');
      const picture = keepFile(world, files.imageUrl, 'admin/averts_pictures');
      const id = world.nextId('warning', 10);
      if (fields.number('typeStatusAvert') === 1) {
        if (percent < 10 || percent > 50) {
          return refuse(2, "Selectionne d'abord la somme de l'amende");
        }
        // Rounded down in the member's favour: 15 percent of 250 is 37.5, so 37 are taken. At 50
        // percent at most, the fine can't push a positive balance below zero. The ledger gets the
        // same amount as a negative number.
        const fine = Math.floor((member.gigs * percent) / 100);
        member.gigs -= fine;
        book(call, member.id, -fine, `Amende : ${reason}`);
        announce(call, 'penalty', reason, member);
      } else {
        const by = staff.pseudo;
        // The newest goes in front. A fine doesn't come here, so it leaves the number of warnings
        // in the answer as it was.
        warnings(world).unshift({ id, member, reason, date: Date.now(), by, picture });
        announce(call, 'avert', reason, member);
      }
      return { statusCode: 1, IDInsert: id, nbAverts: warningsOf(world, member).length };
    }),

    '/app/admin/users/userAvert.php?userDeleteAvert': about(({ fields, world }, member) => {
      const all = warnings(world);
      const place = all.findIndex((one) => one.id === fields.number('idAvert'));
      // When the id isn't found, place is -1 and the entry undefined, so this also refuses unknown
      // ids. A warning that belongs to another member is refused the same way, before splice
      // touches the list that all members share.
      if (all[place]?.member !== member) return refuse(409, 'Cet avertissement n’existe plus');
      all.splice(place, 1);
      return undefined;
    }),

    '/app/admin/users/userVerifications.php?type=askVerification': shutsOut((call, member) => {
      // Status 3 means that the photo has come in; asking again now would cut across a check that
      // waits for staff.
      if (member.gates.verification?.status === 3) {
        return refuse(423, `${member.pseudo} a déjà envoyé sa photo : elle attend d’être vérifiée`);
      }
      askIdentity(call, member, call.fields.text('typeVerif') === 'selfie' ? 'selfie' : 'card');
      return undefined;
    }),

    '/app/admin/users/userVerifications.php?type=cancelVerification': about(({ world }, member) =>
      dropIdentity(world, member),
    ),

    /** 1 adds, 2 sets, 3 takes away. */
    '/app/admin/economy/userGigs.php?actionType': about((call, member) => {
      const { fields, member: staff } = call;
      // Number, unlike parseInt, refuses text such as "12abc" by giving NaN, which isInteger then
      // turns down together with fractions.
      const amount = Number(fields.text('userGigs'));
      const action = fields.number('actionType');
      if (!Number.isInteger(amount) || amount < 0) return refuse(2, 'Entre un nombre entier');
      // The action's code is the index into the array. Taking 50 from 30 gives -20, and a code
      // past the end gives -1, so both are caught by the test for negative amounts below.
      const gigs = [0, member.gigs + amount, amount, member.gigs - amount][action] ?? -1;
      if (gigs < 0) return refuse(2, `${member.pseudo} n’a que ${member.gigs} Doro`);
      // What staff give themselves is noted like everything that they get.
      if (member !== staff)
        book(call, member.id, gigs - member.gigs, `Modifié par ${staff.pseudo}`);
      member.gigs = gigs;
      return { statusCode: 1, currentUserGigs: gigs };
    }, 2),

    '/app/auth/deleteAccount.php?idUserToDelete': asDeletion((call) => {
      const { fields, world, member: staff } = call;
      // The id comes in another field than idUser, so about can't be used here: the lookup and the
      // rank check are done by hand.
      const member = world.members.get(fields.number('idUserToDelete'));
      if (!member) return refuse(404, 'Ce compte n’existe plus');
      // Neither one's own account nor that of the service can be deleted, whatever the rank.
      const isSafe = [staff.id, SERVICE_ID].includes(member.id);
      if (isSafe || rankRefusal(staff, member)) return notAllowed();
      deleteMember(world, member);
      return undefined;
    }, 2),

    '/app/auth/registerCheck.php?action=checkVpn&checkVPNAdmin': fromLevel(1, (call) => {
      const member = call.world.members.get(call.fields.number('checkVPNAdmin'));
      return { statusCode: Number(member && fileOf(call.world, member).hasVpn) };
    }),

    '/app/admin/users/userBan.php?action=1': shutsOut((call, member) => {
      const { fields, world, member: staff } = call;
      const reason = fields.text('reason').trim();
      const days = fields.number('untilBan');
      if (!reason) return refuse(2, 'Choisis une raison');
      // 0 is for good; a longer ban than the app offers would outlast any timer, and end at once.
      if (![0, 1, 2, 3, 4, 5, 6, 7].includes(days)) return refuse(2, 'Choisis une durée');
      if (member.gates.suspension) return refuse(409, `${member.pseudo} est déjà banni`);
      const withAddress = fields.flag('banIPEnabled');
      // Asked before anything is written, so that a refused address leaves the account unbanned
      // too. Without the flag this is false and the ban goes on.
      const shared = withAddress && addressRefusal(call, fileOf(world, member).ip);
      if (shared) return shared;
      const until = days ? momentOf(Date.now() + days * DAY) : null;
      // Kept in a variable because the timer below recognises this ban by the object itself, not
      // by its contents.
      const suspension = { until, reason };
      member.gates.suspension = suspension;
      fileOf(world, member).ban = { by: staff.pseudo, date: Date.now() };
      if (days) {
        world.timers.after(days * DAY, () => {
          // The ban may have been lifted and another set meanwhile. Banned for 3 days, freed after
          // one and banned again for 7, the member has a new object when the first timer fires,
          // and stays banned.
          if (member.gates.suspension !== suspension) return;
          member.gates.suspension = null;
          fileOf(world, member).ban = null;
        });
      }
      announce(call, 'ban', reason, member);
      // The account is banned by now, so the address follows last; it was checked above.
      if (withAddress) banAddress(world, fileOf(world, member).ip);
      return { statusCode: 1, untilBanned: until ?? 'Définitif' };
    }),

    '/app/admin/users/userBan.php?action=0': about(({ world }, member) => {
      if (!member.gates.suspension) return refuse(409, `${member.pseudo} n’est plus banni`);
      // The gate and the note in the file are cleared together. The list of last bans needs both,
      // and the profile reads the one for the reason and the other for who did it.
      member.gates.suspension = null;
      fileOf(world, member).ban = null;
      return undefined;
    }),

    '/app/admin/users/userBan.php?shadowBan': about((call, member) => {
      const { fields, world, member: staff } = call;
      const time = shadowTimes[fields.number('timeNb')];
      // Code 0 and codes outside the list are refused. Null must get through, as it stands for
      // good, so a plain test for a falsy value wouldn't do.
      if (time === 0 || time === undefined) return refuse(2, 'Choisis une durée');
      // Null passes through unchanged; otherwise this is the end in milliseconds: code 1 gives ten
      // minutes from now.
      const until = time && Date.now() + time;
      const file = fileOf(world, member);
      const ban = {
        id: world.nextId('shadow ban'),
        by: staff.pseudo,
        start: Date.now(),
        until,
        reason: null,
      };
      // Overwrites a shadow ban that is still running, without a refusal. The timer of the earlier
      // one then finds another object in the file and leaves it alone.
      file.shadowBan = ban;
      if (time) {
        world.timers.after(time, () => {
          if (file.shadowBan === ban) file.shadowBan = null;
        });
      }
      const end = until ? momentOf(until) : 'Définitif';
      announce(call, 'shadowban', end, member);
      return { statusCode: 1, until: end };
    }),

    '/app/admin/users/userBan.php?unshadowBan': about((call, member) => {
      const file = fileOf(call.world, member);
      // Whether there is a ban has to be read before the next line clears it. A refusal from here
      // is handed back as the answer, but the file ends up without a ban either way.
      const refusal = decideOnce(call, 'shadow ban', member.id, !!file.shadowBan);
      file.shadowBan = null;
      return refusal;
    }),
  },
};

/** "+3 months", "+1 week" or "+10 days". */
function daysIn(period: string): number {
  // The pattern has no end anchor, so "months" matches through "month". Text that doesn't match at
  // all falls back to one month.
  const [, count = '1', unit = 'month'] = /^\+?(\d+) (day|week|month|year)/.exec(period) ?? [];
  // Months count 30 days and years 365: "+3 months" is 90 and "+1 week" is 7. The unit is one of
  // the four keys or the default, so the lookup always finds a number.
  return Number(count) * { day: 1, week: 7, month: 30, year: 365 }[unit]!;
}

/** For what is done about the member whom `idUser` names. */
function about(act: (call: Call, member: Member) => unknown, level = 1) {
  // A refusal of rank takes the place of the action; null or undefined lets it run. Since known
  // wraps this, both members exist by the time the ranks are compared.
  const allowed = (call: Call, member: Member) =>
    rankRefusal(call.member, member) ?? act(call, member);
  return fromLevel(level, known(allowed));
}

/** For what closes their account: nobody might be there to open one's own again. */
function shutsOut(act: (call: Call, member: Member) => unknown) {
  // The test on one's own account runs inside about, so level and rank have been checked before
  // it.
  return about((call, member) => (member === call.member ? ownAccount() : act(call, member)));
}

const ownAccount = () => refuse(3, 'Tu te fermerais ton propre compte');

/** For what is told of them. */
function known(tell: (call: Call, member: Member) => unknown) {
  // Compared with about, this checks neither level nor rank, so a handler wrapped in it alone is
  // open to whoever the feature lets in.
  return (call: Call) => {
    const member = call.world.members.get(call.fields.number('idUser'));
    return member ? tell(call, member) : refuse(404, 'Ce compte n’existe plus');
  };
}

/** All that staff see of an account. */
function record(call: Call, member: Member) {
  const { world } = call;
  const { suspension, verification } = member.gates;
  const file = fileOf(world, member);
  const { ban, pin, shadowBan, check } = file;
  // The main picture isn't among these; the second and third are the places that the removal of
  // pictures sets to null.
  const [second, third] = showcaseOf(member, call).pictures;
  // Accounts count as belonging together when their files hold the same address. The member is
  // left out of the own list, and each call goes through all members once.
  const isSame = (other: Member) => other !== member && fileOf(world, other).ip === file.ip;
  // Missing text goes out as an empty string and yes or no as 0 or 1, while pin, shadow ban and
  // verification are null when there is none. A shadow ban without an author is shown as
  // automatic. Payments are listed whether the member paid or received, so a gift shows up on both
  // profiles.
  return {
    id: member.id,
    ...rowOf(member),
    profile_img2: second,
    profile_img3: third,
    email: member.email,
    phone: member.phone,
    ip: file.ip,
    birthdate: member.birthDate ?? '',
    sex: member.sex ?? '',
    city: member.city ?? '',
    bio: member.bio,
    private: Number(member.isPrivate),
    register_type: member.provider ?? 'e-mail',
    platform: file.platform,
    gigs: member.gigs,
    isPremium: Number(member.grade === 'premium'),
    isDetective: Number(member.grade === 'detective'),
    isVIP: Number(member.grade === 'vip'),
    hasVpn: Number(file.hasVpn),
    permissions: file.withheld,
    isTagged: Number(!!pin),
    tagInfo: pin && { pseudoUser: pin.by, tag: pin.text, date: ago(pin.date, call) },
    isBanned: Number(!!suspension),
    bannedBy: ban?.by ?? '',
    bannedDate: ban ? ago(ban.date, call) : '',
    bannedReason: suspension?.reason ?? '',
    untilBanned: suspension?.until ?? 'Définitif',
    isBannedShadow: Number(!!shadowBan),
    banShadow: shadowBan && {
      started: ago(shadowBan.start, call),
      until: shadowBan.until ? momentOf(shadowBan.until) : 'Définitif',
      auto: Number(!shadowBan.by),
      banned_by: shadowBan.by ?? 'Auto',
    },
    isUserVerification: Number(!!verification),
    verificationReason: verification?.message ?? null,
    verificationMessage: check?.note ?? null,
    userVerifiedBy: check?.by ?? '',
    typeVerif: verification && (verification.type === 'card' ? 'carte IDD' : 'selfie'),
    verificationStatus: verification && checkStatus[verification.status],
    averts: warningsOf(world, member).map(({ id, reason, date, by, picture }) => ({
      id,
      id_user: member.id,
      pseudo: member.pseudo,
      reason,
      date: ago(date, call),
      pseudoUserAvert: by,
      picture,
    })),
    payments: payments(world)
      .filter((payment) => [payment.member, payment.to].includes(member.id))
      .map(({ type, product, price, date, to, ...payment }) => ({
        type,
        product,
        untilGrade: null,
        price: euros(price),
        date: ago(date, call),
        offered_to: to,
        id_user: payment.member,
      })),
    multipleAccounts: [...world.members.values()]
      .filter(isSame)
      .map((other) => ({ id: other.id, ...rowOf(other) })),
  };
}
