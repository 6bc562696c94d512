/** @jest-environment node */
import type { CommunityMember } from '@/contract/members';
import type { HeldItem } from '@/contract/moderation';
import { callerAs } from '@/scripts/lib/callerAs';

import { callSetupOf } from '../calls/storedCalls';
import { holdsSeat } from '../events/StoredEvent';
import { entryProductOf } from '../communities/entryProduct';
import { eventsOf } from '../events/storedEvents';
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { inDays } from '../frame/indiaDays';
import { orderPlan } from '../money/groupPlans';
import { settleOrder } from '../money/settleOrder';
import { subscriptionsOf } from '../money/storedSubscriptions';
import { type RunningService, startService } from '../startService';
import { addToGroup, communityBy, groupMember, membershipOf, personBy } from '../world/access';
import { moment } from '../world/clock';
import { personId as idOf } from '../world/people';

/**
 * Goes in front of nearly every path below. The first test also turns it into the page link that a
 * notification carries, by swapping '/v1/communities' for '/community', so a change to this prefix
 * reaches that expectation too.
 */
const C = `/v1/communities/${demoId('community riverside')}`;
/**
 * The id of the membership, which the member routes take. The groups know the same member by
 * person id, idOf('arjun'), and the two can't stand in for each other.
 */
const ARJUN = demoId('membership riverside arjun');

let platform: RunningService;
// Port 0 lets the system pick a free port, so callers take the address from platform.url. The void
// keeps the hook's promise from resolving to the service itself.
beforeEach(async () => void (platform = await startService({ port: 0 })));
afterEach(() => platform.stop());

test('no colleague with an older list, and no appeal about something else, lets a banned member back in', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const member = await callerAs(platform.url, 'member');
  // Gives back the standing after the action, so each expectation reads what the member has become
  // and not merely that the call went through.
  const act = async (action: string) =>
    (await creator(`PATCH ${C}/members/${ARJUN}`, { action, hours: 24 })).status;
  // The warning comes first so that there is an older decision besides the ban, for the appeal
  // about something else.
  await act('warn');
  expect(await act('ban')).toBe('banned');
  // The three calls run one after another, in the order of the list. If 'remove' replaced the ban,
  // a plain join would be enough to come back in.
  expect([await act('unmute'), await act('remove'), await act('ban')]).toEqual([
    'banned',
    'banned',
    'banned',
  ]);

  const { decisions } = await member(`GET ${C}/moderation/me`);
  // Newest first: the ban at 0, the warning at 1. It also shows that the three actions on a banned
  // member left no decision of their own on top, and both appeals below pick their decision by
  // these positions.
  expect(decisions.slice(0, 2)).toMatchObject([{ action: 'ban' }, { action: 'warn' }]);
  const appeal = await member(`POST ${C}/moderation/decisions/${decisions[1].id}/appeal`, { text: 'Why?' });
  await creator(`POST ${C}/moderation/appeals/${appeal.id}/decide`, { outcome: 'reverse' });
  // The appeal about the warning was won, yet the ban still shuts the door: a reversal undoes the
  // one decision that it belongs to.
  expect((await member(`POST ${C}/join`, { acceptRules: true })).code).toBe('membership.banned');

  const won = await member(`POST ${C}/moderation/decisions/${decisions[0].id}/appeal`, { text: 'Why?' });
  await creator(`POST ${C}/moderation/appeals/${won.id}/decide`, { outcome: 'reverse' });
  expect((await member('GET /v1/me/notifications')).notifications[0]).toMatchObject({
    body: 'The decision was taken back. You can join again.',
    link: C.replace('/v1/communities', '/community'),
  });
  // A won appeal only opens the door, so they join by themselves. The next ban then falls on
  // somebody who is in, which is what the unban below has to bring back.
  await member(`POST ${C}/join`, { acceptRules: true });
  await act('ban');

  // Unlike the appeal, an unban of somebody who was in makes them active at once, with no call to
  // join.
  expect(await act('unban')).toBe('active');
  expect((await member('GET /v1/me/notifications')).notifications[0].type).toBe('community.unban');
  await member(`POST ${C}/leave`);
  // They have left by their own choice since, so there is no ban to lift, and the team can't pull
  // them back in.
  expect(await act('unban')).toBe('left');
});

