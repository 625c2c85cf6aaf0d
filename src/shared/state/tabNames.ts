/** The tabs in the order in which the bar draws them. */
export const tabNames = ['Home', 'Search', 'Messages', 'TovreGame', 'UserMenu'] as const;

export type TabName = (typeof tabNames)[number];
