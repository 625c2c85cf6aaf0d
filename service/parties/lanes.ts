import { anyOf } from '../world/random';

/** What drives or lies on a lane. */
export interface Car {
  id: number;
  /** The lane, 0 to 3, and the row, 0 to 14; at -1 or 15 it has left the board. */
  X: number;
  Y: number;
  strong: number;
  /** Its camp; 0 for a bomb, which belongs to nobody. */
  playerNB: number;
  vehicleType?: number;
  /** It meets an enemy: both fight in the next step. */
  inColision?: boolean;
  collided?: number;
  /** It waits behind another. */
  stucked?: boolean;
}

/** By the type of a vehicle; it costs as much energy. */
export const strengths: Record<number, number> = { 1: 1, 2: 2, 3: 4, 4: 6, 5: 8, 6: 10 };

const lanes = [0, 1, 2, 3];
/** Rows that a vehicle drives in a step. */
const SPEED = 2;

/** Where a camp's vehicles enter, and which way they drive. */
export const startOf = (playerNB: number) => (playerNB === 1 ? 1 : 13);
const aheadOf = ({ playerNB }: Car) => [0, 1, -1][playerNB]!;
const hasLeft = ({ Y }: Car) => Y < 0 || Y > 14;

/** A vehicle has something right before it. */
function meets(car: Car, other: Car): boolean {
  const far = (other.Y - car.Y) * aheadOf(car);
  return car !== other && car.X === other.X && aheadOf(car) !== 0 && far >= 0 && far <= 1;
}

/** Four lanes between two camps. */
export class Lanes {
  cars: Car[] = [];

  /** One step for all; returns the vehicles that have reached the other camp. */
  step(): Car[] {
    this.#fight();
    const before = new Map(this.cars.map((car) => [car, car.Y]));
    for (let row = 0; row < SPEED; row += 1) this.#drive();
    for (const car of this.cars) {
      car.collided = Number(car.inColision);
      car.stucked = !car.inColision && !!car.playerNB && before.get(car) === car.Y;
    }
    return this.cars.filter(hasLeft);
  }

  /** Both lose what the weaker one had. */
  #fight(): void {
    const fighting = this.cars.filter(({ inColision }) => inColision);
    for (const car of fighting) {
      for (const other of fighting) {
        if (car.playerNB === other.playerNB || !meets(car, other)) continue;
        const lost = Math.min(car.strong, other.strong);
        car.strong -= lost;
        other.strong -= lost;
      }
    }
    this.cars = this.cars.filter((car) => car.strong > 0 && !hasLeft(car));
    for (const car of this.cars) car.inColision = false;
  }

  /** Whoever is ahead goes first. */
  #drive(): void {
    const far = (car: Car) => car.Y * aheadOf(car);
    for (const car of this.cars.toSorted((one, other) => far(other) - far(one))) {
      const enemies = this.cars.filter(
        (other) => other.playerNB !== car.playerNB && meets(car, other),
      );
      for (const one of enemies) one.inColision = car.inColision = true;
      const next = car.Y + aheadOf(car);
      const isFree = this.cars.every(
        ({ X, Y, playerNB }) => X !== car.X || Y !== next || playerNB !== car.playerNB,
      );
      if (!car.inColision && isFree && !hasLeft(car)) car.Y = next;
    }
  }

  /** Where a bomb may appear. */
  get free(): { X: number; Y: number }[] {
    return lanes
      .filter((lane) => this.cars.every(({ X, playerNB }) => X !== lane || playerNB))
      .flatMap((X) => [5, 6, 7, 8, 9].map((Y) => ({ X, Y })))
      .filter(({ X, Y }) => this.cars.every((car) => car.X !== X || Math.abs(car.Y - Y) > 2));
  }

  /** Which lane a sample player thinks of: the one where enemies come through, or the one where nobody is. */
  laneFor(camp: number): number {
    const threat = (lane: number) =>
      this.cars
        .filter(({ X, playerNB }) => X === lane && playerNB)
        .reduce((sum, car) => sum + (car.playerNB === camp ? -car.strong : car.strong), 0);
    const worst = lanes.toSorted((one, other) => threat(other) - threat(one))[0]!;
    return threat(worst) > 0 && Math.random() < 0.7 ? worst : anyOf(lanes)!;
  }
}
