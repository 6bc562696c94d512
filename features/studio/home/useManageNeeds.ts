import { useQuery } from '@tanstack/react-query';
import type { Href } from 'expo-router';

import { useMay } from '@/core/communities/useMay';
import { useToday } from '@/core/communities/useToday';
import { byText } from '@/core/format/byText';
import { useStrings } from '@/core/locale/useStrings';
import { manageOrdersQuery } from '@/core/queries/market';
import { ticketsQuery, verificationQuery } from '@/core/queries/me';
import {
  atRiskQuery,
  communityReportsQuery,
  moderationAppealsQuery,
  supportQuery,
} from '@/core/queries/studio';
import type { KitIconName } from '@/kit/icons/kitIcons';

import { toHref } from '@/shell/toHref';
import { canDo, todoHref, type TodoKind } from '../todoHref';
import { ordersNeed } from './ordersNeed';

const ICONS = {
  priority: 'rupee',
  calls: 'video',
  held: 'shield',
  requests: 'users',
  refunds: 'wallet',
  places: 'cal',
  orders: 'box',
  work: 'pen',
  checkins: 'chat',
  submissions: 'list',
  reports: 'file',
  memberHelp: 'help',
  atRisk: 'heart',
  help: 'help',
  verify: 'certificate',
  photos: 'image',
} as const satisfies Partial<Record<TodoKind, KitIconName>>;

type Known = keyof typeof ICONS;

export interface Need {
  kind: Known;
  count: number;
  icon: KitIconName;
  title: string;
  meta: string;
  verb: string;
  href: Href | undefined;
}

/** What waits for me in a community, the most urgent first. Only what can be done: see `canDo`. */
export function useManageNeeds(communityId: string, isCreator: boolean) {
  const { need, orderNeed, verifyAgain } = useStrings().creatorMenu;
  const may = useMay(communityId);
  const insights = useToday(communityId);
  const today = insights.data;
  // Photos have a place of their own, though they are held like posts.
  const photos = today?.photosWaiting ?? 0;
  const orders = useQuery({ ...manageOrdersQuery(communityId, 'new'), enabled: may('orders.manage') });
  const parcels = orders.data && ordersNeed(orders.data, orderNeed);
  const tickets = useQuery({ ...supportQuery(communityId), enabled: may('orders.manage') });
  const unanswered = tickets.data
    ?.filter(({ status }) => status === 'open')
    .toSorted((a, b) => byText(a.respondBy ?? '~', b.respondBy ?? '~'));
  const reviews = may('moderation.review');
  const reports = useQuery({ ...communityReportsQuery(communityId), enabled: reviews });
  const appeals = useQuery({ ...moderationAppealsQuery(communityId), enabled: reviews }).data;
  const quiet = useQuery({ ...atRiskQuery(communityId), enabled: may('inbox.manage') }).data;
  const asked = useQuery(ticketsQuery()).data;
  const proof = useQuery({ ...verificationQuery(), enabled: isCreator }).data;
  // Papers that came back wait for the creator once more.
  const isReturned = proof?.status === 'rejected' || proof?.submission?.status === 'needs_resubmission';
  const held = (today?.heldForReview ?? 0) - photos;
  // Reports without the post lie with zelmora.
  const reported = reports.data?.filter(({ message }) => message).length ?? 0;
  const counts: Record<Known, number | undefined> = {
    priority: may('inbox.manage') ? today?.inbox.priorityOpen : 0,
    calls: today?.callsWithoutLink,
    held: held + reported,
    requests: (today?.pendingJoinRequests ?? 0) + (appeals?.length ?? 0),
    refunds: today?.refundsToDecide?.count,
    places: today?.placesToDecide?.count,
    orders: parcels?.count,
    work: today?.workWaiting,
    checkins: today?.checkinsWaiting,
    submissions: today?.submissionsWaiting,
    reports: today?.reportsToWrite,
    memberHelp: unanswered?.length,
    atRisk: quiet?.filter(({ nudgedAt }) => !nudgedAt).length,
    // What waits for our answer is nothing that they can do.
    help: asked?.filter(({ status }) => status === 'waiting_on_user' || status === 'quoted').length,
    verify: isCreator && proof && (!proof.status || isReturned) ? 1 : 0,
    photos,
  };
  function hrefOf(kind: Known) {
    const page = (path: string) => toHref(`/(app)/community/${communityId}/${path}`);
    if (kind === 'requests' && !today?.pendingJoinRequests) return page('moderation-queue?tab=appeals');
    if (kind === 'held' && !held) return page('moderation-queue?tab=reports');
    if (kind === 'refunds') return page(`events/manage/${today?.refundsToDecide?.firstId}/refunds`);
    if (kind === 'places') return page(`batches/${today?.placesToDecide?.firstId}/manage`);
    // The page begins with what is due first.
    if (kind === 'memberHelp') return page(`support?lane=${unanswered?.[0]?.category}`);
    return todoHref(kind, communityId, parcels?.lane);
  }
  const needs = (Object.keys(ICONS) as Known[]).flatMap((kind): Need[] => {
    const count = counts[kind];
    if (!count || !canDo(kind)) return [];
    const words = kind === 'orders' ? parcels! : { ...need[kind], title: need[kind].title(count) };
    const { title, meta, verb } = kind === 'verify' && isReturned ? verifyAgain : words;
    return [{ kind, count, icon: ICONS[kind], title, meta, verb, href: hrefOf(kind) }];
  });
  // Parcels, requests and reports are read by themselves: until they are known nobody can say that all is done.
  const reads = [insights, ...(may('orders.manage') ? [orders, tickets] : []), ...(reviews ? [reports] : [])];
  const isKnown = reads.every(({ data }) => data !== undefined);
  const readAgain = () => void Promise.all(reads.map(({ refetch }) => refetch()));
  const hasFailed = reads.some(({ isError, isPaused }) => isError || isPaused);
  return { needs, insights, isKnown, hasFailed, readAgain };
}
