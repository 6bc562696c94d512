import type { gateNL as en } from '../en/gateNL';
import type { HindiOf } from '../HindiOf';

export const gateNL: HindiOf<typeof en> = {};
