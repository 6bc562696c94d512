import type { communityLines as en } from '../en/communityLines';
import type { HindiOf } from '../HindiOf';
import { creatorRecord } from './community/creatorRecord';
import { dm } from './community/dm';
import { rest } from './community/page';

export const communityLines: HindiOf<typeof en> = { creatorRecord, dm, rest };
