import { useQuery } from '@tanstack/react-query';

import type { Group } from '@/contract/group';
import type { IncludedGroupPick } from '@/contract/includedGroups';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';

import { GroupChoice } from './GroupChoice';

interface PendingGroupsProps {
  communityId: string;
  isFree?: boolean;
  picks: readonly IncludedGroupPick[];
  onPicks: (picks: IncludedGroupPick[]) => void;
}

/** The groups that will come with something that is not made yet. A form works without them, so a failure is silent. */
export function PendingGroups({ communityId, isFree, picks, onPicks }: PendingGroupsProps) {
  const words = useStrings().includedEditor;
  const { data: groups } = useQuery(groupsQuery(communityId));
  const metaOf = ({ type, memberCount }: Group) =>
    `${type === 'premium' ? words.type.premium : words.type.private} · ${words.members(memberCount ?? 0)}`;
  return groups ? (
    <GroupChoice {...{ communityId, groups, isFree, picks, onPicks, metaOf }} kept={picks} />
  ) : null;
}
