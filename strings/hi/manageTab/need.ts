import type { need as en } from '../../en/manageTab/need';
import type { HindiOf } from '../../HindiOf';

export const need: HindiOf<typeof en> = {
  priority: { title: (count) => `${count} पेड सवाल`, meta: 'समय पर जवाब, तभी पैसे', verb: 'जवाब दें' },
  held: {
    title: (count) => `${count} पोस्ट ${count === 1 ? 'जाँचनी है' : 'जाँचनी हैं'}`,
    meta: 'रुकी हुई या रिपोर्ट की हुई',
    verb: 'जाँचें',
  },
  requests: { title: (count) => `${count} रिक्वेस्ट`, meta: 'जुड़ने या दोबारा देखने के लिए', verb: 'देखें' },
  memberHelp: { title: (count) => `${count} को मदद चाहिए`, meta: 'आपके जवाब का इंतज़ार है', verb: 'जवाब दें' },
  atRisk: {
    title: (count) => (count === 1 ? '1 सदस्य ऐप पर नहीं आ रहा' : `${count} सदस्य ऐप पर नहीं आ रहे`),
    meta: 'उनके जाने से पहले लिखें',
    verb: 'लिखें',
  },
  help: { title: (count) => `हमसे ${count} सवाल`, meta: 'हमारा जवाब देखें', verb: 'देखें' },
  verify: { title: () => 'अपनी पहचान बताएँ', meta: 'तभी आप बेच पाएँगे', verb: 'शुरू करें' },
  photos: { title: (count) => `${count} फ़ोटो बाकी`, meta: 'आपके ग्रुप की वॉल के लिए', verb: 'चुनें' },
  orders: {
    reports: { title: (count) => `${count} लिखित रिपोर्ट बाकी`, meta: 'पैसे आ गए, भेजना बाकी', verb: 'लिखें' },
    reviews: { title: (count) => `${count} रिव्यू बाकी`, meta: 'आपके जवाब का इंतज़ार है', verb: 'देखें' },
    checkins: { title: (count) => `${count} चेक-इन बाकी`, meta: 'आपके जवाब का इंतज़ार है', verb: 'जवाब दें' },
    new: { title: (count) => `${count} ऑर्डर पैक करें`, meta: 'पैसे आ गए, भेजना बाकी', verb: 'पैक करें' },
    to_ship: { title: (count) => `${count} पार्सल भेजें`, meta: 'पैक हैं, भेजना बाकी', verb: 'भेजें' },
    refunds: {
      title: (count) => `${count} ने रिफ़ंड माँगा है`,
      meta: 'आपके जवाब का इंतज़ार है',
      verb: 'जवाब दें',
    },
    returns: { title: (count) => `${count} वापसी`, meta: 'आपके जवाब का इंतज़ार है', verb: 'जवाब दें' },
    work: {
      title: (count) => `ऑर्डर पर बने काम: ${count}`,
      meta: 'माँगे गए या पैसे आ गए, पूरे करना बाकी',
      verb: 'देखें',
    },
    several: { title: (count) => `${count} काम बाकी`, meta: null, verb: 'देखें' },
    parts: {
      reports: (count) => `लिखना: ${count}`,
      reviews: (count) => `रिव्यू: ${count}`,
      checkins: (count) => `चेक-इन: ${count}`,
      new: (count) => `पैक करना: ${count}`,
      to_ship: (count) => `भेजना: ${count}`,
      refunds: (count) => `रिफ़ंड: ${count}`,
      returns: (count) => `वापसी: ${count}`,
      work: (count) => `ऑर्डर पर बने काम: ${count}`,
    },
  },
  verifyAgain: { title: 'अपने कागज़ फिर से देखें', meta: 'तभी आप बेच पाएँगे', verb: 'खोलें' },
};
