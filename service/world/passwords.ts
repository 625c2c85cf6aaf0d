import { createHash, randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';

const hash = (password: string, salt: Buffer) => scryptSync(password, salt, 32, { N: 4096 });

/** What is kept of a password. */
export function keepPassword(password: string): string {
  const salt = randomBytes(16);
  return `${salt.toString('hex')}:${hash(password, salt).toString('hex')}`;
}

export function isPassword(password: string, kept: string): boolean {
  const [salt = '', expected = ''] = kept.split(':');
  return timingSafeEqual(hash(password, Buffer.from(salt, 'hex')), Buffer.from(expected, 'hex'));
}

/** What is kept of a token. It is long and drawn by lot: nobody guesses it. */
export const keepToken = (token: unknown): string =>
  createHash('sha256').update(String(token)).digest('hex');
