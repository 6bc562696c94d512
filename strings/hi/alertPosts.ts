import type { alertPosts as en } from '../en/alertPosts';
import type { HindiOf } from '../HindiOf';

export const alertPosts: HindiOf<typeof en> = {
  list: {
    open: 'खुले',
    closed: 'बंद',
    noneOpen: 'अभी कुछ खुला नहीं है',
    noneClosed: 'अभी तक कुछ बंद नहीं हुआ',
    noneBody: 'नए अलर्ट पोस्ट होते ही यहाँ दिखेंगे।',
    more: 'और दिखाएँ',
  },
  hubLine: (open) => `अभी ${open} चालू`,
  hubNone: 'अभी कुछ चालू नहीं',
  title: 'अलर्ट',
  titleBy: { job_alert: 'नौकरियाँ', market_note: 'मार्केट नोट', deal: 'डील' },
  newAlert: 'नया अलर्ट',
  newTitle: 'नया अलर्ट',
  newTitleBy: { job_alert: 'नौकरी पोस्ट करें', market_note: 'नया मार्केट नोट', deal: 'डील पोस्ट करें' },
  purposeStaff: 'नौकरियाँ, मार्केट नोट और डील, जो मेंबर से छूटनी नहीं चाहिए',
  purposeBy: {
    job_alert: 'खाली जगहें, अप्लाई करने के लिंक के साथ',
    market_note: 'बाज़ार पर राय, और उसका नतीजा',
    deal: 'अच्छे दाम, जब तक चलें',
  },
  left: {
    days: (days) => `${days} दिन`,
    hours: (hours) => `${hours} ${hours === 1 ? 'घंटा' : 'घंटे'}`,
    minutes: (minutes) => `${minutes} मिनट`,
  },
  views: { bullish: 'तेज़ी', bearish: 'मंदी', neutral: 'न्यूट्रल' },
  horizons: { intraday: 'इंट्राडे', days: 'कुछ दिन', weeks: 'कुछ हफ़्ते', long: 'लंबी अवधि' },
  outcomes: { target_hit: 'टारगेट पूरा', stop_hit: 'स्टॉप लॉस लगा' },
  exitedAt: (price) => `${price} पर निकले`,
  closeNow: 'अभी बंद करें',
  closeNowMeta: 'चैट में “बंद” दिखता रहेगा',
  closeTitle: 'यह अलर्ट बंद करें?',
  closeBody: 'मेंबर को दिखेगा कि यह ख़त्म हो गया। इसे फिर नहीं खोल सकते।',
  notNow: 'अभी नहीं',
  addResult: 'नतीजा जोड़ें',
  addResultMeta: 'मेंबर को बताएँ कि क्या हुआ',
  alertSetTitle: 'दाम का अलर्ट चालू है',
  alertSetBody: (price) => `दाम ${price} से नीचे जाते ही हम आपको बताएँगे।`,
};
