import type { CameraAccess } from './camera';

async function hasCamera() {
  const devices = (await navigator.mediaDevices?.enumerateDevices()) ?? [];
  return devices.some(({ kind }) => kind === 'videoinput');
}

export async function cameraAccess(): Promise<CameraAccess> {
  if (!(await hasCamera())) return 'missing';
  const asked = await navigator.permissions?.query({ name: 'camera' as PermissionName }).catch(() => null);
  return asked?.state === 'granted' || asked?.state === 'denied' ? asked.state : 'undecided';
}

export async function askForCamera(): Promise<CameraAccess> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true });
    for (const track of stream.getTracks()) track.stop();
    return 'granted';
  } catch {
    return (await hasCamera()) ? 'denied' : 'missing';
  }
}
