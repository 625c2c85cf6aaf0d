/*
 * Lets staff list, search, hide and judge what members write. Most lists are made by listed, which
 * turns a condition into a handler: it gathers the items, drops private messages that nobody has
 * reported, applies the condition and shows the first hundred. Handlers whose condition depends on
 * the request build such a handler and call it at once. Decisions on caught contents and duo polls
 * go through decideOnce, and the stored state changes only if it returns no refusal.
 */
import type { Call, Feature } from '../feature';
import { contentGone, fromLevel, refuse } from '../feature';
import { livesOf } from '../lives/rooms';
import { countVotes } from '../records/contents';
import { ago } from '../records/view';
import { decideOnce } from '../staff/cases';
import type { Item } from '../staff/contents';
import { caught, duoPolls, findItem, itemsOf, kindForStaff } from '../staff/contents';
import { reports } from '../staff/reported';
import { caughtNow, openContents } from '../staff/samples';
import type { Poll } from '../world/types';

const contents = '/app/admin/contents/contents.php';
const actions = '/app/admin/contents/contentsActions.php';
/**
 * Upper limit for a list, applied by both show and pollsAs.
 */
const MOST = 100;

/** The newest of a kind, by the keys of the app's lists. */
const kindsOfLists = new Map(
  Object.entries({
    questions: 'question_received',
    lastPoll: 'poll',
    lastPollComment: 'poll_comment',
    lastPollReply: 'poll_reply',
    lastPollPhotos: 'poll_photos',
    lastPollPhotosComment: 'poll_photos_comment',
    lastPollPhotosReply: 'poll_photos_reply',
    lastLikeornot: 'likeornot',
    lastLikeornotComment: 'likeornot_comment',
    lastLikeornotReply: 'likeornot_reply',
  }),
);

/**
 * These words from the app cover several kinds at once, so they match by ending: "comments" finds
 * poll_comment as well as likeornot_comment.
 */
const endings = new Map([
  ['comments', '_comment'],
  ['replys', '_reply'],
]);

const posted = ['poll', 'poll_photos', 'likeornot', 'question_received'];

