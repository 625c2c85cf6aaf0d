import { requireNativeModule } from 'expo';
import type { RefObject } from 'react';
import type { View } from 'react-native';
import { findNodeHandle, Share } from 'react-native';
import { download } from './files';
import type { LocalFile } from './files.types';
import { isCaptureBlocked } from './screenCapture';
import type { Shareable } from './share.types';

export async function share({ title, message = '', picture, file }: Shareable): Promise<void> {
  try {
    if (file) {
      // React Native's sheet for it never ends on an iPhone where an app was chosen, and left at once.
      const { shareAsync } = await import('expo-sharing');
      await shareAsync(file.uri, { mimeType: file.type, dialogTitle: title });
    } else {
      // Android's takes a picture or words. The words hold the code.
      const hasBoth = picture && process.env.EXPO_OS === 'ios';
      const url = hasBoth ? (await download(picture))?.uri : undefined;
      await Share.share({ title, message, url }, { subject: title, dialogTitle: title });
    }
  } catch {
    // The member closed the sheet, or the phone has none.
  }
}

export async function copyText(text: string): Promise<void> {
  const { setStringAsync } = await import('expo-clipboard');
  await setStringAsync(text);
}

export async function snapshot(view: RefObject<View | null>): Promise<LocalFile | null> {
  try {
    const uri = await (process.env.EXPO_OS === 'android' ? drawAnew(view) : capture(view));
    return { uri, name: 'temp.jpg', type: 'image/jpeg' };
  } catch {
    return null;
  }
}

function drawAnew(view: RefObject<View | null>): Promise<string> {
  const native = requireNativeModule<{ take(tag: number | null): Promise<string> }>('ViewPicture');
  return native.take(findNodeHandle(view.current));
}

async function capture(view: RefObject<View | null>): Promise<string> {
  const { captureRef } = await import('react-native-view-shot');
  // While pictures of the screen are blocked, an iPhone's own of a view is blank too: then it is drawn anew.
  const options = { format: 'jpg', quality: 1, useRenderInContext: isCaptureBlocked() } as const;
  return `file://${await captureRef(view, options)}`;
}
