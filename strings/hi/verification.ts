import type { verification as en } from '../en/verification';
import type { HindiOf } from '../HindiOf';

export const verification: HindiOf<typeof en> = {};
