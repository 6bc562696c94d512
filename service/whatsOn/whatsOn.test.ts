/** @jest-environment node */
import { addDays, indiaDate } from '@/contract/agreed/indiaDates';
import type { FeedParameters, WhatsOnFeedPage, WhatsOnPlan } from '@/contract/whatsOn';
import { callApi } from '@/scripts/lib/callApi';
import { signInOf } from '@/scripts/lib/people';

import { coursesOf } from '../courses/storedCourses';
import { admit } from '../courses/students';
import { holdsSeat } from '../events/StoredEvent';
import { eventsOf, sessionOf } from '../events/storedEvents';
import { demoId } from '../frame/ids';
import { daysSince, weekdayOf } from '../frame/indiaDays';
import { forgetSale, recordSale } from '../money/bought';
import { batchesOf, hasSeat } from '../batches/storedBatches';
import { programsOf } from '../programs/storedPrograms';
import { tickOf } from '../programs/tickOf';
import { type StoredAttempt, testsOf } from '../tests/storedTests';
import { type RunningService, startService } from '../startService';
import { tournamentsOf } from '../tournaments/storedTournaments';
import { keptSessions } from '../video/storedLive';
import { isAway, workSettingsOf } from '../work/storedWork';
import { communityBy } from '../world/access';
import { personId } from '../world/people';

/**
 * One service runs for the whole file, and the tests talk to it over HTTP as a signed-in person
 * while they change its world directly in memory. A change shows in the next answer without a
 * restart. It also outlasts the test that made it, so many tests keep the old values and put them
 * back at the end, and the order of the tests matters where they do not. A test usually signs in,
 * asks for the lists or the plan, changes one thing and asks again.
 */
let platform: RunningService;
// Port 0 lets the system choose a free port, so the address has to be read from platform.url. The
// start gets 60 seconds instead of the usual limit for a hook.
beforeAll(async () => void (platform = await startService({ port: 0 })), 60_000);
afterAll(() => platform.stop());

async function signedIn(who: 'creator' | 'member' | 'newcomer') {
  const { accessToken: token } = await callApi(platform.url, 'post', '/v1/auth/login', {
    body: signInOf(who),
  });
  // Gives back the raw response, so that a test can check a refusal by its status. Without a body
  // JSON.stringify yields undefined, and the request is sent with none.
  const ask = (path: string, method = 'GET', body?: object) =>
    fetch(platform.url + path, {
      method,
      headers: { authorization: `Bearer ${token}`, 'content-type': 'application/json' },
      body: JSON.stringify(body),
    });
  const feed = async (query: Partial<Record<keyof FeedParameters, string>>): Promise<WhatsOnFeedPage> =>
    (await ask(`/v1/whats-on?${new URLSearchParams(query).toString()}`)).json();
  // Flattens the groups of a single page and follows no cursor. A test that needs a longer list
  // has to pass a limit.
  const cards = async (query: Parameters<typeof feed>[0]) =>
    (await feed(query)).groups.flatMap(({ items }) => items);
  return { ask, feed, cards };
}

test('the pages hold every item once, all seven types, and no day twice', async () => {
  const { feed } = await signedIn('member');
  const pages = [await feed({})];
  // Each page names the cursor of the next one, and the loop ends at the page that names none.
  for (let cursor = pages[0]?.nextCursor; cursor; cursor = pages.at(-1)?.nextCursor)
    pages.push(await feed({ cursor }));
  const groups = pages.flatMap((page) => page.groups);
  const cards = groups.flatMap(({ items }) => items);
  // The first page tells the total for the whole list, so an item lost between two pages makes the
  // two numbers differ.
  expect(new Set(cards.map(({ key }) => key)).size).toBe(pages[0]?.total);
  expect(new Set(cards.map(({ type }) => type)).size).toBe(7);
  // A day may be split by the end of a page, so equal neighbours count as one: today, today,
  // tomorrow becomes today, tomorrow. A day that comes back after another one stays in and fails
  // the comparison below.
  const days = groups.map(({ key }) => key).filter((key, at, all) => key !== all[at - 1]);
  expect(days).toEqual(['live', 'today', 'tomorrow', 'this_week', 'next_week', 'later', 'anytime']);
});

test('what members were told stays locked for others, and a hidden count stays hidden', async () => {
  const { cards } = await signedIn('newcomer');
  const contests = await cards({ type: 'contests', q: 'chalk' });
  expect(contests.filter(({ locked }) => locked)).toMatchObject([{ lockedCount: 1 }]);
  // The whole answer is searched as text, so the locked words may not slip out through any field.
  expect(JSON.stringify(contests)).not.toContain('15% of 60');
  expect(await cards({ q: 'payslip in an hour' })).toMatchObject([{ seats: null, count: null }]);
});

