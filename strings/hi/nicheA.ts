import type { nicheA as en } from '../en/nicheA';
import type { HindiOf } from '../HindiOf';

export const nicheA: HindiOf<typeof en> = {};
