import type { shopSplit as en } from '../../en/nicheB/shopSplit';
import type { HindiOf } from '../../HindiOf';

export const shopSplit: HindiOf<typeof en> = {
  parenting_kids: {
    first: 'खिलौने और किट',
    firstLine: 'सीधे आपके घर',
    second: 'प्रिंट करने की शीट',
    secondLine: 'प्रिंट करें और शुरू करें',
  },
  lifestyle_fashion: {
    first: 'दुकान',
    firstLine: 'पहनने और सहेजने की चीज़ें',
    second: 'प्रीसेट',
    secondLine: 'आपकी फ़ोटो में भी वही रंग',
  },
  travel: {
    first: 'सफ़र का सामान',
    firstLine: 'जो बैग में जाएगा',
    second: 'गाइड',
    secondLine: 'रास्ते, ठहरने की जगहें और ख़र्च',
  },
  spiritual_astrology: {
    first: 'दुकान',
    firstLine: 'किताबें, कुंडली और रत्न',
    second: 'पूजा सामग्री',
    secondLine: 'पूजा का सारा सामान',
  },
};
