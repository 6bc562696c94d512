/*
 * Holds what each permission window needs in order to show, one entry per window. Null means
 * closed and an object means open, so the setters below open or close a window just by replacing
 * its entry. Callbacks travel inside the entries, which lets a window answer the code that opened
 * it.
 */
import { create } from 'zustand';

import type { PermissionState } from '@/device/permissions';
import type { RecentPhoto } from '@/device/pictures/recentPhotos';

export interface Explanation {
  kind: 'camera' | 'mic';
  answer: (goOn: boolean) => void;
}

export interface CameraOffOptions {
  subtitle?: string;
  onPickPhoto?: () => void;
}

export interface SaveDeniedOptions {
  /** What the person can do with the picture all the same. */
  instead?: { label: string; onPress: () => void };
}

export interface PhotoSheetOptions {
  status: PermissionState;
  onPhoto: (photo: RecentPhoto) => void;
  onCamera?: () => void;
  onAll?: () => void;
}

interface PermissionStore {
  explain: Explanation | null;
  cameraOff: CameraOffOptions | null;
  saveDenied: SaveDeniedOptions | null;
  photos: PhotoSheetOptions | null;
}

/** What the app has to say about permissions; each window stands for itself. */
export const usePermissionStore = create<PermissionStore>(() => ({
  explain: null,
  cameraOff: null,
  saveDenied: null,
  photos: null,
}));

/**
 * The empty object as default still opens the dialog, since the entry counts as open whatever it
 * contains.
 */
export const showSaveDenied = (options: SaveDeniedOptions = {}) =>
  usePermissionStore.setState({ saveDenied: options });
export const showPhotoSheet = (options: PhotoSheetOptions) =>
  usePermissionStore.setState({ photos: options });

/**
 * Selects one entry, so changes to the other windows do not redraw the component that uses this.
 */
export const useCameraOff = () => usePermissionStore(({ cameraOff }) => cameraOff);
export const clearCameraOff = () => usePermissionStore.setState({ cameraOff: null });
