/*
 * Gathers from many reads what waits for one person in a community and turns it into rows with
 * words, an icon and a link. Rights decide which reads run; their answers become one count per
 * kind, and `ordersNeed` folds what was paid for into a single row with a lane to open. Rows come
 * out in the order of `ICONS`, without those that count nothing or lead to a page closed to this
 * person. Until the enabled reads have answered, or one has failed, the list stays empty.
 */
import { useQuery } from '@tanstack/react-query';
import type { Href } from 'expo-router';

import { useMay } from '@/core/communities/useMay';
import { useToday } from '@/core/communities/useToday';
import { byText } from '@/core/format/byText';
import { useStrings } from '@/core/locale/useStrings';
import { batchesQuery } from '@/core/queries/batches';
import { reportOrdersDueQuery } from '@/core/queries/consults';
import { manageEventsQuery } from '@/core/queries/events';
import { manageOrdersQuery } from '@/core/queries/market';
import { ticketsQuery, verificationQuery } from '@/core/queries/me';
import { checkinInboxQuery } from '@/core/queries/programReads';
import {
  atRiskQuery,
  communityReportsQuery,
  moderationAppealsQuery,
  supportQuery,
} from '@/core/queries/studio';
import { queueQuery } from '@/core/queries/tasks';
import { workInboxQuery } from '@/core/queries/work';
import type { KitIconName } from '@/kit/icons/kitIcons';

import { useMayOpen } from '@/shell/paths/mayOpen';
import { toHref } from '@/shell/toHref';
import { todoHref, type TodoKind } from '../todoHref';
import { ordersNeed } from './ordersNeed';

/**
 * The order of the keys is the order of the rows, as `found` walks them with `Object.keys`: moving
 * a line here moves a row on the screen. `satisfies` makes a kind without an icon a type error.
 */
const ICONS = {
  priority: 'rupee',
  memberHelp: 'help',
  held: 'shield',
  requests: 'users',
  orders: 'box',
  atRisk: 'heart',
  help: 'help',
  verify: 'certificate',
  photos: 'image',
} as const satisfies Record<TodoKind, KitIconName>;

export interface Need {
  kind: TodoKind;
  /**
   * Above zero, as kinds that count nothing get no row.
   */
  count: number;
  icon: KitIconName;
  title: string;
  meta: string;
  verb: string;
  href: Href | undefined;
}

/**
 * What waits for me in a community, the most urgent first: all of it at once, so that no row moves under a finger.
 * `besideDesk` leaves out the requests that a moderator has at their desk.
 */
