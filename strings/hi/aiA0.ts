import type { aiA0 as en } from '../en/aiA0';
import type { HindiOf } from '../HindiOf';

export const aiA0: HindiOf<typeof en> = {};
