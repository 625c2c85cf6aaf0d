/** A content and the first comments on it; the one that `IDToShow` names comes forward. */
export const contentPage = (type: string, id: string, IDToShow: string | number = 0) => ({
  path: '/app/contents/showContent.php',
  fields: { type, id, limitNBComment: 0, IDToShow },
  bare: true,
});
