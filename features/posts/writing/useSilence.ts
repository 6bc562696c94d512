import { useQuery } from '@tanstack/react-query';

import type { Group } from '@/contract/group';
import { useTimely } from '@/core/clock/useTimely';
import { useSuspended } from '@/core/communities/useSuspended';
import { useStrings } from '@/core/locale/useStrings';
import { myRecordQuery } from '@/core/queries/studio';
import { whenMuted } from '@/features/moderation/whenMuted';
import { stillMuted } from '@/features/moderation/mutedWhyOf';

/** What closes a group to whoever could write there otherwise: its archive, a community that is paused, or a restriction of that person. */
export function useSilence(
  communityId: string,
  group: Pick<Group, 'archivedAt'> | undefined,
  isStaff: boolean,
) {
  const { data: record } = useQuery({ ...myRecordQuery(communityId), enabled: !isStaff });
  const { chatLines, groupChat, suspended: words } = useStrings();
  const { suspended } = useSuspended(communityId);
  const until = useTimely((now) => (isStaff ? null : stillMuted(record?.standing.mutedUntil, now)));
  if (suspended) return { why: 'suspended', text: words.error } as const;
  if (group?.archivedAt) return { why: 'archived', text: groupChat.archivedNote } as const;
  if (!until) return null;
  return { why: 'muted', text: chatLines.trust.mutedUntil(whenMuted(until)), until, record } as const;
}

/** In a closed group one's own words can still be put right; whoever is silent themselves changes none. */
export const mayEdit = (silence: ReturnType<typeof useSilence>) => !silence || silence.why === 'archived';
