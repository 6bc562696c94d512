import { hubMastermind } from '../hubMastermind';
import type { buy as en } from '../../en/community/buy';
import type { HindiOf } from '../../HindiOf';
import { dueWords } from '../dueWords';

export const buy: HindiOf<typeof en> = {
  more: 'यहाँ और भी',
  seeAll: 'सभी देखें',
  manage: 'मैनेज करें',
  inStock: (stock) => `स्टॉक में ${stock}`,
  verbs: {
    add: 'जोड़ें',
    book: 'बुक करें',
    join: 'जुड़ें',
    new: 'नया',
    open: 'खोलें',
    order: 'ऑर्डर करें',
    start: 'शुरू करें',
    view: 'देखें',
  },
  hiddenLine: { shop: 'अभी बिक्री के लिए कुछ नहीं' },
  consult: { reportLine: (about, hours) => `${dueWords(hours)} में तैयार${about ? ` · ${about}` : ''}` },
  seeAllN: (count) => `सभी ${count} देखें`,
  dayWord: () => 'दिन',
  notAdvice: 'सिर्फ़ पढ़ाई के लिए। यहाँ कुछ भी ख़रीदने या बेचने की सलाह नहीं है।',
  addHints: {
    learn: 'कोर्स सिखाएँ',
    shop: 'सामान या फ़ाइलें बेचें',
    one: 'लोगों को अपना समय दें',
    events: 'तारीख़ रखें, सीटें भरें',
    batches: 'एक साथ क्लास लें',
    tasks: 'काम दें और जाँचें',
    live: 'कैमरे पर आएँ',
    picks: 'अपनी पसंद बताएँ',
    challenges: 'हर दिन थोड़ा-थोड़ा',
    mastermind: hubMastermind.creatorEmpty,
    made_to_order: 'लोगों की पसंद का बनाएँ',
  },
  addMoreTitle: (name) => `${name} में और जोड़ें`,
  addMoreLine: 'कोई जगह सदस्यों को तभी दिखती है जब उसमें कुछ हो।',
};
