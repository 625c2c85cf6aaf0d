import { Main } from '../words/common';
import { ask } from '../ui/Dialog';
import { section, textsNow } from '../words/texts';

const Closed = section(
  {
    title: 'Accès bloquée',
    text: "Merci d'autoriser l'accès au micro pour Rozider dans tes règlages IOS (Règlages -> Apps -> Rozider -> Micro)",
  },
  {
    title: 'Access blocked',
    text: 'Please allow Rozider to use the microphone in your iOS settings (Settings -> Apps -> Rozider -> Microphone)',
  },
);

export function tellMicrophoneClosed(): void {
  const buttons = [textsNow(Main).understand];
  void ask({ icon: 'microphone', ...textsNow(Closed), buttons });
}
