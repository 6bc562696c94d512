import { useQuery } from '@tanstack/react-query';

import type { Group } from '@/contract/group';
import { useStrings } from '@/core/locale/useStrings';
import { myRecordQuery } from '@/core/queries/studio';
import { whenMuted } from '@/features/moderation/whenMuted';
import { stillMuted } from '@/features/moderation/mutedWhyOf';

/** What closes a group to whoever could write there otherwise: its archive, or a restriction of that person. */
export function useSilence(
  communityId: string,
  group: Pick<Group, 'archivedAt'> | undefined,
  { isStaff, now }: { isStaff: boolean; now: number },
) {
  const { data: record } = useQuery({ ...myRecordQuery(communityId), enabled: !isStaff });
  const { chatLines, groupChat } = useStrings();
  if (group?.archivedAt) return { why: 'archived', text: groupChat.archivedNote } as const;
  const until = isStaff ? null : stillMuted(record?.standing.mutedUntil, now);
  if (!until) return null;
  return { why: 'muted', text: chatLines.trust.mutedUntil(whenMuted(until)), until, record } as const;
}
