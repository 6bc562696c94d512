import type { chats as en } from '../../en/community/chats';
import { grouped } from '../../grouped';
import type { HindiOf } from '../../HindiOf';
import { per } from './per';

export const chats: HindiOf<typeof en> = {
  title: 'चैट',
  members: (count) => `${grouped(count)} सदस्य`,
  toJoin: 'इन ग्रुप से जुड़ें',
  join: 'जुड़ें',
  ask: 'रिक्वेस्ट भेजें',
  view: 'देखें',
  asked: 'रिक्वेस्ट भेजी',
  waiting: 'मंज़ूरी का इंतज़ार',
  byInvite: 'सिर्फ़ इनवाइट से',
  withPlan: 'प्लान के साथ मिलता है',
  byRequest: 'प्राइवेट ग्रुप',
  requestSent: 'रिक्वेस्ट भेज दी',
  requestSentLine: 'मंज़ूरी मिलते ही ग्रुप यहाँ खुल जाएगा।',
  noneTitle: 'अभी कोई ग्रुप नहीं',
  noneBodyStaff: 'आपके सदस्य ग्रुप में बात करते हैं। वे यहाँ दिखेंगे।',
  per,
};
