import type { StaffPermission } from '@/contract/staff';
import { bookingsOf, lacksLink } from '../calls/storedCalls';
import type { WorkRequestStatus } from '@/contract/workRequests';
import { openQuestion, threadsOf } from '../direct/dmThreads';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { pendingRequests } from '../groups/joinRequests';
import { heldItems } from '../desk/moderation';
import { eventsOf } from '../events/storedEvents';
import { openRequests } from '../events/tools/refunds';
import { hasEnded } from '../learning/batches/months';
import { batchesOf } from '../learning/batches/storedBatches';
import { reportOrdersOf } from '../learning/consults/storedConsults';
import { DAY_MS, hasCome, indiaDate, later } from '../learning/indiaDays';
import { programsOf } from '../learning/programs/storedPrograms';
import { tasksOf } from '../learning/storedTasks';
import { reviewsWork, toReview } from '../learning/taskView';
import { ledgerOf } from '../money/ledger';
import { creatorCan } from '../work/requests';
import { requestsOf } from '../work/storedRequests';
import type { StoredRequest } from '../work/storedWork';
import { stageOf, standingQuote } from '../work/workRecords';
import { moneyOf } from '../work/workSales';
import { joinsBetween } from './summaries';
import { communityBy, isStaff, may, mustCreate } from '../world/access';
import { moment } from '../world/clock';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

const photosOf = ({ groups }: StoredCommunity) =>
  groups.flatMap(({ messages }) => messages.filter(({ kind }) => kind === 'photo'));

/** Its creator names a price, or begins with what is paid. */
const AWAITS_CREATOR: WorkRequestStatus[] = ['requested', 'changes_requested', 'paid'];

/** Begun work waits from the day before it is promised, when its maker is reminded: also while a problem is reported. */
function awaitsMaker(world: World, request: StoredRequest) {
  const stage = stageOf(request);
  if (stage === 'in_progress') return (standingQuote(request)?.deliverBy ?? '~') <= indiaDate(1);
  return AWAITS_CREATOR.includes(stage) || creatorCan(request, moneyOf(world, request)).ship;
}

/** The same kinds as on the page of earnings. */
const EARNED = ['sale', 'refund', 'credit_spend', 'tip'];

/** What the creator earned between two moments, without what went back. */
const earnedBetween = (world: World, communityId: string, from: string, until: string) =>
  ledgerOf(world)
    .filter((line) => line.communityId === communityId && EARNED.includes(line.kind))
    .filter(({ occurredAt }) => occurredAt >= from && occurredAt < until)
    .reduce((sum, line) => sum + line.availablePaise + line.heldPaise, 0);

const toDecide = (asked: { in: string; at: string }[]) => ({
  count: asked.length,
  firstId: asked.toSorted((a, b) => a.at.localeCompare(b.at))[0]?.in ?? null,
});

/** Nobody decides about their own ticket or place. */
function refundsToDecide(world: World, community: StoredCommunity, deciderId: string) {
  const asked = eventsOf(community).flatMap((event) => {
    const isOwn = (id: string) => event.tickets.some((each) => each.id === id && each.personId === deciderId);
    return openRequests(world, community, event)
      .filter(({ ticketId }) => !isOwn(ticketId))
      .map(({ askedAt }) => ({ in: event.id, at: askedAt }));
  });
  return toDecide(asked);
}

const placesToDecide = (community: StoredCommunity, deciderId: string) =>
  toDecide(
    batchesOf(community)
      .filter((batch) => may(community, deciderId, 'courses.manage', batch.groupId) && !hasEnded(batch))
      .flatMap(({ id, places }) =>
        places
          .filter(({ status, personId }) => status === 'pending' && personId !== deciderId)
          .map(({ askedAt = '' }) => ({ in: id, at: askedAt })),
      ),
  );

on('GET /v1/communities/{communityId}/insights/today', ({ world, me, path }) => {
  const community = communityBy(world, path.communityId);
  if (!isStaff(community, me.id)) refuse(403, 'staff.not_allowed', 'Only the team can see this');
  const [midnight, tomorrow] = [moment('0d 00:00'), moment('+1d 00:00')];
  const lets = (right: StaffPermission) => may(community, me.id, right);
  const held = lets('moderation.review') ? heldItems(world, community, me) : [];
  const photos = new Set(photosOf(community).map(({ id }) => id));
  return {
    joinsToday: joinsBetween(community, midnight, tomorrow),
    ...(community.creatorId === me.id && {
      salesToday: { netPaise: earnedBetween(world, community.id, midnight, tomorrow) },
    }),
    heldForReview: held.length,
    photosWaiting: held.filter(({ message }) => message && photos.has(message.id)).length,
    pendingJoinRequests: lets('members.manage') ? pendingRequests(world, community, me).length : 0,
    workWaiting: lets('orders.manage')
      ? requestsOf(community).filter(
          (request) => request.requesterId !== me.id && awaitsMaker(world, request),
        ).length
      : 0,
    callsWithoutLink: lets('products.manage')
      ? bookingsOf(community).filter(
          (booking) =>
            booking.status === 'confirmed' &&
            booking.personId !== me.id &&
            lacksLink(community, booking) &&
            hasCome(later(booking.startsAt, -DAY_MS)) &&
            !hasCome(booking.endsAt),
        ).length
      : 0,
    ...(lets('orders.manage') && { refundsToDecide: refundsToDecide(world, community, me.id) }),
    placesToDecide: placesToDecide(community, me.id),
    submissionsWaiting: lets('submissions.review')
      ? tasksOf(community)
          .filter((task) => !task.archivedAt && reviewsWork(community, task, me.id))
          .flatMap(toReview).length
      : 0,
    checkinsWaiting: lets('programs.manage')
      ? programsOf(community).flatMap(({ checkins }) => checkins.filter(({ coachReply }) => !coachReply))
          .length
      : 0,
    reportsToWrite: lets('consult.manage')
      ? reportOrdersOf(community).filter(
          ({ paidAt, status, personId }) => paidAt && status === 'in_progress' && personId !== me.id,
        ).length
      : 0,
    inbox: {
      priorityOpen: lets('inbox.manage')
        ? threadsOf(community).filter(
            (thread) => thread.memberId !== me.id && openQuestion(community, thread),
          ).length
        : 0,
    },
  };
});

const WEEKS = 12;

on('GET /v1/communities/{communityId}/insights/weeks', ({ world, me, path }) => {
  const { id } = mustCreate(world, me, path.communityId);
  const weeks = Array.from({ length: WEEKS }, (_, at) => {
    const daysAgo = (WEEKS - 1 - at) * 7;
    const start = moment(`${daysAgo + 6}d 00:00`);
    const end = moment(daysAgo ? `${daysAgo - 1}d 00:00` : '+1d 00:00');
    return { start, netPaise: earnedBetween(world, id, start, end) };
  });
  return { weeks };
});