// Each row names the case, how they go out, how they come back, and whether the closed group has
// them at the end. The last two rows both join again; what differs is that a won appeal takes the
// team's decision back, while a plain return does not.
test.each([
  ['is banned, and let back in', 'ban', 'unban', true],
  ['is taken out, and let back in', 'remove', 'unban', true],
  ['is banned, and wins the appeal', 'ban', 'appeal', true],
  ['is taken out, and comes back by themselves', 'remove', 'join', false],
] as const)('whoever %s: the closed group that had let them in', async (_, out, back, isIn) => {
  const creator = await callerAs(platform.url, 'creator');
  const member = await callerAs(platform.url, 'member');
  const { groups } = communityBy(platform.service.world, demoId('community riverside'));
  const closed = groups.find(({ id }) => id === demoId('group riverside injuries'))!;
  // Put straight into the store: the test is about a place that the group had granted, not about
  // how it was asked for.
  addToGroup(closed, idOf('arjun'), 'active', { letInFree: true });
  await creator(`PATCH ${C}/members/${ARJUN}`, { action: out });
  // They must be out of the group first, or the last expectation would pass without anything
  // having been given back.
  expect(groupMember(closed, idOf('arjun'))).toBeUndefined();

  if (back === 'unban') await creator(`PATCH ${C}/members/${ARJUN}`, { action: 'unban' });
  if (back === 'appeal') {
    // The newest decision is the one that has just put them out.
    const [{ id: decision }] = (await member(`GET ${C}/moderation/me`)).decisions;
    const { id } = await member(`POST ${C}/moderation/decisions/${decision}/appeal`, { text: 'Not me' });
    await creator(`POST ${C}/moderation/appeals/${id}/decide`, { outcome: 'reverse' });
  }
  // An unban has them in already. After an appeal, or with no decision taken back, they have to
  // join.
  if (back !== 'unban') await member(`POST ${C}/join`, { acceptRules: true });
  // The first value shows that they can read the groups of the community again in every row, so a
  // false in the second means the closed group alone and not a failed return.
  expect([
    (await member(`GET ${C}/groups`)).groups.length > 0,
    Boolean(groupMember(closed, idOf('arjun'))),
  ]).toEqual([true, isIn]);
});

test('whoever may write again needs nobody to decide about their appeal', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const member = await callerAs(platform.url, 'member');
  await creator(`PATCH ${C}/members/${ARJUN}`, { action: 'mute', hours: 24 });
  // Read before the second mute, while the first is still the newest decision.
  const [{ id }] = (await member(`GET ${C}/moderation/me`)).decisions;
  await member(`POST ${C}/moderation/decisions/${id}/appeal`, { text: 'It was a joke' });
  // A colleague mutes them, too: both go at once.
  await creator(`PATCH ${C}/members/${ARJUN}`, { action: 'mute', hours: 1 });
  // One unmute ends the mutes of 24 hours and of 1 hour together, which leaves nothing for the
  // appeal to ask for.
  await creator(`PATCH ${C}/members/${ARJUN}`, { action: 'unmute' });
  const { decisions } = await member(`GET ${C}/moderation/me`);
  // Looked up by id, because the colleague's mute has been added since and the first place need
  // not be this one's any more.
  expect(decisions.find((each: { id: string }) => each.id === id).appeal).toMatchObject({
    status: 'reversed',
  });
});