/** All that members write, and what staff do about it. */
export const staffContents: Feature = {
  members: {
    [`${contents}?loadMainPage`]: listed('dataLastContents', (item) =>
      posted.includes(item.typeContent),
    ),

    [`${contents}?searchContents`](call) {
      const { fields } = call;
      const searchText = fields.text('searchContents');
      const wanted = searchText.trim().toLowerCase();
      const kind = fields.text('typeContent');
      const found = show(
        readable(call).filter(
          ({ id, text, typeContent }) =>
            (String(id) === wanted || text.toLowerCase().includes(wanted)) &&
            typeContent.startsWith(kind) &&
            // What is said in a group is read there, or once it is reported: nobody combs through it.
            typeContent !== 'group_msg',
        ),
      );
      return { statusCode: 1, searchText, dataSearchedContents: found };
    },

    [`${contents}?searchContents&oneContent`](call) {
      const { fields } = call;
      openContents(call.world);
      const kind = fields.text('typeContent');
      // Finds by exact kind and number, then applies the same rule on private messages as the
      // lists. An item that is missing or may not be read gives an empty list, not a refusal.
      const found = findItem(call, kind, fields.number('searchContents'));
      // The night room is everybody's.
      const isOpen = found && (kind === 'msg_zuzozodov' || mayRead(call)(found));
      const shown = isOpen ? [found.show()] : [];
      return { statusCode: 1, dataSearchedContents: shown };
    },

    [`${contents}?typeContentShowed`](call) {
      // An unknown key gives undefined, which equals no kind, so the list comes back empty.
      const kind = kindsOfLists.get(call.fields.text('typeContentShowed'));
      return listed('dataContents', ({ typeContent }) => typeContent === kind)(call);
    },

    [`${contents}?typeContentShowed=loadStrangerContents`](call) {
      // Joins kind and number, so that contents of different kinds with the same number stay
      // apart. Items say "likeornot" where the contents say "opinion", hence the replacement
      // below: likeornot 12 is looked up as "opinion12".
      const foreign = new Set(
        call.world.contents.filter(({ lang }) => lang !== 'FR').map(({ kind, id }) => kind + id),
      );
      return listed('dataContents', ({ typeContent, id }) =>
        foreign.has(typeContent.replace('likeornot', 'opinion') + id),
      )(call);
    },

    [`${contents}?typeContentShowed=loadPollsDuo`](call) {
      // Waiting are the polls with exactly two answers on which no decision is stored yet.
      const waiting = call.world
        .contentsOf('poll')
        .filter(({ id, answers }) => answers.length === 2 && !duoPolls(call.world).has(id));
      const dataContents = pollsAs(call, waiting, () => ({ toCheckPollDuo: true }));
      // The remainder counts all that wait, not those left after this page: with 130 waiting, 100
      // are listed and the number is 130.
      return { statusCode: 1, dataContents, dataContentRemain: waiting.length };
    },

    [`${contents}?typeContentShowed=loadTopPolls`]: fromLevel(3, (call) => {
      // Adds up the votes of all answers, so counts of 3 and 5 rank the poll with 8.
      const votes = (poll: Poll) => countVotes(poll).reduce((sum, count) => sum + count, 0);
      const best = call.world
        .contentsOf('poll')
        .sort((one, other) => votes(other) - votes(one))
        .slice(0, 20);
      return {
        statusCode: 1,
        dataContents: pollsAs(call, best, (poll) => ({ nbVotes: votes(poll) })),
      };
    }),

    [`${contents}?typeContentShowed=lives`]: (call) => ({
      statusCode: 1,
      dataContents: [...livesOf(call.world).open.values()].map(({ id, host, subject, date }) => {
        const member = call.world.person(host);
        return {
          id,
          profile_img: member.picture,
          pseudoUser: member.pseudo,
          subject,
          date: ago(date, call),
          duration: null,
        };
      }),
    }),

    [`${contents}?getUnderContents`]: (call) =>
      listed(
        'dataContents',
        ({ typeContent, under }) =>
          typeContent === call.fields.text('typeContent') &&
          under === call.fields.number('idContent'),
      )(call),

    [`${contents}?loadContentsProfile`](call) {
      // Splits a member's items in two: private and group messages on one side, everything else on
      // the other. If notLoadMsg is set, the spread of false adds nothing and dataMessages is
      // absent from the reply. Private messages still need a report to appear.
      const own = (isMessage: boolean) => (item: Item) =>
        item.author === call.fields.number('idUser') &&
        ['message', 'group_msg'].includes(item.typeContent) === isMessage;
      return {
        ...listed('dataContents', own(false))(call),
        ...(!call.fields.flag('notLoadMsg') && listed('dataMessages', own(true))(call)),
      };
    },

    [`${contents}?loadContentsProfileType`](call) {
      const wanted = call.fields.text('typeContent');
      const ending = endings.get(wanted);
      return listed(
        'dataContents',
        ({ author, typeContent }) =>
          author === call.fields.number('idUser') &&
          (ending ? typeContent.endsWith(ending) : typeContent === wanted),
      )(call);
    },

    [`${contents}?showSuspiciousContents`](call) {
      const waiting = caughtNow(call.world);
      // Number and kind must both match, because another kind may use the same number.
      return listed('dataContents', ({ typeContent, id }) =>
        waiting.some((each) => each.id === id && kindForStaff(each.kind) === typeContent),
      )(call);
    },

    /** Out of everybody's sight, or back into it; that also settles what a word has caught. */
    [`${actions}?type=hideContent`](call) {
      const { fields, world } = call;
      const hidden = fields.flag('hidden');
      // With a member's number in the request, the caught content is settled first, and a refusal
      // there ends the call before anything is hidden or shown. Without it, only the visibility
      // changes.
      if (fields.number('idUser')) {
        const refusal = settleCaught(call);
        if (refusal) return refusal;
      }
      const [kind, id] = [fields.text('typeContent'), fields.number('idContent')];
      // The ending of the kind decides where to look: poll_photos_reply is sought among the
      // replies by its own number, and a kind with neither ending among the contents.
      const written = kind.endsWith('_comment')
        ? world.comments.get(id)?.comment
        : kind.endsWith('_reply')
          ? world.replies.get(id)?.reply
          : world.content(kind, id);
      if (!written) return contentGone();
      written.isHidden = hidden;
      return undefined;
    },

    [`${actions}?type=deleteSuspicious`]: settleCaught,

    [`${actions}?type=setPollDuoStatus`](call) {
      const { fields, world } = call;
      const id = fields.number('idContent');
      // Open as long as the poll exists and no decision is stored.
      const isOpen = !!world.content('poll', id) && !duoPolls(world).has(id);
      const refusal = decideOnce(call, 'duo', id, isOpen);
      // A negative decision is stored as false rather than left out; the key alone takes the poll
      // off the waiting list.
      if (!refusal) duoPolls(world).set(id, fields.flag('status'));
      return refusal;
    },

    '/app/admin/social/notificationsActions.php?type=sendPollOfDay': fromLevel(
      3,
      ({ fields, world }) => {
        const poll = world.contentsOf('poll').find(({ id }) => id === fields.number('idPoll'));
        if (!poll) return contentGone();
        if (!fields.text('title').trim() || !fields.text('desc').trim()) {
          return refuse(2, 'Il faut un titre et une description');
        }
        poll.isTop = true;
        return undefined;
      },
    ),

    '/app/admin/users/userContentsMedias.php?loadContents'(call) {
      const { fields, world } = call;
      const author = fields.number('idUser');
      // The media is part of the id because one photo poll yields several entries with the same
      // kind and number.
      const tell = (typeContent: string, id: number, media: string, date: number) => ({
        id: `${typeContent}-${id}-${media}`,
        typeContent,
        media,
        dateFR: new Date(date).toLocaleDateString('fr-FR', { dateStyle: 'long' }),
      });
      const own = world.contents.filter((content) => content.author === author);
      const dataContentsContents = own.flatMap((content) => {
        const { kind, id, file, date } = content;
        if (content.kind === 'poll_photos') {
          return content.photos.map((photo) => tell('poll_photo', id, photo, date));
        }
        if (!file) return [];
        // The first five characters are the "film:" mark; the rest is built into a path under this
        // service's films.
        return file.startsWith('film:')
          ? [tell('content_video', id, `${call.here}/films/https://${file.slice(5)}`, date)]
          : [tell(kind, id, file, date)];
      });
      // For a message of type image, the text holds the media, so it is passed on as such.
      const dataContentsGroups = [...world.groups.values()].flatMap(({ messages }) =>
        messages
          .filter((message) => message.author === author && message.type === 'image')
          .map(({ id, text, date }) => tell('group', id, text, date)),
      );
      return {
        statusCode: 1,
        dataContentsAll: [...dataContentsContents, ...dataContentsGroups],
        dataContentsContents,
        dataContentsGroups,
      };
    },
  },
};

