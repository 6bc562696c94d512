import type { community as en } from '../en/community';
import type { HindiOf } from '../HindiOf';

export const community: HindiOf<typeof en> = {};
