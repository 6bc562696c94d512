/*
 * Reads and requests permissions through three Expo packages and turns their answers into one
 * PermissionState. A kind picks its function from a table, and settle converts the result the same
 * way for both.
 */
import { getRecordingPermissionsAsync, requestRecordingPermissionsAsync } from 'expo-audio';
import { getCameraPermissionsAsync, requestCameraPermissionsAsync } from 'expo-image-picker';

/** "undetermined": the phone may still ask. "denied": only its settings change it. "limited": for some photos. */
export type PermissionState = 'undetermined' | 'granted' | 'limited' | 'denied';
/** "savePhotos": adding to the photo library. */
export type AskedPermission = 'camera' | 'mic' | 'savePhotos';

interface Answer {
  granted: boolean;
  canAskAgain: boolean;
  accessPrivileges?: 'all' | 'limited' | 'none';
}

/**
 * A refusal that may be asked again is still "undetermined": granted false with canAskAgain true
 * gives that, with canAskAgain false "denied".
 */
function stateOf({ granted, canAskAgain, accessPrivileges }: Answer): PermissionState {
  if (granted) return accessPrivileges === 'limited' ? 'limited' : 'granted';
  return canAskAgain ? 'undetermined' : 'denied';
}

/**
 * Imported only when savePhotos is asked about.
 */
const library = () => import('expo-media-library');

const reads: Record<AskedPermission, () => Promise<Answer>> = {
  camera: getCameraPermissionsAsync,
  mic: getRecordingPermissionsAsync,
  // The first argument asks for write access only, not for reading the library.
  savePhotos: async () => (await library()).getPermissionsAsync(true, ['photo']),
};
const requests: Record<AskedPermission, () => Promise<Answer>> = {
  camera: requestCameraPermissionsAsync,
  mic: requestRecordingPermissionsAsync,
  savePhotos: async () => (await library()).requestPermissionsAsync(true, ['photo']),
};

/**
 * A failed call counts as not yet decided, so these promises do not reject.
 */
const settle = (answer: Promise<Answer>): Promise<PermissionState> =>
  answer.then(stateOf, () => 'undetermined');

export const readPermission = (kind: AskedPermission) => settle(reads[kind]());
export const requestPermission = (kind: AskedPermission) => settle(requests[kind]());