test('what goes on in groups that are off the profile is told to those alone who are in them', async () => {
  const { groups } = communityBy(platform.service.world, demoId('community riverside'));
  const [newcomer, member] = [await signedIn('newcomer'), await signedIn('member')];
  // Gives the kinds without repeats and sorted, so that two readers can be compared whatever the
  // order of their cards.
  const kindsFor = async ({ cards }: typeof member) => {
    const all = await cards({ q: 'riverside', limit: '50' });
    const ofGroups = all.filter(({ kind }) => ['challenge', 'giveaway', 'job'].includes(kind));
    return [...new Set(ofGroups.map(({ kind }) => kind))].toSorted();
  };
  const seen = await kindsFor(newcomer);
  expect(seen).toEqual(['challenge', 'giveaway', 'job']);
  // Remembers just the groups that were listed, so that the last line turns these back on and no
  // others.
  const listed = groups.filter(({ access }) => access.listedOnProfile);
  for (const { access } of listed) access.listedOnProfile = false;
  // The newcomer loses all three kinds while the member, who is in the groups, sees what was seen
  // before.
  expect([await kindsFor(newcomer), await kindsFor(member)]).toEqual([[], seen]);
  for (const { access } of listed) access.listedOnProfile = true;
});

test('a course that only comes with a plan says what the plan costs, and has no price of its own', async () => {
  const { cards } = await signedIn('newcomer');
  // The price of the course itself is empty but not free. What has to be paid stands under access:
  // 79,900 paise, that is 799 rupees a month for the group.
  expect(await cards({ q: 'board papers' })).toMatchObject([
    {
      price: { free: false, pricePaise: null },
      access: { group: { name: 'Class 10 board batch', interval: 'month' }, totalPaise: 79_900, free: false },
    },
  ]);
});

test('a creator has the stars of her own page, and a test as many people as took it', async () => {
  const { ask, cards } = await signedIn('member');
  // Takes a test that somebody has already taken, since the next step copies its first attempt.
  const shown = async () =>
    (await cards({ type: 'contests' })).find(({ kind, count: people }) => kind === 'test' && people)!;
  const { id, count, creator } = await shown();
  const { attempts } = platform.service.world.communities.flatMap(testsOf).find((each) => each.id === id)!;
  // The same person takes the test a second time. The count must stay as it was, because it counts
  // people and not attempts.
  attempts.push({ ...attempts[0]!, id: 'again', attemptNo: 2 });
  expect(await shown()).toMatchObject({ id, count });
  const page = await (await ask(`/v1/creators/${creator.handle}/profile`)).json();
  // The second pair makes sure that there is a rating at all: two missing ones would be equal as
  // well.
  expect([creator.rating, creator.rating !== null]).toEqual([page.numbers.rating, true]);
});

test('only the creator takes an item out of the lists', async () => {
  const [creator, member] = [await signedIn('creator'), await signedIn('member')];
  const item = `/v1/whats-on/items/event/${demoId('event riverside night-run')}`;
  // The member's try comes first and the item is looked up right after it, to show that the
  // refused request changed nothing.
  expect((await member.ask(`${item}/visibility`, 'PATCH', { shown: false })).status).toBe(403);
  expect(await member.cards({ q: 'night run' })).toHaveLength(1);
  await creator.ask(`${item}/visibility`, 'PATCH', { shown: false });
  expect(await member.cards({ q: 'night run' })).toEqual([]);
  // Taking an item out of the lists also closes its own page to the member, who gets the same
  // answer as for an item that does not exist.
  expect((await member.ask(item)).status).toBe(404);
});

test.each([
  ['meetup', {}, []],
  ['online', {}, [{ cta: 'book', live: true }]],
  ['online', { salesStartAt: '2099-01-01T00:00:00.000Z' }, [{ cta: 'view' }]],
] as const)('a running %s event with %o is offered as %o', async (kind, sales, expected) => {
  const event = platform.service.world.communities
    .flatMap(eventsOf)
    .find(({ id }) => id === demoId('event riverside long-run'))!;
  // Ten minutes ago and ten minutes ahead, so the event is running now.
  const [startsAt, endsAt] = [-600_000, 600_000].map((ms) => new Date(Date.now() + ms).toISOString());
  // Tickets are cleared, since one held by the reader could change what the card offers.
  Object.assign(event, { kind, startsAt, endsAt, tickets: [] });
  // The row's own sales come last and win over the two nulls. With sales starting in 2099 nothing
  // can be bought, and the running online event can only be viewed.
  for (const tier of event.tiers) Object.assign(tier, { salesStartAt: null, salesEndAt: null }, sales);
  const { cards } = await signedIn('member');
  const found = (await cards({ q: event.title })).filter(({ id }) => id === event.id);
  // An empty expected list matches only an empty result: a meetup that has begun is not listed any
  // more.
  expect(found).toMatchObject(expected);
});

