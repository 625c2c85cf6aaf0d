/** Things side by side, each in the middle of its height, this far apart. */
export const inRow = (gap: number) =>
  ({ flexDirection: 'row', alignItems: 'center', gap }) as const;
