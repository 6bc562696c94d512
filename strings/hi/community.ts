import type { community as en } from '../en/community';
import { creatorRecord } from './community/creatorRecord';
import type { HindiOf } from '../HindiOf';

export const community: HindiOf<typeof en> = {
  creatorRecord,
};
