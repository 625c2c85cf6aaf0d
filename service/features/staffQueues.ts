/*
 * Lists the appeals, identity checks and shadow bans that staff deal with, and carries out
 * decisions on the first two. The lists call openCases before they read, then build rows from the
 * members' gates and staff files. A decision goes the other way: the status is checked,
 * decideAbout is told whether the case is still open, and only without a refusal are the gates and
 * files changed. Cases leave a list because their status changes or their entry is removed.
 */
import { handOut, throwAway } from '../closedMedias';
import type { Feature } from '../feature';
import { refuse } from '../feature';
import { ageOf, birthDayOf } from '../records/members';
import { decideAbout, openCases } from '../staff/cases';
import { askIdentity, wordsIn } from '../staff/checks';
import { countryOf, fileOf, momentOf, rowOf } from '../staff/files';
import { appeals } from '../staff/warnings';
import { trustAge } from '../world/adults';

/** What waits for a decision of the staff, and the decisions. */
export const staffQueues: Feature = {
  members: {
    '/app/admin/users/userBanContest.php?type=loadPage'({ world }) {
      openCases(world);
      const dataBanContest = appeals(world).flatMap(({ id, member: who, reason, status }) => {
        const member = world.members.get(who);
        // Status 0 marks an appeal still waiting. One turned down stays in the list of appeals
        // with status 2, and this test hides it.
        if (status !== 0 || !member) return [];
        const bannedReason = member.gates.suspension?.reason;
        return [{ id, id_user: who, ...rowOf(member), bannedReason, reason }];
      });
      return { statusCode: 1, dataBanContest };
    },

    /** 1 the ban is lifted, 2 it stays for good, 3 it is lifted and an identity card asked for. */
    '/app/admin/users/userBanContest.php?type=treatBanContest'(call) {
      const { fields, world } = call;
      const about = world.members.get(fields.number('idUser'));
      // If the account is gone, about?.id is undefined and matches no appeal, so decideAbout is
      // told that nothing is open.
      const appeal = appeals(world).find(({ member, status }) => member === about?.id && !status);
      const status = fields.number('status');
      // Checked before decideAbout, so an unknown status never gets as far as being treated as a
      // decision.
      if (![1, 2, 3].includes(status)) return refuse(2, 'Décision inconnue');
      const refusal = decideAbout(call, 'appeal', !!appeal);
      if (refusal || !appeal || !about) return refusal;
      if (status === 2) {
        Object.assign(appeal, { status, answer: wordsIn(call, 'message') });
        // A null end makes the suspension permanent, whatever end it had before.
        if (about.gates.suspension) about.gates.suspension.until = null;
        return undefined;
      }
      // Statuses 1 and 3 share these steps. The appeal is removed rather than marked, and the ban
      // is cleared in two places: the gate that holds the suspension and the staff file that holds
      // the record of it.
      appeals(world).splice(appeals(world).indexOf(appeal), 1);
      about.gates.suspension = null;
      fileOf(world, about).ban = null;
      if (status === 3) askIdentity(call, about, 'card');
      return undefined;
    },

    '/app/admin/users/userVerifications.php?type=showVerifications'({ world, member: viewer }) {
      openCases(world);
      const dataIdentity = [...world.members.values()].flatMap((member) => {
        const { verification } = member.gates;
        // Status 3 means waiting for staff; setVerification uses the same test to tell whether the
        // case is open.
        if (verification?.status !== 3) return [];
        const { check } = fileOf(world, member);
        // A member has one verification at most, so the member id serves as the id of the row too.
        // The copy with the viewer's lang makes birthDayOf work with the language of the staff
        // member reading, not that of the member concerned.
        return [
          {
            id: member.id,
            id_user: member.id,
            ...rowOf(member),
            birthdate: { age: ageOf(member), int: birthDayOf({ ...member, lang: viewer.lang }) },
            type: verification.type,
            photoIdentity: handOut(
              world,
              'admin/identity_media',
              verification.photo ?? 'default.png',
            ),
            adminPseudo: check?.by ?? null,
            admin_message: verification.message,
            info: check?.note ?? null,
          },
        ];
      });
      return { statusCode: 1, dataIdentity };
    },

    /** 1 it is them, -1 it isn't, 2 it isn't and they may try again. */
    '/app/admin/users/userVerifications.php?type=setVerification'(call) {
      const { fields, world } = call;
      const about = world.members.get(fields.number('idUser'));
      const verification = about?.gates.verification;
      const status = fields.number('status');
      if (![1, -1, 2].includes(status)) return refuse(2, 'Décision inconnue');
      const isOpen = verification?.status === 3;
      const refusal = decideAbout(call, 'identity', isOpen);
      if (refusal || !verification) return refusal;
      // The photo goes whatever the decision. It must be thrown away before the field is deleted,
      // as the field is what names it.
      throwAway(world, 'admin/identity_media', verification.photo);
      delete verification.photo;
      if (status === 1) {
        // Clearing the gate ends the check. Only an identity card leads to trustAge; another type
        // of verification leaves the age as it was. For -1 and 2 the status is stored instead,
        // which takes the case out of the queue.
        about.gates.verification = null;
        if (verification.type === 'card') trustAge(about);
      } else verification.status = status;
      // Only a member who may try again gets a new message; with -1 the earlier one is left
      // untouched.
      if (status === 2) verification.message = wordsIn(call, 'message');
      return undefined;
    },

    '/app/admin/users/userShadowBan.php?showUsers'({ world }) {
      openCases(world);
      // Each ban is paired with its member so that sorting can use the raw start, newest first,
      // before it becomes text. A ban without an end reads "Définitif"; one without an author
      // reads "Auto" and has auto set to 1.
      const dataUsers = [...world.members.values()]
        .flatMap((member) => {
          const ban = fileOf(world, member).shadowBan;
          return ban ? [{ member, ban }] : [];
        })
        .sort((one, other) => other.ban.start - one.ban.start)
        .map(({ member, ban }) => ({
          id: ban.id,
          id_user: member.id,
          ...rowOf(member),
          started: momentOf(ban.start),
          until: ban.until ? momentOf(ban.until) : 'Définitif',
          banned_by: ban.by ?? 'Auto',
          auto: Number(!ban.by),
          country: countryOf(member),
          reason: ban.reason,
        }));
      return { statusCode: 1, dataUsers };
    },
  },
};
