import type * as en from '../../en/community/translating';
import type { HindiOf } from '../../HindiOf';

export const translating: HindiOf<typeof en.translating> = {
  translate: 'अनुवाद करें',
  translatedFrom: { hi: 'AI ने हिंदी से अनुवाद किया', en: 'AI ने अंग्रेज़ी से अनुवाद किया' },
  showOriginal: 'असली पोस्ट दिखाएँ',
};
