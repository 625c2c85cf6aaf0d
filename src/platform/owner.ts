import { records } from './standIn';

/** Whether the phone can tell its owner by finger or face. Of browsers only a test says so. */
export const knowsOwner = () => records().owner !== undefined;

/** Asks the owner to show who they are; true once they have. */
export async function confirmOwner(_question: string, _cancel: string): Promise<boolean> {
  return records().owner === 'there';
}