test('whoever is let back in after the time that they had paid for pays to come in, and has their groups again', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const { world } = platform.service;
  const riverside = communityBy(world, demoId('community riverside'));
  const closed = riverside.groups.find(({ id }) => id === demoId('group riverside injuries'))!;
  const pooja = personBy(world, idOf('pooja'));
  riverside.entry = 'payment';
  // Makes a new order for entry at each call and settles it directly, without a checkout. It is
  // used once for the first entry and once to come back.
  const pay = () => settleOrder(world, orderPlan(world, pooja, entryProductOf(riverside)).order.id);
  pay();
  addToGroup(closed, pooja.id, 'active', { letInFree: true });
  const { id: membershipId } = membershipOf(riverside, pooja.id)!;
  const act = async (action: string) =>
    (await creator(`PATCH ${C}/members/${membershipId}`, { action })).status;
  // With the paid time still running, an unban leads straight back to 'active'. The second ban
  // sets the stage for the same step after that time is over.
  expect([await act('ban'), await act('unban'), await act('ban')]).toEqual(['banned', 'active', 'banned']);

  // Three weeks later.
  const { timesIn } = riverside.members.find(({ id }) => id === membershipId)!;
  // Stored dates are moved here instead of the clock: the end of their last time in, then the end
  // of what they paid for. The tasks run after both, so that they work with the moved dates.
  timesIn!.at(-1)!.until = moment('21d 10:00');
  const door = subscriptionsOf(world).find(({ productId }) => productId === entryProductOf(riverside))!;
  door.currentPeriodEnd = moment('1d 10:00');
  runTasks(world);
  // The same unban that gave 'active' above gives 'left' now: the ban is gone, but coming in has
  // to be paid for again.
  expect(await act('unban')).toBe('left');
  pay();
  // Nobody called addToGroup again. The payment alone brought back the place in the closed group,
  // across two bans and the time outside.
  expect(groupMember(closed, pooja.id)).toBeDefined();
});

test('whoever is let back in waits for no appeal, and nobody tells them that the ban stays', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const member = await callerAs(platform.url, 'member');
  await creator(`PATCH ${C}/members/${ARJUN}`, { action: 'ban' });
  const [ban] = (await member(`GET ${C}/moderation/me`)).decisions;
  const { id } = await member(`POST ${C}/moderation/decisions/${ban.id}/appeal`, { text: 'It was a joke' });
  await creator(`PATCH ${C}/members/${ARJUN}`, { action: 'unban' });
  // The unban has settled the open appeal already, so a colleague who answers it from an older
  // list is refused, and 'uphold' can't contradict what was done.
  const late = await creator(`POST ${C}/moderation/appeals/${id}/decide`, { outcome: 'uphold' });
  expect(late.code).toBe('appeal.decided');
  // Both records have to agree: the ban counts as overturned, and the appeal as won, though nobody
  // decided about it by hand.
  expect((await member(`GET ${C}/moderation/me`)).decisions[0]).toMatchObject({
    overturned: true,
    appeal: { status: 'reversed' },
  });
});

test('a shorter mute ends no longer one, and an appeal takes back its own mute alone', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const member = await callerAs(platform.url, 'member');
  const act = (action: string, hours = 1) =>
    creator(`PATCH ${C}/members/${ARJUN}`, { action, hours }) as Promise<CommunityMember>;
  // Returns two different things: the end that counts for the member, which may come from another
  // mute, and the id of the mute just given, which is the newest decision.
  const mute = async (hours: number) => {
    const { mutedUntil } = await act('mute', hours);
    const { decisions } = await member(`GET ${C}/moderation/me`);
    return { mutedUntil, id: decisions[0].id as string };
  };
  // Plays a whole appeal through, from asking to reversal, and returns the end of whatever mute
  // still stands, or null if there is none.
  const takeBack = async ({ id }: { id: string }) => {
    const appeal = await member(`POST ${C}/moderation/decisions/${id}/appeal`, { text: 'Why?' });
    await creator(`POST ${C}/moderation/appeals/${appeal.id}/decide`, { outcome: 'reverse' });
    return (await member(`GET ${C}/moderation/me`)).standing.mutedUntil;
  };

  // 168 hours are seven days. The 24 hours given next end sooner, so the member's end has to stay
  // where the week put it.
  const week = await mute(168);
  const day = await mute(24);
  expect(day.mutedUntil).toBe(week.mutedUntil);
  const { decisions } = await member(`GET ${C}/moderation/me`);
  expect(decisions.find(({ id }: { id: string }) => id === week.id).until).toBe(week.mutedUntil);
  // Without the day the week still stands, so the end doesn't move.
  expect(await takeBack(day)).toBe(week.mutedUntil);
  // An hour is added while the week still runs, so that something shorter is left over once the
  // week is taken back.
  const hour = await mute(1);
  // Only the mute of one hour is left. The server's answer is awaited before Date.now() is read,
  // and the mute began earlier still, so what remains is above 0 and at most 3,600,000 ms.
  const left = Date.parse(await takeBack(week)) - Date.now();
  expect(left).toBeGreaterThan(0);
  expect(left).toBeLessThanOrEqual(3_600_000);
  expect((await act('unmute')).mutedUntil).toBeNull();
  const last = await mute(2);
  expect(await takeBack(last)).toBeNull();
  // This mute was ended by the unmute before. Winning an appeal about it must not bring any mute
  // back.
  expect(await takeBack(hour)).toBeNull();
});

