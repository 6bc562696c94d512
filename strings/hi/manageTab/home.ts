import type { home as en } from '../../en/manageTab/home';
import type { HindiOf } from '../../HindiOf';

export const home: HindiOf<typeof en> = {
  money: 'पैसे',
  earnedIn: { '30': '30 दिन की कमाई', '90': '90 दिन की कमाई', '365': 'साल भर की कमाई' },
  period: 'कितने दिन',
  periods: { '30': '30 दिन', '90': '90 दिन', '365': 'एक साल' },
  addedYou: (name) => `${name} ने आपको टीम में जोड़ा`,
  ready: (ready, held) => `${ready} पेआउट के लिए तैयार${held ? ` · ${held} रुके हुए` : ''}`,
  pause: (day) => `आपने पेआउट अकाउंट बदला है। ${day} के बाद पेआउट फिर शुरू होंगे।`,
  moreLines: 'और दिखाएँ',
  fewerLines: 'कम दिखाएँ',
  steps: {
    title: 'पहले कदम',
    open: (name) => `${name} शुरू हो गई है`,
    since: (day) => `${day} से`,
    sell: 'कुछ बेचने के लिए रखें',
    sellMeta: 'क्लास, कॉल, प्रोडक्ट या फ़ाइल',
    verify: 'अपनी पहचान वेरिफ़ाई करें',
    verifyMeta: 'बेचने और पैसे पाने से पहले',
    account: 'बताएँ कि पैसे कहाँ भेजें',
    accountMeta: 'बैंक अकाउंट या UPI ID',
    share: 'लिंक शेयर करें',
    post: 'पोस्ट लिखें',
  },
};
