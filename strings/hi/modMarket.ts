import type { modMarket as en } from '../en/modMarket';
import type { HindiOf } from '../HindiOf';

export const modMarket: HindiOf<typeof en> = {};
