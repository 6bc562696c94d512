import type { feed as en } from '../en/feed';
import type { HindiOf } from '../HindiOf';

export const feed: HindiOf<typeof en> = {};