/** What members write to each other stays between them, unless it has been reported. */
function mayRead({ world }: Call): (item: Item) => boolean {
  // Only reports on private messages count here, so a reported poll 7 doesn't open message 7. The
  // set is built once, and the returned test is then used for every item.
  const reported = reports(world).filter(({ kind }) => kindForStaff(kind) === 'message');
  const ids = new Set(reported.map(({ object }) => object));
  return ({ typeContent, id }) => typeContent !== 'message' || ids.has(id);
}

const readable = (call: Call) => itemsOf(call).filter(mayRead(call));

/**
 * Cuts before showing, so show runs for at most a hundred items however many match.
 */
const show = (items: Item[]) => items.slice(0, MOST).map((item) => item.show());

/**
 * Makes a handler that answers under the given name. It has to be a hoisted declaration, since the
 * feature object above calls it while the module loads.
 */
function listed(name: string, only: (item: Item) => boolean) {
  return (call: Call) => {
    openContents(call.world);
    return { statusCode: 1, [name]: show(readable(call).filter(only)) };
  };
}

/**
 * Each poll must still be found by findItem, as the result is used without a check. The extra
 * fields are spread last and win over those of the item.
 */
const pollsAs = (call: Call, polls: Poll[], more: (poll: Poll) => object) =>
  polls
    .slice(0, MOST)
    .map((poll) => ({ ...findItem(call, 'poll', poll.id)!.show(), ...more(poll) }));

/**
 * Settles content that a word has caught, either on its own route or as the first step of hiding.
 * It counts as open only if the content exists and is still among the caught ones.
 */
function settleCaught(call: Call) {
  const { fields, world } = call;
  const content = world.content(fields.text('typeContent'), fields.number('idContent'));
  const isOpen = !!content && caught(world).has(content);
  // The kind is part of the queue's name, so decisions on two contents with the same number but
  // different kinds don't get mixed up.
  const queue = `caught ${fields.text('typeContent')}`;
  const refusal = decideOnce(call, queue, fields.number('idContent'), isOpen);
  if (content && !refusal) caught(world).delete(content);
  return refusal;
}
