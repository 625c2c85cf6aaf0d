import type { Read } from '../shared/net/shapes';
import { id, list, record, text } from '../shared/net/shapes';
import type { Highlight, UserStories } from '../shared/state/stories';

const Viewer = record({ id, pseudo: text, profile_img: text });
export type Viewer = Read<typeof Viewer>;

/** Who has seen one of the member's own stories. */
const Views = record({ idStory: id, dataUsers: list(Viewer) });
export type Views = Read<typeof Views>;

export const AllViews = record({ storySessionViews: list(Views) });

/** The stories of a member, or some that they keep on their profile. */
export type StoryPage = UserStories | (Highlight & Pick<UserStories, 'pseudo'>);
