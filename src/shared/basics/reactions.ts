/** What a comment or an answer can be met with. The service knows them by number, from 1. */
export const reactions = ['❤️', '😍', '👎', '😂', '😡', '😢', '😮', '😏', '🖕'];
