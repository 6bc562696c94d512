import type { switcher as en } from '../en/switcher';
import type { HindiOf } from '../HindiOf';

export const switcher: HindiOf<typeof en> = {
  admin: 'इसे आप चलाते हैं',
  newForYou: (count) => `आपके लिए ${count} नए`,
};
