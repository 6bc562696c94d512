import type { addPhone as en } from '../en/addPhone';
import type { HindiOf } from '../HindiOf';

export const addPhone: HindiOf<typeof en> = {
  title: 'अपना फ़ोन नंबर जोड़ें',
  accent: '',
  why: {
    checkout: 'आपकी रसीद और ऑर्डर की जानकारी इसी पर आएगी।',
    creator: 'ताकि आपकी कम्युनिटी के बारे में हम आपसे बात कर सकें।',
    payouts: 'पैसे भेजने से पहले हम इसी पर आपसे पक्का करते हैं।',
    paid: 'क्रिएटर को कहीं और पैसे दिए हैं? तो वही नंबर डालें जो उनके पास है। जो आपने लिया है, वह उसी से खुलेगा।',
    general: 'इसी से आप साइन इन करते हैं, और पासवर्ड भूल जाएँ तो वापस भी इसी से आते हैं।',
  },
  sendCode: 'कोड भेजें',
  added: 'फ़ोन नंबर जुड़ गया',
  changeTitle: 'अपना नया नंबर पक्का करें',
  changeAccent: '',
  changeWaits: (phone) => `कोड डालते ही ${phone} आपका नंबर बन जाएगा। आपने नहीं बदला? वहीं पुराना नंबर रख सकते हैं।`,
  enterCode: 'कोड डालें',
  later: 'बाद में',
  changed: 'आपका नंबर बदल गया',
  keepOld: 'पुराना नंबर ही रखें',
  keepOldTitle: 'पुराना नंबर ही रखें?',
  keepOldBody: (phone) => `आप ${phone} से ही साइन इन करते रहेंगे।`,
  nothingWaits: 'कोई नया नंबर इंतज़ार में नहीं है',
  nothingWaitsBody: 'नंबर बदलना हो तो सेटिंग से शुरू करें।',
};
