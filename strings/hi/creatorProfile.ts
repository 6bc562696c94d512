import type { creatorProfile as en } from '../en/creatorProfile';
import type { HindiOf } from '../HindiOf';

export const creatorProfile: HindiOf<typeof en> = {};