test.each([
  [[1, 2], 2],
  [[1, null], null],
  [[1, 8], null],
])('with tickets on sale for %j more days, an event has to be booked by day %j', async (days, last) => {
  const event = platform.service.world.communities
    .flatMap(eventsOf)
    .find(({ id }) => id === demoId('event riverside long-run'))!;
  const inDays = (count: number) => new Date(Date.now() + count * 86_400_000).toISOString();
  // A missing day stays null, which stands for a tier whose sales have no end of their own.
  const ends = days.map((day) => day && inDays(day));
  const [tier] = event.tiers;
  // The start is 20 days off, so none of the sales are cut short by it. Each day becomes one tier,
  // with its place in the row as its id.
  Object.assign(event, {
    startsAt: inDays(20),
    endsAt: inDays(20.1),
    tickets: [],
    tiers: ends.map((salesEndAt, at) => ({ ...tier, id: `${at}`, salesStartAt: null, salesEndAt })),
  });
  const { cards } = await signedIn('member');
  const found = (await cards({ q: event.title })).find(({ id }) => id === event.id);
  // The latest end counts, as one can book until the last tier closes: for 1 and 2 days it is the
  // second. A tier without an end leaves no last day, and an end 8 days off is not told. The
  // expected time is looked up among those made above, because working it out again would give
  // later milliseconds.
  expect(found?.bookBy).toBe(last && ends[days.indexOf(last)]);
});

test.each([false, true])(
  'a workshop with kits on sale: %s says until when all can cancel for free',
  async (kit) => {
    const event = platform.service.world.communities
      .flatMap(eventsOf)
      .find(({ id }) => id === demoId('event riverside foot-care'))!;
    const { tiers, cancellationDays, startsAt, kitShipBy } = event;
    // The event's own rule: so many days before the start one can still cancel for free.
    const lastDay = new Date(Date.parse(startsAt) - cancellationDays * 86_400_000).toISOString();
    const sent = new Date(`${kitShipBy}T23:59:00+05:30`).toISOString();
    // The kits must go out before that last day, or the two cases could not be told apart. Both
    // are ISO strings in UTC, so comparing them as text puts them in order of time.
    expect(sent < lastDay).toBe(true);
    // Without kits on sale only the tiers without one remain, and the day of sending no longer
    // matters.
    event.tiers = tiers.filter((tier) => !tier.kit || kit);
    const { ask } = await signedIn('newcomer');
    const { detail } = await (await ask(`/v1/whats-on/items/event/${event.id}`)).json();
    // With a kit on sale the earlier moment is given, as it is the one that holds for whoever
    // buys.
    expect(detail.refund.until).toBe(kit ? sent : lastDay);
    event.tiers = tiers;
  },
);

test('a class is included for its members once nothing is owed for it', async () => {
  const batch = platform.service.world.communities
    .flatMap(batchesOf)
    .find(({ name }) => name === 'Bank exam evenings')!;
  const { cards } = await signedIn('member');
  const shown = async () => (await cards({ q: batch.name })).find(({ id }) => id === batch.id);
  expect(await shown()).toMatchObject({ cta: 'view', access: { covered: false } });
  // Marks the fees of each place as paid, the member's among them. Nothing else changes, so it is
  // the open fee alone that kept the class from being covered.
  for (const fee of batch.places.flatMap(({ fees }) => fees)) fee.status = 'paid';
  expect(await shown()).toMatchObject({ access: { covered: true, totalPaise: 0 } });
});

test('whoever was in a class before is promised no free first one', async () => {
  const batch = platform.service.world.communities
    .flatMap(batchesOf)
    .find(({ name }) => name === 'Track mornings')!;
  const { cards } = await signedIn('member');
  const isFree = async () =>
    (await cards({ q: batch.name })).find(({ id }) => id === batch.id)?.price.freeToTry;
  expect(await isFree()).toBe(true);
  // A deep copy, so that the fees inside are not shared with the place it was taken from.
  const left = { ...structuredClone(batch.places[0]!), personId: personId('arjun'), status: 'left' as const };
  batch.places.push({ ...left, since: new Date().toISOString() });
  expect(await isFree()).toBe(false);
  // Works only while the added place is still the last one in the list.
  batch.places.pop();
});

test('a test that is held on one day stands in the plan of those who have bought it, until they hand it in', async () => {
  const chalk = communityBy(platform.service.world, demoId('community chalk'));
  const mock = testsOf(chalk).find(({ seriesProductId }) => seriesProductId)!;
  // The test opens in one hour and closes in four, so it is still ahead while the plan is read.
  const [opensAt, closesAt] = [1, 4].map((hours) => new Date(Date.now() + hours * 3_600_000).toISOString());
  // A shallow copy is enough, because the attempts are replaced by new lists below and the old one
  // is never touched.
  const was = { ...mock };
  Object.assign(mock, { opensAt, closesAt, attempts: [] });
  const { ask } = await signedIn('member');
  const planned = async () => {
    const { groups }: WhatsOnPlan = await (await ask('/v1/me/whats-on-plan')).json();
    return groups.flatMap(({ items }) => items).filter(({ id }) => id === mock.id);
  };
  // Before the series is bought the test does not belong in the plan, even though it is held
  // today.
  expect(await planned()).toEqual([]);
  recordSale(chalk, mock.seriesProductId!, personId('arjun'));
  expect(await planned()).toMatchObject([{ status: 'booked', startsAt: opensAt, endsAt: closesAt }]);
  const attempt = { personId: personId('arjun'), endsAt: closesAt, submittedAt: opensAt } as StoredAttempt;
  // An attempt that was begun but not handed in keeps the test in the plan. Only the time of
  // handing in, set two lines on, takes it out.
  mock.attempts = [{ ...attempt, submittedAt: null }];
  expect(await planned()).toMatchObject([{ status: 'booked' }]);
  mock.attempts = [attempt];
  expect(await planned()).toEqual([]);
  // The sale is kept apart from the test itself, so it has to be undone on its own before the old
  // values go back.
  forgetSale(platform.service.world, chalk, mock.seriesProductId!, personId('arjun'));
  Object.assign(mock, was);
});

