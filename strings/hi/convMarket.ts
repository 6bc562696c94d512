import type { convMarket as en } from '../en/convMarket';
import type { HindiOf } from '../HindiOf';

export const convMarket: HindiOf<typeof en> = {};
