/*
 * Holds the Hindi notices for a suspended community, with separate wording for its creator and its
 * members. They agree that reading continues while posting and buying stop, so keep them
 * consistent.
 */
import type { suspended as en } from '../en/suspended';
import type { HindiOf } from '../HindiOf';

export const suspended: HindiOf<typeof en> = {
  title: 'यह कम्युनिटी अभी रुकी हुई है',
  error: 'zelmora ने इस कम्युनिटी को रोका हुआ है। फ़िलहाल यहाँ कुछ नया पोस्ट या ख़रीदा नहीं जा सकता।',
  creatorBody: 'एक शिकायत की जाँच तक zelmora ने इसे रोका है। मेंबर पढ़ सकते हैं, पर कोई पोस्ट या ख़रीदारी नहीं कर सकता।',
  memberBody: 'zelmora ने इसे फ़िलहाल रोका है। आप सब पढ़ सकते हैं; पोस्ट या ख़रीदारी अभी बंद है।',
  noBuy: 'जब तक कम्युनिटी रुकी है, यहाँ कुछ ख़रीदा नहीं जा सकता। आपसे कोई पैसा नहीं लिया गया।',
};
