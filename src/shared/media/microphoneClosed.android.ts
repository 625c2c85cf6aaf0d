import { Main } from '../words/common';
import { ask } from '../ui/Dialog';
import { textsNow } from '../words/texts';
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
