import { hasUnpublished } from '../state/unpublished';
import { ask } from '../ui/Dialog';
import { Main } from '../words/common';
import type { Language } from '../words/texts';
import { section } from '../words/texts';

const Unpublished = section(
  {
    title: 'Tu n’as pas tout publié',
    text: 'Tes brouillons et tes stories en attente seront effacés de cet appareil.',
  },
  {
    title: 'Not everything is published',
    text: 'Your drafts and waiting stories will be deleted from this device.',
  },
);

/** Whoever signs out leaves nothing: they are asked first where something waits to be published. */
export async function meansToSignOut(language: Language, disconnect: string): Promise<boolean> {
  if (!(await hasUnpublished())) return true;
  const buttons = [disconnect, Main[language].cancel];
  const question = { ...Unpublished[language], icon: 'logout', danger: true, buttons } as const;
  return (await ask(question)) === 0;
}
