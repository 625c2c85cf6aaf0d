/** On a tablet rows stand in a column. */
export const widest = 600;

/** For what a page scrolls. */
export const column = { width: '100%', maxWidth: widest, alignSelf: 'center' } as const;
