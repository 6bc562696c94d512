import type { ownPlace as en } from '../../en/nicheB/ownPlace';
import type { HindiOf } from '../../HindiOf';

export const ownPlace: HindiOf<typeof en> = {
  reports: 'रिपोर्ट',
  reportsLine: 'सिर्फ़ आपके लिए लिखित रिपोर्ट',
  reportsSetUp: 'रिपोर्ट सेट करें',
  reportsNone: 'अभी ऑर्डर के लिए कोई रिपोर्ट नहीं',
  reportsNoneCreator: 'सदस्य ऑर्डर करेंगे, आप लिखेंगे',
  certificates: 'सर्टिफ़िकेट',
  certificatesLine: 'हर पूरे किए कोर्स पर एक',
};
