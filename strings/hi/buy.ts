import type { buy as en } from '../en/buy';
import type { HindiOf } from '../HindiOf';

export const buy: HindiOf<typeof en> = {
  close: 'बंद करें',
};
