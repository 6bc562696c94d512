import { perm } from './states/perm';
import { upload } from './states/upload';
import { toast } from './states/toast';

export const states = {
  perm,
  upload,
  toast,
  permOff: {
    cameraOff: 'Camera is off for zelmora. Turn it on in Settings.',
    micOff: 'Microphone is off for zelmora. Turn it on in Settings.',
    cameraWeb: 'Camera is off for this site. Allow it in your browser.',
    micWeb: 'Microphone is off for this site. Allow it in your browser.',
    openSettings: 'Open Settings',
  },
  pickFailed: 'Your phone couldn’t hand that over. Is its storage full?',
};
