import type { qa1 as en } from '../en/qa1';
import type { HindiOf } from '../HindiOf';

export const qa1: HindiOf<typeof en> = {};
