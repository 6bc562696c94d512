/*
 * Tells a screen how to present a community's group by application: which group it is, a line on
 * where the person stands, whether to show it and what a press does. A live group marked as
 * mastermind is preferred to one that merely joins by approval. A creator is shown the door even
 * without such a group, and a press then leads to making one; others see it only when a group
 * exists.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { Group } from '@/contract/group';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { goToTab } from '@/shell/goToTab';

export interface MastermindDoor {
  ready: boolean;
  loading: boolean;
  group: Group | null;
  /** Where the person stands with it. */
  line: string;
  show: boolean;
  open: () => void;
}

const isLive = ({ archivedAt }: Group) => !archivedAt;

/** The one that takes members by application; null without one. */
const mastermindOf = (groups: readonly Group[]) =>
  groups.find((group) => isLive(group) && group.mastermind) ??
  groups.find((group) => isLive(group) && group.joinMode === 'approval') ??
  null;

/** A community's group by application: what to say about it, and where a press leads. */
export function useMastermindDoor(communityId: string, creator: boolean, enabled: boolean): MastermindDoor {
  const { hubMastermind: texts } = useStrings();
  const router = useRouter();
  const { data, isLoading } = useQuery({
    ...groupsQuery(communityId),
    enabled: enabled && communityId !== '',
    select: mastermindOf,
  });
  // The select gives null for a community without such a group, so undefined only means that there
  // is no data yet.
  const ready = data !== undefined;
  const group = data ?? null;

  function open() {
    if (!ready) return;
    const all = `/community/${communityId}/groups`;
    if (!group) return creator ? router.push(`${all}/new?preset=mastermind`) : goToTab('/hub');
    // A pending member goes to the join page, like someone who has not applied.
    router.push(creator || group.membership === 'active' ? `${all}/${group.id}` : `${all}/${group.id}/join`);
  }

  let line = texts.creatorEmpty;
  if (group?.membership === 'active') line = texts.youreIn;
  else if (group?.membership === 'pending') line = texts.requested;
  else if (group) line = texts.byApplication(group.memberCount);
  return { ready, loading: isLoading, group, line, show: enabled && ready && (creator || !!group), open };
}