test('whoever is late with a fee finds the next class in their plan, to be paid for', async () => {
  const batches = platform.service.world.communities.flatMap(batchesOf);
  const batch = batches.find(({ name }) => name === 'Bank exam evenings')!;
  // The member who signs in below is the holder of this place, so changes to it show in their
  // plan.
  const place = batch.places.find((each) => each.personId === personId('arjun'))!;
  const { ask } = await signedIn('member');
  const statusNow = async () => {
    const { groups }: WhatsOnPlan = await (await ask('/v1/me/whats-on-plan')).json();
    const items = groups.flatMap((group) => group.items);
    // In the evening, that of today is over.
    return items.find(({ id, status }) => id === batch.id && status !== 'done')?.status;
  };
  expect(await statusNow()).toBe('booked');
  const { status, fees } = place;
  // Twenty days past its due date, which together with the paused place makes this a member who is
  // late.
  const isLate = { status: 'due', dueAt: new Date(Date.now() - 20 * 86_400_000).toISOString() } as const;
  Object.assign(place, { status: 'paused', fees: [{ ...fees[0]!, ...isLate }] });
  expect(await statusNow()).toBe('to_pay');
  // The page of the batch must agree with the plan: the place is paused, and paying is what opens
  // it again.
  const listed = await (await ask(`/v1/communities/${demoId('community chalk')}/batches/${batch.id}`)).json();
  expect(listed).toMatchObject({ myPlaceStatus: 'paused', mustPay: true });
  Object.assign(place, { status, fees });
});

test('my plan tells an unpaid seat and a place in line from what is booked', async () => {
  const { ask } = await signedIn('member');
  const { groups }: WhatsOnPlan = await (await ask('/v1/me/whats-on-plan')).json();
  const statusOf = (key: string) =>
    groups.flatMap(({ items }) => items).find(({ id }) => id === demoId(`event riverside ${key}`))?.status;
  // One event for each state of a ticket: a seat that is taken, one that is held but unpaid, and a
  // place in the waiting line.
  expect(['coast', 'vineyard', 'stadium'].map(statusOf)).toEqual(['booked', 'to_pay', 'waitlisted']);
});

test('a workshop of three days is not told as the hours of one', async () => {
  const riverside = communityBy(platform.service.world, demoId('community riverside'));
  const event = eventsOf(riverside).find(({ id }) => id === demoId('event riverside coast'))!;
  const was = { ...event };
  const { ask } = await signedIn('member');
  // Sets the end so many hours after the start, makes the event a workshop and reads its length
  // back from the plan.
  const lengthOver = async (hours: number) => {
    const endsAt = new Date(Date.parse(event.startsAt) + hours * 3_600_000).toISOString();
    Object.assign(event, { kind: 'workshop', endsAt });
    const { groups }: WhatsOnPlan = await (await ask('/v1/me/whats-on-plan')).json();
    return groups.flatMap(({ items }) => items).find(({ id }) => id === event.id)!.durationMinutes;
  };
  // Six hours are 360 minutes. Fifty-four hours reach over three days, and 3,240 minutes would
  // read as one long sitting, so no length is given.
  expect([await lengthOver(6), await lengthOver(54)]).toEqual([360, null]);
  Object.assign(event, was);
});

test('a live evening is on in its guests’ plan until its host ends it, before its planned end or after it', async () => {
  const { ask } = await signedIn('member');
  const creator = await signedIn('creator');
  const riverside = communityBy(platform.service.world, demoId('community riverside'));
  const event = eventsOf(riverside).find(({ id }) => id === demoId('event riverside coast'))!;
  const was = { ...event };
  const at = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();
  // Has to happen before the session is looked up in the next step, which relies on the event
  // being a live online one.
  Object.assign(event, { kind: 'online', delivery: 'live', startsAt: at(-30), endsAt: at(30) });
  const { id } = sessionOf(riverside, event)!;
  const run = (step: string) => creator.ask(`/v1/communities/${riverside.id}/live/${id}/${step}`, 'POST', {});
  // On means booked with an end still ahead, as the plan tells it. That end need not be the
  // planned one stored with the event.
  const isOn = async () => {
    const { groups }: WhatsOnPlan = await (await ask('/v1/me/whats-on-plan')).json();
    const item = groups.flatMap(({ items }) => items).find((each) => each.id === event.id)!;
    return item.status === 'booked' && item.endsAt! > at(0);
  };
  await run('start');
  // The planned end is a minute past, but the host has not ended the session, so it is still on.
  event.endsAt = at(-1);
  expect(await isOn()).toBe(true);
  // Now the reverse: half an hour is left on paper, and ending the session takes the event off at
  // once.
  event.endsAt = at(30);
  await run('end');
  expect(await isOn()).toBe(false);
  Object.assign(event, was);
});

