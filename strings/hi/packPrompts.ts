import type { packPrompts as en } from '../en/packPrompts';
import type { HindiOf } from '../HindiOf';

export const packPrompts: HindiOf<typeof en> = {
  purpose: 'हर बार सेव करने पर पैक का नया वर्ज़न बनता है।',
  prompt: (position) => `प्रॉम्प्ट ${position}`,
  name: 'टाइटल',
  add: 'प्रॉम्प्ट जोड़ें',
  remove: 'हटाएँ',
  note: 'क्या बदला',
  save: 'सेव करें',
  saved: (version) => `वर्ज़न ${version} सेव हो गया`,
  version: (version, count) => `वर्ज़न ${version} · ${count} प्रॉम्प्ट`,
};
