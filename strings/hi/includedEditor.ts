import type { includedEditor as en } from '../en/includedEditor';
import { grouped } from '../grouped';
import type { HindiOf } from '../HindiOf';
import { liveAdvice } from './includedEditor/liveAdvice';

export const includedEditor: HindiOf<typeof en> = {
  title: 'इसके साथ मिलने वाले ग्रुप',
  purpose: 'ख़रीदने वाले अपने आप इन ग्रुप में जुड़ जाते हैं।',
  saveFirst: 'पहले सेव करें, फिर साथ मिलने वाले ग्रुप चुनें।',
  members: (count) => `${grouped(count)} सदस्य`,
  type: {
    premium: 'प्रीमियम',
    private: 'प्राइवेट',
    invite: 'सिर्फ़ इनवाइट से',
    liveAdvice: 'लाइव कॉल / सलाह',
  },
  emptyTitle: 'अभी कोई ग्रुप नहीं है जिसे जोड़ा जा सके',
  emptyText: 'प्रीमियम ग्रुप और सिर्फ़ इनवाइट वाले प्राइवेट ग्रुप ख़रीद के साथ दिए जा सकते हैं। एक ग्रुप बनाएँ, फिर उसे यहाँ चुनें।',
  newGroup: 'नया ग्रुप',
  sebiTitle: 'लाइव कॉल वाले ग्रुप सिर्फ़ SEBI-रजिस्टर्ड क्रिएटर जोड़ सकते हैं',
  sebiText: 'लाइव कॉल वाले ग्रुप के लिए आपका SEBI रजिस्ट्रेशन चाहिए। उसे वेरिफ़िकेशन में जोड़ें।',
  howLong: 'एक्सेस कितने समय का',
  forLife: 'हमेशा',
  days: 'दिन',
  daysUnit: 'दिन',
  forLifeHint: 'जब तक यह उनके पास रहे',
  fromPurchase: 'ख़रीदने के दिन से गिना जाएगा।',
  fromStart: (date) => `ख़रीदने के दिन से गिना जाएगा। शुरू होने से पहले ख़रीदें तो ${date} से गिना जाएगा।`,
  daysRange: '1 से 3,650 दिन चुनें।',
  removeTitle: (group) => `${group} हटाएँ?`,
  removeBody: (count, group) =>
    `${grouped(count)} ख़रीदारों का ${group} का एक्सेस चला जाएगा। उन्हें कोई रिफ़ंड नहीं मिलेगा।`,
  removeKeep: 'जिनके पास यह ग्रुप किसी और तरीके से है, अलग से ख़रीदा, किसी प्लान से या किसी और प्रोडक्ट से, वे इसमें बने रहेंगे।',
  remove: 'हटाएँ',
  keep: 'रहने दें',
  backfillTitle: (count) => `जो ${grouped(count)} लोग पहले ही ख़रीद चुके हैं, उन्हें भी जोड़ें?`,
  backfillBody: (group) => `वे अभी ${group} में उतने ही समय के लिए जुड़ जाएँगे। नए ख़रीदार दोनों हालात में जुड़ते हैं।`,
  backfillYes: 'हाँ, उन्हें जोड़ें',
  backfillNo: 'नहीं, सिर्फ़ नए ख़रीदार',
  saved: 'सेव हो गया',
  errors: {
    sebi: 'लाइव कॉल वाले ग्रुप सिर्फ़ SEBI-रजिस्टर्ड क्रिएटर जोड़ सकते हैं।',
    notAllowed: 'सिर्फ़ इसी कम्युनिटी के प्रीमियम या इनवाइट वाले ग्रुप जोड़े जा सकते हैं।',
    generic: 'ग्रुप सेव नहीं हो पाए। फिर से कोशिश करें।',
  },
  liveAdvice,
};
