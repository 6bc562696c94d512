import type { growth as en } from '../en/growth';
import type { HindiOf } from '../HindiOf';

export const growth: HindiOf<typeof en> = {};
