import { creatorRecord } from './community/creatorRecord';
import { dm } from './community/dm';
import { rest } from './community/page';

/** What many pages read of a larger area: they open without the rest of it. */
export const communityLines = { creatorRecord, dm, rest };
