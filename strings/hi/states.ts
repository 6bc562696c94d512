import type { states as en } from '../en/states';
import { perm } from './states/perm';
import { upload } from './states/upload';
import type { HindiOf } from '../HindiOf';
import { toast } from './states/toast';

export const states: HindiOf<typeof en> = {
  perm,
  upload,
  toast,
  permOff: {
    cameraOff: 'zelmora के लिए कैमरा बंद है। Settings में चालू करें।',
    micOff: 'zelmora के लिए माइक बंद है। Settings में चालू करें।',
    cameraWeb: 'इस साइट के लिए कैमरा बंद है। ब्राउज़र में इजाज़त दें।',
    micWeb: 'इस साइट के लिए माइक बंद है। ब्राउज़र में इजाज़त दें।',
    openSettings: 'Settings खोलें',
  },
  pickFailed: 'फ़ोन यह दे नहीं पाया। कहीं स्टोरेज तो नहीं भर गया?',
};
