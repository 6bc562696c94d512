import type { convMe as en } from '../en/convMe';
import type { HindiOf } from '../HindiOf';

export const convMe: HindiOf<typeof en> = {
  state06: { mShownNextTo: 'आपकी हर पोस्ट के साथ दिखती है' },
};
