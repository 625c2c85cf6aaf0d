import { Linking } from 'react-native';

export async function askForCamera(alone = false): Promise<boolean> {
  const { Camera } = await import('expo-camera');
  const camera = await Camera.requestCameraPermissionsAsync();
  return camera.granted && (alone || (await Camera.requestMicrophonePermissionsAsync()).granted);
}

export async function photosAreClosed(): Promise<boolean> {
  if (process.env.EXPO_OS !== 'ios') return false;
  const { getMediaLibraryPermissionsAsync } = await import('expo-image-picker');
  return (await getMediaLibraryPermissionsAsync()).status === 'denied';
}

export const openSettings: (() => void) | null = () => void Linking.openSettings();
