import type { market as en } from '../en/market';
import type { HindiOf } from '../HindiOf';

export const market: HindiOf<typeof en> = {
  title: 'दुकान',
  adNote: (name) => `एफ़िलिएट लिंक। ${name || 'क्रिएटर'} को कमीशन मिल सकता है, आपको कोई अतिरिक्त ख़र्च नहीं।`,
};
