import { Main } from '../texts';
import { ask } from '../ui/Dialog';
import { textsNow } from '../ui/texts';
import { Media } from './texts';

/** The member doesn't let the app use the microphone: where that can be changed. */
export function tellMicrophoneClosed(): void {
  const { permissionAudio, understand } = textsNow(Main);
  void ask({
    icon: 'microphone',
    title: textsNow(Media).microphoneClosed,
    text: permissionAudio,
    buttons: [understand],
  });
}
