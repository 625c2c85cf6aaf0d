import type { Read } from '../../shared/net/shapes';
import { list, record, text, twofold, changed } from '../../shared/net/shapes';
import { Story } from '../../shared/state/stories';

const Author = record({ pseudo: text, profile_img: text });

/** One of the member's own stories; alone it carries its author. */
const OwnStory = changed(twofold(Story, Author), ([story, author]) => ({ ...story, ...author }));
export type OwnStory = Read<typeof OwnStory>;

export const OwnStories = record({ dataStories: list(OwnStory) });

export const longestTitle = 15;
