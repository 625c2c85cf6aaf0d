/** What a comment or an answer can be met with. The service knows them by number, from 1. */
export const reactions = ['❤️', '😍', '👎', '😂', '😡', '😢', '😮', '😏', '🖕'];

/** Answers to a story that need no words, by what the service calls them. */
export const storyReactions = {
  '{timide}': '🙈',
  '{content}': '😄',
  '{amoureux}': '😍',
  '{triste}': '😢',
  '{fire}': '🔥',
  '{like}': '❤️',
};

const known = new Map(Object.entries(storyReactions));

export const storyReaction = (message: string): string | undefined => known.get(message);
