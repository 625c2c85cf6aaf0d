/** What stands in the search field, and what the tab shows for it. */
export interface Asked {
  text: string;
  /** The field is in use. */
  focused: boolean;
  /** The results of the text are shown. */
  searched: boolean;
  /** The page of the results. */
  page: number;
}

export const nothingAsked: Asked = { text: '', focused: false, searched: false, page: 0 };

/** The pages of the results; the first holds the best of everything. */
export const [userPage, contentPage, tagPage] = [1, 2, 3];

/** A search begins by itself with the third letter. */
export function typed(text: string, { page }: Asked): Asked {
  const words = text.trim();
  return { text, focused: true, searched: words.length > 2, page: pageFor(words, page) };
}

/** Asked for by the member, a single letter is searched too. */
export function submitted(text: string, { page }: Asked): Asked {
  const words = text.trim();
  if (!words) return nothingAsked;
  return { text, focused: false, searched: true, page: pageFor(words, page) };
}

/** The page stays from one search to the next, but a lone hashtag is looked for among hashtags. */
function pageFor(words: string, page: number): number {
  if (!words) return 0;
  return /^#\S+$/.test(words) ? tagPage : page;
}
