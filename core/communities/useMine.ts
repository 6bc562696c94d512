import { useMyCommunities } from './useMyCommunities';

/** What the signed-in person is in a community; undefined for outsiders, and until it is known. */
export const useMine = (communityId: string | null | undefined) =>
  useMyCommunities().all.find(({ id }) => id === communityId);
