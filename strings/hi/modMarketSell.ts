import type { modMarketSell as en } from '../en/modMarketSell';
import type { HindiOf } from '../HindiOf';

export const modMarketSell: HindiOf<typeof en> = {
  pausedMeta: (days) => `रुका हुआ · ${days} दिन में तैयार`,
};
