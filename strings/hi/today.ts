import type { today as en } from '../en/today';
import type { HindiOf } from '../HindiOf';

export const today: HindiOf<typeof en> = {
  upi: 'UPI',
  bank: 'बैंक अकाउंट',
  earnedToday: 'आज की कमाई',
  failed: 'आज के आँकड़े नहीं आ पाए।',
  tryAgain: 'फिर से कोशिश करें',
  latestGroups: 'आपके ग्रुप में',
  alsoIn: 'आप इनमें भी हैं',
  next: {
    priority: {
      title: (count) => (count === 1 ? '1 पेड सवाल का जवाब बाकी' : `${count} पेड सवालों के जवाब बाकी`),
      meta: 'समय पर जवाब दें, तभी पैसे मिलेंगे',
      act: 'पेड सवालों के जवाब दें',
      short: 'जवाब दें',
    },
    held: {
      title: (count) => `${count} पोस्ट जाँच में`,
      meta: 'आपके फ़ैसले तक छिपी रहेंगी',
      act: 'रोकी गई पोस्ट देखें',
      short: 'देखें',
    },
    requests: {
      title: (count) => `जुड़ने की ${count} रिक्वेस्ट`,
      meta: 'आपकी हाँ का इंतज़ार है',
      act: 'जुड़ने की रिक्वेस्ट देखें',
      short: 'देखें',
    },
  },
  justCreated: {
    title: (name) => `${name} शुरू हो गई`,
    body: 'अपने लोगों को लिंक भेजें और पहली पोस्ट से उनका स्वागत करें।',
    share: 'लिंक शेयर करें',
    firstPost: 'पोस्ट लिखें',
    linkCopied: 'लिंक कॉपी हो गया',
    shareFailed: 'लिंक शेयर नहीं हुआ। फिर से कोशिश करें।',
  },
};
