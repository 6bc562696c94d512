import type { today as en } from '../../en/nicheA/today';
import type { HindiOf } from '../../HindiOf';

export const today: HindiOf<typeof en> = {
  marketKick: (time) => `मार्केट नोट · ${time}`,
  preOpen: 'प्री-ओपन',
  opens: 'खुलेगा',
  postedBy: (name, time) => `${name} ने ${time} पर पोस्ट किया`,
  marketLine: (name, label) => (name ? `${name}: ${label}` : label),
  researchOnly: 'सिर्फ़ रिसर्च के लिए। यह ख़रीदने या बेचने की सलाह नहीं है।',
  readNote: 'नोट पढ़ें',
  ask: (name) => `${name} से पूछें`,
  luckyColour: (colour) => `शुभ रंग: ${colour}।`,
  luckyNumber: (number) => `शुभ अंक: ${number}।`,
  yourDay: (sign) => `आपका दिन · ${sign}`,
  readToday: 'आज का पढ़ें',
  changeSign: 'राशि बदलें',
  seeBatch: 'बैच देखें',
  online: 'ऑनलाइन',
  todo: {
    heading: (count) => (count === 1 ? 'एक काम बाकी' : 'दो काम बाकी'),
    review: (count) => `${count} जाँचना बाकी`,
    reviewMeta: 'सदस्यों का भेजा हुआ काम',
    checkins: (count) => `${count} चेक-इन बाकी`,
    checkinsMeta: 'सदस्यों को आपके जवाब का इंतज़ार है',
    photos: (count) => `सदस्यों की ${count} नई फ़ोटो`,
    attendance: 'आज की हाज़िरी लगाएँ',
    attendanceMeta: (time) => `${time} की क्लास`,
    exam: 'परीक्षा की तारीख़ तय करें',
    examMeta: 'सदस्यों को बचे हुए दिन दिखेंगे',
    open: 'खोलें',
    set: 'तय करें',
  },
};
