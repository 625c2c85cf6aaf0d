/*
 * Turns a form into a new content and puts it in the world. `make` checks the fields, keeps the
 * media and returns either the content or a refusal; the create route then spends the colour, ties
 * the content to its thread, stores it and counts it for its author. Telling the mentioned members
 * is a separate request, sent with the id of a content that already exists.
 */
import type { Call, Feature } from '../feature';
import { refuse, unlessSuspended, unreadable } from '../feature';
import type { SentFile } from '../fields';
import { keepFile, keepFilm } from '../medias';
import { showContent } from '../records/contents';
import { catchWord } from '../staff/contents';
import { DAY } from '../time';
import { barEmojis, emojiPacks } from '../world/catalogues';
import { newPost } from '../world/create';
import type { Content } from '../world/types';

/**
 * In days. A key that isn't here means a poll without an end.
 */
const days = new Map([
  ['day', 1],
  ['week', 7],
  ['month', 30],
]);

/** Writing a content. */
export const publishing: Feature = {
  members: {
    '/app/contents/contentCreate.php': unlessSuspended((call) => {
      const { fields, member, world } = call;
      const made = make(call);
      // Content and refusal come back through the same value, told apart by `statusCode`. Leaving
      // here means a refused content uses up no colour.
      if ('statusCode' in made) return made;
      const color = fields.number('colorContent');
      if (color) {
        // Colours are held as a number of uses left. The last use removes the key instead of
        // leaving a 0 behind.
        const uses = member.colors.get(color) ?? 0;
        if (!uses) return refuse(5, 'Tu n’as plus cette couleur', 'You no longer own this colour');
        if (uses > 1) member.colors.set(color, uses - 1);
        else member.colors.delete(color);
      }
      const parent = world.content(fields.text('threadContentType'), fields.number('threadParent'));
      Object.assign(made, {
        color,
        isPrivate: !made.anonymous && fields.flag('privateContent'),
        // What is signed and what isn't never stand in one thread: it would tell who wrote the other.
        parent: parent?.author === member.id && parent.anonymous === made.anonymous ? parent : null,
      });
      // Put at the front because the list runs from newest to oldest; profile pages rely on that
      // order.
      world.contents.unshift(made);
      catchWord(world, made);
      member.gigs += 1;
      return { statusCode: 1, contentCreated: [showContent(made, call)] };
    }),

    '/app/contents/contentCreatedNotif.php'({ fields, member, world }) {
      const content = world.content(fields.text('type'), fields.number('idContent'));
      // An anonymous content notifies nobody, since the notification carries its author's id.
      if (!content || content.author !== member.id || content.anonymous) return;
      const type = `${content.kind}_identify`;
      for (const to of content.mentions) {
        world.notify({ to, from: member.id, type, about: content });
      }
    },

    '/app/retrieve_various_infos.php?getUserOpinionEmojisPack': ({ member }) => ({
      statusCode: 1,
      userOpinionEmojisPack: member.emojiPacks.map(String),
    }),
  },
};

type Refused = ReturnType<typeof refuse>;

function make(call: Call): Content | Refused {
  const { fields, files, member, world } = call;
  const text = fields.words('question').trim();
  const kind = fields.text('typeContent');
  const anonymous = fields.flag('anonymous');
  // Null means no file came, which is fine; undefined means one came and couldn't be read, which
  // ends the attempt. The strict comparison keeps the two apart.
  const file = keepMedia(call, files.mediaContent);
  if (file === undefined) return unreadable();

  if (kind === 'poll') {
    // Blank answers are dropped and the rest close up: with fields 1 and 3 filled in, the poll has
    // two answers, numbered 1 and 2. `moreVotes` is made from the same list, to keep one count per
    // answer.
    const answers = [1, 2, 3, 4, 5, 6]
      .map((number) => fields.words(`answer${number}`).trim())
      .filter(Boolean);
    if (!text || answers.length < 2) return incomplete();
    const length = days.get(fields.text('limitContent'));
    return {
      ...newPost(world, kind, member.id, text, anonymous),
      kind,
      file,
      answers,
      votes: new Map(),
      moreVotes: answers.map(() => 0),
      ends: length ? Date.now() + length * DAY : null,
      isTop: false,
    };
  }

  if (kind === 'poll_photos') {
    // A count that is missing or 0 falls back to two photos. Those that can't be kept are filtered
    // out, and fewer than two left makes the form incomplete.
    const photos = [1, 2, 3, 4]
      .slice(0, fields.number('nbPhotosChoosen') || 2)
      .map((number) =>
        keepFile(world, files[`photo${number}`], 'contents/polls_photos/poll_photos_media'),
      )
      .filter((photo) => photo !== null);
    if (!text || photos.length < 2) return incomplete();
    return {
      ...newPost(world, kind, member.id, text, anonymous),
      kind,
      photos,
      votes: new Map(),
      moreVotes: photos.map(() => 0),
    };
  }

  // A bare question is a post like any other.
  const chosen = fields.number('selectedEmojiPack');
  const hasBar = fields.number('emojiReactType') === 1;
  // With a bar, `chosen` numbers the bar and each pack covers two of them: bars 1 and 2 belong to
  // pack 1, bars 3 and 4 to pack 2. Without one it is the pack itself. Pack 0 needs no owning.
  const pack = hasBar ? Math.ceil(chosen / 2) : chosen;
  if (pack && !member.emojiPacks.includes(pack)) {
    return refuse(5, 'Tu ne possèdes pas ce pack emoji', 'You don’t own this emoji pack');
  }
  const gif = /^https?:\/\//.test(fields.text('gif')) ? fields.text('gif') : null;
  const audio = keepFile(world, files.audio, 'contents/opinions/opinions_audio');
  if (files.audio && !audio) return unreadable();
  // Any one of text, file, gif or recording is enough here, unlike the polls, which need a text.
  if (!text && !file && !gif && !audio) return incomplete();
  return {
    ...newPost(world, 'opinion', member.id, text, anonymous),
    kind: 'opinion',
    file,
    audio,
    gif,
    pack: hasBar || !emojiPacks[pack] ? 0 : pack,
    bar: hasBar ? barEmojis[chosen] || '👍' : null,
    votes: new Map(),
    moreVotes: [0, 0],
  };
}

/** The picture or film; null when none came, undefined when it can't be read. */
function keepMedia({ world }: Call, file?: SentFile): string | null | undefined {
  // The kind of media is read from the start of the name `keepFile` gives. A film goes on to
  // `keepFilm`, whose null becomes undefined so that the caller sees a failure and not a missing
  // file.
  if (!file) return null;
  const name = keepFile(world, file, 'contents/polls/polls_media');
  if (name?.startsWith('image')) return name;
  return name?.startsWith('video') ? (keepFilm(world, file) ?? undefined) : undefined;
}

const incomplete = () =>
  refuse(3, 'Merci de remplir tous les champs', 'Please fill in every field');
