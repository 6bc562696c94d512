import type { AskedPermission, PermissionState } from './permissions';

const NAMES = { camera: 'camera', mic: 'microphone' } as const;
const STATES = { granted: 'granted', denied: 'denied', prompt: 'undetermined' } as const;

/** Saving a picture is a download: a browser asks nobody about that. */
export async function readPermission(kind: AskedPermission): Promise<PermissionState> {
  if (kind === 'savePhotos') return 'granted';
  try {
    const { state } = await navigator.permissions.query({ name: NAMES[kind] as PermissionName });
    return STATES[state];
  } catch {
    return 'undetermined';
  }
}

export async function requestPermission(kind: AskedPermission): Promise<PermissionState> {
  if (kind === 'savePhotos') return 'granted';
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ [kind === 'mic' ? 'audio' : 'video']: true });
    for (const track of stream.getTracks()) track.stop();
    return 'granted';
  } catch {
    // Also when the question was closed or there is no such device: only a lasting no counts as one.
    return readPermission(kind);
  }
}
