/*
 * Tells how far the creator of a young community has come: verified, with a payout account, with
 * something to sell. The age is settled first, from the community's own query, and it switches on
 * the reads of offers and verification, so that older communities don't cause them here. Earnings
 * are read for any creator, since a sale ends this state as well.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { platformTime } from '@/core/clock/platformTime';
import { batchesQuery } from '@/core/queries/batches';
import { bookingSetupQuery } from '@/core/queries/bookings';
import { communityQuery } from '@/core/queries/community';
import { consultSettingsQuery, reportTypesQuery } from '@/core/queries/consults';
import { teamCoursesQuery } from '@/core/queries/courses';
import { earningsQuery } from '@/core/queries/earnings';
import { manageEventsQuery } from '@/core/queries/events';
import { groupsQuery } from '@/core/queries/groups';
import { manageProductsQuery } from '@/core/queries/market';
import { verificationQuery } from '@/core/queries/me';
import { workStylesQuery } from '@/core/queries/work';

/**
 * 14 × 86,400,000 ms = 1,209,600,000 ms. A community exactly that old is no longer new.
 */
const NEW_MS = 14 * 86_400_000;

/** Whatever their trade sells counts, once members can buy it: what was made before they were verified is a draft. */
function useHasOffer(communityId: string, enabled: boolean) {
  // Shared by the nine reads below. While `enabled` is false they fetch nothing, but an answer
  // already in the cache is still returned. For a minute an answer counts as fresh and is not
  // fetched again on mount.
  const on = { enabled, staleTime: 60_000 };
  const products = useQuery({ ...manageProductsQuery(communityId), ...on }).data?.products;
  const groups = useQuery({ ...groupsQuery(communityId), ...on }).data;
  const batches = useQuery({ ...batchesQuery(communityId), ...on }).data;
  const events = useQuery({ ...manageEventsQuery(communityId), ...on }).data;
  const courses = useQuery({ ...teamCoursesQuery(communityId), ...on }).data;
  const calls = useQuery({ ...bookingSetupQuery(communityId), ...on }).data?.types;
  const styles = useQuery({ ...workStylesQuery(communityId), ...on }).data?.styles;
  const reports = useQuery({ ...reportTypesQuery(communityId), ...on }).data;
  const chats = useQuery({ ...consultSettingsQuery(communityId), ...on }).data;
  // A list that has not come yet gives undefined and counts as no offer, so the result can turn
  // from false to true while the reads arrive.
  return [
    products?.some(({ status }) => status === 'active'),
    groups?.some(({ price }) => price),
    batches?.some(({ feePaise, status }) => feePaise > 0 && status !== 'draft'),
    events?.some(({ fromPricePaise, status }) => fromPricePaise > 0 && status === 'published'),
    courses?.some(({ status }) => status === 'published'),
    calls?.some(({ pricePaise, archived }) => pricePaise > 0 && !archived),
    styles?.some(({ active }) => active),
    reports?.some(({ archivedAt }) => !archivedAt),
    chats?.enabled && chats.chatRatePaise > 0,
  ].some(Boolean);
}

/** What the creator of a new community has done already. Null from the first sale on, and after two weeks. */
export function useBrandNew(communityId: string, isCreator: boolean) {
  // Taken once on mount, so the age does not change between renders.
  const [now] = useState(() => platformTime());
  const createdAt = useQuery({ ...communityQuery(communityId), enabled: isCreator }).data?.createdAt;
  const isYoung = isCreator && createdAt !== undefined && now - Date.parse(createdAt) < NEW_MS;
  const earnings = useQuery({ ...earningsQuery(communityId), enabled: isCreator }).data;
  const hasOffer = useHasOffer(communityId, isYoung);
  const verification = useQuery({ ...verificationQuery(), enabled: isYoung }).data;
  // Has to stay below the hooks, which must run in the same order on each render. Null also means
  // that the age or the earnings are not known yet.
  if (!isYoung || !earnings || earnings.salesLast30Paise > 0) return null;
  return {
    createdAt,
    verified: verification?.status === 'verified',
    // One that the bank does not know is none.
    hasAccount: (earnings.payoutAccount?.status ?? 'failed') !== 'failed',
    hasOffer,
  };
}
