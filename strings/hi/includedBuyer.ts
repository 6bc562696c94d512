import type { includedBuyer as en } from '../en/includedBuyer';
import type { HindiOf } from '../HindiOf';

export const includedBuyer: HindiOf<typeof en> = {
  title: 'इसके साथ इन ग्रुप का एक्सेस:',
  line: (groups) => `इसके साथ इन ग्रुप का एक्सेस: ${groups}`,
  sub: 'पैसे देते ही आप जुड़ जाते हैं। कोई अलग ख़र्च नहीं।',
  forLife: 'हमेशा के लिए',
  whileInClass: 'जब तक आप क्लास में हैं',
  days: (count) => `${count} दिन`,
  daysFromStart: (count, date) => `${count} दिन, ${date} को शुरुआत से गिने जाएँगे`,
  youreIn: 'आप इनमें जुड़ गए:',
  until: (date) => `${date} तक`,
  open: 'खोलें',
  youreInNote: 'ये ग्रुप आपकी ख़रीद के साथ मिले हैं। एक्सेस ख़त्म होने से 3 दिन पहले हम याद दिलाएँगे।',
  endsOn: (date) => `आपका एक्सेस ${date} को ख़त्म होगा`,
  cameWith: (product) => `${product} के साथ मिला`,
};
