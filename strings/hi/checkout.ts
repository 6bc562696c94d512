import type { checkout as en } from '../en/checkout';
import type { HindiOf } from '../HindiOf';

export const checkout: HindiOf<typeof en> = {};
