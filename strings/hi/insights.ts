import type { insights as en } from '../en/insights';
import type { HindiOf } from '../HindiOf';

export const insights: HindiOf<typeof en> = {};
