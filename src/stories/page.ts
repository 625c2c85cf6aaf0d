/**
 * Every story stands on a page of this size, in points. A screen shows the page as large as it can:
 * so a text lies over the same face on all of them, and breaks into the same lines.
 */
export const page = { width: 390, height: 760 };
