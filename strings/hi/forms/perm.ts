import type { perm as en } from '../../en/forms/perm';
import type { HindiOf } from '../../HindiOf';

export const perm: HindiOf<typeof en> = {
  cameraOff: 'zelmora के लिए कैमरा बंद है। Settings में चालू करें।',
  micOff: 'zelmora के लिए माइक बंद है। Settings में चालू करें।',
  cameraWeb: 'इस साइट के लिए कैमरा बंद है। ब्राउज़र में इजाज़त दें।',
  micWeb: 'इस साइट के लिए माइक बंद है। ब्राउज़र में इजाज़त दें।',
  openSettings: 'Settings खोलें',
};
