/*
 * Runs an arena game in which fighters walk, shoot and pick up bonuses, all judged by the service.
 * Arena holds the field and its rules, while begin holds the clock and the events sent to phones.
 * Every step, sample players decide, everybody walks, thunder and shields are worked out, and
 * settle checks whether the round or the party is over. The flag isOn is false during the
 * introduction and between rounds. Calls from phones and from sample players end in the same
 * attack and use.
 */
import type { Party } from '../parties/party';
import { room } from '../parties/room';
import { anyOf } from '../world/random';

interface Fighter {
  idUser: number;
  /**
   * The camp: fighters with the same number are teammates and can't hit each other.
   */
  playerNB: number;
  /**
   * Lives last for the whole party, whereas dead counts for the round and is worked out again by
   * Arena.again.
   */
  lives: number;
  pistolRange: number;
  dead: number;
  X: number;
  Y: number;
  direction: Direction;
  xInitial: number;
  yInitial: number;
  directionInitial: Direction;
  /**
   * 1 while the shield is up, 0 otherwise.
   */
  shieldUsed: number;
  killedBy?: number;
}
interface Cell {
  /**
   * Anything in here blocks both walking and shots.
   */
  contains: string[];
  bonus: string | null;
  shoot?: number;
  color?: string;
  /**
   * The id of whoever called the thunder, as long as it lies on this cell.
   */
  thunder?: number;
}
type Direction = keyof typeof ahead;

/**
 * Steps as [x, y]. Y grows downwards, so top is -1.
 */
const ahead = { top: [0, -1], bottom: [0, 1], left: [-1, 0], right: [1, 0] } as const;
const directions = Object.keys(ahead) as Direction[];
const colors = ['black', 'blue', 'rgb(105, 206, 0)', 'orange', 'rgb(233, 0, 216)', 'red'];

/** Milliseconds in which the app introduces the players, of a step, and between two shots. */
const OPENING = 4500;
const STEP = 350;
const RELOAD = 1400;

/** The field as the service keeps it: who stands where, and what lies there. */
class Arena {
  /**
   * Shield is the milliseconds left, thunder a count, and shot the time of the last shot. Bags
   * outlast a round, as again doesn't touch them.
   */
  readonly bags = new Map<number, { shield: number; thunder: number; shot: number }>();

  constructor(
    readonly fighters: Fighter[],
    readonly cells: Cell[][],
  ) {}

  bagOf(id: number) {
    const bag = this.bags.get(id) ?? { shield: 0, thunder: 0, shot: 0 };
    this.bags.set(id, bag);
    return bag;
  }

  /**
   * Rows come first, so it is cells[y][x]. Outside the field this gives undefined, which isFree
   * treats as blocked.
   */
  at = (x: number, y: number) => this.cells[y]?.[x];
  isFree = (x: number, y: number) => !!this.at(x, y) && !this.at(x, y)!.contains.length;
  /**
   * Worked out on each read, so a fighter who was just hit is missing from the next one.
   */
  get alive() {
    return this.fighters.filter(({ dead }) => !dead);
  }
  find = (id: number) => this.alive.find(({ idUser }) => idUser === id);

  /** The cells that a shot crosses, the shooter's own first. */
  line({ X, Y, pistolRange }: Fighter, direction: Direction): [number, number][] {
    const [right, down] = ahead[direction];
    const line: [number, number][] = [[X, Y]];
    // From [3, 3] to the right with range 2 this gives [3, 3], [4, 3] and [5, 3]; a wall at [5, 3]
    // ends it after [4, 3].
    for (let far = 1; far <= pistolRange; far += 1) {
      const [x, y] = [X + right * far, Y + down * far];
      if (!this.isFree(x, y)) break;
      line.push([x, y]);
    }
    return line;
  }

  /** Whom a shot that way would meet. */
  targets(by: Fighter, direction: Direction): Fighter[] {
    // The shooter's own cell is part of the line, so an opponent standing on it is met in any
    // direction.
    const line = this.line(by, direction);
    return this.alive.filter(
      ({ X, Y, playerNB }) => playerNB !== by.playerNB && line.some(([x, y]) => x === X && y === Y),
    );
  }

  /** Everybody goes one cell further, and picks up what lies there. */
  walk(): { idUser: number; bonus: string }[] {
    const found = [];
    for (const fighter of this.alive) {
      const [right, down] = ahead[fighter.direction];
      const [x, y] = [fighter.X + right, fighter.Y + down];
      // Fighters don't block one another. Whoever can't go on stays put, yet still picks up a
      // bonus on their own cell.
      if (this.isFree(x, y)) Object.assign(fighter, { X: x, Y: y });
      const cell = this.at(fighter.X, fighter.Y)!;
      const { bonus } = cell;
      if (!bonus) continue;
      // Emptied at once: of two fighters on the same cell, the earlier in the list gets the bonus.
      cell.bonus = null;
      const bag = this.bagOf(fighter.idUser);
      // A new shield refills the time to 5000 and doesn't add to it, while thunder piles up. Lives
      // stop at 3 and range at 8, so range 7 becomes 8.
      if (bonus === 'Bouclier') bag.shield = 5000;
      if (bonus === 'Tonnerre') bag.thunder += 1;
      if (bonus === 'Vie') fighter.lives = Math.min(3, fighter.lives + 1);
      if (bonus === 'Puissance') fighter.pistolRange = Math.min(8, fighter.pistolRange + 2);
      found.push({ idUser: fighter.idUser, bonus });
    }
    return found;
  }

