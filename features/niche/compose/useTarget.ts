import { useQuery } from '@tanstack/react-query';
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';

import type { Group } from '@/contract/group';
import { groupsQuery } from '@/core/queries/groups';
import { unarchivedGroups } from '@/features/posts/postingRules';

const firstChannel = (groups: readonly Group[]) =>
  groups.find(({ type }) => type === 'broadcast') ?? groups[0];

/**
 * The group that a post goes to: the one picked, the one that the address names, else the usual one.
 * `kept` is the one that a draft was written for.
 * An address with `pickGroup` leaves the choice to the writer, as long as there is one.
 */
export function useTarget(
  communityId: string,
  usual: (groups: readonly Group[]) => Group | null | undefined = firstChannel,
  kept = '',
) {
  const { groupId, pickGroup } = useLocalSearchParams<{ groupId?: string; pickGroup?: string }>();
  const query = useQuery(groupsQuery(communityId));
  const groups = unarchivedGroups(query.data ?? []);
  const [pickedId, setPickedId] = useState(groupId ?? (kept || undefined));
  const [isPicking, setPicking] = useState(false);
  const mustPick = pickGroup === '1' && groups.length > 1;
  const unasked = mustPick ? null : usual(groups);
  // A post meant for one group never goes to another by itself.
  const group = (pickedId ? groups.find(({ id }) => id === pickedId) : unasked) ?? null;
  return {
    query,
    groups,
    group,
    pickedId,
    isPicking,
    setPicking,
    pick(id: string) {
      setPickedId(id);
      setPicking(false);
    },
  };
}

export type Target = ReturnType<typeof useTarget>;
