import type { Moment } from '../basics/freshness';
import { thisMoment } from '../basics/freshness';
import { safeGif } from '../net/medias';
import type { Read, Shape } from '../net/shapes';
import {
  changed,
  flag,
  id,
  json,
  list,
  number,
  oneOf,
  orNull,
  read,
  record,
  text,
} from '../net/shapes';
import type { Id } from './ids';
import { sameId } from './ids';
import { DataSong } from './records';
import { defineSlice } from './slice';

interface StoriesState {
  /** The members with current stories, in the order of the story bar. */
  dataStories: UserStories[];
  /** What has happened to them last: news that were asked for before don't know of it. */
  changes: readonly { at: Moment; change: Change }[];
  storiesViewed: StoriesSeen[];
}
type Change = (stories: UserStories[]) => UserStories[];

const layer = {
  id: number,
  hidden: flag,
  /** Where a finger left the layer, in points from its resting place. */
  style: orNull(record({ x: number, y: number, scale: number })),
};

const StoryText = record({
  ...layer,
  text,
  color: text,
  backgroundColorText: flag,
  shadowColor: flag,
  textAlignItem: oneOf(['center', 'left'], 'center'),
  /** Ids of the members mentioned, in order, joined by commas. */
  identify: text,
});
type StoryText = Read<typeof StoryText>;

const StoryGif = record({ ...layer, src: changed(text, safeGif) });
type StoryGif = Read<typeof StoryGif>;

const StoryPoll = record({
  ...layer,
  question: text,
  answer1: text,
  answer2: text,
  nbVoteAnswer1: number,
  nbVoteAnswer2: number,
  usersIDVoted: list(id),
});
type StoryPoll = Read<typeof StoryPoll>;

export const Story = record({
  id,
  idUser: id,
  profileImg: text,
  date: text,
  /** A picture's file, or the address of a video's folder. */
  photo: text,
  fromLibrary: read((value) => value === 'yes', false),
  muted: flag,
  music: orNull(json(DataSong)),
  texts: list(StoryText),
  gifs: list(StoryGif),
  poll: list(StoryPoll),
});
export type Story = Read<typeof Story>;

/** One member with current stories. */
export const UserStories = record({
  id_user: id,
  pseudo: text,
  profile_img: text,
  /** Sorts the bar, latest first. */
  dateLastStory: text,
  /** The story to show first. */
  activeIndex: number,
  /** Oldest first. */
  stories: list(record({ profileImg: text, pseudo: text, story: Story })),
});
export type UserStories = Read<typeof UserStories>;

const Flat = record({ ...Story.entries, pseudo: text, profile_img: text });

/** One story and its author. */
export type LoneStory = Read<typeof Flat>;

/** It comes by itself, or as its author stands in the bar. */
export const LoneStory: Shape<LoneStory> = (value) => {
  const author = UserStories(value);
  const [first] = author?.stories ?? [];
  return author && first
    ? { ...first.story, pseudo: author.pseudo, profile_img: author.profile_img }
    : Flat(value);
};

/** One story, with who has published it, as long as the service has it. */
export const storyOf = (storyID: Id) => ({
  path: '/app/contents/stories/storiesShow.php',
  fields: { type: 'showSpecificStory', storyID },
  shape: record({ dataStories: list(LoneStory) }),
});

/** Stories that a member keeps on their profile. */
export const Highlight = record({
  id,
  id_user: id,
  title: text,
  /** What a story shows, or a file of its own. */
  cover: text,
  isExternalCover: flag,
  activeIndex: number,
  stories: UserStories.entries.stories,
});
export type Highlight = Read<typeof Highlight>;

/** Dates come as digits or as year, month and day: of two texts the longer one is the greater. */
export function latestFirst(one: UserStories, other: UserStories): number {
  const [date, than] = [other.dateLastStory, one.dateLastStory];
  return date.length - than.length || (date > than ? 1 : -1);
}

