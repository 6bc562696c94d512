import type { packTop as en } from '../../en/nicheB/packTop';
import type { HindiOf } from '../../HindiOf';

export const packTop: HindiOf<typeof en> = {
  prompts: 'प्रॉम्प्ट',
  worksWith: 'इनमें चलते हैं',
  tested: 'आख़िरी जाँच',
  sample: 'एक मुफ़्त आज़माएँ',
  open: 'प्रॉम्प्ट खोलें',
  prompt: (number) => `प्रॉम्प्ट ${number}`,
  copy: 'कॉपी करें',
  copied: 'प्रॉम्प्ट कॉपी हो गया',
  notCopied: 'कॉपी नहीं हुआ। टेक्स्ट चुनकर कॉपी करें।',
};
