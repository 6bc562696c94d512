import { useQuery } from '@tanstack/react-query';

import type { Group } from '@/contract/group';
import { myRecordQuery } from '@/core/queries/studio';
import { stillMuted } from '@/features/moderation/mutedWhyOf';

/** What closes a group to whoever could write there otherwise: its archive, or a restriction of that person. */
export function useSilence(
  communityId: string,
  group: Pick<Group, 'archivedAt'> | undefined,
  { isStaff, now }: { isStaff: boolean; now: number },
) {
  const { data: record } = useQuery({ ...myRecordQuery(communityId), enabled: !isStaff });
  if (group?.archivedAt) return { why: 'archived' } as const;
  const until = isStaff ? null : stillMuted(record?.standing.mutedUntil, now);
  return until ? ({ why: 'muted', until, record } as const) : null;
}
