import type { Member } from './types';

/** From their eighteenth birthday on. Who hasn't told their age isn't taken for one. */
export function isAdult({ birthDate }: Member): boolean {
  if (!birthDate) return false;
  const comesOfAge = `${Number(birthDate.slice(0, 4)) + 18}${birthDate.slice(4)}`;
  return comesOfAge <= new Date().toISOString().slice(0, 10);
}