export function useManageNeeds(communityId: string, isCreator: boolean, { besideDesk = false } = {}) {
  const { need } = useStrings().manageTab;
  const may = useMay(communityId);
  const opens = useMayOpen(communityId);
  const insights = useToday(communityId);
  const today = insights.data;
  // Photos have a place of their own, though they are held like posts.
  const photos = today?.photosWaiting ?? 0;
  // Without the right a read is switched off and its data stays undefined unless cached, which the
  // fallbacks below turn into an empty list or 0.
  const orders = useQuery({ ...manageOrdersQuery(communityId, 'new'), enabled: may('orders.manage') });
  const asked = useQuery({ ...workInboxQuery(communityId, 'new'), enabled: may('orders.manage') });
  const making = useQuery({ ...workInboxQuery(communityId, 'in_progress'), enabled: may('orders.manage') });
  const work = [asked, making].flatMap(({ data }) => data?.requests ?? []);
  const written = useQuery({ ...reportOrdersDueQuery(communityId), enabled: may('consult.manage') });
  // The others wait for their buyer's details, and nobody writes their own.
  const toWrite =
    written.data?.filter(({ status, isMine }) => status === 'in_progress' && !isMine).length ?? 0;
  const told = useQuery({ ...checkinInboxQuery(communityId, 'awaiting'), enabled: may('programs.manage') });
  const checkins = told.data?.counts.awaiting ?? 0;
  // Work that somebody has begun to review still waits for its answer, so both lists are added up.
  // What the person sent themselves is taken out.
  const sent = useQuery({ ...queueQuery(communityId), enabled: may('submissions.review') });
  const begun = useQuery({
    ...queueQuery(communityId, { status: 'reviewing' }),
    enabled: may('submissions.review'),
  });
  const reviews = [sent, begun]
    .flatMap(({ data }) => data?.submissions ?? [])
    .filter(({ asSender }) => !asSender).length;
  const events = useQuery({ ...manageEventsQuery(communityId), enabled: may('orders.manage') });
  // Events without a request are dropped here, so that the first one left can serve as the link in
  // `hrefOf`.
  const refunding = events.data?.filter(({ refundRequests }) => refundRequests) ?? [];
  const refunds = refunding.reduce((sum, { refundRequests = 0 }) => sum + refundRequests, 0);
  const paidFor = ordersNeed(
    { parcels: orders.data, work, reports: toWrite, reviews, checkins, refunds },
    need.orders,
  );
  const tickets = useQuery({ ...supportQuery(communityId), enabled: may('orders.manage') });
  // Sorted by the time to answer by, because `hrefOf` opens the category of the first. A ticket
  // without such a time gets `~`, so that there is text to compare.
  const unanswered = tickets.data
    // “We’re on it” is no answer: on the day that was named it waits for one again.
    ?.filter(({ status, overdue }) => status === 'open' || overdue)
    .toSorted((a, b) => byText(a.respondBy ?? '~', b.respondBy ?? '~'));
  const moderates = may('moderation.review');
  const reports = useQuery({ ...communityReportsQuery(communityId), enabled: moderates });
  const appeals = useQuery({ ...moderationAppealsQuery(communityId), enabled: moderates });
  const classes = useQuery({ ...batchesQuery(communityId), enabled: may('courses.manage') });
  // As with the events, the first class left is where the link leads.
  const asking = classes.data?.filter(({ requests }) => requests) ?? [];
  const places = asking.reduce((sum, { requests = 0 }) => sum + requests, 0);
  // Joins and appeals are what `besideDesk` takes out of the row of requests; asking for a place
  // in a class still counts.
  const joins = besideDesk ? 0 : (today?.pendingJoinRequests ?? 0);
  const appealed = besideDesk ? 0 : (appeals.data?.length ?? 0);
  const quiet = useQuery({ ...atRiskQuery(communityId), enabled: may('inbox.manage') });
  const own = useQuery(ticketsQuery());
  const papers = useQuery({ ...verificationQuery(), enabled: isCreator });
  const proof = papers.data;
  // Papers that came back wait for the creator once more.
  const isReturned = proof?.status === 'rejected' || proof?.submission?.status === 'needs_resubmission';
  // With 5 held and 2 of them photos, 3 are left for this row and 2 for `photos`, so nothing is
  // counted twice.
  const held = (today?.heldForReview ?? 0) - photos;
  // Reports without the post lie with zelmora.
  const reported = reports.data?.filter(({ message }) => message).length ?? 0;
  // Undefined means not read and 0 means nothing waits. Both leave the row out.
  const counts: Record<TodoKind, number | undefined> = {
    priority: may('inbox.manage') ? today?.inbox.priorityOpen : 0,
    held: held + reported,
    requests: joins + appealed + places,
    orders: paidFor.count,
    memberHelp: unanswered?.length,
    atRisk: quiet.data?.filter(({ nudgedAt }) => !nudgedAt).length,
    // What waits for our answer is nothing that they can do.
    help: own.data?.filter(({ status }) => status === 'waiting_on_user' || status === 'quoted').length,
    verify: isCreator && proof && (!proof.status || isReturned) ? 1 : 0,
    photos,
  };
  // Runs for kinds that count nothing as well, hence the optional chaining: a link built from an
  // empty list is thrown away with its row.
  function hrefOf(kind: TodoKind) {
    const page = (path: string) => toHref(`/(app)/community/${communityId}/${path}`);
    if (kind === 'requests' && !joins)
      return page(appealed ? 'moderation-queue?tab=appeals' : `batches/${asking[0]?.id}/manage`);
    // The row is there for reports alone, so their tab is opened.
    if (kind === 'held' && !held) return page('moderation-queue?tab=reports');
    // The lane comes from `ordersNeed`. One report to write and two parcels to pack give a count
    // of 3 and the lane `reports`, so this page opens. `work` is the lane just when nothing else
    // waits.
    if (kind === 'orders' && paidFor.lane === 'reports') return page('consult/reviews');
    if (kind === 'orders' && paidFor.lane === 'work') return page('work/inbox');
    if (kind === 'orders' && paidFor.lane === 'reviews') return page('submissions');
    if (kind === 'orders' && paidFor.lane === 'refunds')
      return page(`events/manage/${refunding[0]?.id}/refunds`);
    if (kind === 'orders' && paidFor.lane === 'checkins') return page('programs/checkins');
    // The page begins with what is due first.
    if (kind === 'memberHelp') return page(`support?lane=${unanswered?.[0]?.category}`);
    return todoHref(kind, communityId, paidFor.lane);
  }
  const found = (Object.keys(ICONS) as TodoKind[]).flatMap((kind): Need[] => {
    const count = counts[kind];
    const href = hrefOf(kind);
    // What was read before a right was taken away is still there.
    if (!count || !opens(String(href))) return [];
    // `ordersNeed` has already put its count into the title; the other kinds do so here.
    const words = kind === 'orders' ? paidFor : { ...need[kind], title: need[kind].title(count) };
    const { title, meta, verb } = kind === 'verify' && isReturned ? need.verifyAgain : words;
    return [{ kind, count, icon: ICONS[kind], title, meta, verb, href }];
  });
  // Switched-off reads are left out for two reasons: without data they would keep `isKnown` false
  // for good, and `refetch` would run them in spite of `enabled`.
  const reads = [
    insights,
    orders,
    asked,
    making,
    written,
    told,
    sent,
    begun,
    tickets,
    reports,
    appeals,
    classes,
    events,
    quiet,
    own,
    papers,
  ].filter(({ isEnabled }) => isEnabled);
  const readAgain = () => void Promise.all(reads.map(({ refetch }) => refetch()));
  // A read that is paused, as when the phone is offline, has no error but brings no answer either,
  // so it counts as failed.
  const hasFailed = reads.some(({ isError, isPaused }) => isError || isPaused);
  // With an old answer in place of a new one, nobody knows that all is done.
  const isKnown = !hasFailed && reads.every(({ data }) => data !== undefined);
  // While reads are under way without a failure the list is empty, even if some have answered.
  // After a failure it shows what there is, with `isKnown` false, so that an empty list is not
  // taken for nothing to do.
  return { needs: isKnown || hasFailed ? found : [], insights, isKnown, hasFailed, readAgain };
}