test('whoever is muted reads why: what the mute says, else the warning that came with it', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const member = await callerAs(platform.url, 'member');
  const act = (action: string, reason?: string) =>
    creator(`PATCH ${C}/members/${ARJUN}`, { action, reason, hours: 1 });
  const why = async () => (await member(`GET ${C}/moderation/me`)).standing.statusReason;
  await act('warn', 'Please do not shout');
  // A warning restricts nobody, so there is no reason to show until a mute stands.
  expect(await why()).toBeNull();
  await act('mute');
  // This mute was given without a reason, so the words of the warning before it are shown. The
  // next one has words of its own, and those win.
  expect(await why()).toBe('Please do not shout');
  await act('mute', 'Still shouting');
  expect(await why()).toBe('Still shouting');
  await act('unmute');
  expect(await why()).toBeNull();
});

test('a colleague with an older list neither mutes nor warns who is out already', async () => {
  const [creator, member] = [await callerAs(platform.url, 'creator'), await callerAs(platform.url, 'member')];
  const act = (action: string) => creator(`PATCH ${C}/members/${ARJUN}`, { action, hours: 24 });
  await act('remove');
  expect([(await act('mute')).code, (await act('warn')).code]).toEqual([
    'membership.gone',
    'membership.gone',
  ]);
  // Refused actions tell the member nothing: the newest they hear of is still the removal.
  expect((await member('GET /v1/me/notifications')).notifications[0].type).toBe('community.remove');
});

