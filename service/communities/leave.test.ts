/** @jest-environment node */
import type { Group } from '@/contract/group';
import type { JoinRequest } from '@/contract/members';
import { callerAs } from '@/scripts/lib/callerAs';
import type { PersonName } from '@/scripts/lib/people';

import { holdsSeat, type StoredEvent } from '../events/StoredEvent';
import { eventsOf } from '../events/storedEvents';
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { isLive, subscriptionsOf } from '../money/storedSubscriptions';
import { type RunningService, startService } from '../startService';
import { communityBy, groupMember, membershipOf } from '../world/access';
import { personId } from '../world/people';
import { joinCommunity } from './join';

/**
 * The id comes from the words `community <handle>`, the same that `riverside()` and the direct
 * lookups below give to `demoId`, so a path and a lookup with one handle mean the same stored
 * community.
 */
const pathOf = (handle: string) => `/v1/communities/${demoId(`community ${handle}`)}`;
const C = pathOf('riverside');
const G = `${C}/groups/${demoId('group riverside crew')}`;
const hello = { kind: 'text', body: 'Hello', attachments: [] };

let platform: RunningService;
// Tests write straight into the stored world, so each gets a service of its own. Port 0 lets the
// system pick a free port, and `void` drops the assigned value, so that the hook gives Jest
// nothing back.
beforeEach(async () => void (platform = await startService({ port: 0 })));
afterEach(() => platform.stop());

/**
 * Looked up at each call, since `platform` is set anew before each test and is still empty when
 * this line is read.
 */
const riverside = () => communityBy(platform.service.world, demoId('community riverside'));

/**
 * The caller takes a method and path in one string, then a body, and gives the answer's body. A
 * refusal doesn't throw: it comes back as an object with a `code`, which is what the tests
 * compare.
 */
const as = (who: PersonName) => callerAs(platform.url, who);

test('in a suspended community everyone reads, nobody writes, and a member can get out', async () => {
  riverside().communityStatus = 'suspended';
  const [member, creator] = [await as('member'), await as('creator')];
  for (const person of [member, creator]) {
    const { messages } = await person(`GET ${G}/messages`);
    const { id } = messages[0];
    // One body serves all three routes, though it is no reaction: the suspension has to be the
    // answer whatever was sent.
    for (const line of [`POST ${G}/messages`, `POST ${G}/messages/${id}/reactions`, `POST ${C}/dm/messages`])
      expect((await person(line, hello)).code).toBe('community.suspended');
    // Marking as read is let through, so that reading works as before. An answer that went well
    // has no `code`.
    expect((await person(`POST ${G}/read`, { messageId: id })).code).toBeUndefined();
  }
  // Comes after the loop, because whoever has left is refused for want of a membership and would
  // no longer show what the suspension does.
  expect(await member(`POST ${C}/leave`)).toEqual({ ok: true });
});

// The second column finishes something already begun, the third starts something. `none` stands
// where an id belongs and matches nothing stored, so no row needs any data prepared.
test.each([
  ['a work request', 'work-requests/none/deliver', 'work-requests/none/quote'],
  ['a written report', 'report-orders/none/deliver', 'report-types/none/orders'],
  ['a guest’s seat', 'events/none/check-in', 'events/none/remind-late'],
  ['a problem with an order', 'support/tickets/none/messages', 'groups'],
  ['a paid question', 'inbox/threads/none/messages', 'inbox/threads'],
  ['a test', 'tests/none/attempts', 'tests'],
  ['work for a review', 'tasks/none/submissions', 'tasks'],
  ['a review', 'submissions/none/notes', 'programs'],
  ['a check-in', 'checkins/none/reply', 'programs/none/rate'],
  ['a program', 'programs/none/start', 'programs'],
  ['a live class', 'live/none/start', 'live'],
  ['a question about an event', 'events/none/questions', 'events/none/rate'],
  ['a child’s place', 'batches/none/places/none/consent/withdraw', 'batches/none/join'],
])('in a suspended community %s is brought to its end, and nothing new begins', async (_, owed, fresh) => {
  riverside().communityStatus = 'suspended';
  const creator = await as('creator');
  // `not_found` is the proof that the request got past the suspension: it went on to look for
  // `none` and failed there. The pattern leaves room for a different code per kind of thing.
  expect((await creator(`POST ${C}/${owed}`, {})).code).toMatch(/not_found/);
  // Here the suspension must answer before any lookup or check of the body:
  // `work-requests/none/quote` names nothing either, and yet the code is not `not_found`.
  expect((await creator(`POST ${C}/${fresh}`, {})).code).toBe('community.suspended');
});

