/**
 * Pictures made on the spot: an emoji before a coloured ground. Their file names carry the emoji, so
 * that any record can have a picture without a file being there.
 */

/** "🍕" becomes "1f355.svg". */
export function emojiFile(emoji: string): string {
  return `${[...emoji].map((sign) => sign.codePointAt(0)!.toString(16)).join('-')}.svg`;
}

/** The emoji of such a name, undefined for any other file and for any other signs. */
export function emojiOf(file: string): string | undefined {
  const codes = /^(?:image-)?([0-9a-f]{2,5}(?:-[0-9a-f]{2,5}){0,15})\.svg$/.exec(file)?.[1];
  if (!codes) return undefined;
  const signs = String.fromCodePoint(...codes.split('-').map((code) => parseInt(code, 16)));
  return /^\p{RGI_Emoji}$/v.test(signs) ? signs : undefined;
}

const grounds = [
  ['#ffd3e1', '#ff7aa8'],
  ['#d9d2ff', '#7c6bff'],
  ['#c9f5e6', '#3cc2a3'],
  ['#ffe7b3', '#ff9f5c'],
  ['#cdeaff', '#4aa8f0'],
  ['#5b2a9d', '#f0569a'],
];

const svg = (width: number, height: number, body: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width * 4}" height="${height * 4}">${body}</svg>`;

const sign = (emoji: string, x: number, y: number, size: number) =>
  `<text x="${x}" y="${y}" font-size="${size}" text-anchor="middle" dominant-baseline="central">${asText(emoji)}</text>`;

/** Each sign by its number, so that none can be markup. */
const asText = (signs: string) => [...signs].map((sign) => `&#${sign.codePointAt(0)};`).join('');

const gradient = ([from, to]: readonly string[]) =>
  `<defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>`;

export function drawScene(emoji: string): string {
  const ground = grounds[emoji.codePointAt(0)! % grounds.length]!;
  return svg(
    120,
    150,
    `${gradient(ground)}<rect width="120" height="150" fill="url(#g)"/>` +
      '<circle cx="104" cy="18" r="40" fill="#fff" opacity=".14"/><circle cx="8" cy="138" r="34" fill="#fff" opacity=".12"/>' +
      sign(emoji, 60, 78, 56),
  );
}

/** A ring whose colours turn around the face that lies on it. */
export function drawMovingRing(file: string): string {
  const colors = /lagon/.test(file)
    ? ['#00d2ff', '#7f5bff', '#2bf5c0']
    : /braise/.test(file)
      ? ['#ff2d55', '#ffb300', '#ff5fa2']
      : ['#ff5fa2', '#7f5bff', '#ffd200'];
  const stops = colors.map((color, index) => `<stop offset="${index / 2}" stop-color="${color}"/>`);
  return svg(
    100,
    100,
    `<defs><linearGradient id="g" x2="1" y2="1">${stops.join('')}</linearGradient></defs><circle cx="50" cy="50" r="49" fill="url(#g)"><animateTransform attributeName="transform" type="rotate" from="0 50 50" to="360 50 50" dur="3s" repeatCount="indefinite"/></circle>`,
  );
}
