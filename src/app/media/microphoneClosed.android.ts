/*
 * Shows a one-button dialog about the closed microphone, in the texts of the moment, without
 * waiting for the answer.
 */
import { Main } from '../texts';
import { ask } from '../ui/Dialog';
import { textsNow } from '../ui/texts';
import { Media } from './texts';

export function tellMicrophoneClosed(): void {
  const { permissionAudio, understand } = textsNow(Main);
  void ask({
    icon: 'microphone',
    title: textsNow(Media).microphoneClosed,
    text: permissionAudio,
    buttons: [understand],
  });
}
