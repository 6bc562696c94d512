/*
 * Holds the Hindi shop texts for prices, bag state and stock.
 */
import type { shopPlace as en } from '../en/shopPlace';
import type { HindiOf } from '../HindiOf';

export const shopPlace: HindiOf<typeof en> = {
  // Current price first, earlier price second; both arrive already formatted.
  insteadOf: (price, was) => `${price}, पहले ${was}`,
  buy: 'ख़रीदें',
  add: 'जोड़ें',
  added: 'बैग में है',
  inStock: (count) => `स्टॉक में ${count}`,
  // Zero switches to the sold-out text; 3 gives "सिर्फ़ 3 बाकी". The neighbouring left has no such
  // branch.
  onlyLeft: (count) => (count ? `सिर्फ़ ${count} बाकी` : 'बिक गया'),
  left: (count) => `${count} बाकी`,
  none: 'अभी यहाँ कुछ नहीं',
  noneBody: 'नई चीज़ें बिक्री पर आते ही यहाँ दिखेंगी।',
};
