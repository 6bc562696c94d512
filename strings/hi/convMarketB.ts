import type { convMarketB as en } from '../en/convMarketB';
import type { HindiOf } from '../HindiOf';

export const convMarketB: HindiOf<typeof en> = {};
