/** @jest-environment node */
import type { StaffPermission } from '@/contract/staff';
import { callerAs } from '@/scripts/lib/callerAs';

import { bookingsOf } from '../calls/storedCalls';
import { eventsOf } from '../events/storedEvents';
import { demoId } from '../frame/ids';
import { batchesOf } from '../learning/batches/storedBatches';
import { indiaDate } from '../learning/indiaDays';
import { tasksOf } from '../learning/storedTasks';
import { type RunningService, startService } from '../startService';
import { requestsOf } from '../work/storedRequests';
import { communityBy } from '../world/access';
import { personId } from '../world/people';

let platform: RunningService;
// The tests change the world in place, so each one gets a new service. Port 0 lets the system pick
// a free port.
beforeEach(async () => {
  platform = await startService({ port: 0 });
});
afterEach(() => platform.stop());

/**
 * Gives the live object out of the running service, not a copy. That is why a change made in a
 * test shows in the next request. It has to be looked up again in each test, since the service is
 * a new one.
 */
const communityOf = (handle: string) => communityBy(platform.service.world, demoId(`community ${handle}`));

/** Arjun helps with this, in these groups alone if any are named. */
function lets(handle: string, permissions: StaffPermission[], groupIds: string[] = []) {
  const arjun = personId('arjun');
  const community = communityOf(handle);
  // Replaces the whole team, so a second call takes away what the first one allowed.
  community.team = [{ personId: arjun, role: 'moderator', permissions, groupIds, since: '' }];
}

async function today(handle: string, who: 'creator' | 'member' = 'creator') {
  const call = await callerAs(platform.url, who);
  return call(`GET /v1/communities/${communityOf(handle).id}/insights/today`);
}

// Each row has a name, what differs from a confirmed video call without a link, and the expected
// count. startsIn is in minutes: -5 with a length of 20 is a call that still runs for 15 minutes,
// and 25 * 60 lies more than a day ahead.
test.each([
  ['a video call tomorrow morning', {}, 1],
  ['one that runs', { startsIn: -5 }, 1],
  ['one on another day', { startsIn: 25 * 60 }, 0],
  ['one with its link', { meetingUrl: 'https://meet.example.com/a' }, 0],
  ['a call by phone', { mode: 'audio' }, 0],
  ['one that is not paid', { status: 'pending' }, 0],
] as const)(
  'whether %s waits for its link',
  async (_, { startsIn = 600, ...more }: object & { startsIn?: number }, count) => {
    const bookings = bookingsOf(communityOf('riverside'));
    const [booking] = bookings;
    const at = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();
    // The row comes last so that it wins over the defaults, as with the status “pending”.
    Object.assign(booking!, { personId: personId('neha'), status: 'confirmed', meetingUrl: null, ...more });
    Object.assign(booking!, { startsAt: at(startsIn), endsAt: at(startsIn + 20) });
    expect((await today('riverside')).callsWithoutLink).toBe(count);
    lets('riverside', ['orders.manage']);
    // Arjun may manage orders, yet expects 0 even in the rows where the creator sees 1.
    expect((await today('riverside', 'member')).callsWithoutLink).toBe(0);
  },
);

test('refunds to decide lead to the event that has waited longest, also when it is over', async () => {
  const [first, second] = eventsOf(communityOf('riverside')).filter(({ tickets }) => tickets.length > 1);
  // Clears what the sample data asked for, so that the two requests below are the only ones.
  for (const { tickets } of eventsOf(communityOf('riverside')))
    for (const ticket of tickets) ticket.refundAskedAt = undefined;
  const ask = (event: typeof first, refundAskedAt: string, who = personId('neha')) =>
    Object.assign(event!.tickets[0]!, { status: 'confirmed', personId: who, refundAskedAt });
  ask(first, '2026-02-02T10:00:00Z');
  // Asked a month before the other, though it is set second: the expected firstId must come from
  // the date and not from the order of the events. The event itself ended two days after the
  // request.
  ask(second, '2026-01-01T10:00:00Z', personId('arjun'));
  second!.endsAt = '2026-01-03T10:00:00Z';
  expect((await today('riverside')).refundsToDecide).toEqual({ count: 2, firstId: second!.id });
  // Nobody decides about their own.
  lets('riverside', ['orders.manage']);
  // The request on the second event is Arjun's own. It drops out for him, which leaves one and
  // makes the first event the one to open.
  expect((await today('riverside', 'member')).refundsToDecide).toEqual({ count: 1, firstId: first!.id });
});

test('who asks for a place in a class waits for those alone who run it', async () => {
  const chalk = communityOf('chalk');
  const asked = batchesOf(chalk).find(({ places }) => places.some(({ status }) => status === 'pending'))!;
  expect((await today('chalk')).placesToDecide).toEqual({ count: 1, firstId: asked.id });
  const other = chalk.groups.find(({ id }) => id !== asked.groupId)!;
  // The same right is tried in the group of the class and then in another one, so only the group
  // can explain the change from 1 to 0.
  for (const [groupId, count] of [
    [asked.groupId!, 1],
    [other.id, 0],
  ] as const) {
    lets('chalk', ['courses.manage'], [groupId]);
    expect((await today('chalk', 'member')).placesToDecide.count).toBe(count);
  }
});

test('work that members sent counts until it goes back', async () => {
  const submissions = tasksOf(communityOf('chalk')).flatMap((task) => task.submissions);
  // Everything goes back first, so that the single piece set to “submitted” accounts for the whole
  // count.
  for (const each of submissions) each.status = 'returned';
  submissions[0]!.status = 'submitted';
  expect((await today('chalk')).submissionsWaiting).toBe(1);
});

test('a finished piece waits for its creator once all of it is paid', async () => {
  const piece = requestsOf(communityOf('riverside')).find(({ status }) => status === 'proof_sent')!;
  // Other work may already be waiting in the sample data, so the test looks for a step of one and
  // not for a fixed number.
  const before = (await today('riverside')).workWaiting;
  piece.quotes.at(-1)!.pricePaise = 90_000;
  expect((await today('riverside')).workWaiting).toBe(before + 1);
});

test('begun work waits for its creator from the day before it is promised', async () => {
  const work = requestsOf(communityOf('riverside')).find(({ status }) => status === 'in_progress')!;
  const before = (await today('riverside')).workWaiting;
  // Two days ahead must change nothing; one day ahead must add one. Both dates go on the last
  // quote, after the count was taken.
  work.quotes.at(-1)!.deliverBy = indiaDate(2);
  expect((await today('riverside')).workWaiting).toBe(before);
  work.quotes.at(-1)!.deliverBy = indiaDate(1);
  expect((await today('riverside')).workWaiting).toBe(before + 1);
  // A dispute over begun work must not make it drop out of the count.
  Object.assign(work, { status: 'disputed', disputedFrom: 'in_progress' });
  expect((await today('riverside')).workWaiting).toBe(before + 1);
});
