import type { reels as en } from '../en/reels';
import type { HindiOf } from '../HindiOf';

export const reels: HindiOf<typeof en> = {};
