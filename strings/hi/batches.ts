import type { batches as en } from '../en/batches';
import type { HindiOf } from '../HindiOf';

export const batches: HindiOf<typeof en> = {};
