import type { qaMisc as en } from '../en/qaMisc';
import type { HindiOf } from '../HindiOf';

export const qaMisc: HindiOf<typeof en> = {
  notAPicture: 'यह फ़ाइल तस्वीर नहीं है। कोई फ़ोटो चुनें (JPG, PNG या WebP)।',
  events: {
    ratingSummary: (average, count) => `${count} लोगों ने 5 में से ${average.toFixed(1)} रेटिंग दी।`,
    ratedBy: (stars, text) => (text ? `5 में से ${stars} रेटिंग: ${text}` : `5 में से ${stars} रेटिंग`),
  },
  horoscope: { post: 'राशिफल पोस्ट करें' },
  me: { language: 'भाषा' },
  purchases: {
    meanings: {
      toPay: 'अभी पेमेंट नहीं हुआ। आज रात तक हम इसे आपके लिए रोके हुए हैं।',
      packing: 'पेमेंट हो गया। क्रिएटर इसे तैयार कर रहे हैं।',
      onWay: 'कूरियर के पास है। कहाँ पहुँचा, यह ऑर्डर खोलकर देखें।',
      delivered: 'आप तक पहुँच गया। 7 दिन तक लौटा सकते हैं।',
      paid: 'पेमेंट हो गया। इसमें कुछ भेजना नहीं होता।',
      refunded: 'आपका पैसा उसी तरह वापस गया जिस तरह दिया था।',
      cancelled: 'ऑर्डर रोक दिया गया। आपसे कोई पैसा नहीं लिया गया।',
      failed: 'पेमेंट नहीं हुआ। आपसे कोई पैसा नहीं लिया गया।',
    },
  },
  wholeNumber: 'पूरा नंबर लिखें।',
  help: {
    close: 'रिक्वेस्ट बंद करें',
    closeTitle: 'यह रिक्वेस्ट बंद करें?',
    closeBody: 'आप हमें कभी भी फिर लिख सकते हैं।',
    closeYes: 'बंद करें',
  },
};
