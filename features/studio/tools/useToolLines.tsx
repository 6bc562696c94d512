import { useInfiniteQuery, useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';

import { mayIn } from '@/core/communities/mayIn';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useToday } from '@/core/communities/useToday';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { membersQuery } from '@/core/queries/members';
import { renewalsQuery } from '@/core/queries/sales';
import { moderationQueueQuery } from '@/core/queries/studio';
import { Faces } from '@/kit/people/Faces';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { ToolRowNote } from '../home/ToolRow';
import type { ManageTool } from './manageTools';
import type { ToolKey } from './toolTable';

const FACES = 3;

/** Who is late still counts, and who has paid for an archived group does not, as on the page of the plans. */
const PAYING = new Set<string>(['active', 'past_due', 'grace']);

interface ToolLine {
  /** Takes the place of the tool's usual line. */
  line: string;
  /** What the search goes by, where that says more. */
  words?: string;
  count?: number;
  right?: ReactNode;
}

/** What some tools tell about themselves, once it is known. Nothing is read for a tool that is not listed. */
export function useToolLines(community: MyCommunity, tools: readonly ManageTool[]) {
  const { id, memberCount } = community;
  const { manageTab, final1121Manage } = useStrings();
  const { membersCount, heldWaiting, plansPaying } = manageTab.count;
  const lists = (key: ToolKey) => tools.some((tool) => tool.key === key);
  const today = useToday(lists('members') ? id : null).data;
  const members = useInfiniteQuery({ ...membersQuery(id), enabled: lists('members') }).data?.pages[0]
    ?.members;
  const reviews = lists('requests') && mayIn(community, 'moderation.review');
  const held = useQuery({ ...moderationQueueQuery(id), enabled: reviews }).data?.length;
  const enabled = lists('membership-plans');
  const plans = useQuery({ ...renewalsQuery(id), enabled }).data;
  const archived = useQuery({ ...groupsQuery(id), enabled }).data?.filter(({ archivedAt }) => archivedAt);
  const paying =
    archived &&
    plans?.filter(
      ({ status, group }) => PAYING.has(status) && !archived.some((each) => each.id === group?.id),
    );
  const plan = paying?.[0]?.product.name;

  const lines: Partial<Record<ToolKey, ToolLine>> = {};
  if (today) {
    const people = (members ?? []).slice(0, FACES).map(({ displayName, alias, avatarKey }) => ({
      name: displayName ?? alias,
      uri: publicAssetUrl(avatarKey),
    }));
    lines.members = {
      line: membersCount(memberCount, today.pendingJoinRequests),
      count: today.pendingJoinRequests,
      right: people.length ? <Faces people={people} /> : null,
    };
  }
  if (held !== undefined) lines.requests = { line: heldWaiting(held), count: held };
  if (paying && plan)
    lines['membership-plans'] = {
      line: plan,
      words: plansPaying(plan, paying.length),
      right: <ToolRowNote text={final1121Manage.paying(paying.length)} />,
    };
  return lines;
}
