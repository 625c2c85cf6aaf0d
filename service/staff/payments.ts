import { DAY, HOUR } from '../time';
import { perWorld } from '../world/perWorld';
import { Luck } from '../world/random';
import type { World } from '../world/world';
import { crowd } from './cases';

/** What somebody has paid for with money, in a store. */
interface Payment {
  id: number;
  member: number;
  /** By which the app knows what it is. */
  type: string;
  product: string;
  platform: 'android' | 'ios';
  /** In cents. */
  price: number;
  date: number;
  /** The member who got it. */
  to: number | null;
  order: string | null;
}

const products: [type: string, name: string, price: number][] = [
  ['premium1', 'Premium 1 mois', 499],
  ['detective1', 'Detective 1 mois', 799],
  ['vip1', 'VIP 1 mois', 1299],
  ['chest3', 'Coffre doré', 999],
  ['gigs1000', '1000 Doro', 199],
];

/** A month of the sample world's purchases, newest first. */
export const payments = perWorld((world): Payment[] => {
  const luck = new Luck(53);
  const buyers = crowd(world);
  const all = Array.from({ length: 30 }, (_, day) =>
    Array.from({ length: luck.between(14, 42) }, (): Payment => {
      const [type, product, price] = luck.pick(products);
      return {
        id: 0,
        member: luck.pick(buyers).id,
        type,
        product,
        platform: luck.chance(0.6) ? 'android' : 'ios',
        price,
        date: Date.now() - day * DAY - luck.between(0, 23) * HOUR,
        to: luck.chance(0.1) ? luck.pick(buyers).id : null,
        order: luck.chance(0.9)
          ? `3391-${luck.between(1000, 9999)}-${luck.between(1e4, 1e5)}`
          : null,
      };
    }),
  ).flat();
  return all
    .sort((one, other) => other.date - one.date)
    .map((payment, place) => ({ ...payment, id: all.length - place }));
});

/** What was earned in a time, in euros, and by how many purchases. */
export function takings(world: World, from: number, to = Date.now()) {
  const paid = payments(world).filter(({ date }) => date > from && date <= to);
  return {
    sum: Math.round(paid.reduce((sum, { price }) => sum + price, 0) / 100),
    count: paid.length,
  };
}

export const euros = (cents: number) => (cents / 100).toFixed(2).replace('.', ',');

/** When a day began in France, so many days ago. */
export function dayBefore(days: number): number {
  const now = new Date(Date.now() - days * DAY);
  const [hour = 0, minute = 0] = now
    .toLocaleTimeString('fr-FR', { timeZone: 'Europe/Paris' })
    .split(':')
    .map(Number);
  return now.getTime() - hour * HOUR - minute * (HOUR / 60);
}
