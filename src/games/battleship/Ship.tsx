import { Picture } from '../../shared/ui/pictures/Picture';
import type { Boat } from './fleet';

interface ShipProps {
  boat: Boat;
  /** Of a square. */
  size: number;
}

/** A boat from above, as it lies. */
export function Ship({ boat: { nb, boatRotate }, size }: ShipProps) {
  const name = `Tovregame/Battleship/boat${nb as 2 | 3 | 4 | 5}` as const;
  const [long, wide] = [nb * size, size];
  return (
    <Picture
      name={boatRotate ? `${name}Lying` : name}
      size={size}
      style={boatRotate ? { width: long, height: wide } : { width: wide, height: long }}
    />
  );
}
