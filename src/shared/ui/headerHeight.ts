/** Of every screen's top, below what the phone keeps for itself. */
export const headerHeight = 52;
