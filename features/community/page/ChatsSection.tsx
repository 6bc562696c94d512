import { useQuery } from '@tanstack/react-query';
import { useWindowDimensions } from 'react-native';

import type { Group } from '@/contract/group';
import type { NicheKey } from '@/contract/niche';
import type { CommunityRole } from '@/core/communities/MyCommunity';
import { Awaited, Together } from '@/core/paint/Together';
import { Card } from '@/kit/cards/Card';
import { SkeletonRows } from '@/kit/states/SkeletonRows';
import { useNichePresets } from '@/shell/niche/usePreset';

import { CommunityGroupList } from '../groups/CommunityGroupList';
import { recentGroupsQuery } from '../groups/recentGroups';
import { TodayOnChats } from './TodayOnChats';

const ROW_HEIGHT = 71;

interface ChatsSectionProps {
  communityId: string;
  niche: NicheKey | null;
  /** Without one there is no niche widget. */
  role: CommunityRole | null;
  selectedId?: string;
  onShow: (group: Group, buy: boolean) => void;
}

/** The groups, and the cards of the day above them. The groups wait a moment for the cards, which would push them down. */
export function ChatsSection({ niche, role, ...list }: ChatsSectionProps) {
  const { isPending } = useQuery(recentGroupsQuery(list.communityId));
  // They say which card a community shows.
  const presets = useNichePresets();
  // As long as the window: what comes below would be pushed away by the chats.
  const rows = Math.ceil(useWindowDimensions().height / ROW_HEIGHT);
  const skeleton = (
    <Card kind="list">
      <SkeletonRows count={rows} />
    </Card>
  );
  return (
    <Together due={!isPending} skeleton={skeleton}>
      {presets.settled ? null : <Awaited />}
      {role ? <TodayOnChats communityId={list.communityId} niche={niche} role={role} /> : null}
      <CommunityGroupList {...list} />
    </Together>
  );
}
