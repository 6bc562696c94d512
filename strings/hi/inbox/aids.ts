import type { aids as en } from '../../en/inbox/aids';
import type { HindiOf } from '../../HindiOf';

export const aids: HindiOf<typeof en> = {
  draftWithAi: 'AI से लिखवाएँ',
  savedReplies: 'सेव किए जवाब',
  checkPill: 'AI ड्राफ़्ट · देख लें, फिर भेजें',
  brandNote: 'AI कभी दाम नहीं लिखता · भेजने से पहले अपना जोड़ें',
  assisted: 'AI की मदद से',
  assistedOnlyYou: '“AI की मदद से” सिर्फ़ आपको दिखता है',
  priorityAnswered: 'प्रायोरिटी का जवाब दिया ·',
  creditsCount: (count) => `${count} क्रेडिट`,
  areYours: 'आपके हुए',
  sentTo: (name) => `${name} को जवाब भेज दिया`,
  failed: 'अभी जवाब नहीं लिख पाए। एक मिनट में फिर से कोशिश करें।',
  fromAnnouncements: 'आपके चैनल की पोस्ट से',
  sentUnread: 'आपकी ओर से, बिना पढ़े भेजा गया',
  aiMeta: 'AI',
  autoTopic: { price: 'दाम का सवाल', access: 'एक्सेस का सवाल', refund: 'रिफ़ंड का सवाल' },
};
