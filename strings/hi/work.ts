import type { work as en } from '../en/work';
import type { HindiOf } from '../HindiOf';

export const work: HindiOf<typeof en> = {};
