import type { nicheB as en } from '../en/nicheB';
import type { HindiOf } from '../HindiOf';

export const nicheB: HindiOf<typeof en> = {};