test('a ban frees the calls and seats that were taken for nothing; who is let back in has the seat again, if there is room', async () => {
  const [creator, member] = [await callerAs(platform.url, 'creator'), await callerAs(platform.url, 'member')];
  const other = await callerAs(platform.url, 'moderator');
  const community = communityBy(platform.service.world, demoId('community riverside'));
  const typeId = demoId('session riverside form');
  const callType = callSetupOf(community).types.find(({ id }) => id === typeId)!;
  const book = async (who: typeof member, clock: string) => {
    // The clock time is read at +05:30 and sent as UTC: 18:00 becomes 12:30Z. Two days ahead keeps
    // the slot in the future.
    const startsAt = new Date(`${inDays(2)}T${clock}+05:30`).toISOString();
    return who(`POST ${C}/bookings`, { typeId, startsAt, payWith: 'razorpay' });
  };
  const paid = await book(member, '18:00');
  settleOrder(platform.service.world, paid.checkout.orderId);
  // The price drops to nothing between the two bookings. The one at 18:00 was paid for, while the
  // one at 18:30 is confirmed without an order, and the ban treats them differently.
  callType.pricePaise = 0;
  expect((await book(member, '18:30')).booking.status).toBe('confirmed');
  expect((await book(other, '18:30')).code).toBe('booking.slot_taken');

  const run = eventsOf(community).find(({ id }) => id === demoId('event riverside long-run'))!;
  const { ticket } = await member(`POST ${C}/events/${run.id}/tickets`);
  expect(ticket.status).toBe('confirmed');
  const mine = run.tickets.find(({ id }) => id === ticket.id)!;
  // A copy of the member's ticket under another id and person, so that somebody is waiting for the
  // seat that the ban will free.
  const waiting: typeof mine = { ...mine, id: 'waits', personId: idOf('lakshmi'), status: 'waitlisted' };
  run.tickets.push(waiting);
  // As many seats as tickets that hold one: the tier is exactly full, so the waiting ticket can
  // move up only if a seat is given back.
  run.tiers[0]!.seats = run.tickets.filter(holdsSeat).length;

  const alerts = async () => (await creator('GET /v1/me/notifications')).notifications.length;
  const before = await alerts();
  await creator(`PATCH ${C}/members/${ARJUN}`, { action: 'ban' });
  // Counted rather than read: the creator did this themselves and needs no alert about the call
  // and seat that it cancelled.
  expect(await alerts()).toBe(before);
  expect([mine.status, waiting.status]).toEqual(['cancelled', 'confirmed']);
  // The free call gave its slot back, while the paid one at 18:00 still holds it.
  expect((await book(other, '18:30')).booking.status).toBe('confirmed');
  expect((await book(other, '18:00')).code).toBe('booking.slot_taken');

  // The freed seat went to whoever was waiting, so one more is needed for a return. The tasks run
  // once before the unban to show that room alone gives a banned member nothing.
  run.tiers[0]!.seats! += 1;
  runTasks(platform.service.world);
  expect(mine.status).toBe('cancelled');
  await creator(`PATCH ${C}/members/${ARJUN}`, { action: 'unban' });
  runTasks(platform.service.world);
  expect(mine.status).toBe('confirmed');
  // What they give up by themselves stays so.
  await member(`POST ${C}/events/${run.id}/tickets/${mine.id}/cancel`);
  // There is room, since they have just given up the seat, and still the tasks must not hand it
  // back: only what the ban took is returned.
  runTasks(platform.service.world);
  expect(mine.status).toBe('cancelled');
});

test('nobody of the team decides about a report on their own post, or hears of it, while somebody else can', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const moderator = await callerAs(platform.url, 'moderator');
  const member = await callerAs(platform.url, 'member');
  // The member reports whoever wrote the post, so the same report can be made about either side of
  // the team. Returns the id of the post, by which the helpers below find the report.
  const reported = async (writer: typeof creator) => {
    const post = { kind: 'text', body: 'Be quicker, all of you.', attachments: [] };
    const { id } = await writer(`POST ${C}/groups/${demoId('group riverside crew')}/messages`, post);
    await member('POST /v1/reports', { targetKind: 'message', targetId: id, category: 'harassment' });
    return id as string;
  };
  const sees = async (call: typeof creator, id: string) =>
    (await call(`GET ${C}/reports`)).some(({ targetId }: { targetId: string }) => targetId === id);
  const heard = async (call: typeof creator) =>
    (await call('GET /v1/me/notifications')).notifications[0]?.type === 'moderation.report';
  // Returns the code of a refusal, so undefined means that the report was handled.
  const keep = async (call: typeof creator, targetId: string) =>
    (await call(`POST ${C}/moderation/reports/handled`, { targetKind: 'message', targetId, action: 'kept' }))
      .code;

  const theirs = await reported(moderator);
  expect([await sees(creator, theirs), await sees(moderator, theirs)]).toEqual([true, false]);
  expect([await heard(creator), await heard(moderator)]).toEqual([true, false]);
  // The writer is told that there is no such report, the same as if nobody had made one.
  expect(await keep(moderator, theirs)).toBe('report.not_found');

  const hers = await reported(creator);
  expect([await sees(creator, hers), await sees(moderator, hers)]).toEqual([false, true]);
  expect(await keep(creator, hers)).toBe('report.not_found');
  // Whoever only writes posts can't decide.
  for (const grant of communityBy(platform.service.world, demoId('community riverside')).team)
    grant.permissions = ['posts.manage'];
  // The same report as before: no one else on the team may decide any longer, so it now shows up
  // for the creator who wrote the post, rather than waiting with nobody.
  expect(await sees(creator, hers)).toBe(true);
  expect(await keep(creator, hers)).toBeUndefined();
});

