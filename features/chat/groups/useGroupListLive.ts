/*
 * Listens to one realtime channel for each group that the reader may hear of, and passes every
 * event to applyGroupListEvent along with the query client and the reader's ids. The groups come
 * from the caller, so the set of channels follows the list that the caller passes in.
 */
import { useQueryClient } from '@tanstack/react-query';

import type { Group } from '@/contract/group';
import { applyGroupListEvent } from '@/core/realtime/applyGroupListEvent';
import { channels } from '@/core/realtime/channels';
import { useChannels } from '@/core/realtime/useChannels';
import { useAuth } from '@/core/session/useAuth';

interface Reader {
  isStaff: boolean;
  membershipId?: string | null;
}

/** Groups whose messages I may hear of. */
export const heardGroups = (
  groups: readonly Pick<Group, 'id' | 'archivedAt' | 'membership'>[] | undefined,
  isStaff: boolean,
) =>
  (groups ?? []).filter(({ archivedAt, membership }) => !archivedAt && (isStaff || membership === 'active'));

/** Keeps the unread counts and last messages of a community's group list current while its screen is shown. */
export function useGroupListLive(
  communityId: string | null | undefined,
  groups: readonly Group[] | undefined,
  { isStaff, membershipId }: Reader,
) {
  const client = useQueryClient();
  const accountId = useAuth(({ session }) => session?.account.id);
  // Without a community id the list is empty and no channel is asked for. Archived groups drop out
  // for staff too.
  const heard = communityId ? heardGroups(groups, isStaff) : [];
  useChannels(
    heard.map(({ id }) => channels.group(id)),
    (channel, event) => {
      // The group's id is what follows the prefix: "group:42" gives "42".
      const groupId = channel.slice('group:'.length);
      if (communityId) applyGroupListEvent(client, communityId, groupId, event, { membershipId, accountId });
    },
  );
}