test('in a suspended community a paid question is answered and guests get their links; nothing new goes out', async () => {
  const [member, creator] = [await as('member'), await as('creator')];
  // Sent before the suspension, which would refuse it. It leaves the creator with one question
  // that is owed an answer.
  await member(`POST ${C}/dm/messages`, { ...hello, kind: 'priority' });
  const event = `PATCH ${C}/events/${demoId('event riverside long-run')}`;
  const K = pathOf('chalk');
  const batch = `${K}/batches/${demoId('batch chalk puzzles')}/sessions`;
  // About 35 days ahead (3,000,000,000 ms), and a draft, so that there is something left to
  // publish once the community is suspended.
  const { sessions } = await creator(`POST ${batch}`, {
    startsAt: new Date(Date.now() + 3_000_000_000).toISOString(),
    draft: true,
  });
  riverside().communityStatus = 'suspended';
  communityBy(platform.service.world, demoId('community chalk')).communityStatus = 'suspended';

  const answer = () => creator(`POST ${C}/inbox/threads/${demoId('chat riverside arjun')}/messages`, hello);
  // Each `answer()` posts once more, and the elements are worked out from left to right. The first
  // post settles the question; the second owes nobody anything and is refused.
  expect([(await answer()).body, (await answer()).code]).toEqual(['Hello', 'community.suspended']);
  const link = { meetingUrl: 'https://meet.example/run', tellHolders: true };
  expect((await creator(event, link)).meetingUrl).toBe(link.meetingUrl);
  // The same link with a new title beside it: one field that is not allowed refuses the whole
  // change.
  expect((await creator(event, { ...link, title: 'Sale' })).code).toBe('community.suspended');
  const change = (body: object) => creator(`PATCH ${batch}/${sessions[0].id}`, body);
  // Publishing a draft begins something new, while calling the session off, next, only ends it.
  expect((await change({ draft: false })).code).toBe('community.suspended');
  expect((await change({ cancelled: true })).cancelledAt).not.toBeNull();
});

test('who leaves reads no more and pays no more; a creator cannot leave', async () => {
  const member = await as('member');
  const plans = subscriptionsOf(platform.service.world).filter(
    (plan) =>
      plan.buyerId === personId('arjun') && plan.communityId === demoId('community ledger') && isLive(plan),
  );
  // Filters the same plan objects at each call, so it sees the change only because leaving marks
  // the stored plans in place.
  const renewing = () => plans.filter((plan) => !plan.cancelAtPeriodEnd);
  // Without a plan that renews beforehand, the empty list after leaving would prove nothing.
  expect(renewing()).not.toEqual([]);
  await member(`POST ${pathOf('ledger')}/leave`);
  expect(renewing()).toEqual([]);
  expect((await member(`GET ${pathOf('ledger')}/groups`)).code).toBe('membership.required');
  expect((await (await as('creator'))(`POST ${C}/leave`)).code).toBe('creator.cannot_leave');
});

