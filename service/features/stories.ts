import type { Call, Feature } from '../feature';
import { notAllowed, refuse, unlessSuspended, unreadable } from '../feature';
import { keepFile, keepFilm } from '../medias';
import { showcaseOf, takeOffProfile } from '../records/showcase';
import { canSee, findStory, showStory } from '../records/social';
import { addressOf } from '../records/view';
import { dataOf, recordOf, relayData } from '../relays';
import { mayDeleteOthers } from '../staff/rank';
import { pay } from '../trades';
import { wordsOf } from '../world/create';
import type { Story } from '../world/types';

const PRICE = 700;

/** Stories: posting, watching, answering their polls. */
export const stories: Feature = {
  members: {
    '/app/contents/stories/storiesActions.php?type=addStory': unlessSuspended((call) => {
      const { fields, files, member, world } = call;
      const isFilm = fields.text('mediaType') === 'video';
      const photo = isFilm
        ? files.photo && keepFilm(world, files.photo)
        : keepFile(world, files.photo, 'contents/stories/medias');
      if (!photo) return unreadable();
      const texts = fields.records('dataTexts').map((layer) => ({
        ...layer,
        identify: wordsOf(
          world,
          member.id,
          typeof layer.text === 'string' ? layer.text : '',
        ).mentions.join(','),
      }));
      const [poll] = fields.records('dataPoll');
      const music = fields.record('music');
      const story: Story = {
        id: world.nextId('story'),
        author: member.id,
        date: Date.now(),
        photo,
        fromLibrary: fields.text('fromLibrary') === 'yes',
        muted: fields.flag('isMuted'),
        music: music.id ? { ...music, preview_url: String(music.preview_url ?? '') } : null,
        texts,
        gifs: fields.records('dataGifs'),
        poll: poll
          ? {
              style: poll.style,
              question: String(poll.question ?? ''),
              answers: [String(poll.answer1 ?? ''), String(poll.answer2 ?? '')],
              votes: new Map(),
            }
          : null,
        viewers: new Set(),
      };
      world.stories.push(story);
      const { id, date: dateLastStory } = story;
      const address = addressOf(photo, call);
      return { statusCode: 1, resultReturned: { id, photo: address, dateLastStory, texts } };
    }),

    '/app/contents/stories/storiesActions.php?type=votePollStory'(call) {
      const { fields, member } = call;
      const poll = find(call)?.poll;
      const answer = fields.number('answer');
      if (!poll || ![1, 2].includes(answer)) return gone();
      if (poll.votes.has(member.id)) {
        return refuse(4, 'Tu as déjà répondu', 'You have already answered');
      }
      poll.votes.set(member.id, answer);
      return undefined;
    },

    '/app/contents/stories/storiesActions.php?type=deleteStory'(call) {
      const { member, world } = call;
      const story = find(call);
      if (!story) return gone();
      const isOwn = story.author === member.id;
      if (!isOwn && !mayDeleteOthers(call)) return notAllowed();
      world.stories = world.stories.filter((other) => other !== story);
      // What the team takes away stands nowhere any more.
      if (!isOwn) takeOffProfile(story, call);
      return undefined;
    },

    '/app/contents/stories/storiesActions.php?type=deleteStoryProfile'(call) {
      const { fields, member } = call;
      const showcase = showcaseOf(member, call);
      const others = showcase.highlights.filter(({ id }) => id !== fields.number('idStory'));
      if (others.length === showcase.highlights.length) return gone();
      showcase.highlights = others;
      return undefined;
    },

    '/app/contents/stories/storiesActions.php?type=seeStory'(call) {
      const { fields, member } = call;
      for (const id of fields.list('storiesID')) {
        const story = findStory(call, Number(id));
        if (!story) continue;
        story.viewers.add(member.id);
        member.seenStories.add(story.id);
      }
    },

    '/app/contents/stories/storiesActions.php?type=canShowStorieViews'(call) {
      const story = findOwn(call);
      if (!story) return gone();
      const isPaid = paid.get(story)?.has(call.member.id);
      return { statusCode: 1, canShowViews: Number(!!call.member.grade || !!isPaid) };
    },

    '/app/contents/stories/storiesActions.php?type=buyStoryView'(call) {
      const story = findOwn(call);
      if (!story) return gone();
      const refusal = pay(call, PRICE);
      if (!refusal) paid.set(story, (paid.get(story) ?? new Set()).add(call.member.id));
      return refusal;
    },

    '/app/contents/stories/storiesShow.php?type=getStoriesViews': ({ member, world }) => ({
      statusCode: 1,
      storySessionViews: world.stories
        .filter(({ author }) => author === member.id)
        .map(({ id: idStory, viewers }) => ({
          idStory,
          dataUsers: [...viewers].flatMap((id) => {
            const viewer = world.members.get(id);
            return viewer && viewer !== member && !world.areApart(member, id)
              ? [{ id, pseudo: viewer.pseudo, profile_img: viewer.picture }]
              : [];
          }),
        })),
    }),

    '/app/contents/stories/storiesShow.php?type=showSpecificStory'(call) {
      const story = find(call, 'storyID');
      return story ? { statusCode: 1, dataStories: [flat(story, call)] } : gone();
    },

    '/app/contents/stories/storiesShow.php?type=getStoriesProfileUser': (call) => ({
      statusCode: 1,
      dataStories: everOwn(call).map((story) => flat(story, call)),
    }),

    /** A new highlight, or in the place of `profileStoryID` where it is edited. */
    '/app/contents/stories/storiesActions.php?type=createProfileStory': unlessSuspended((call) => {
      const { fields, files, member, world } = call;
      const chosen = fields.list('storiesSelected').map(Number);
      const own = everOwn(call);
      const stories = chosen.flatMap((id) => own.find((story) => story.id === id) ?? []);
      const { highlights } = showcaseOf(member, call);
      const former = highlights.find(({ id }) => id === fields.number('profileStoryID'));
      if (fields.text('forEditing') === 'true' && !former) return gone();
      const title = fields.words('title');
      if (!stories.length || !title || title.length > 15) {
        return refuse(4, 'Il faut un titre et des stories', 'A title and stories are needed');
      }
      const coverOf = own.find(({ id }) => id === fields.number('coverSelectedID'));
      const picture = fields.flag('isExternalCover')
        ? (keepFile(world, files.coverStory, 'contents/stories/profile/medias_cover') ??
          (former?.isExternalCover ? former.cover : null))
        : null;
      const cover = picture ?? (coverOf ?? stories.at(-1)!).photo;
      const next = { title, cover, isExternalCover: !!picture, stories };
      if (former) Object.assign(former, next);
      else highlights.unshift({ id: world.nextId('highlight'), ...next });
      return undefined;
    }),
  },

  events: {
    /** {idUser, story}: the author's entry in the story bar, with the new story alone. */
    StoryAdd({ payload, from, world, toMember }) {
      const data = recordOf(dataOf(payload));
      const entry = recordOf(data.story);
      const author = world.members.get(from ?? 0);
      if (!author || Number(data.idUser) !== from || Number(entry.id_user) !== from) return;
      const added = Array.isArray(entry.stories) ? entry.stories : [];
      const own = new Set(
        world.stories.filter((story) => story.author === from).map(({ id }) => id),
      );
      if (!added.every((each) => own.has(Number(recordOf(recordOf(each).story).id)))) return;
      const story = { ...entry, pseudo: author.pseudo, profile_img: author.picture };
      for (const member of world.members.values()) {
        const isShown =
          member !== author && !world.areApart(member, from) && canSee(from, { world, member });
        if (isShown) toMember(member.id, 'StoryAdd', { idUser: from, story });
      }
    },

    /** Only what has been voted. */
    StoryAddPollVote(event) {
      const { storyID, answer } = recordOf(dataOf(event.payload));
      const story = event.world.stories.find(({ id }) => id === Number(storyID));
      if (story?.poll?.votes.get(event.from ?? 0) === answer) relayData(event);
    },

    StoryDelete: relayData,
  },
};

/** A member's own stories: those of the day, and those that stay on their profile. */
function everOwn(call: Call): Story[] {
  const { member, world } = call;
  const kept = showcaseOf(member, call).highlights.flatMap(({ stories }) => stories);
  const current = world.stories.filter(({ author }) => author === member.id);
  return [...new Set([...kept, ...current])].sort(
    (one, other) => other.date - one.date || other.id - one.id,
  );
}

/** Who paid to see the viewers of a story of theirs. */
const paid = new WeakMap<Story, Set<number>>();

const find = (call: Call, field = 'idStory') => findStory(call, call.fields.number(field));

function findOwn(call: Call): Story | undefined {
  const story = find(call);
  return story?.author === call.member.id ? story : undefined;
}

/** One story alone carries its author. */
function flat(story: Story, call: Call) {
  const { pseudo, picture } = call.world.person(story.author);
  return { ...showStory(story, call), pseudo, profile_img: picture };
}

const gone = () => refuse(404, 'La story n’est plus disponible', 'This story is gone');
