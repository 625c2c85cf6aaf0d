import { Main } from '../words/common';
import { ask } from '../ui/Dialog';
import { textsNow } from '../words/texts';

export function tellMicrophoneClosed(): void {
  void ask({
    icon: 'microphone',
    title: 'Accès bloquée',
    text: "Merci d'autoriser l'accès au micro pour Rozider dans tes règlages IOS (Règlages -> Apps -> Rozider -> Micro)",
    buttons: [textsNow(Main).understand],
  });
}
