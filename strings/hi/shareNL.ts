import type { shareNL as en } from '../en/shareNL';
import type { HindiOf } from '../HindiOf';

export const shareNL: HindiOf<typeof en> = {};
