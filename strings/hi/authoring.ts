import type { authoring as en } from '../en/authoring';
import type { HindiOf } from '../HindiOf';

export const authoring: HindiOf<typeof en> = {
  archive: 'आर्काइव करें',
  moduleTitle: 'मॉड्यूल का नाम',
  addModule: 'मॉड्यूल जोड़ें',
  dripNeedsValue: 'बताएँ कि यह कितने दिन बाद या किस दिन खुलेगा।',
  plans: 'इन प्लान में शामिल',
  plansHint: 'इनके सदस्यों को कोर्स अलग से पैसे दिए बिना मिलेगा।',
  communities: 'यहाँ दिखाएँ',
  lessonMenu: 'लेसन के विकल्प',
  moduleMenu: 'मॉड्यूल के विकल्प',
  status: { draft: 'ड्राफ़्ट', published: 'प्रकाशित', archived: 'आर्काइव' },
};
