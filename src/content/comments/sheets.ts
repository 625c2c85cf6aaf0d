/** The sheets of this folder, and what they are opened with. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface CommentsSheets {}

export const commentsSheets = {};