test.each(['leaves', 'is removed'])(
  'whoever %s keeps a ticket that was paid for, and has a free seat again once they are back, if there is room',
  async (way) => {
    const [member, creator] = [await as('member'), await as('creator')];
    const eventOf = (key: string) =>
      eventsOf(riverside()).find(({ id }) => id === demoId(`event riverside ${key}`))!;
    // Arjun gets a seat at once in the first event and only a place on the waitlist in the second.
    // His ticket for `coast`, which is there from the start, is the one that has to outlast
    // everything.
    const [free, full] = [eventOf('long-run'), eventOf('night-run')];
    await member(`POST ${C}/events/${free.id}/tickets`);
    await member(`POST ${C}/events/${full.id}/tickets`);
    // A cancelled ticket stays in the list and a later one is added behind it, so the last one
    // tells how the person stands now.
    const mine = (event: StoredEvent) =>
      event.tickets.findLast((each) => each.personId === personId('arjun'))!;
    const other = {
      ...mine(free),
      id: 'waits',
      personId: personId('lakshmi'),
      status: 'waitlisted' as const,
    };
    free.tickets.push(other);
    // Exactly as many seats as are held: the tier is full, and Lakshmi can come in only when
    // somebody gives a seat up.
    free.tiers[0]!.seats = free.tickets.filter(holdsSeat).length;
    const states = () => [free, full, eventOf('coast')].map((event) => mine(event).status);
    expect(states()).toEqual(['confirmed', 'waitlisted', 'confirmed']);

    // Read while he is still a member; the same id serves to remove him and later to unban him.
    const { id } = membershipOf(riverside(), personId('arjun'))!;
    const groups = () =>
      riverside()
        .groups.filter((group) => groupMember(group, personId('arjun')))
        .map(({ name }) => name);
    const had = groups();
    if (way === 'leaves') await member(`POST ${C}/leave`);
    else await creator(`PATCH ${C}/members/${id}`, { action: 'remove' });
    // Runs the recurring tasks by hand, so that the test doesn't have to wait for the clock.
    const tasks = () => runTasks(platform.service.world);
    tasks();
    // Arjun's two unpaid places are gone, `coast` stays, and Lakshmi, last in the list, has moved
    // up into the seat he freed.
    expect([...states(), other.status]).toEqual(['cancelled', 'cancelled', 'confirmed', 'confirmed']);

    if (way === 'leaves') await member(`POST ${C}/join`, { acceptRules: true });
    else await creator(`PATCH ${C}/members/${id}`, { action: 'unban' });
    // Also in those that took a yes of the team, or its link, unless they gave them up.
    const back = new Set(groups());
    // Removal and unban give back every group he had. After leaving by his own will at least one
    // is missing, as joining again doesn't bring back those that need a yes or a link.
    expect(had.every((name) => back.has(name))).toBe(way !== 'leaves');
    tasks();
    // Being back is not enough: Lakshmi holds the seat now, and the second event is still full.
    expect(states()).toEqual(['cancelled', 'cancelled', 'confirmed']);
    // One more seat in the tier and plenty in the other event make room. The first ticket is
    // confirmed outright, the second becomes `pending`, because it has to be paid for by `payBy`.
    free.tiers[0]!.seats! += 1;
    full.seats = 100;
    tasks();
    expect(states()).toEqual(['confirmed', 'pending', 'confirmed']);
    // Whoever doesn't pay for it is not asked again.
    mine(full).payBy = '2020-01-01T00:00:00.000Z';
    // The first run lets the unpaid ticket lapse. The second would offer the free seat again if
    // the lapse didn't count as an answer.
    tasks();
    tasks();
    expect(states()).toEqual(['confirmed', 'cancelled', 'confirmed']);
  },
);

test('whoever is back and joins the waitlist stands where they stood; anew, at its end', async () => {
  const member = await as('member');
  const event = eventsOf(riverside()).find(({ id }) => id === demoId('event riverside night-run'))!;
  const tickets = `${C}/events/${event.id}/tickets`;
  const join = async () => (await member(`POST ${tickets}`)).ticket;
  const { id, waitlistPosition } = await join();
  // Puts Lakshmi right behind him, so that keeping a place and going to the end give different
  // numbers.
  event.tickets.push({ ...event.tickets.at(-1)!, id: 'later', personId: personId('lakshmi') });
  await member(`POST ${C}/leave`);
  await member(`POST ${C}/join`, { acceptRules: true });
  const again = await join();
  // A new ticket with the old place. If he stood at 1 and Lakshmi at 2, he is at 1 again.
  expect([again.id === id, again.waitlistPosition]).toEqual([false, waitlistPosition]);
  await member(`POST ${tickets}/${again.id}/cancel`);
  // Cancelling the ticket himself gives the place up: Lakshmi moves to 1 and he comes in behind
  // her at 2.
  expect((await join()).waitlistPosition).toBe(waitlistPosition + 1);
});

test.each(['open', 'approval'] as const)(
  'whoever leaves and comes back (%s) has at once the paid groups that are still theirs',
  async (entry) => {
    const member = await as('member');
    const K = pathOf('chalk');
    communityBy(platform.service.world, demoId('community chalk')).entry = entry;
    // Counts only premium groups in which the membership is active, so a group that merely waits
    // for approval would be missing from the list.
    const paidGroups = async () =>
      (await member(`GET ${K}/groups`)).groups
        .filter((group: Group) => group.type === 'premium' && group.membership === 'active')
        .map(({ name }: Group) => name);
    expect(await paidGroups()).toEqual(['Bank & SSC sprint']);
    await member(`POST ${K}/leave`);
    await member(`POST ${K}/join`, { acceptRules: true });
    expect(await paidGroups()).toEqual(['Bank & SSC sprint']);
  },
);

