import type { Shape } from '../shared/net/shapes';
import { changed, text } from '../shared/net/shapes';
import { DataContent } from '../shared/state/records';

/** A content and the first comments on it; the one that `IDToShow` names comes forward. */
export const contentPage = (type: string, id: string, IDToShow: string | number = 0) => ({
  path: '/app/contents/showContent.php',
  fields: { type, id, limitNBComment: 0, IDToShow },
  bare: true,
});

/** On a content's own page, and in what leads there, the service calls posts by another name. */
export const kindOnPage = (type: string) => (type === 'likeornot' ? 'opinion' : type);
export const KindOnPage = changed(text, kindOnPage);

/** The content itself, as its page tells of it. */
export const PageContent: Shape<DataContent> = (value) => {
  const { typeContent } = (value ?? {}) as { typeContent?: unknown };
  return DataContent({ ...(value as object), typeContent: KindOnPage(typeContent) });
};
