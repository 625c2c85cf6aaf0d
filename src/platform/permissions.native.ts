export async function askForCamera(): Promise<boolean> {
  const { Camera } = await import('expo-camera');
  const camera = await Camera.requestCameraPermissionsAsync();
  return camera.granted && (await Camera.requestMicrophonePermissionsAsync()).granted;
}
