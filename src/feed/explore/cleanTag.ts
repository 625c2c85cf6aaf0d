/** A hashtag without its "#", spaces and punctuation, as the service knows it. */
export function cleanTag(text: string): string {
  return text.replace(/["'`~!@#$%^&(){}[\]_=:;,.<>+/?\s-]/g, '');
}