test('whoever comes back is in the open groups again, but for one that they were just taken out of', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const member = await callerAs(platform.url, 'member');
  const groupAt = (key: string) => `${C}/groups/${demoId(`group riverside ${key}`)}`;
  // The order is fixed, first 'updates' and then 'crew', and null means not in that group.
  const mine = async () => {
    const groups = [await member(`GET ${groupAt('updates')}`), await member(`GET ${groupAt('crew')}`)];
    return groups.map(({ membership }) => membership);
  };
  // Taken out of one group only, while still a member of the community. Neither an unban nor
  // leaving and joining may undo this.
  await creator(`DELETE ${groupAt('crew')}/members/${ARJUN}`);
  for (const action of ['ban', 'unban']) await creator(`PATCH ${C}/members/${ARJUN}`, { action });
  expect(await mine()).toEqual(['active', null]);
  await member(`POST ${C}/leave`);
  await member(`POST ${C}/join`, { acceptRules: true });
  expect(await mine()).toEqual(['active', null]);
});

test('the reason for removing many stays in the log', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const member = await callerAs(platform.url, 'member');
  const sent = { membershipIds: [ARJUN], reason: 'Never runs' };
  expect((await creator(`POST ${C}/members/remove`, sent)).removed).toEqual([ARJUN]);
  expect((await creator(`GET ${C}/audit`)).rows[0].reason).toBe('Never runs');
  const [{ action, reason }] = (await member(`GET ${C}/moderation/me`)).decisions;
  // The words went to the log for the team; the member sees that they were removed, but not why.
  expect({ action, reason }).toEqual({ action: 'remove', reason: null });
});

test('a post stays held when its writer may not be restricted, and who came back can be', async () => {
  const moderator = await callerAs(platform.url, 'moderator');
  const member = await callerAs(platform.url, 'member');
  const community = communityBy(platform.service.world, demoId('community riverside'));
  const post = { kind: 'text', body: 'Call 98765 43210', attachments: [] };
  const creator = await callerAs(platform.url, 'creator');
  const rules = [{ kind: 'phone_number', action: 'hold', enabled: true }];
  await creator(`PUT ${C}/moderation/rules`, { rules });
  const { id } = await member(`POST ${C}/groups/${demoId('group riverside crew')}/messages`, post);
  // Fetches the queue anew at each call, since the same held post is looked at before and after
  // the refused review.
  const held = async () =>
    (await moderator(`GET ${C}/moderation/queue`)).find(({ message }: HeldItem) => message?.id === id);
  await member(`POST ${C}/leave`);
  await member(`POST ${C}/join`, { acceptRules: true });
  const { decision } = await held();
  // They left and joined again while the post was held, and the membership that the queue names
  // must still lead to somebody.
  expect((await moderator(`GET ${C}/members/${decision.membershipId}/summary`)).code).toBeUndefined();

  const { personId } = community.members.find((each) => each.id === decision.membershipId)!;
  const grant = { personId, role: 'moderator', permissions: [], groupIds: [], since: '' } as const;
  // The lists are given afresh because 'as const' made those in the grant read-only, which the
  // team's own type does not take.
  community.team.push({ ...grant, permissions: [], groupIds: [] });
  const review = () =>
    // oxlint-disable-next-line unicorn/no-thenable -- the name of the field
    moderator(`POST ${C}/moderation/decisions/${decision.id}/review`, { outcome: 'remove', then: 'mute' });
  // The writer is on the team now. reviewPost asks restrictable before it calls takeDown, so the
  // refused mute stops the removal too and the post stays in the queue.
  expect((await review()).code).toBe('staff.not_allowed');
  // While the writer can't be restricted, the queue names no membership to act on.
  expect(await held()).toMatchObject({ decision: { membershipId: null } });
  community.team = community.team.filter((each) => each.personId !== personId);
  // The very same call goes through once the grant is gone, which shows that the refusal left the
  // decision open.
  expect((await review()).action).toBe('remove');
});