test('a banned guest comes from their plan, and to the recording, by their ticket: all else is closed to them', async () => {
  const { ask } = await signedIn('member');
  const riverside = communityBy(platform.service.world, demoId('community riverside'));
  const event = eventsOf(riverside).find(({ id }) => id === demoId('event riverside coast'))!;
  const ticket = event.tickets.find(({ personId: who }) => who === personId('arjun'))!;
  const mine = riverside.members.find((member) => member.personId === personId('arjun'))!;
  // Changes the membership only. The ticket stays as it is, and it alone decides what the guest
  // can still open.
  mine.status = 'banned';
  const { groups }: WhatsOnPlan = await (await ask('/v1/me/whats-on-plan')).json();
  const page = `/community/${riverside.id}/events/tickets/${ticket.id}`;
  expect(groups.flatMap(({ items }) => items).find(({ id }) => id === event.id)?.link.app).toBe(page);
  const creator = await signedIn('creator');
  const recordingUrl = 'https://video.example/coast';
  // The creator adds the recording after the ban, so the notification that follows is written for
  // someone who is already shut out.
  await creator.ask(`/v1/communities/${riverside.id}/events/${event.id}/recording`, 'PUT', { recordingUrl });
  const { notifications } = await (await ask('/v1/me/notifications')).json();
  // The notice leads to the same ticket page as the plan does, not to the page of the event.
  expect(notifications[0]).toMatchObject({ type: 'event.recording', link: page });
  Object.assign(event, { recordingUrl: null });
  // The member is needed by later tests, which would be shut out of the community with them.
  mine.status = 'active';
});

test('what is full is not so to whom one of its places is held until they pay', async () => {
  const communities = ['riverside', 'chalk'].map((handle) =>
    communityBy(platform.service.world, demoId(`community ${handle}`)),
  );
  const event = communities.flatMap(eventsOf).find(({ id }) => id === demoId('event riverside vineyard'))!;
  const batch = communities.flatMap(batchesOf).find(({ name }) => name === 'Bank exam evenings')!;
  const before = [event.seats, batch.capacity] as const;
  // There are now exactly as many seats as tickets that hold one, and the next line does the same
  // for the batch, so both are full without a free place.
  event.seats = event.tickets.filter(holdsSeat).length;
  batch.capacity = batch.places.filter(hasSeat).length;
  // Gives the seats left for the event first and then for the batch. A card without a seat count
  // gives null, which is not the same as 0.
  const seatsFor = async ({ cards }: Awaited<ReturnType<typeof signedIn>>) =>
    [...(await cards({ q: event.title })), ...(await cards({ q: batch.name }))]
      .filter(({ id }) => id === event.id || id === batch.id)
      .map(({ seats }) => seats && seats.left);
  expect(await seatsFor(await signedIn('newcomer'))).toEqual([0, 0]);
  // The member already holds one of the places in both, so the card gives no number instead of
  // telling them that nothing is left.
  expect(await seatsFor(await signedIn('member'))).toEqual([null, null]);
  [event.seats, batch.capacity] = before;
});

test('my plan has the classes that I pay for, and each thing once, also with a reminder of it', async () => {
  const { ask } = await signedIn('member');
  const event = demoId('event riverside stadium');
  // The member already stands in line for this event, so it could enter the plan twice: by the
  // ticket and by the reminder.
  await ask(`/v1/whats-on/reminders/event/${event}`, 'POST', {});
  const { groups }: WhatsOnPlan = await (await ask('/v1/me/whats-on-plan')).json();
  const items = groups.flatMap((group) => group.items);
  expect(new Set(items.map(({ key }) => key)).size).toBe(items.length);
  // The place in line is what shows. A reminder says less about the thing and must not take over
  // its status.
  expect(items.find(({ id }) => id === event)?.status).toBe('waitlisted');
  expect(items).toContainEqual(expect.objectContaining({ kind: 'batch', status: 'booked' }));
});

test('a class that was held today stays in my plan beside the next one', async () => {
  const { ask } = await signedIn('member');
  const community = communityBy(platform.service.world, demoId('community chalk'));
  const batch = batchesOf(community).find(({ name }) => name === 'Bank exam evenings')!;
  const endsAt = new Date().toISOString();
  // Two copies of one class that end at this very moment. They differ in their id, and the next
  // step calls one of them off.
  const [held, called] = ['held', 'called off'].map((id) => ({
    ...batch.classes[0]!,
    id,
    endsAt,
    cancelledAt: null,
  }));
  // Classes that are already over are left out, so that the held one is the only past class and
  // the result does not depend on the hour of the test.
  const ahead = batch.classes.filter((each) => each.endsAt > endsAt);
  batch.classes = [held!, { ...called!, cancelledAt: endsAt }, ...ahead];
  const { groups }: WhatsOnPlan = await (await ask('/v1/me/whats-on-plan')).json();
  const mine = groups.flatMap(({ items }) => items).filter(({ id }) => id === batch.id);
  // The held class comes first, then only the nearest of those ahead. The one that was called off
  // leaves no trace.
  expect(mine.map(({ status }) => status)).toEqual(['done', 'booked']);
  // Both carry the id of the batch, so their keys have to tell them apart.
  expect(new Set(mine.map(({ key }) => key)).size).toBe(2);
});