  /** A shield holds everything off. */
  hit(by: Fighter, target: Fighter): boolean {
    // The check for dead keeps a fighter from losing two lives in one round.
    if (target.shieldUsed || target.dead) return false;
    Object.assign(target, { dead: 1, lives: target.lives - 1, killedBy: by.playerNB });
    return true;
  }

  /** One player or one team is left, of those who are in this round or in the party. */
  isDecided(among: 'round' | 'party'): boolean {
    const left = this.fighters.filter(({ dead, lives }) => (among === 'round' ? !dead : lives > 0));
    // Camps are counted, not fighters: two teammates left decide it, and so does nobody left.
    return new Set(left.map(({ playerNB }) => playerNB)).size < 2;
  }

  again(): void {
    for (const row of this.cells) {
      for (const cell of row)
        Object.assign(cell, { bonus: null, shoot: undefined, thunder: undefined });
    }
    for (const fighter of this.fighters) {
      const { lives, xInitial: X, yInitial: Y, directionInitial: direction } = fighter;
      // Range and lives carry over. Whoever has no lives left starts the new round dead.
      Object.assign(fighter, { X, Y, direction, dead: Number(lives <= 0), shieldUsed: 0 });
    }
  }
}

const arenas = new WeakMap<Party, Arena>();

/** The service moves everybody, judges shots and lets bonuses appear. */
export const veva = room({
  name: 'veva',
  title: 'Veva',
  prefix: 'VEVA',
  sizes: [2, 3, 4, 5, 6],
  teamSizes: [4, 6],
  company: 4,
  grace: 10_000,
  patience: 10_000,
  relays: ['direction_set', 'attack', 'bonus_use'],
  /** Sample players are moved with all others, step by step. */
  move: () => undefined,

  snapshot(party) {
    const arena = arenas.get(party);
    const { partyType, cellsNB } = party.start ?? {};
    return {
      ...{ partyStatus: 2, partyID: party.id, players: party.players, partyType, cellsNB },
      ...{ playersInfos: arena?.fighters, cells: arena?.cells },
    };
  },

  begin(party) {
    const { playersInfos, game } = party.start as { playersInfos: Fighter[]; game: Cell[][] };
    // Fighters are copied, so party.start keeps its own, but the cells are the very arrays of
    // party.start. Ids become numbers because they are compared strictly.
    const arena = new Arena(
      playersInfos.map((one) => ({ ...one, idUser: Number(one.idUser), shieldUsed: 0 })),
      game,
    );
    arenas.set(party, arena);
    const { fighters, cells } = arena;
    const partyID = party.id;
    const tell = (event: string, more: object = {}) => party.tell(event, { partyID, ...more });
    let isOn = false;
    let steps = 0;

    function strike(by: Fighter, targets: Fighter[]) {
      for (const target of targets) {
        if (!arena.hit(by, target)) continue;
        tell('hit', { idUser: by.idUser, idUserHitted: target.idUser, playersInfos: fighters });
      }
    }

    function settle() {
      if (!isOn || !arena.isDecided('round')) return;
      // Cleared before any timer is set, as settle is called after every step and every shot and
      // would otherwise end the round twice.
      isOn = false;
      if (arena.isDecided('party')) return void party.timers.after(1500, finish);
      party.timers.after(1500, () => tell('end_round'));
      // Both timers count from now: the round's end is told after 1.5 seconds, and the next one
      // starts 4 seconds later.
      party.timers.after(5500, () => {
        arena.again();
        tell('relaunch_round', { playersInfos: fighters, cells });
        isOn = true;
      });
    }

    function finish() {
      const [first] = arena.alive;
      // Taken from all fighters, so dead teammates of the survivor win too. If nobody is alive,
      // the list is empty.
      const team = arena.fighters.filter(({ playerNB }) => playerNB === first?.playerNB);
      party.won(team.map(({ idUser }) => idUser));
      tell('end_party');
      party.timers.end();
    }

    function attack(id: number) {
      const me = arena.find(id);
      const bag = arena.bagOf(id);
      // Also stops a sample player who was hit earlier in the same step, since find knows only the
      // living.
      if (!isOn || !me || Date.now() - bag.shot < RELOAD) return;
      bag.shot = Date.now();
      // The shooter's own cell gets no mark, though targets still counts it.
      const line = arena.line(me, me.direction).slice(1);
      const mark = { shoot: id, color: colors[me.playerNB - 1] };
      for (const [x, y] of line) Object.assign(arena.at(x, y)!, mark);
      tell('attack', { idUser: id, game: cells });
      strike(me, arena.targets(me, me.direction));
      party.timers.after(450, () => {
        for (const [x, y] of line) Object.assign(arena.at(x, y)!, { shoot: undefined });
      });
      // Checked here too, so that a deciding shot needn't wait for the next step.
      settle();
    }

    function use(id: number, bonus: unknown, action: number) {
      const me = arena.find(id);
      const bag = arena.bagOf(id);
      if (!me) return;
      // Putting the shield down is allowed at any time; raising it needs time left.
      if (bonus === 'shield' && (!action || bag.shield > 0)) me.shieldUsed = action;
      else if (bonus === 'thunder' && bag.thunder > 0) {
        bag.thunder -= 1;
        const struck = cells
          .flat()
          .filter(({ contains }) => !contains.length && Math.random() < 0.12);
        for (const cell of struck) cell.thunder = id;
        party.timers.after(3000, () => struck.forEach((cell) => delete cell.thunder));
      } else return;
      tell('bonus_use', { idUser: id, bonus, action });
    }

    party.timers.after(OPENING, () => {
      isOn = true;
      party.timers.every(STEP, () => {
        // Stands before the check of isOn, so that whoever leaves between rounds isn't revived by
        // again.
        for (const fighter of fighters) {
          if (!party.players.includes(fighter.idUser))
            Object.assign(fighter, { dead: 1, lives: 0 });
        }
        if (!isOn) return;
        steps += 1;
        // Before the walk, so that a new direction counts in this very step.
        for (const me of arena.alive) {
          if (party.samples.has(me.idUser)) decide(arena, me, attack, use);
        }
        for (const found of arena.walk()) tell('bonus', found);
        for (const me of arena.alive) {
          // Looked up among all fighters, so thunder still strikes after its owner has died.
          const by = fighters.find(({ idUser }) => idUser === arena.at(me.X, me.Y)?.thunder);
          if (by && by.playerNB !== me.playerNB) strike(by, [me]);
          const bag = arena.bagOf(me.idUser);
          if (!me.shieldUsed) continue;
          // Time runs only while the shield is up. A full 5000 has 100 left after 14 steps of 350
          // and ends with the 15th.
          bag.shield -= STEP;
          if (bag.shield <= 0) use(me.idUser, 'shield', 0);
        }
        // Every 15th step, that is every 5.25 seconds of play.
        const isNew = steps % 15 === 0;
        const free = cells.flat().filter(({ contains, bonus }) => !contains.length && !bonus);
        if (isNew) anyOf(free)!.bonus = anyOf(['Bouclier', 'Tonnerre', 'Vie', 'Puissance'])!;
        tell('progress_game', { playersInfos: fighters, game: cells, ...(isNew && { bonus: 1 }) });
        settle();
      });
    });

    return {
      direction_set({ direction }, from) {
        const me = arena.find(from);
        if (!me || !isOn || !directions.includes(direction as Direction)) return;
        me.direction = direction as Direction;
        tell('direction_set', { playersInfos: fighters, cells });
      },
      attack: (_, from) => attack(from),
      // Any number but 0 raises; 0 or something that is no number lowers.
      bonus_use: ({ bonus, action }, from) => use(from, bonus, Number(action) ? 1 : 0),
    };
  },
});

