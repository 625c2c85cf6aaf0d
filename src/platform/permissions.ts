/** Asks for the camera and, unless it stands `alone`, the microphone; true when the member allows it. */
export async function askForCamera(alone = false): Promise<boolean> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true, audio: !alone });
    stream.getTracks().forEach((track) => track.stop());
    return true;
  } catch {
    return false;
  }
}

/** True on an iPhone whose owner has closed its photos to the app. Elsewhere the picker asks. */
export async function photosAreClosed(): Promise<boolean> {
  return false;
}

/** The phone's own page about this app. A browser has none that a page may open. */
export const openSettings: (() => void) | null = null;