export const StoriesSeen = record({ idUserStory: id, stories: list(id) });
export type StoriesSeen = Read<typeof StoriesSeen>;

interface StoryVote {
  idUserStory: Id;
  storyID: Id;
  idUser: Id;
  answer: number;
}

const initial = (): StoriesState => ({
  dataStories: [],
  changes: [],
  storiesViewed: [],
});

export const storiesReducer = defineSlice(
  initial,
  { SET_STORIES_VIEWED: 'storiesViewed' },
  {
    SET_USERS_STORIES: (
      state,
      { value, askedAt = thisMoment() }: { value: UserStories[]; askedAt?: Moment },
    ): StoriesState => ({
      ...state,
      dataStories: state.changes
        .filter(({ at }) => at > askedAt)
        .reduce((stories, { change }) => change(stories), value),
    }),
    /** `value` brings its author's new story; the author moves to the front. */
    ADD_USER_STORY: (state, { value }: { value: UserStories }) =>
      happens(state, (stories) => withStory(stories, value)),
    DELETE_USER_STORIE: (state, { value: { id, id_user } }: { value: { id: Id; id_user: Id } }) =>
      happens(state, (stories) =>
        stories
          .map((entry) =>
            sameId(entry.id_user, id_user)
              ? { ...entry, stories: entry.stories.filter(({ story }) => !sameId(story.id, id)) }
              : entry,
          )
          .filter((entry) => entry.stories.length > 0),
      ),
    ADD_USER_VOTE_POLL_STORY: (state, { value }: { value: StoryVote }) =>
      happens(state, (stories) =>
        stories.map((entry) =>
          sameId(entry.id_user, value.idUserStory)
            ? {
                ...entry,
                stories: entry.stories.map((each) =>
                  sameId(each.story.id, value.storyID)
                    ? { ...each, story: voted(each.story, value) }
                    : each,
                ),
              }
            : entry,
        ),
      ),
    ADD_STORY_VIEWED: (state, { value }: { value: { idUser: Id; idStory: Id } }): StoriesState => {
      const idUserStory = String(value.idUser);
      const idStory = String(value.idStory);
      const seen = state.storiesViewed.find((entry) => entry.idUserStory === idUserStory);
      if (!seen) {
        const entry = { idUserStory, stories: [idStory] };
        return { ...state, storiesViewed: [...state.storiesViewed, entry] };
      }
      if (seen.stories.includes(idStory)) return state;
      return {
        ...state,
        storiesViewed: state.storiesViewed.map((entry) =>
          entry === seen ? { ...entry, stories: [...entry.stories, idStory] } : entry,
        ),
      };
    },
  },
);

/** Of more than these no answer that is still on its way can know nothing. */
const most = 50;

function happens(state: StoriesState, change: Change): StoriesState {
  const changes = [...state.changes, { at: thisMoment(), change }].slice(-most);
  return { ...state, changes, dataStories: change(state.dataStories) };
}

function withStory(all: UserStories[], value: UserStories): UserStories[] {
  const author = all.find((entry) => entry.id_user === value.id_user);
  const known = new Set(author?.stories.map(({ story }) => story.id));
  const stories = value.stories.filter(({ story }) => !known.has(story.id));
  if (stories.length === 0) return all;
  const { dateLastStory } = value;
  const entry = author
    ? { ...author, dateLastStory, stories: [...author.stories, ...stories] }
    : value;
  return [entry, ...all.filter((other) => other !== author)];
}

function voted(story: Story, { idUser, answer }: StoryVote): Story {
  const [poll, ...others] = story.poll;
  if (!poll || poll.usersIDVoted.includes(String(idUser))) return story;
  const counted = {
    ...poll,
    usersIDVoted: [...poll.usersIDVoted, String(idUser)],
    nbVoteAnswer1: poll.nbVoteAnswer1 + (answer === 1 ? 1 : 0),
    nbVoteAnswer2: poll.nbVoteAnswer2 + (answer === 2 ? 1 : 0),
  };
  return { ...story, poll: [counted, ...others] };
}
