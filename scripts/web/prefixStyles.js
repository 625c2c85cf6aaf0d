/** In the place of React Native's own for the web, which also thinks of browsers long gone. */
const stillPrefixed = [
  'userSelect',
  'backdropFilter',
  'maskImage',
  'hyphens',
  'boxDecorationBreak',
  'textSizeAdjust',
];

export default function prefixStyles(style) {
  for (const name of stillPrefixed) {
    if (name in style) {
      style = { [`Webkit${name[0].toUpperCase()}${name.slice(1)}`]: style[name], ...style };
    }
  }
  return style;
}
