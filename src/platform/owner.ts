import { records } from './standIn';

/**
 * Asks the owner of the phone to show who they are; true once they have, or where the phone opens to
 * everybody. A browser asks nobody, unless a test says who holds it.
 */
export async function confirmOwner(_question: string, _cancel: string): Promise<boolean> {
  return (records().owner ?? 'there') === 'there';
}
