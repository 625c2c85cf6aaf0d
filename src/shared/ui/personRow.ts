import { inRow } from './inRow';
/** Of a member in a list, and of what holds their place until they come. */
export const personRow = { ...inRow(12), height: 66, paddingHorizontal: 16 } as const;
