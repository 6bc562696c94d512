import { useQuery } from '@tanstack/react-query';

import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { groupsQuery } from '@/core/queries/groups';

/** Asks before a mastermind gets more people than it has seats. Its creator is one of its members, but takes no seat. */
export function useAskWhenFull(communityId: string) {
  const { mastermind: words, common } = useStrings();
  const groups = useQuery(groupsQuery(communityId)).data;
  return ({ groupId, approve }: { groupId: string; approve: boolean }, decide: () => void) => {
    const group = groups?.find(({ id }) => id === groupId);
    const seats = group?.mastermind?.seats;
    if (!approve || !seats || group.memberCount <= seats) return decide();
    return confirmAction({
      title: words.allTaken(seats),
      confirmLabel: words.accept,
      cancelLabel: common.cancel,
      destructive: false,
      onConfirm: decide,
    });
  };
}
