import type { dm as en } from '../en/dm';
import type { HindiOf } from '../HindiOf';

export const dm: HindiOf<typeof en> = {};
