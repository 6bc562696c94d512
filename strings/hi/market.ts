import type { market as en } from '../en/market';
import type { HindiOf } from '../HindiOf';

export const market: HindiOf<typeof en> = {
  title: 'दुकान',
};
