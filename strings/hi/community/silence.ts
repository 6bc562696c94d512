import type { silence as en } from '../../en/community/silence';
import type { HindiOf } from '../../HindiOf';

export const silence: HindiOf<typeof en> = {
  heldPill: (name) => `मंज़ूरी ${name} से मिलेगी`,
  mutedUntil: (time) => `${time} से फिर पोस्ट कर सकते हैं`,
  mutedCan: 'आप सब कुछ पढ़ सकते हैं।',
  why: 'वजह:',
  myRecordHere: 'यहाँ मेरा रिकॉर्ड',
};
