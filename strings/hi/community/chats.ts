import type { chats as en } from '../../en/community/chats';
import { grouped } from '../../grouped';
import type { HindiOf } from '../../HindiOf';

export const chats: HindiOf<typeof en> = {
  title: 'चैट',
  members: (count) => `${grouped(count)} सदस्य`,
  toJoin: 'इन ग्रुप से जुड़ें',
  join: 'जुड़ें',
  ask: 'अनुरोध करें',
  view: 'देखें',
  asked: 'अनुरोध भेजा',
  waiting: 'मंज़ूरी का इंतज़ार',
  byInvite: 'सिर्फ़ न्योते से',
  withPlan: 'प्लान के साथ मिलता है',
  byRequest: 'प्राइवेट ग्रुप',
  requestSent: 'अनुरोध भेज दिया',
  requestSentLine: 'मंज़ूरी मिलते ही ग्रुप यहाँ खुल जाएगा।',
  noneTitle: 'अभी कोई ग्रुप नहीं',
  noneBody: (creator) => `जब ${creator || 'क्रिएटर'} कोई ग्रुप शुरू करेंगे, वह यहाँ दिखेगा।`,
  noneBodyStaff: 'आपके सदस्य ग्रुप में बात करते हैं। वे यहाँ दिखेंगे।',
};
