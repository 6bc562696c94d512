import { Camera, type PermissionResponse } from 'expo-camera';

/** "missing": there is no camera to ask for. */
export type CameraAccess = 'granted' | 'undecided' | 'denied' | 'missing';

const accessOf = ({ granted, canAskAgain }: PermissionResponse): CameraAccess =>
  granted ? 'granted' : canAskAgain ? 'undecided' : 'denied';

export const cameraAccess = async () => accessOf(await Camera.getCameraPermissionsAsync());

export const askForCamera = async () => accessOf(await Camera.requestCameraPermissionsAsync());
