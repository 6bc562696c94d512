import type { saved as en } from '../en/saved';
import type { HindiOf } from '../HindiOf';

export const saved: HindiOf<typeof en> = {
  saveA11y: 'सेव करें',
  savedA11y: 'सेव किया',
  title: 'सेव किया हुआ',
  purpose: 'यहाँ जो रखते हैं, वह सिर्फ़ आपको दिखता है।',
  empty: 'अभी कुछ सेव नहीं है',
  emptyBody: 'किसी पोस्ट या रील पर बुकमार्क दबाएँ, वह यहाँ फिर मिलेगी।',
  toReels: 'रील देखें',
  open: 'खोलें',
  share: 'शेयर करें',
  remove: 'सेव से हटाएँ',
};