test('my plan has the day of a program that I follow, until it is stopped, and no day of rest', async () => {
  const { ask } = await signedIn('member');
  const program = programsOf(communityBy(platform.service.world, demoId('community riverside')))[0]!;
  const run = program.runs.get(personId('arjun'))!;
  // The day of the start has index 0, so the number of days since then points at today's entry in
  // the program.
  const today = program.dayList[daysSince(run.startedOn)]!;
  const planned = async () => {
    const { groups }: WhatsOnPlan = await (await ask('/v1/me/whats-on-plan')).json();
    return groups.flatMap(({ key, items }) =>
      items.filter(({ id }) => id === program.id).map(({ status, title }) => [key, status, title]),
    );
  };
  const title = `${program.title}: ${today.title}`;
  expect(await planned()).toEqual([['today', 'booked', title]]);
  // One tick for each item of today. Only when the whole day is ticked does it count as done.
  const ticks = new Set(today.items.map(({ idx }) => tickOf(today.day, idx)));
  // The changed run is a copy, which leaves the original as it was, to be put back below.
  program.runs.set(personId('arjun'), { ...run, ticks });
  expect(await planned()).toEqual([['today', 'done', title]]);
  program.runs.set(personId('arjun'), { ...run, stoppedAt: new Date().toISOString() });
  expect(await planned()).toEqual([]);
  program.runs.set(personId('arjun'), run);
  const { items } = today;
  // A day without items is a day of rest: the run goes on, but there is nothing to put in the
  // plan.
  today.items = [];
  expect(await planned()).toEqual([]);
  today.items = items;
});

test('my plan has the weekly call of a course, as long as the course is mine', async () => {
  const { ask } = await signedIn('newcomer');
  const course = coursesOf(communityBy(platform.service.world, demoId('community chalk')))[0]!;
  const tomorrow = addDays(indiaDate(), 1);
  // The call counts its weekdays one lower than weekdayOf does, so 1 becomes 0 and 0 wraps round
  // to 6. Adding 6 instead of taking 1 away keeps the number from falling below zero.
  course.liveCall = { day: String((weekdayOf(tomorrow) + 6) % 7), time: '19:00', url: null };
  const planned = async () => {
    const { groups }: WhatsOnPlan = await (await ask('/v1/me/whats-on-plan')).json();
    return groups.flatMap(({ key, items }) => items.filter(({ id }) => id === course.id).map(() => key));
  };
  expect(await planned()).toEqual([]);
  // Admitted directly, without a payment. From here on the newcomer is a student of the course,
  // and the call of tomorrow appears.
  const student = admit(course, personId('pooja'), 'purchase');
  expect(await planned()).toEqual(['tomorrow']);
  // The course ends for them at 18:00 tomorrow, an hour before the call at 19:00. They are still a
  // student now, but what counts is the moment of the call.
  student.endedAt = new Date(`${tomorrow}T18:00:00+05:30`).toISOString();
  expect(await planned()).toEqual([]);
});

test('words are found wherever they stand, and a city by any of its names', async () => {
  const { ask, cards } = await signedIn('member');
  const event = platform.service.world.communities
    .flatMap(eventsOf)
    .find(({ id }) => id === demoId('event riverside coast'))!;
  event.location = 'Cubbon Park, Bangalore 560001, Karnataka';
  const found = async (query: Parameters<typeof cards>[0]) =>
    (await cards(query)).some(({ id }) => id === event.id);
  // The words of the title in reverse order, so a search for the title as one phrase would not
  // find it.
  const lastFirst = event.title.split(' ').toReversed().join(' ');
  expect(await found({ q: `${lastFirst} bengaluru` })).toBe(true);
  // One word that fits nowhere is enough to lose the event, so the city above was truly matched
  // and not just ignored.
  expect(await found({ q: `${lastFirst} nashik` })).toBe(false);
  expect(await found({ where: 'city:Bangalore' })).toBe(true);
  // The start of the old name brings up the city once, under the name it goes by in the lists.
  const { cities } = await (await ask('/v1/whats-on/cities?q=bangal')).json();
  expect(cities).toEqual([{ name: 'Bengaluru', count: expect.any(Number) }]);
  // Whoever travels there from elsewhere must not read the town of its creator.
  event.location = 'Kasol bus stand, Himachal';
  expect((await cards({ q: event.title })).find(({ id }) => id === event.id)!.where.city).toBeNull();
  // The city is asked for in Devanagari, which has to be encoded to stand in an address, and it
  // comes back in Latin letters.
  const inHindi = await (await ask(`/v1/whats-on/cities?q=${encodeURIComponent('लखनऊ')}`)).json();
  expect(inHindi.cities).toMatchObject([{ name: 'Lucknow' }]);
  event.location = 'Town hall, Sehore';
  // The event was just moved to this town, so the list has an item there. Its name too is found
  // from the Devanagari spelling.
  const smallTown = await (await ask(`/v1/whats-on/cities?q=${encodeURIComponent('सीहोर')}`)).json();
  expect(smallTown.cities).toMatchObject([{ name: 'Sehore' }]);
});