test('whoever was put out waits for a yes, however often they ask, also for what they have paid for', async () => {
  const [member, creator] = [await as('member'), await as('creator')];
  const K = pathOf('chalk');
  const chalk = communityBy(platform.service.world, demoId('community chalk'));
  chalk.entry = 'approval';
  await creator(`PATCH ${K}/members/${membershipOf(chalk, personId('arjun'))!.id}`, { action: 'remove' });
  const ask = async () => (await member(`POST ${K}/join`, { acceptRules: true })).outcome;
  // Asked twice, since a second request must not slip through where the first one waits.
  expect([await ask(), await ask()]).toEqual(['pending_approval', 'pending_approval']);
  const requests = await creator(`GET ${K}/access-requests`);
  const { id, groupId } = requests.find(({ displayName }: JoinRequest) => displayName === 'Arjun Patel');
  // Turned down in the group's own list of requests; asking again afterwards still only waits.
  await creator(`POST ${K}/groups/${groupId}/requests/${id}/decide`, { approve: false });
  expect(await ask()).toBe('pending_approval');
});

test('a creator hears who has left the team', async () => {
  const [moderator, creator] = [await as('moderator'), await as('creator')];
  // Planned an hour ahead, so it is still unpublished when the moderator leaves. The live session
  // below is a day ahead.
  await moderator(`POST ${G}/messages`, {
    ...hello,
    scheduledAt: new Date(Date.now() + 3_600_000).toISOString(),
  });
  const scheduledAt = new Date(Date.now() + 86_400_000).toISOString();
  const live = await moderator(`POST ${C}/live`, { title: 'Stretch', groupId: null, scheduledAt });
  await moderator(`POST ${C}/leave`);
  // The newest notification comes first. Its text has no sentence on reels, as none were planned,
  // and `toMatchObject` leaves the other fields unchecked.
  expect((await creator('GET /v1/me/notifications')).notifications[0]).toMatchObject({
    type: 'community.team_left',
    body:
      'Sunita Rao has left your team. Posts that they have planned wait for you in the chat. ' +
      'Live sessions that they have planned are yours to hold',
  });
  // The session itself has passed to the creator, not just the news of it.
  expect((await creator(`GET /v1/live/${live.id}`)).viewer.host).toBe(true);
  expect((await creator(`GET ${C}/audit`)).rows[0]).toMatchObject({
    action: 'team.left',
    actorName: 'Sunita Rao',
  });
});

test('whoever joins goes by a number that tells nothing, and whoever comes back by the earlier alias', async () => {
  const { members } = riverside();
  // Somebody without any membership record here, whatever its status, so that an earlier alias
  // can't be taken up.
  const newcomer = platform.service.world.people.find(({ id }) =>
    members.every((one) => one.personId !== id),
  )!;
  const { world } = platform.service;
  expect(joinCommunity(world, riverside(), newcomer, { acceptRules: true }).outcome).toBe('joined');
  expect(membershipOf(riverside(), newcomer.id)!.alias).toMatch(/^Member \d{4}$/);
  const member = await as('member');
  const { alias } = membershipOf(riverside(), personId('arjun'))!;
  await member(`POST ${C}/leave`);
  await member(`POST ${C}/join`, { acceptRules: true });
  expect(membershipOf(riverside(), personId('arjun'))!.alias).toBe(alias);
});

test('leaving and coming back ends neither a mute nor a ban', async () => {
  const member = await as('member');
  // So far ahead that the mute can't run out by itself during the test.
  membershipOf(riverside(), personId('arjun'))!.silencedUntil = '2999-01-01T00:00:00.000Z';
  await member(`POST ${C}/leave`);
  await member(`POST ${C}/join`, { acceptRules: true });
  expect((await member(`POST ${G}/messages`, hello)).code).toBe('membership.muted');
  membershipOf(riverside(), personId('arjun'))!.status = 'banned';
  // What this call answers is not checked; what counts is that the ban still stands when he tries
  // to join.
  await member(`POST ${C}/leave`);
  expect((await member(`POST ${C}/join`, { acceptRules: true })).code).toBe('membership.banned');
});
