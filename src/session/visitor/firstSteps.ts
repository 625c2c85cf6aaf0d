import { readText, removeTexts, writeTexts } from '../../platform/storage';

/** The device keeps how far a new member has come: who leaves the app finds the rest when they come back. */
const place = 'firstStep';
let kept = 0;

export const firstStep = () => kept;

/** null: they are through. */
export async function keepStep(step: number | null): Promise<void> {
  kept = step ?? 0;
  if (step === null) await removeTexts(place);
  else await writeTexts({ [place]: String(step) });
}

export async function hasStepsLeft(): Promise<boolean> {
  const step = await readText(place);
  // What was chosen in between is gone: those steps begin anew.
  kept = Math.min(Number(step), interests);
  return step !== null;
}

/** The first step that later ones build on. */
const interests = 6;
