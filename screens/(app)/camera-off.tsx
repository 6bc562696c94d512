/*
 * Shows the camera-off page from options held in a shared store, and empties that store when the
 * route goes away.
 */
import { useRouter } from 'expo-router';
import { useEffect } from 'react';

import { CameraOffPage } from '@/media/permissions/CameraOffPage';
import { clearCameraOff, useCameraOff } from '@/media/permissions/permissionStore';
import { goBack } from '@/shell/goBack';

export default function CameraOffRoute() {
  const router = useRouter();
  const options = useCameraOff();
  // The function is returned, not called, so it runs as cleanup on unmount; calling it here would
  // clear the options while still shown.
  useEffect(() => clearCameraOff, []);
  return <CameraOffPage {...options} onClose={() => goBack(router)} />;
}