test('among friends a message that was held rings once it goes out', async () => {
  const member = await callerAs(platform.url, 'member');
  const moderator = await callerAs(platform.url, 'moderator');
  const newest = async () => (await moderator('GET /v1/me/notifications')).notifications[0].body;
  const body = 'The lottery of seats is at gate 2';
  const wheels = `${C}/groups/${demoId('group riverside wheels')}/messages`;
  const { id } = await member(`POST ${wheels}`, { kind: 'text', body, attachments: [] });
  // Held, it must ring for nobody. Only the approval sends it out, and with it the notification
  // that carries its words.
  expect(await newest()).not.toBe(body);
  const queue: HeldItem[] = await moderator(`GET ${C}/moderation/queue`);
  const { decision } = queue.find(({ message }) => message?.id === id)!;
  await moderator(`POST ${C}/moderation/decisions/${decision.id}/review`, { outcome: 'approve' });
  expect(await newest()).toBe(body);
});

test('a held post that was removed by a slip goes up after all, and a colleague with an old list changes nothing', async () => {
  const member = await callerAs(platform.url, 'member');
  const moderator = await callerAs(platform.url, 'moderator');
  const crew = `${C}/groups/${demoId('group riverside crew')}/messages`;
  const body = 'The lottery of bibs is tonight';
  const { id } = await member(`POST ${crew}`, { kind: 'text', body, attachments: [] });
  const community = communityBy(platform.service.world, demoId('community riverside'));
  const isUp = () =>
    community.groups
      .flatMap(({ messages }) => messages)
      .some((each) => each.id === id && each.moderationStatus === 'approved');
  const queue: HeldItem[] = await moderator(`GET ${C}/moderation/queue`);
  const { decision } = queue.find(({ message }) => message?.id === id)!;
  const review = (what: object) => moderator(`POST ${C}/moderation/decisions/${decision.id}/review`, what);
  await review({ outcome: 'remove' });
  // The removal has closed the decision, so reviewPost no longer finds the post among the held
  // ones. Approving it needs the explicit 'instead'.
  expect((await review({ outcome: 'approve' })).code).toBe('decision.reviewed');
  expect(isUp()).toBe(false);
  // With 'instead', reviewPost first calls holdAgain and then decides as usual, so the answer is
  // an ordinary 'allow'.
  expect(await review({ outcome: 'approve', instead: 'remove' })).toMatchObject({ action: 'allow' });
  expect(isUp()).toBe(true);
  // By now the post is approved, and a repeated correction of a removal finds none to correct.
  expect((await review({ outcome: 'approve', instead: 'remove' })).code).toBe('decision.reviewed');
});

test('creators answer their own appeal only where nobody else can', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const { decisions } = await creator(`GET ${C}/moderation/me`);
  // A decision about the creator that nobody has appealed yet, so that a new appeal can be made.
  const open = decisions.find(({ appeal }: { appeal: unknown }) => !appeal);
  const { id } = await creator(`POST ${C}/moderation/decisions/${open.id}/appeal`, { text: 'Please look' });
  const decide = () => creator(`POST ${C}/moderation/appeals/${id}/decide`, { outcome: 'reverse' });
  expect((await decide()).code).toBe('appeal.not_found');
  // With the team emptied there is nobody else to ask, and the call that was refused a moment ago
  // succeeds.
  communityBy(platform.service.world, demoId('community riverside')).team = [];
  expect((await decide()).status).toBe('reversed');
});

