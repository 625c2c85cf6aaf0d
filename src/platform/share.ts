import type { RefObject } from 'react';
import type { View } from 'react-native';
import { blobFile } from './blobFile';
import type { LocalFile } from './files.types';
import { download, formFile } from './files';
import type { Shareable } from './share.types';
import { record, say } from './standIn';

/** Offers it to the other apps of the phone. What the member does there stays theirs. */
export async function share({ title, message = '', picture, ...rest }: Shareable): Promise<void> {
  const file = rest.file ?? (picture ? await download(picture) : null);
  record('shared', { title, message, file: file?.name });
  const files = file
    ? [new File([await formFile(file)], file.name, { type: file.type })]
    : undefined;
  const offer: ShareData = { title, text: message, files };
  if (navigator.canShare?.(offer)) return navigator.share(offer).catch(() => {});
  const { ask } = await import('./standInDialog');
  const copy = say('Copier le texte', 'Copy the text');
  const answers = [...(message ? [copy] : []), say('Fermer', 'Close')];
  const { answer } = await ask({ title, text: message, picture: file?.uri, answers });
  if (answer === copy) await copyText(message);
}

export async function copyText(text: string): Promise<void> {
  await navigator.clipboard?.writeText(text).catch(() => {});
}

/** A picture of what the view shows now, on its own ground: what lies behind it is left out. null when it can't be taken. */
export async function snapshot(view: RefObject<View | null>): Promise<LocalFile | null> {
  const { captureRef } = await import('react-native-view-shot');
  try {
    const address = await captureRef(view, { format: 'jpg', quality: 1, result: 'data-uri' });
    return blobFile(await (await fetch(address)).blob(), 'temp.jpg');
  } catch {
    return null;
  }
}
