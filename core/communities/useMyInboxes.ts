import { mayIn } from './mayIn';
import { useMyCommunities } from './useMyCommunities';

/** The communities whose members I answer: my own, and those whose creator lets me. */
export const useMyInboxes = () => useMyCommunities().all.filter((mine) => mayIn(mine, 'inbox.manage'));
