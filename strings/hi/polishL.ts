import type { polishL as en } from '../en/polishL';
import type { HindiOf } from '../HindiOf';

export const polishL: HindiOf<typeof en> = {
  notNow: 'अभी नहीं',
  on: 'चालू',
  comingSoon: 'जल्द आ रहा है',
};
