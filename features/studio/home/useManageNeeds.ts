import { useQuery } from '@tanstack/react-query';

import { useMay } from '@/core/communities/useMay';
import { useToday } from '@/core/communities/useToday';
import { useStrings } from '@/core/locale/useStrings';
import { manageOrdersQuery } from '@/core/queries/market';
import { verificationQuery } from '@/core/queries/me';
import type { KitIconName } from '@/kit/icons/kitIcons';

import { useBadges } from '../menu/useBadges';
import { canDo, type TodoKind } from '../todoHref';

const ICONS = {
  priority: 'rupee',
  held: 'shield',
  requests: 'users',
  orders: 'box',
  memberHelp: 'help',
  atRisk: 'heart',
  help: 'help',
  verify: 'certificate',
} as const satisfies Partial<Record<TodoKind, KitIconName>>;

type Known = keyof typeof ICONS;

export interface Need {
  kind: Known;
  count: number;
  icon: KitIconName;
  title: string;
  meta: string;
  verb: string;
}

/** What waits for me in a community, the most urgent first. Only what can be done: see `canDo`. */
export function useManageNeeds(communityId: string, isCreator: boolean) {
  const { need } = useStrings().creatorMenu;
  const may = useMay(communityId);
  const insights = useToday(communityId);
  const badges = useBadges(communityId);
  const orders = useQuery({ ...manageOrdersQuery(communityId, 'new'), enabled: may('orders.manage') });
  const proof = useQuery({ ...verificationQuery(), enabled: isCreator }).data;
  const counts: Record<Known, number | undefined> = {
    priority: may('inbox.manage') ? insights.data?.inbox.priorityOpen : 0,
    held: insights.data?.heldForReview,
    requests: insights.data?.pendingJoinRequests,
    orders: orders.data?.counts.new,
    memberHelp: badges['member-help'],
    atRisk: badges['at-risk'],
    help: badges.help,
    verify: isCreator && proof && !proof.status ? 1 : 0,
  };
  const needs = (Object.keys(ICONS) as Known[]).flatMap((kind): Need[] => {
    const count = counts[kind];
    if (!count || !canDo(kind)) return [];
    const { title, ...words } = need[kind];
    return [{ ...words, kind, count, icon: ICONS[kind], title: title(count) }];
  });
  return { needs, insights };
}
