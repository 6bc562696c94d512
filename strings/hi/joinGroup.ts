import type { joinGroup as en } from '../en/joinGroup';
import type { HindiOf } from '../HindiOf';

export const joinGroup: HindiOf<typeof en> = {
  title: 'ग्रुप से जुड़ें',
  pending: 'आपकी रिक्वेस्ट पर फ़ैसला बाकी है',
  pendingHint: 'फ़ैसला होते ही आपको अलर्ट मिलेगा।',
  removedTitle: 'आपको हटा दिया गया',
  removedBody: (name) => `${name} या टीम ने आपको इस ग्रुप से हटा दिया।`,
  askAgainOn: (date) => `${date} से आप फिर रिक्वेस्ट भेज सकते हैं।`,
  askAgainNow: 'आप अभी फिर रिक्वेस्ट भेज सकते हैं।',
  declined: 'इस बार नहीं',
  declinedOn: (date) => `${date} को आपकी रिक्वेस्ट मंज़ूर नहीं हुई।`,
  asks: (name, question) => `${name} का सवाल: ${question}`,
  why: 'आप क्यों जुड़ना चाहते हैं?',
  answerPlaceholder: 'एक-दो लाइन काफ़ी हैं',
  answerRequired: 'पहले सवाल का जवाब दें, फिर रिक्वेस्ट भेजें।',
  otherWays: 'जुड़ने के और तरीके',
  otherWaysHint: 'कुछ ग्रुप इनवाइट के लिंक से खुलते हैं, कुछ प्लान या किसी ख़रीद के साथ मिलते हैं।',
  ask: 'रिक्वेस्ट भेजें',
  join: 'जुड़ें',
  inside: 'आप इस ग्रुप में हैं',
  comesWith: (plans) => `यह ग्रुप ${plans.join(' या ') || 'प्लान'} के साथ मिलता है। इसके मेंबर अपने आप जुड़ते हैं।`,
  closed: {
    archived: 'यह ग्रुप आर्काइव हो गया है। अब इससे कोई नहीं जुड़ सकता।',
    invite: 'इस ग्रुप में सिर्फ़ इनवाइट से आ सकते हैं।',
    unpriced: 'यह पेड ग्रुप अभी खुला नहीं है।',
  },
};