test('a job in two cities is found in both, and one from home everywhere', async () => {
  const { ask } = await signedIn('creator');
  const { cards, ask: askAsMember } = await signedIn('member');
  const group = `/v1/communities/${demoId('community riverside')}/groups/${demoId('group riverside board')}`;
  // The role tells the two sorts of posts apart in the searches below. Without a job type the
  // field is undefined, and JSON leaves it out of the request.
  const post = (location: string, jobType?: string) =>
    ask(`${group}/alerts`, 'POST', {
      kind: 'job_alert',
      jobAlert: {
        role: jobType ? 'Swim writer' : 'Swim teacher',
        company: 'Blue Pool',
        jobType,
        location,
        experience: 'Any',
        deadline: null,
        applyUrl: 'https://jobs.example/swim',
      },
    });
  await post('Surat / Vadodara');
  // The second city is asked for by its other name. Either search gives the same single card,
  // which names both cities.
  for (const city of ['Surat', 'Baroda'])
    expect((await cards({ q: 'swim teacher', where: `city:${city}` })).map(({ where }) => where)).toEqual([
      { mode: 'in_person', city: 'Surat, Vadodara', venue: null },
    ]);
  expect(await cards({ q: 'swim teacher', where: 'city:Pune' })).toEqual([]);
  const { cities } = await (await askAsMember('/v1/whats-on/cities?q=surat')).json();
  expect(cities).toEqual([{ name: 'Surat', count: expect.any(Number) }]);

  // The first job has a city and can be done from home. The second has no city at all, only the
  // word for working from home in place of one.
  await post('Surat', 'Full time, from home');
  await post('WFH', 'Part time');
  const [job] = await cards({ q: 'swim writer', where: 'city:Surat' });
  // A fresher need not join to learn that it is not for them.
  expect(job!.subtitle).toBe('Blue Pool · Surat · Any');
  const writers = async (where: string) => (await cards({ q: 'swim writer', where })).length;
  // Both count as online, while only the first is found in Surat. A job from home is not added to
  // a search for some other city.
  expect([await writers('online'), await writers('city:Surat'), await writers('city:Pune')]).toEqual([
    2, 1, 0,
  ]);
});

// A word for the type, such as class or workshop, has to fit the item, in either script: the same
// sweet is found as a workshop and not as a class. The last row guards against matching too
// loosely, since chess must not be heard in stretches.
test.each([
  ['bank exam class', 'Bank exam evenings', true],
  ['bank exam workshop', 'Bank exam evenings', false],
  ['jalebi workshop', 'Jalebi from scratch', true],
  ['जलेबी', 'Jalebi from scratch', true],
  ['जलेबी क्लास', 'Jalebi from scratch', false],
  ['workshop', 'Jalebi from scratch', true],
  ['class', 'Jalebi from scratch', false],
  ['khana', 'Jalebi from scratch', true],
  ['khana', 'Bank exam evenings', false],
  ['chess', 'Ten stretches after a run', false],
])('"%s" finds "%s": %s', async (q, wanted, found) => {
  const { cards } = await signedIn('member');
  expect((await cards({ q })).some(({ title }) => title === wanted)).toBe(found);
});

// The rows stand on both sides of two limits. A planned session may be late by 1 hour but not by
// 3, and a running one is believed after 5 hours but not after 7.
test.each([
  ['one whose host is an hour late', 'scheduled', 1, true],
  ['one that was never held', 'scheduled', 3, false],
  ['one that runs for five hours', 'live', 5, true],
  ['one that nobody ended', 'live', 7, false],
] as const)('of live sessions, %s', async (_, status, hours, isListed) => {
  // A session outside the groups, so that only its time can decide whether the member sees it.
  const session = keptSessions(communityBy(platform.service.world, demoId('community riverside'))).find(
    ({ groupId }) => !groupId,
  )!;
  const at = new Date(Date.now() - hours * 3_600_000).toISOString();
  // A start is recorded only for the session that is live. The planned one has just the time at
  // which it should have begun.
  Object.assign(session, { status, scheduledAt: at, startedAt: status === 'live' ? at : null });
  const { cards } = await signedIn('member');
  expect((await cards({ q: session.title })).some(({ id }) => id === session.id)).toBe(isListed);
});

