import type { drafts as en } from '../en/drafts';
import type { HindiOf } from '../HindiOf';

export const drafts: HindiOf<typeof en> = {
  yours: (count) => (count === 1 ? 'आपका ड्राफ़्ट' : `आपके ${count} ड्राफ़्ट`),
  untitled: 'बिना नाम का',
  savedAt: (time) => `${time} सेव हुआ`,
  deleteDraft: 'ड्राफ़्ट हटाएँ',
  open: 'खोलें',
  saveDraft: 'ड्राफ़्ट सेव करें',
  tag: 'ड्राफ़्ट',
};
