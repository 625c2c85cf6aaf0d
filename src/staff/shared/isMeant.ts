import { ask } from '../../shared/ui/Dialog';

export interface Question {
  title: string;
  /** What comes of it. */
  text: string;
  /** What is done then. */
  button: string;
}

/** Asked before what nobody can take back. */
export async function isMeant({ title, text, button }: Question): Promise<boolean> {
  const buttons = [button, 'Annuler'];
  return (await ask({ danger: true, icon: 'alert-outline', title, text, buttons })) === 0;
}