test('a cup that is closed stands in the lists and the plan of those who play in it', async () => {
  const { world } = platform.service;
  const chalk = communityBy(world, demoId('community chalk'));
  const cup = tournamentsOf(chalk).find(({ id }) => id === demoId('tournament chalk sunday'))!;
  const [player, reader] = [await signedIn('member'), await signedIn('newcomer')];
  const has = async ({ cards }: typeof player) =>
    (await cards({ type: 'contests', q: cup.title })).some(({ id }) => id === cup.id);
  // The squad has to be entered while the cup is still open. It makes the member a player, and
  // that is the only difference between the two readers.
  await player.ask(`/v1/communities/${chalk.id}/tournaments/${cup.id}/squads`, 'POST', {
    name: 'Rook',
    captainIgn: 'Rook',
  });
  expect([await has(player), await has(reader)]).toEqual([true, true]);
  cup.status = 'closed';
  // After closing, the cup stays for the one who plays and is gone for the one who could only have
  // entered.
  expect([await has(player), await has(reader)]).toEqual([true, false]);
  const plan = async () => JSON.stringify(await (await player.ask('/v1/me/whats-on-plan')).json());
  expect(await plan()).toContain(cup.id);
  // The squad entered above is the last in the list. Once it is out, the member has no part in the
  // cup, and the plan drops it.
  cup.squads.at(-1)!.status = 'disqualified';
  expect(await plan()).not.toContain(cup.id);
});

test('a cup reads “Online” once it has a room, or says when that opens: others may be played in a hall', async () => {
  const chalk = communityBy(platform.service.world, demoId('community chalk'));
  const cup = tournamentsOf(chalk).find(({ id }) => id === demoId('tournament chalk sunday'))!;
  // The cup is opened and emptied again, because the test before leaves it closed and with a squad
  // of the same member.
  Object.assign(cup, { status: 'open', squads: [], room: null });
  const { ask, cards } = await signedIn('member');
  await ask(`/v1/communities/${chalk.id}/tournaments/${cup.id}/squads`, 'POST', {
    name: 'Rook',
    captainIgn: 'Rook',
  });
  // Reads the mode from two places, the plan and the search for things online. Two values
  // therefore also mean that the cup was found in both.
  const modes = async () => {
    const { groups }: WhatsOnPlan = await (await ask('/v1/me/whats-on-plan')).json();
    const found = [
      ...groups.flatMap(({ items }) => items),
      ...(await cards({ q: cup.title, where: 'online' })),
    ];
    return found.filter(({ id }) => id === cup.id).map(({ where }) => where.mode);
  };
  // Nothing is known of the place yet. The cup still answers a search for online things, but its
  // card does not claim to be so.
  expect(await modes()).toEqual([null, null]);
  for (const told of [{ joinBy: cup.startsAt }, { room: { roomId: 'table-12', password: 'castle' } }]) {
    // Both fields are cleared first, so that each case is judged by itself: the time by which to
    // join in the first, the room in the second.
    Object.assign(cup, { joinBy: null, room: null }, told);
    expect(await modes()).toEqual(['online', 'online']);
  }
});

test('who looks for a thing of a shop finds it at its usual price, and the lists tell only what is cheaper now', async () => {
  const [member, creator] = [await signedIn('member'), await signedIn('creator')];
  const names = async (query: Parameters<typeof member.cards>[0]) =>
    (await member.cards({ ...query, limit: '50' })).map(({ title }) => title);
  const bottle = (await member.cards({ q: 'steel bottles' })).find(({ title }) => title === 'Steel bottle')!;
  const item = `/v1/whats-on/items/product/${bottle.id}`;
  // The bottle is sold at its usual price. Search and its own page have it all the same.
  expect((await member.ask(item)).status).toBe(200);
  const deals = await names({ type: 'deals' });
  // Among the deals only the cap appears, as it costs less than usual just now.
  expect([deals.includes('Club cap'), deals.includes('Steel bottle')]).toEqual([true, false]);
  // The creator is told the same from the other side: the product is not in the lists, although
  // nobody has hidden it here.
  expect(await (await creator.ask(`${item}/visibility`)).json()).toMatchObject({ listed: false });
});

test('whoever finds that a maker is away can be reminded of the return', async () => {
  const { ask, cards } = await signedIn('member');
  const ledger = communityBy(platform.service.world, demoId('community ledger'));
  // The test needs a maker who is away in the demo data, and without this line a change there
  // would go unnoticed.
  expect(isAway(workSettingsOf(ledger))).toBe(true);
  const [paper] = (await cards({ q: 'loan papers' })).filter(({ kind }) => kind === 'style');
  expect((await ask(`/v1/whats-on/reminders/style/${paper?.id}`, 'POST')).status).toBe(200);
});

test('a name is found by its sound', async () => {
  const { cards } = await signedIn('member');
  // The name is typed in Devanagari and stored in Latin letters. It belongs to the creator, so the
  // search reaches beyond the titles.
  const found = await cards({ q: 'मीरा' });
  expect(found.some(({ creator }) => creator.name?.startsWith('Meera'))).toBe(true);
  // A second word that fits nothing empties the result: a name found by its sound does not excuse
  // the other words.
  expect(await cards({ q: 'मीरा nowhere' })).toEqual([]);
});
