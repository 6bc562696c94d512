import type { packPrompts as en } from '../en/packPrompts';
import type { HindiOf } from '../HindiOf';

export const packPrompts: HindiOf<typeof en> = {
  purpose: 'हर बार सेव करने पर पैक का नया संस्करण बनता है।',
  prompt: (position) => `प्रॉम्प्ट ${position}`,
  name: 'शीर्षक',
  add: 'प्रॉम्प्ट जोड़ें',
  remove: 'हटाएँ',
  note: 'क्या बदला',
  save: 'सेव करें',
  saved: (version) => `संस्करण ${version} सेव हो गया`,
  version: (version, count) => `संस्करण ${version} · ${count} प्रॉम्प्ट`,
};
