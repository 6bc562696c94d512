import type { aiWriters as en } from '../en/aiWriters';
import type { HindiOf } from '../HindiOf';

export const aiWriters: HindiOf<typeof en> = {};
