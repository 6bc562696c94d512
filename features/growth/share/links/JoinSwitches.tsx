/*
 * Lists the groups whose way of joining can be switched between open and approval, one switch per
 * group, and saves each change at once. A press writes the new mode into the cached group list
 * before the request goes out, then the answer confirms it or a failure turns it back. Both the
 * groups to show and the right to change them are worked out again on each render.
 */
import { useQueryClient } from '@tanstack/react-query';

import type { Group } from '@/contract/group';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { mayIn } from '@/core/communities/mayIn';
import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { waitingKeys } from '@/core/queries/members';
import { useMutation } from '@/core/writes/useMutation';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { SwitchRow } from '@/kit/forms/SwitchRow';
import { SectionLabel } from '@/kit/page/SectionLabel';

/**
 * What was said in a mastermind or a private group is for those who were let in: one that stands open can only be closed
 * here.
 */
export const hasSwitch = ({
  joinMode,
  archivedAt,
  type,
  mastermind,
}: Pick<Group, 'joinMode' | 'archivedAt' | 'type' | 'mastermind'>) =>
  !archivedAt &&
  type !== 'premium' &&
  (joinMode === 'open' || (joinMode === 'approval' && type !== 'private' && !mastermind));

interface JoinSwitchesProps {
  communityId: string;
  /**
   * Should come from the same query that put writes to; otherwise a pressed switch would not move
   * until the parent passes new groups.
   */
  groups: readonly Group[];
}

/** Whether members come into a group by themselves or wait for the team. Other doors have their own settings. */
export function JoinSwitches({ communityId, groups }: JoinSwitchesProps) {
  const words = useStrings().linksPage;
  const client = useQueryClient();
  const mine = useMine(communityId);
  const { queryKey } = groupsQuery(communityId);
  // Copies only the group that changes and leaves the rest as they are. If no list is cached yet,
  // the updater returns undefined and the cache stays untouched.
  const put = (groupId: string, joinMode: Group['joinMode']) =>
    client.setQueryData(queryKey, (all) =>
      all?.map((group) => (group.id === groupId ? { ...group, joinMode } : group)),
    );
  const change = useMutation({
    mutationFn: ({ groupId, joinMode }: { groupId: string; joinMode: 'open' | 'approval' }) =>
      answerOf(
        api.PATCH('/v1/communities/{communityId}/groups/{groupId}', {
          params: { path: { communityId, groupId } },
          body: { joinMode },
        }),
      ),
    onMutate: ({ groupId, joinMode }) => put(groupId, joinMode),
    // The server's mode replaces the assumed one. Nothing waits for the refetches of the waiting
    // lists, so the mutation settles without them.
    onSuccess({ id, joinMode }) {
      put(id, joinMode);
      for (const key of waitingKeys(communityId)) void client.invalidateQueries({ queryKey: key });
    },
    onError(error, { groupId, joinMode }) {
      // Only two modes are ever sent, so the opposite of the failed one is what stood before: a
      // failed "approval" puts back "open". The refetch afterwards brings in the server's own
      // list.
      put(groupId, joinMode === 'open' ? 'approval' : 'open');
      showToast(error, { tone: 'failed' });
      void client.invalidateQueries({ queryKey });
    },
  });
  // The right is checked group by group. A private group that is open gets a row and loses it once
  // switched to approval, because hasSwitch accepts approval only outside private groups and
  // masterminds. Archived and premium groups get no row.
  const doors = groups.filter((group) => mayIn(mine, 'settings.manage', group.id) && hasSwitch(group));
  if (doors.length === 0) return null;
  return (
    <>
      <SectionLabel first text={words.doors} sub={words.doorsSub} />
      <Card kind="list" divided>
        {doors.map(({ id, name, joinMode }) => (
          <SwitchRow
            key={id}
            title={name}
            meta={joinMode === 'open' ? words.open : words.approval}
            on={joinMode === 'open'}
            onChange={(on) => change.mutate({ groupId: id, joinMode: on ? 'open' : 'approval' })}
          />
        ))}
      </Card>
    </>
  );
}
