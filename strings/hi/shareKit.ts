import type { shareKit as en } from '../en/shareKit';
import { grouped } from '../grouped';
import type { HindiOf } from '../HindiOf';

export const shareKit: HindiOf<typeof en> = {
  looksLabel: 'कार्ड कैसा दिखे',
  looks: { light: 'लाइट', dark: 'डार्क' },
  onlyYouPost: 'यहाँ सिर्फ़ आप पोस्ट करते हैं',
  members: (count) => `${grouped(count)} मेंबर`,
  posted: (count) => `${count} ग्रुप में पोस्ट हो गया`,
  postFailed: (names) => `${names} में पोस्ट नहीं हुआ। फिर से कोशिश करें।`,
};
