/*
 * Runs a battle of two camps whose vehicles cross four lanes. Once the introduction is over, one
 * timer refills energy, and a slower one launches for sample players, drives all cars, deals the
 * damage and looks for a loser. Vehicles of phones and of sample players both pass through launch,
 * which checks and charges them. The drivers and lanes are kept for each party in boards, where
 * snapshot finds them.
 */
import type { Car } from '../parties/lanes';
import { Lanes, startOf, strengths } from '../parties/lanes';
import type { Party } from '../parties/party';
import { room } from '../parties/room';
import { anyOf } from '../world/random';

interface Driver {
  idUser: number;
  /**
   * The camp; drivers with the same number are on one side.
   */
  playerNB: number;
  /**
   * At most 10, and spent on vehicles by their strength.
   */
  energy: number;
  life: number;
}

/** Milliseconds in which the app introduces the players, of a step, and until there is more energy. */
const OPENING = 4500;
const STEP = 1500;
const ENERGY = 750;
/** What a vehicle does to a camp, for each of its strength. */
const DAMAGE = 4;

const boards = new WeakMap<Party, { drivers: Driver[]; lanes: Lanes }>();

/** Two camps send vehicles down four lanes; the service drives them and counts what they break. */
export const vovuvorAded = room({
  name: 'vovuvorAded',
  title: 'Vovuvor Aded',
  prefix: 'PYRAMID',
  sizes: [2],
  teamSizes: [4],
  grace: 10_000,
  patience: 10_000,
  relays: ['add_vehicle'],
  /** Sample players send theirs between two steps. */
  move: () => undefined,

  snapshot(party) {
    const { drivers, lanes } = boards.get(party) ?? {};
    const { partyType } = party.start ?? {};
    return {
      ...{ partyStatus: 2, partyID: party.id, players: party.players, partyType },
      ...{ playersInfos: drivers, cars: lanes?.cars },
    };
  },

  begin(party) {
    const { playersInfos, cells } = party.start as { playersInfos: Driver[]; cells: unknown };
    // Ids become numbers, as they are compared strictly with those of senders and players.
    const drivers = playersInfos.map((one) => ({ ...one, idUser: Number(one.idUser) }));
    const lanes = new Lanes();
    boards.set(party, { drivers, lanes });
    const partyID = party.id;
    const tell = (event: string, more: object = {}) => party.tell(event, { partyID, ...more });
    let isOn = false;
    let steps = 0;
    // Phones number their vehicles below.
    let lastId = 100_000_000;
    // A phone whose line has broken sends its vehicle again.
    const known = new Set<number>();

    // Vehicles of sample players bring no id and get the next one above 100 million, out of the
    // way of the phones' numbers.
    function launch(driver: Driver, X: number, vehicleType: number, id = (lastId += 1)) {
      const { idUser, playerNB } = driver;
      const strong = strengths[vehicleType];
      // An unknown type has no strength and is refused, as is a lane other than 0 to 3. With
      // energy 3, a vehicle of strength 4 can't be sent.
      if (!isOn || !strong || strong > driver.energy || ![0, 1, 2, 3].includes(X)) return;
      driver.energy -= strong;
      const car: Car = { id, X, Y: startOf(playerNB), strong, playerNB, vehicleType };
      lanes.cars.push(car);
      const direction = playerNB === 1 ? 'bottom' : 'top';
      tell('add_vehicle', { ...car, direction, idUser });
    }

    function hit(car: Car) {
      const camp = drivers.filter(({ playerNB }) => playerNB !== car.playerNB);
      // Each driver of the camp loses the same: strength 3 takes 12 from everyone's life, down to
      // 0 at the least.
      for (const driver of camp) driver.life = Math.max(0, driver.life - car.strong * DAMAGE);
      tell('hit', { playersInfos: drivers, hittedUserInfo: camp[0] });
    }

    function settle() {
      // A camp has lost when a driver's life is used up or when all of its drivers have left; one
      // of two leaving isn't enough.
      const lost = drivers.find(
        ({ playerNB: camp, life }) =>
          life <= 0 ||
          drivers.every((one) => one.playerNB !== camp || !party.players.includes(one.idUser)),
      );
      if (!lost) return;
      const winners = drivers.filter(({ playerNB }) => playerNB !== lost.playerNB);
      party.won(winners.map(({ idUser }) => idUser));
      tell('end_party', { winnerPlayerNB: lost.playerNB });
      party.timers.end();
    }

    party.timers.after(OPENING, () => {
      isOn = true;
      party.timers.every(ENERGY, () => {
        for (const driver of drivers) driver.energy = Math.min(10, driver.energy + 1);
        tell('energy_add');
      });
      party.timers.every(STEP, () => {
        steps += 1;
        for (const driver of drivers) {
          // A sample player sits out about two steps in five, and launch may still refuse for want
          // of energy.
          if (!party.samples.has(driver.idUser) || Math.random() < 0.4) continue;
          const type = anyOf(Object.keys(strengths))!;
          launch(driver, lanes.laneFor(driver.playerNB), Number(type));
        }
        // Every 8th step, thus every 12 seconds, a car of no camp is put in a free place, if there
        // is one.
        const place = steps % 8 === 0 && anyOf(lanes.free);
        if (place) {
          const strong = anyOf([2, 3, 4, 5])!;
          lanes.cars.push({ id: (lastId += 1), ...place, strong, playerNB: 0 });
        }
        const through = lanes.step();
        // Told after the cars have moved and before the hits, so phones get the new positions
        // first.
        tell('progress_game', { cars: lanes.cars, cells });
        through.forEach(hit);
        settle();
      });
    });

    return {
      add_vehicle({ id, X, vehicleType }, from) {
        const driver = drivers.find(({ idUser }) => idUser === from);
        if (!driver || known.has(Number(id))) return;
        // Noted before launch, so an id counts as used even if launch refuses it.
        known.add(Number(id));
        launch(driver, Number(X), Number(vehicleType), Number(id));
      },
    };
  },
});
