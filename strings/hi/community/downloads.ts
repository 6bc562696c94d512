import type { downloads as en } from '../../en/community/downloads';
import type { HindiOf } from '../../HindiOf';

export const downloads: HindiOf<typeof en> = {
  title: 'आपके डाउनलोड',
  paidReady: 'पेमेंट हो गया, फ़ाइलें तैयार हैं',
  paidMeta: (when, amount) => `${when} · ${amount}`,
  files: (count) => `${count} ${count === 1 ? 'फ़ाइल' : 'फ़ाइलें'}`,
  fileMeta: 'डाउनलोड के लिए तैयार',
  prompts: (count) => `${count} प्रॉम्प्ट`,
  course: 'कोर्स',
  note: 'जितनी बार चाहें डाउनलोड करें। ये आपके अपने इस्तेमाल के लिए हैं।',
};
