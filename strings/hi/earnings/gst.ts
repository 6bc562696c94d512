import type { gst as en } from '../../en/earnings/gst';
import type { HindiOf } from '../../HindiOf';

export const gst: HindiOf<typeof en> = {
  label: 'GST नंबर',
  hint: 'यह आपकी बेची चीज़ों के इनवॉइस पर आता है। न हो तो ख़ाली छोड़ दें।',
  state: (code) => `राज्य का कोड ${code}`,
  wrong: 'यह GST नंबर नहीं लगता। इसमें 15 अक्षर और अंक होते हैं।',
  save: 'GST नंबर सेव करें',
  saved: 'GST नंबर सेव हो गया',
  removed: 'GST नंबर हट गया',
};
