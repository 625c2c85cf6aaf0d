export const window = { width: 390, height: 844, scale: 3, fontScale: 1 };

/** Nothing is laid out: whatever asks is as high as a card. */
export const layout = { x: 0, y: 0, width: window.width, height: 340 };
