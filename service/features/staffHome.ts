/*
 * Feeds the first page of the staff panel: the counters, the short previews beside them, the
 * member search and the badges of the menu. The handlers keep nothing themselves; they count and
 * cut what the staff modules hold for the world. Where openCases, openContents or crowd is called,
 * it comes first and its result is dropped, because it is there for what it does to the world that
 * is read next. The previews are cut to five rows.
 */
import type { Feature } from '../feature';
import { ago } from '../records/view';
import { doubtfulAges } from '../staff/ages';
import { candidacies } from '../staff/candidacies';
import { crowd, openCases, unreadByService } from '../staff/cases';
import { channel, marks, showItem } from '../staff/channel';
import { waitingProfiles } from '../staff/checks';
import { countryOf, fileOf, momentOf, rowOf } from '../staff/files';
import { blocked, countUnseen, newcomers, suspectMessages, suspects } from '../staff/lists';
import { newMarks } from '../staff/marks';
import { pendingQuestions, quizReports } from '../staff/questions';
import { reports } from '../staff/reported';
import { caughtNow, openContents } from '../staff/samples';
import { dayBefore, takings } from '../staff/payments';
import { appeals } from '../staff/warnings';
import { DAY } from '../time';
import type { World } from '../world/world';

/** What the staff see first: how much waits, and whom they look for. */
export const staffHome: Feature = {
  members: {
    '/app/admin/adminMenu.php'(call) {
      const { fields, member, world } = call;
      openCases(world);
      openContents(world);
      const members = [...world.members.values()];
      // Counts who joined within a window that ends `to` milliseconds ago. The days are rolling,
      // not calendar ones: somebody who joined 30 hours ago is past DAY but within two, so counts
      // for yesterday. The start is left out and the end kept in, so one who joined exactly a day
      // ago falls into yesterday alone.
      const joined = (from: number, to: number) =>
        members.filter((one) => one.joined > Date.now() - from && one.joined <= Date.now() - to);
      // The one figure about presence that is measured. The others are worked out from it: with 5
      // online, today shows 15 and yesterday 11, with peaks of 5 and 7.
      const connected = members.filter((one) => world.isOnline(one)).length;
      // Takings are spread in from level 3 up; below that the spread is of false, which adds no
      // keys at all. Ages are counted through a set of ids, so a member listed twice there counts
      // once. The chat sends at most 50 messages, those with an id above the last one the panel
      // has.
      return {
        statusCode: 1,
        stats: {
          allUsers: members.length,
          registeredToday: joined(DAY, 0).length,
          registeredYesterday: joined(2 * DAY, DAY).length,
          nbConnected: connected,
          nbConnectedToday: connected * 3,
          nbConnectedYesterday: connected * 3 - 4,
          maxConnectedToday: connected,
          maxConnectedYesterday: connected + 2,
          ...(member.staff > 2 && {
            winTotal: takings(world, 0).sum,
            winDay: takings(world, dayBefore(0)).sum,
            winYesterday: takings(world, dayBefore(1), dayBefore(0)).sum,
          }),
        },
        notifs: [reports(world).filter(({ treated }) => !treated).length, unreadByService(world)],
        datasAdminChat: channel(world)
          .filter(({ id }) => id > fields.number('lastIDMSG'))
          .slice(0, 50)
          .map((item) => showItem(item, call)),
        lastMsgAdminSeen: marks(world).get(member.id) ?? 0,
        ageCenter: new Set(doubtfulAges(world).map(({ member: { id } }) => id)).size,
        userAskIdentity: members.filter(({ gates }) => gates.verification?.status === 3).length,
        davovidirRequest: candidacies(world).length,
        userAskUnban: appeals(world).filter(({ status }) => status === 0).length,
        usersShadowBan: shadowBanned(world).length,
        userAskIdentityProfile: waitingProfiles(world).length,
        profileReviewNotif: newMarks(world),
        contentsSuspicious: caughtNow(world).length,
        quizzPending: pendingQuestions(world).length,
        quizzReports: quizReports(world).length,
      };
    },

    '/app/admin/adminMenu.php?showFastCat'(call) {
      const { world } = call;
      openCases(world);
      // Shared by the two lists of newcomers below. Both filter before they cut, so five rows come
      // out whenever five members fit.
      const newest = newcomers(world);
      return {
        statusCode: 1,
        shadowBanDatas: shadowBanned(world)
          .slice(0, 5)
          .map((member) => {
            // Can't be null here, since shadowBanned has kept just the members whose file holds
            // one.
            const ban = fileOf(world, member).shadowBan!;
            return {
              id: ban.id,
              id_user: member.id,
              ...rowOf(member),
              started: ago(ban.start, call),
              until: ban.until ? momentOf(ban.until) : 'Définitif',
              banned_by: ban.by ?? 'Auto',
              country: countryOf(member),
              reason: ban.reason,
            };
          }),
        dataMessagesSuspects: suspectMessages(call).slice(0, 5),
        suspectsMsgDatas: suspects(call).slice(0, 5),
        blockedUsersDatas: blocked(call).slice(0, 5),
        registeredAFDatas: newest
          .map((member) => ({ id: member.id, ...rowOf(member), country: countryOf(member) }))
          .filter(({ country }) => !['France', 'Belgium'].includes(country))
          .slice(0, 5),
        registeredVPNDatas: newest
          .filter((member) => fileOf(world, member).hasVpn)
          .slice(0, 5)
          .map((member) => ({ id: member.id, ...rowOf(member) })),
      };
    },

    '/app/admin/users/userSearch.php'({ fields, world }) {
      // Called before the members are read, for its effect on the world; the result isn't needed.
      crowd(world);
      const searchedText = fields.text('userSearch');
      const wanted = searchedText.trim().replace(/^@/, '').toLowerCase();
      // An id must match whole, a pseudo in part: "12" finds member 12 and "max12", but not member
      // 123 by id. An empty search is part of every pseudo, so it gives the first 30 members.
      const users = [...world.members.values()]
        .filter(({ id, pseudo }) => String(id) === wanted || pseudo.toLowerCase().includes(wanted))
        .slice(0, 30)
        .map((member) => ({ id: member.id, ...rowOf(member) }));
      return { statusCode: 1, searchedText, users };
    },

    '/app/admin/social/getNotificationsDotCat.php?mainPageUser'({ world }) {
      openCases(world);
      // The names given to countUnseen are the same that the lists themselves pass to seeNew; a
      // name changed on one side would part the badge from its list.
      return {
        statusCode: 1,
        notifications: {
          shadowBan: shadowBanned(world).length,
          suspectSearch: countUnseen(world, 'suspectSearch'),
          userDiscoverQuestion: countUnseen(world, 'userDiscoverQuestion'),
          userReasonDelete: countUnseen(world, 'userReasonDelete'),
          profileReview: newMarks(world),
        },
      };
    },
  },
};

/**
 * Keeps the order of the world's members, not that of the bans, so the preview shows the first
 * five members, not the latest five bans.
 */
const shadowBanned = (world: World) =>
  [...world.members.values()].filter((member) => fileOf(world, member).shadowBan);
