import type { switchCommunity as en } from '../en/switchCommunity';
import type { HindiOf } from '../HindiOf';

export const switchCommunity: HindiOf<typeof en> = {
  soldOut: 'बिक गया',
  onlyLeft: (stock) => `सिर्फ़ ${stock} बाक़ी`,
  left: (stock) => `${stock} बाक़ी`,
};
