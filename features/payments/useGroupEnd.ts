import { useQuery } from '@tanstack/react-query';

import { useMine } from '@/core/communities/useMine';
import { shortUntil } from '@/core/format/inIndia';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';

/** Until when whoever pays for a group has it, where that is known: to be read before paying. */
export function useGroupEnd(communityId: string, groupId: string | undefined) {
  const { paySheet } = useStrings().community;
  const isMine = useMine(communityId) !== undefined;
  const groups = useQuery({ ...groupsQuery(communityId), enabled: isMine && Boolean(groupId) }).data;
  const group = groups?.find(({ id }) => id === groupId);
  if (!group || group.archivedAt) return null;
  if (group.closesToMe) return paySheet.closesToYou(shortUntil(group.closesToMe));
  return group.endsAt ? paySheet.groupEnds(shortDate(group.endsAt)) : null;
}
