import type { tests as en } from '../en/tests';
import type { HindiOf } from '../HindiOf';

export const tests: HindiOf<typeof en> = {};
