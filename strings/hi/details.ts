import type { details as en } from '../en/details';
import type { HindiOf } from '../HindiOf';

export const details: HindiOf<typeof en> = {};
