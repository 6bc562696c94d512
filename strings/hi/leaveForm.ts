import type { leaveForm as en } from '../en/leaveForm';
import type { HindiOf } from '../HindiOf';

export const leaveForm: HindiOf<typeof en> = {
  title: 'बिना सेव किए जाएँ?',
  body: 'आपके बदलाव मिट जाएँगे।',
  bodyDraft: 'ड्राफ़्ट सेव नहीं किया, तो आपके बदलाव मिट जाएँगे।',
  keep: 'यहीं रहें',
  saveDraft: 'ड्राफ़्ट सेव करें',
  leave: 'छोड़ दें',
};
