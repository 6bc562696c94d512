import { showDayUsed, showUploadLimit } from '../limits/limitStore';
import { showCameraOff } from '../permissions/askPermission';
import { shareStory } from './pieces/shareCoverStory';
import { showPhotoSheet, showSaveDenied, usePermissionStore } from '../permissions/permissionStore';

const nothing = () => undefined;

const day = {
  limit: '900\u00A0KB',
  used: '600',
  left: '300\u00A0KB',
  share: 2 / 3,
  kind: 'video',
  size: '700\u00A0KB',
  onPhoto: nothing,
};

/** Every window about files and permissions, as it opens for people. */
export const windows: Record<string, () => void> = {
  'File too big': () =>
    showUploadLimit({
      title: 'This file is too big',
      body: 'A photo can be up to 15 MB. This one is 19 MB.',
      pickAnother: nothing,
    }),
  'Too big for today': () => showDayUsed({ ...day, onTrim: nothing }),
  'May not save': () => showSaveDenied({ instead: { label: 'Share it instead', onPress: nothing } }),
  'Photos off': () =>
    showPhotoSheet({ status: 'denied', onPhoto: nothing, onAll: nothing, onCamera: nothing }),
  'Some photos': () => showPhotoSheet({ status: 'limited', onPhoto: nothing }),
  'Why the camera': () => usePermissionStore.setState({ explain: { kind: 'camera', answer: nothing } }),
  'Why the microphone': () => usePermissionStore.setState({ explain: { kind: 'mic', answer: nothing } }),
  'Camera off': showCameraOff,
  'A cover as a story': () =>
    void shareStory({ url: 'https://zelmora.app/c/riverside', title: 'Riverside Runners' }),
};
