import { useEffect } from 'react';
import { startTrouble } from '../session/start/startTrouble';
import { Unreachable } from '../session/start/Unreachable';
import { BrandGround } from '../shared/ui/BrandGround';
import { enter } from './enter';
import { Opening } from './Opening';

/** Stands until the app knows where to open. */
export function Loading() {
  useEffect(() => void enter(), []);
  if (!startTrouble.useValue()) return <Opening />;
  return (
    <BrandGround>
      <Unreachable />
    </BrandGround>
  );
}