/** Sample players shoot whom they see, go around walls and look for the others; not always at once. */
function decide(
  arena: Arena,
  me: Fighter,
  attack: (id: number) => void,
  use: (id: number, bonus: string, action: number) => void,
): void {
  const bag = arena.bagOf(me.idUser);
  if (arena.targets(me, me.direction).length && Math.random() < 0.4) return attack(me.idUser);
  const seen = directions.find((direction) => arena.targets(me, direction).length);
  if (seen && Math.random() < 0.4) {
    me.direction = seen;
    if (bag.shield > 0 && !me.shieldUsed) use(me.idUser, 'shield', 1);
    return;
  }
  if (bag.thunder > 0 && Math.random() < 0.05) use(me.idUser, 'thunder', 1);
  // The line holds the own cell too, so more than 1 means that the next cell is free.
  const open = directions.filter((direction) => arena.line(me, direction).length > 1);
  const isStuck = !open.includes(me.direction);
  // With a free way ahead, the direction is thought over in only about one step of five.
  if (!isStuck && Math.random() > 0.2) return;
  const far = ({ X, Y }: Fighter) => Math.abs(X - me.X) + Math.abs(Y - me.Y);
  const [nearest] = arena.alive
    .filter(({ playerNB }) => playerNB !== me.playerNB)
    .sort((one, other) => far(one) - far(other));
  const nearer = open.filter((direction) => {
    const [right, down] = ahead[direction];
    // Positive when the step leads towards the nearest opponent. With one 3 to the right and 2 up,
    // right gives 3, top 2, bottom -2 and left -3.
    return nearest && right * (nearest.X - me.X) + down * (nearest.Y - me.Y) > 0;
  });
  // Without a way that leads nearer any open one will do, and a fighter who is walled in keeps the
  // direction.
  me.direction = anyOf(nearer.length ? nearer : open) ?? me.direction;
}
