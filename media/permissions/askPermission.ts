import { Platform } from 'react-native';

import { useAuth } from '@/core/session/useAuth';
import { openAppSettings as openSettings } from '@/device/links/openAppSettings';
import {
  type AskedPermission,
  type PermissionState,
  readPermission,
  requestPermission,
} from '@/device/permissions';
import { showToast } from '@/kit/dialogs/showToast';
import { stringsFor } from '@/strings/stringsFor';

/** "photos": the phone's own picker shows them, so nobody needs to be asked. */
export type PermissionKind = AskedPermission | 'photos';
export type { PermissionState };

export const getPerm = async (kind: PermissionKind): Promise<PermissionState> =>
  kind === 'photos' ? 'granted' : readPermission(kind);

export const requestPerm = async (kind: PermissionKind): Promise<PermissionState> =>
  kind === 'photos' ? 'granted' : requestPermission(kind);

export const openAppSettings = () => void openSettings();
/** The same page lets people share more of their photos. */
export const pickMorePhotos = openAppSettings;

function showPermOff(kind: 'camera' | 'mic') {
  const texts = stringsFor(useAuth.getState().session?.account.locale).forms.perm;
  const [off, inBrowser] =
    kind === 'camera' ? [texts.cameraOff, texts.cameraWeb] : [texts.micOff, texts.micWeb];
  // No page can open a browser's settings: it names the place at once.
  if (Platform.OS === 'web') showToast(inBrowser);
  else showToast(off, { action: { label: texts.openSettings, run: openAppSettings } });
}

export const showCameraOff = () => showPermOff('camera');

/**
 * Before the camera's own window opens. A browser's asks by itself, and offers files where there is no camera: asked
 * ahead, such a computer would only say no.
 */
export const askToShoot = async (): Promise<PermissionState> =>
  Platform.OS === 'web' ? 'granted' : askPermission('camera');

/** Asks once; when the answer is a lasting no, says where it can be changed. */
export async function askPermission(kind: PermissionKind): Promise<PermissionState> {
  const known = await getPerm(kind);
  const state = known === 'undetermined' ? await requestPerm(kind) : known;
  if (state === 'denied' && (kind === 'camera' || kind === 'mic')) showPermOff(kind);
  return state;
}
