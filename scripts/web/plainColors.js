/** In the place of React Native's own for the web, which reads each colour: browsers know them all. */
export default (color, opacity = 1) =>
  color == null || opacity === 1
    ? (color ?? undefined)
    : `color-mix(in srgb, ${color} ${opacity * 100}%, transparent)`;
