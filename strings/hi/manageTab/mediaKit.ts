import type { mediaKit as en } from '../../en/manageTab/mediaKit';
import type { HindiOf } from '../../HindiOf';

export const mediaKit: HindiOf<typeof en> = {
  title: 'मीडिया किट',
  purpose: 'काम देने से पहले ब्रांड यही पढ़ता है।',
  share: 'ब्रांड वाला पेज शेयर करें',
  you: 'आप',
  city: 'शहर',
  languages: 'आप किन भाषाओं में काम करते हैं',
  languagesPh: 'अंग्रेज़ी, हिंदी',
  rates: 'आपके दाम',
  noRates: 'अभी कोई दाम नहीं। ब्रांड आपसे दाम पूछेंगे।',
  addRate: 'दाम जोड़ें',
  addRateTitle: 'नया दाम',
  editRate: 'दाम बदलें',
  rateName: 'आप क्या बनाएँगे',
  price: 'दाम, इतने से शुरू',
  terms: 'शर्तें',
  termsPlaceholder: 'एक बार बदलाव',
  done: 'हो गया',
  numbers: 'ब्रांड को दिखने वाले आँकड़े',
  showMembers: 'सदस्य',
  showMembersLine: 'आपकी कम्युनिटी में कितने लोग हैं',
  showEngagement: 'हलचल',
  showEngagementLine: 'हफ़्ते में कितने लोग हिस्सा लेते हैं',
  save: 'सेव करें',
  saved: 'मीडिया किट सेव हो गया',
};
