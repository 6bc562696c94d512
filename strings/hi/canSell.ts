import type { canSell as en } from '../en/canSell';
import type { HindiOf } from '../HindiOf';

export const canSell: HindiOf<typeof en> = {};
