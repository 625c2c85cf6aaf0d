/** Asks for the camera and the microphone together; true when the member allows both. */
export async function askForCamera(): Promise<boolean> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true, audio: true });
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
