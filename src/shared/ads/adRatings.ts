/** The most that ads may show, by the number that the service gives a member (`typeAD`). */
export const adRatings = ['MA', 'T', 'PG', 'G'] as const;
