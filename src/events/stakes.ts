/** Why what was typed can't be staked. */
export type BadStake = 'empty' | 'notWhole' | 'tooMuch';

/** What a member has typed as the number of Doro to stake; never more than they have. */
export function readStake(typed: string, most: number): number | BadStake {
  const text = typed.replace(/\s/g, '');
  if (!text || /^0+$/.test(text)) return 'empty';
  if (!/^\d+$/.test(text)) return 'notWhole';
  const stake = Number(text);
  return stake > most ? 'tooMuch' : stake;
}
