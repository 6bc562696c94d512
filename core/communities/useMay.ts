import { mayIn, type Right } from './mayIn';
import { useMine } from './useMine';

/** What the signed-in person may do in a community, or in one group of it. The answer stays while counts change. */
export function useMay(communityId: string | null | undefined, groupId?: string) {
  const mine = useMine(communityId);
  const role = mine?.role;
  const staffPermissions = mine?.staffPermissions;
  const staffGroupIds = mine?.staffGroupIds;
  return (right: Right) =>
    role !== undefined &&
    staffPermissions !== undefined &&
    mayIn({ role, staffPermissions, staffGroupIds }, right, groupId);
}
