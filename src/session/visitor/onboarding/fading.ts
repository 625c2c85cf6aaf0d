const room = 32;

/** For what scrolls above the buttons: it fades out there. Leave `fadingRoom` free at its end. */
export const fading = {
  fadingEdgeLength: { start: 0, end: room },
  // Phones don't know it, browsers not the other.
  style: { maskImage: `linear-gradient(#000 calc(100% - ${room}px), transparent)` } as object,
};
export const fadingRoom = { paddingBottom: room };
