import type { earn as en } from '../en/earn';
import type { HindiOf } from '../HindiOf';

export const earn: HindiOf<typeof en> = {};
