import { mayIn, type Right } from './mayIn';
import { useMine } from './useMine';

/** What the signed-in person may do in a community, or in one group of it. */
export function useMay(communityId: string | null | undefined, groupId?: string) {
  const mine = useMine(communityId);
  return (right: Right) => mayIn(mine, right, groupId);
}
