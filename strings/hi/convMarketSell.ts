import type { convMarketSell as en } from '../en/convMarketSell';
import type { HindiOf } from '../HindiOf';

export const convMarketSell: HindiOf<typeof en> = {};
