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

export function storyReaction(message: string): string | undefined {
  return (storyReactions as Partial<Record<string, string>>)[message];
}
