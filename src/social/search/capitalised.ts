/** "saint-denis" as "Saint-denis"; a letter may take two places in the text. */
export function capitalised(text: string): string {
  const [first = '', ...rest] = text;
  return first.toUpperCase() + rest.join('');
}
