import type { shareKit as en } from '../en/shareKit';
import { grouped } from '../grouped';
import type { HindiOf } from '../HindiOf';

export const shareKit: HindiOf<typeof en> = {
  savedToGallery: 'आपकी फ़ोटो में सेव हो गया',
  row: 'कम्युनिटी शेयर करें',
  rowHint: 'लिंक, कार्ड और QR कोड',
  published: 'पब्लिश हो गया',
  spread: 'अभी नया है, लोगों को बताएँ।',
  inGroups: 'अपने ग्रुप में पोस्ट करें',
  postIn: (count) => (count > 1 ? `${count} ग्रुप में पोस्ट करें` : 'पोस्ट करें'),
  looksLabel: 'कार्ड कैसा दिखे',
  looks: { light: 'लाइट', dark: 'डार्क' },
  onlyYouPost: 'यहाँ सिर्फ़ आप पोस्ट करते हैं',
  members: (count) => `${grouped(count)} सदस्य`,
  posted: (count) => `${count} ग्रुप में पोस्ट हो गया`,
  postFailed: (names) => `${names} में पोस्ट नहीं हुआ। फिर से कोशिश करें।`,
};