test('phrases are watched or not, all together; the check acts when it is as sure as it should be', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const member = await callerAs(platform.url, 'member');
  const group = `${C}/groups/${demoId('group riverside crew')}`;
  const status = async (body: string) =>
    (await member(`POST ${group}/messages`, { kind: 'text', body, attachments: [] })).moderationStatus;
  await creator(`POST ${C}/moderation/phrases`, { phrase: 'good morning', action: 'hold', groupId: null });
  expect(await status('Good morning')).toBe('held');
  // The rule that is switched off lists another phrase, yet 'good morning' is no longer held
  // afterwards: the switch covers phrases that were added one by one. The second rule raises how
  // sure the check must be to 0.95.
  const rules = [
    { kind: 'custom_phrase', action: 'warn', enabled: false, config: { phrases: ['lottery'] } },
    { kind: 'ai_intent', action: 'hold', enabled: true, config: { threshold: 0.95 } },
  ];
  await creator(`PUT ${C}/moderation/rules`, { rules });
  expect(await status('Good morning')).toBe('approved');
  // The first sentence alone stays below 0.95 and goes up; with the invitation added, the check is
  // sure enough to hold it.
  expect(await status('Guaranteed profit!')).toBe('approved');
  expect(await status('Guaranteed profit! Join my Telegram')).toBe('held');
});

test('a phrase rule is switched by itself; the one switch of the desk counts for all when it is moved', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const add = (phrase: string, action: string) =>
    creator(`POST ${C}/moderation/phrases`, { phrase, action, groupId: null });
  await add('bingo', 'hold');
  await add('raffle', 'warn');
  const phrases = async () =>
    (await creator(`GET ${C}/moderation/rules`)).rules.filter(
      ({ kind }: { kind: string }) => kind === 'custom_phrase',
    );
  const isOn = async () => (await phrases()).map(({ enabled }: { enabled: boolean }) => enabled);
  const save = (rules: object[]) => creator(`PUT ${C}/moderation/rules`, { rules });
  const [first, second] = await phrases();
  // Both rules are sent, so each keeps its own switch.
  await save([first, { ...second, enabled: false }]);
  expect(await isOn()).toEqual([true, false]);
  // One rule alone, with new words but still on. Its switch hasn't moved, so the other one stays
  // off instead of being turned on along with it.
  await save([{ ...first, config: { phrases: ['bingo', 'bet'] } }]);
  expect(await isOn()).toEqual([true, false]);
  // Now the switch of the rule that was sent does move, from on to off, and that counts for all of
  // them.
  await save([{ ...first, enabled: false }]);
  expect(await isOn()).toEqual([false, false]);
});

test('a post that is held again after a won appeal waits like a new one', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const member = await callerAs(platform.url, 'member');
  await creator(`PUT ${C}/moderation/rules`, {
    rules: [{ kind: 'phone_number', action: 'hold', enabled: true }],
  });
  const posts = `${C}/groups/${demoId('group riverside crew')}/messages`;
  const post = { kind: 'text', body: 'Call 98765 43210', attachments: [] };
  const { id } = await member(`POST ${posts}`, post);
  // A filter instead of a find, so that a post standing in the queue twice would be noticed.
  const held = async () =>
    (await creator(`GET ${C}/moderation/queue`)).filter(({ message }: HeldItem) => message?.id === id);
  const [first] = await held();
  const appeal = { text: 'It is the club’s number' };
  const asked = await member(`POST ${C}/moderation/decisions/${first.decision.id}/appeal`, appeal);
  await creator(`POST ${C}/moderation/appeals/${asked.id}/decide`, { outcome: 'reverse' });
  expect(await held()).toEqual([]);
  // Another number, so the edited text meets the rule afresh; the appeal that was won covered the
  // earlier words.
  await member(`PATCH ${posts}/${id}`, { body: 'Call 98765 43211' });
  // Exactly one entry, with no trace of the earlier reversal or appeal, so the team can decide
  // about it and the writer can ask again.
  expect(await held()).toMatchObject([{ decision: { overturned: false, appeal: null } }]);
});
