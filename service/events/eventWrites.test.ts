/** @jest-environment node */
import { addDays, dayGap, indiaDate } from '@/contract/agreed/indiaDates';
import type { Notification } from '@/contract/notification';
import { type PersonName, signInOf } from '@/scripts/lib/people';

import { productsOf } from '../market/storedProducts';
import { recordSale, soldProduct } from '../money/bought';
import { settleOrder } from '../money/settleOrder';
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { DAY_MS, endOfDay, inDays, later } from '../frame/indiaDays';
import { dayWords } from '../frame/timeWords';
import { notificationsOf } from '../people/notifications';
import { questionsOf } from './questions';
import { remindersOf } from '../people/reminders';
import { type RunningService, startService } from '../startService';
import { communityBy, groupMember, keepGroup, personBy } from '../world/access';
import { blankGroup } from '../world/blankGroup';
import { personId } from '../world/people';
import { isFreeToCancel, refundUntilOf } from './eventView';
import { holdsSeat } from './StoredEvent';
import { eventsOf } from './storedEvents';
import { roomsOf } from './tools/storedRooms';

/**
 * demoId gives the same id for the same name, which is how the tests find what the service starts
 * with.
 */
const communityId = demoId('community riverside');
/**
 * One running service is shared by all tests here, so what a test changes is still there for the
 * next one. That is why most of them end by putting times, places and prices back.
 */
let platform: RunningService;
/**
 * Filled for the member and the creator alone; a request by anybody else goes out without a token.
 */
const tokens: Partial<Record<PersonName, string>> = {};

const community = () => communityBy(platform.service.world, communityId);
/**
 * Gives the stored object itself, not a copy: tests write to it to set up what the API would
 * refuse, and see in it what a request has changed.
 */
const stored = (key: string) =>
  eventsOf(community()).find(({ id }) => id === demoId(`event riverside ${key}`))!;
/**
 * Newest first, so index 0 is the latest news; somebody without any gets an empty list.
 */
const titles = (who: 'arjun' | 'meera' | 'farhan') =>
  (notificationsOf(platform.service.world).get(personId(who)) ?? []).map(({ title }) => title);

/**
 * The line is a method and a path with one space between them. A refusal is not thrown but comes
 * back as its parsed body, which lets tests match on its code.
 */
async function ask(who: PersonName, line: string, body?: object) {
  const [method, path] = line.split(' ');
  const headers = {
    'content-type': 'application/json',
    ...(tokens[who] && { authorization: `Bearer ${tokens[who]}` }),
  };
  return (await fetch(platform.url + path, { method, headers, body: body && JSON.stringify(body) })).json();
}
const change = (key: string, body: object) =>
  ask('creator', `PATCH /v1/communities/${communityId}/events/${stored(key).id}`, body);

/**
 * Negative hours lie in the past.
 */
const inHours = (hours: number) => later(new Date().toISOString(), hours * 3_600_000);

beforeAll(async () => {
  platform = await startService();
  // The login itself goes out without a token, as none is stored for that person yet.
  for (const who of ['member', 'creator'] as const)
    tokens[who] = (await ask(who, 'POST /v1/auth/login', signInOf(who))).accessToken;
});
afterAll(() => platform.stop());

test('guests read the new time and the new place, and only what is new', async () => {
  const { title, startsAt, endsAt } = stored('river-10k');
  // Start and end move together: the length stays the same, and no new last day is told.
  const moved = { startsAt: later(startsAt, DAY_MS), endsAt: later(endsAt, DAY_MS) };
  await change('river-10k', { ...moved, location: 'Igatpuri station' });
  expect(titles('arjun')[0]).toMatch(/^Moved to .+ [ap]m, at Igatpuri station\. Can’t come\?/);
  // Of several runs of one name they know it by its old day.
  const [news] = notificationsOf(platform.service.world).get(personId('arjun'))!;
  expect(news!.body).toBe(`${title}, ${dayWords(startsAt).en}`);
  // The time goes back and the place is emptied in one save. With no new place to name, the title
  // ends its first sentence right after the clock, which the pattern checks by allowing no full
  // stop before it.
  await change('river-10k', { startsAt, endsAt, location: null });
  expect(titles('arjun')[0]).toMatch(/^Moved to [^.]+ [ap]m\. Can’t come\?/);
  await change('river-10k', { location: 'Ramkund' });
  // The whole title: a place where there was none counts as no other city, so nothing is said
  // about money.
  expect(titles('arjun')[0]).toBe('Now at Ramkund');
});

test('whoever has just read a new time is not told of it twice', async () => {
  const { startsAt, endsAt } = stored('river-10k');
  // Runs the tasks that are due before it counts, so each call also sends the reminders that are
  // ready.
  const reminders = () => {
    runTasks(platform.service.world);
    const told = notificationsOf(platform.service.world).get(personId('arjun'))!;
    return told.filter(({ type }) => type === 'event.reminder').length;
  };
  // They wanted to be reminded before they booked.
  await ask('member', `POST /v1/whats-on/reminders/event/${stored('river-10k').id}`);
  const [reminder] = remindersOf(personBy(platform.service.world, personId('arjun'))).slice(-1);
  // Makes the wish for a reminder thirty days old, well before the move to the new time.
  reminder!.createdAt = later(new Date().toISOString(), -30 * DAY_MS);
  // Sends and counts whatever was due already, so that a later difference could come from the move
  // alone.
  const before = reminders();
  const soon = new Date(Date.now() + 40 * 60_000).toISOString();
  await change('river-10k', { startsAt: soon });
  // The title is read first, then the tasks run. The start is 40 minutes away, yet the count stays
  // the same.
  expect([titles('arjun')[0], reminders()]).toEqual([expect.stringMatching(/^Moved to /), before]);
  await change('river-10k', { startsAt, endsAt });
});

test('of one save guests hear once: when it ends, how it is held, who stays along, where the bus leaves', async () => {
  const { startsAt, endsAt, details, included } = stored('coast');
  // Titles come newest first, so cutting as many from the end as there were before leaves the new
  // ones. It needs at least one earlier title, since slice(0, -0) keeps nothing.
  const heard = async (key: string, body: object) => {
    const before = titles('arjun').length;
    await change(key, body);
    return titles('arjun').slice(0, -before);
  };
  // A day less is over the half day from which takesOtherDays counts a new length. The two pickup
  // lines are trimmed and joined with a dot, which is why the space after "5 am" is gone from the
  // title.
  const shorter = { endsAt: later(endsAt, -DAY_MS), details: 'Pickup: Bus stand\nPickup: Igatpuri, 5 am ' };
  expect(await heard('coast', { ...shorter, location: 'Ramkund', parentMustStay: true })).toEqual([
    expect.stringMatching(
      /^Now at Ramkund\. Now ends on \w+, \d+ \w+\. A parent now stays during the class\. Pickup: Bus stand · Igatpuri, 5 am\. Can’t come\?[^.]+$/,
    ),
  ]);
  // The end had been a day early; now it is back and the start is a day later, so the length is
  // the same as before this save and the new start is the one piece of news.
  const put = { startsAt: later(startsAt, DAY_MS), endsAt };
  expect(await heard('coast', put)).toEqual([expect.stringMatching(/^Moved to [^.]+\. Can’t come\?[^.]+$/)]);
  // No line starts with "Pickup: " any more, so there is no place to name.
  expect(await heard('coast', { details: 'Carry: A torch' })).toEqual(['The pickup has changed']);
  // An hour more is less than half a day, and neither line of the details is about the pickup.
  const silent = { endsAt: later(endsAt, 3_600_000), details: 'Carry: A torch\nFitness: You run' };
  expect(await heard('coast', silent)).toEqual([]);
  // Sets a list of three to start from. Three in other words stay silent, as the count is the
  // same; one instead of three is news.
  await change('coast', { included: ['Bus', 'Hotel', 'Meals'] });
  expect(await heard('coast', { included: ['Bus', 'Hotel', 'All meals'] })).toEqual([]);
  expect(await heard('coast', { included: ['Bus'] })).toEqual(['What is included has changed']);
  await change('coast', { startsAt, endsAt, details, included, parentMustStay: false });

  const run = stored('river-10k');
  const { kind, delivery } = run;
  // Written straight to the store, because newsOf tells how an event is held for the online kind
  // alone.
  Object.assign(run, { kind: 'online', delivery: 'link' });
  const byPhone = 'Now by phone. Share your number on your ticket';
  // The pickup line brings no news here: pickupOf reads the details of trips and of no other kind.
  expect(await heard('river-10k', { delivery: 'phone', details: 'Pickup: none' })).toEqual([byPhone]);
  const link = { delivery: 'link', meetingUrl: 'https://meet.example.com/run', tellHolders: true };
  expect(await heard('river-10k', link)).toEqual(['Now by meeting link']);
  // The same body once more leaves the delivery as it is, so this time the link is what guests
  // hear about.
  expect(await heard('river-10k', link)).toEqual(['There is a new meeting link']);
  Object.assign(run, { kind, delivery });
});

test('those who run an event hear what a colleague has changed, in the words of the guests', async () => {
  const { team } = community();
  const grant = { role: 'moderator', permissions: ['products.manage'], groupIds: [], since: '' } as const;
  // This right lets the member change the event. The arrays are built anew because the constant
  // above is read-only.
  team.push({ ...grant, permissions: [...grant.permissions], groupIds: [], personId: personId('arjun') });
  const [before, helpers] = [titles('meera').length, titles('farhan').length];
  const path = `PATCH /v1/communities/${communityId}/events/${stored('river-10k').id}`;
  await ask('member', path, { location: 'The old bridge' });
  await ask('creator', path, { location: 'Ramkund' });
  // Taken off the team before the checks, so a failed one doesn't leave the member with the right
  // for later tests.
  team.pop();
  // Nobody is told of their own change: the creator hears of the member's, while the helper, who
  // changed nothing, hears of both, the newest first.
  expect(titles('meera').slice(0, -before)).toEqual(['Now at The old bridge']);
  expect(titles('farhan').slice(0, -helpers)).toEqual(['Now at Ramkund', 'Now at The old bridge']);
});

test('who has paid gets three days to take the money back when the event moves to another day', async () => {
  const event = stored('river-10k');
  const { startsAt, endsAt, cancellationDays } = event;
  const mine = event.tickets.find((ticket) => ticket.personId === personId('arjun'))!;
  // Without a promise of its own, the ticket follows the plan of the event.
  Object.assign(mine, { refundUntil: undefined });
  // Thirty days before the start are already past, so cancelling is free again through a new
  // promise alone.
  event.cancellationDays = 30;
  // Counts from the first start each time, not from where the last call left it.
  const moveBy = async (ms: number) => {
    await change('river-10k', { startsAt: later(startsAt, ms), endsAt: later(endsAt, ms) });
    return [titles('arjun')[0], refundUntilOf(event, mine)];
  };
  const [sameDay, over] = await moveBy(3_600_000);
  // An hour later is still the same day in India: no offer of money, and the free time stays over.
  expect([sameDay, over! < new Date().toISOString()]).toEqual([expect.not.stringContaining('money'), true]);

  // The last second of the third day, in India's time. A minute on it is the next day, so the
  // title names the day without a clock.
  const thirdDay = new Date(`${inDays(3)}T23:59:59+05:30`).toISOString();
  const day = dayWords(thirdDay).en;
  expect(await moveBy(DAY_MS)).toEqual([
    expect.stringMatching(new RegExp(`^Moved to .+\\. Can’t come\\? All your money back until ${day}$`)),
    thirdDay,
  ]);
  // So has who is paying meanwhile, and saw the old day.
  Object.assign(mine, { refundUntil: undefined, status: 'pending' });
  // A pending guest gets the promise in silence: the title has no word of money, as nothing has
  // been paid.
  expect(await moveBy(2 * DAY_MS)).toEqual([expect.not.stringContaining('money'), thirdDay]);
  mine.status = 'confirmed';
  // What was promised for longer stays, and a kit may be on its way.
  mine.refundUntil = later(thirdDay, DAY_MS);
  // giveDaysToCancel replaces an earlier time only, so a promise until the fourth day outlasts the
  // new one until the third.
  expect((await moveBy(3 * DAY_MS))[1]).toBe(mine.refundUntil);
  const [tier] = event.tiers.filter(({ id }) => id === mine.tierId);
  Object.assign(mine, { refundUntil: undefined, kitAddress: {} });
  Object.assign(tier!, { kit: true });
  // The kit may have left yesterday, and the earlier of that and the third day counts. The new
  // promise is therefore over as it is made, and the title points to the hosts instead.
  event.kitShipBy = inDays(-1);
  expect((await moveBy(DAY_MS))[0]).toMatch(/\. Can’t come\? Ask for a refund on your ticket$/);

  Object.assign(tier!, { kit: false });
  Object.assign(mine, { refundUntil: undefined, kitAddress: null });
  Object.assign(event, { cancellationDays, kitShipBy: null });
  await moveBy(0);
});

test('so does who has paid when it moves to another city, not to another hall or in other words', async () => {
  const event = stored('river-10k');
  const { location, cancellationDays } = event;
  const mine = event.tickets.find((ticket) => ticket.personId === personId('arjun'))!;
  // Ends the free time by the plan, so each row shows what the move itself does.
  event.cancellationDays = 30;
  // The old place, the new one, and whether the money comes back. Two rows go from one known city
  // to another, in Latin letters and in Hindi. The others are halls, floors, misspelt or small
  // towns, and one city under two names.
  const moves = [
    ['Town hall, Kolkata', 'Town hall, Pune 411001', true],
    ['Rabindra Sadan, कोलकाता', 'बालगंधर्व, पुणे', true],
    ['Town hall, Bolpr', 'Town hall, Bolpur', false],
    ['Gyan Manch, 2nd floor', 'Gyan Manch, 1st floor', false],
    ['Balgandharva, Pune', 'Community hall, Kothrud', false],
    ['Town hall, Bolpur', 'Gitanjali, Bolpur, West Bengal', false],
    ['Town hall, Bolpur', 'Town hall, Bolpur, near the station', false],
    ['Town hall, Bangalore', 'Gyan Manch, Bengaluru', false],
    ['Ramkund', 'The old bridge', false],
  ] as const;
  for (const [from, to, isFree] of moves) {
    // Set in the store and not through a request, so the old place makes no news of its own.
    event.location = from;
    // Clears the promise of the row before, which would make this one free as well.
    mine.refundUntil = undefined;
    await change('river-10k', { location: to });
    // The place stands on both sides so that a failing row shows which one it is.
    expect([to, isFreeToCancel(event, mine)]).toEqual([to, isFree]);
    // Given a plain string, toMatch looks for it anywhere in the title.
    expect(titles('arjun')[0]).toMatch(isFree ? /^Now at .+\. Can’t come\? All your money back until / : to);
  }
  mine.refundUntil = undefined;
  Object.assign(event, { location, cancellationDays });
});

test('whoever was let in before an event is put off to another day has not come yet', async () => {
  const event = stored('river-10k');
  const { startsAt, endsAt } = event;
  const [guest] = event.tickets;
  guest!.checkedInAt = new Date().toISOString();
  const isInAfter = async (ms: number) => {
    await change('river-10k', { startsAt: later(startsAt, ms), endsAt: later(endsAt, ms) });
    return guest!.checkedInAt !== null;
  };
  // The calls run in this order: an hour later the guest still counts as in, then a day later the
  // check-in is cleared.
  expect([await isInAfter(3_600_000), await isInAfter(DAY_MS)]).toEqual([true, false]);
  await isInAfter(0);
});

test('a wrong month does not begin or end an event that is still to come; one that has begun may end early', async () => {
  const event = stored('river-10k');
  const { startsAt, endsAt } = event;
  // With a start thirty days ago, the first end would make the event over and the second would
  // make it one that is running. Both are refused.
  for (const end of [inHours(-720), inHours(24)])
    expect(await change('river-10k', { startsAt: inHours(-722), endsAt: end })).toMatchObject({
      code: 'event.over',
    });
  // A refused change leaves the stored time untouched.
  expect(event.startsAt).toBe(startsAt);
  // Written to the store, since a request with a start in the past has just been refused.
  event.startsAt = inHours(-2);
  // The stored status stays published; eventView answers completed once the end has passed.
  expect(await change('river-10k', { endsAt: inHours(-1) })).toMatchObject({ status: 'completed' });
  await change('river-10k', { startsAt, endsAt });
});

test('a kit is for those who were asked where to send it', async () => {
  const { tiers, tickets } = stored('foot-care');
  const without = (key: string) =>
    tickets.filter(({ tierId, kitNotIncluded }) => kitNotIncluded && tierId === demoId(key)).length;
  // One flag for each tier by its position: class only first, class and kit second.
  const withKits = (...kits: boolean[]) =>
    change('foot-care', { tiers: tiers.map((tier, at) => ({ ...tier, kit: kits[at] })) });
  const [classOnly, withKit] = ['Class only', 'Class and kit'].map(
    (name) => `tier event riverside foot-care ${name}`,
  );
  // Starts without marks, so the counts below come from the two changes that follow.
  for (const ticket of tickets) ticket.kitNotIncluded = false;
  await withKits(true, false);
  await withKits(true, true);
  // The five guests of the class alone booked no kit, so they are marked when their tier gets one.
  // The tier that lost its kit and got it back has nobody marked.
  expect([without(classOnly!), without(withKit!)]).toEqual([5, 0]);

  await withKits(false, true);
  const paid = tickets.find(({ tierId, status }) => tierId === demoId(withKit!) && status === 'confirmed')!;
  const heard = () =>
    (notificationsOf(platform.service.world).get(paid.personId) ?? []).map(({ title }) => title);
  const before = heard().length;
  const { kitShipBy } = stored('foot-care');
  // From the day after this date on, kits count as sent.
  stored('foot-care').kitShipBy = inDays(-1);
  await withKits(false, false);
  // It may be on its way.
  expect(heard()).toHaveLength(before);
  stored('foot-care').kitShipBy = kitShipBy;
  // The kit has to be back in the tier before it can be taken out again, this time with the
  // sending still ahead.
  await withKits(false, true);
  await withKits(false, false);
  expect(heard()[0]).toMatch(
    /^Your ticket comes without the kit now\. Can’t come\? All your money back until /,
  );
  expect(refundUntilOf(stored('foot-care'), paid) > new Date().toISOString()).toBe(true);
  await withKits(false, true);

  // What the shop has of it counts, and stays with the hosts.
  const torch = demoId('market product riverside torch');
  // The answer leaves the linked product out, even for the creator; the store has it.
  expect(await change('foot-care', { kitProductId: torch })).not.toHaveProperty('kit');
  expect(stored('foot-care').kit?.id).toBe(torch);
  await change('foot-care', { kitProductId: null });
  expect(stored('foot-care').kit).toBeUndefined();
  // This product is refused as a kit, though it is in the same shop.
  const shirt = demoId('market product riverside t-shirt');
  expect(await change('foot-care', { kitProductId: shirt })).toMatchObject({ code: 'validation.failed' });
});

test('a kit that has gone stays gone when others get a new day: its guest asks for the money, and no shelf gets it back', async () => {
  const event = stored('foot-care');
  const { kitShipBy } = event;
  const kit = productsOf(community()).find(({ name }) => name === 'Head torch')!;
  const { stock } = kit;
  kit.stock = 9;
  // The very product of the shop and not a copy: what the event takes lowers the stock that is
  // checked below.
  event.kit = kit;
  // Takes the kits for the seats that are held: three of nine, which leaves the six expected
  // below.
  runTasks(platform.service.world);
  const guest = event.tickets.find(({ status, kitAddress }) => status === 'confirmed' && kitAddress)!;
  // No kit has gone by a day of the wrong year.
  await change('foot-care', { kitShipBy: indiaDate(Date.now() - 365 * DAY_MS) });
  // keepSentKits sees a date that had passed, but the ticket was booked after it, so it isn't
  // marked as sent and can still be cancelled for free.
  await change('foot-care', { kitShipBy });
  runTasks(platform.service.world);
  expect([isFreeToCancel(event, guest), kit.stock]).toEqual([true, 6]);
  // Yesterday, set without a request, as if the day had simply passed. The next change then runs
  // keepSentKits, which notes this date on the tickets booked before it.
  event.kitShipBy = indiaDate(Date.now() - DAY_MS);
  await change('foot-care', { kitShipBy });
  // Asks about a copy without a promise, so the answer rests on the date noted on the ticket and
  // not on the new day of the event.
  expect(refundUntilOf(event, { ...guest, refundUntil: undefined }) < new Date().toISOString()).toBe(true);
  guest.status = 'refunded';
  runTasks(platform.service.world);
  // A sent kit no longer counts among those the event needs or has taken, so giving up the seat
  // returns nothing to the stock.
  expect(kit.stock).toBe(6);

  guest.status = 'confirmed';
  for (const ticket of event.tickets) ticket.kitSentBy = undefined;
  // Unlinked and set to zero together with the stock, or later tasks would go on counting these
  // kits.
  Object.assign(event, { kit: undefined, kitsTaken: 0 });
  kit.stock = stock;
});

test('an only ticket for all seats has as many as there are', async () => {
  const path = `/v1/communities/${communityId}/events`;
  const [startsAt, endsAt] = [5, 6].map((days) => later(new Date().toISOString(), days * DAY_MS));
  const made = await ask('creator', `POST ${path}`, { kind: 'online', title: 'Breathing', startsAt, endsAt });
  // Saves both limits in one request and answers with the event's seats, then the ticket's own.
  const seatsOf = async (seats: number | null, ofTicket: number) => {
    const tiers = [{ name: 'Seat', pricePaise: 0, seats: ofTicket, kit: false }];
    const saved = await ask('creator', `PATCH ${path}/${made.id}`, { seats, tiers });
    return [saved.seats, saved.tiers[0].seats];
  };
  // A limit equal to all seats is stored as none.
  expect(await seatsOf(2, 2)).toEqual([2, null]);
  // The ticket still sends 2, the old total, while the hall grows to 30: it goes on standing for
  // all seats instead of holding sales at two.
  expect(await seatsOf(30, 2)).toEqual([30, null]);
  expect(await seatsOf(30, 10)).toEqual([30, 10]);
  // The one limit that is left holds.
  expect(await seatsOf(null, 30)).toEqual([null, 30]);
});

test('a new ticket that the network brings twice stands there once', async () => {
  const { tiers } = stored('river-10k');
  const seen = tiers.map(({ id, name, pricePaise, kit }) => ({ id, name, pricePaise, kit }));
  // The new ticket has no id yet, and tiersSeen carries the list its sender started from. The same
  // body is sent twice below.
  const body = { tiers: [...seen, { name: 'Duo', pricePaise: 80_000, kit: false }], tiersSeen: seen };
  const ids = async () => (await change('river-10k', body)).tiers.map(({ id }: { id: string }) => id);
  const first = await ids();
  expect(first).toHaveLength(tiers.length + 1);
  // The same ids in the same order: the second save found the ticket made by the first and kept
  // it.
  expect(await ids()).toEqual(first);
  // The old list can go back as it was, since the save put another one in its place.
  stored('river-10k').tiers = tiers;
});

test('who plans the events hears two days before that its guests don’t know the place', () => {
  const { world } = platform.service;
  const event = stored('river-10k');
  const { startsAt, location } = event;
  // Counts for the creator and for the helper, in this order.
  const told = () =>
    (['meera', 'farhan'] as const).map(
      (who) => titles(who).filter((title) => title.includes('where to come')).length,
    );
  event.location = null;
  runTasks(world);
  // No place, but the start is still too far away for the alert.
  expect(told()).toEqual([0, 0]);
  event.startsAt = later(new Date().toISOString(), DAY_MS);
  // For a trip, a pickup in the details is enough to know where to come.
  Object.assign(event, { kind: 'trip', details: 'Pickup: Bus stand' });
  runTasks(world);
  expect(told()).toEqual([0, 0]);
  event.details = null;
  runTasks(world);
  runTasks(world);
  // Two runs of the tasks, one alert each.
  expect(told()).toEqual([1, 1]);
  Object.assign(event, { startsAt, location, kind: 'meetup' });
});

test('a group that came with the ticket stays open as long as promised when the start is put off', async () => {
  const event = stored('river-10k');
  const product = soldProduct(community(), event.id);
  // Any two groups that aren't public will do: one opens for thirty days, the other without an
  // end.
  const [squad, forLife] = community().groups.filter(({ type }) => type !== 'public');
  product.included = [
    { groupId: squad!.id, accessDays: 30 },
    { groupId: forLife!.id, accessDays: null },
  ];
  recordSale(community(), event.id, personId('neha'));
  const ends = () => product.grants.map(({ until }) => until);
  const { startsAt, endsAt } = event;
  // Counts from the start as it was before any change, whatever the event says later.
  const lastDay = (days: number) => endOfDay(days, Date.parse(startsAt));
  expect(ends()).toEqual([lastDay(30), null]);

  const postponed = { startsAt: later(startsAt, 40 * DAY_MS), endsAt: later(endsAt, 40 * DAY_MS) };
  await change('river-10k', postponed);
  // Thirty days of access and forty of delay: the group now closes 70 days after the first start.
  expect(ends()).toEqual([lastDay(70), null]);
  // What the sale has noted for its buyer moves along with the grants.
  expect(product.buyers.at(-1)!.opened!.map(({ until }) => until)).toEqual(ends());
  // An earlier start takes no days away, nor does it give any when it is taken back.
  for (const times of [{ startsAt, endsAt }, postponed]) {
    await change('river-10k', times);
    expect(ends()).toEqual([lastDay(70), null]);
  }
  await change('river-10k', { startsAt, endsAt });
});

test('in a smaller hall everybody keeps their seat, and one that is given up goes to nobody until there is room', async () => {
  const event = stored('night-run');
  const [guest] = event.tickets.filter(holdsSeat);
  const waiting = () => event.tickets.filter(({ status }) => status === 'waitlisted').length;
  const before = waiting();
  // Thirty guests hold seats in a hall of 29. The number left stops at zero and doesn't go below
  // it.
  expect(await change('night-run', { seats: 29 })).toMatchObject({ seats: 29, seatsLeft: 0 });
  const tickets = `/v1/communities/${communityId}/events/${event.id}/tickets`;
  await ask('creator', `POST ${tickets}/${guest!.id}/refund`, { reason: 'A smaller hall' });
  runTasks(platform.service.world);
  // The refund brings 30 guests down to 29, which just fills the smaller hall, so nobody moves up
  // from the waiting list.
  expect([event.tickets.filter(holdsSeat).length, waiting()]).toEqual([29, before]);
  await change('night-run', { seats: 30 });
  runTasks(platform.service.world);
  // With thirty seats there is room for one, and the next run of the tasks seats one guest.
  expect(waiting()).toBe(before - 1);
});

test('what is still to pay for a trip goes along with its plan, never earlier', async () => {
  const { tickets, instalmentDueAts } = stored('coast');
  const [first, second] = instalmentDueAts as [string, string];
  const mine = tickets.find((ticket) => ticket.personId === personId('arjun'))!;
  // The first part is left out: it is the deposit, and the plan has dates for those after it.
  const dueAts = () => mine.instalments.slice(1).map(({ dueAt }) => dueAt);
  await change('coast', { instalmentDueAts: [later(first, -DAY_MS), later(second, DAY_MS)] });
  // The first date came a day earlier and is ignored for a guest who has booked; the second came a
  // day later and is taken over.
  expect(dueAts()).toEqual([first, later(second, DAY_MS)]);
  await change('coast', { instalmentDueAts: [later(first, 9 * DAY_MS)] });
  // One date instead of two no longer fits this guest's parts, so both stay as they were.
  expect(dueAts()).toEqual([first, later(second, DAY_MS)]);
  // Once new guests pay otherwise, theirs go along with the start.
  const { startsAt, endsAt } = stored('coast');
  await change('coast', { startsAt: later(startsAt, 7 * DAY_MS), endsAt: later(endsAt, 7 * DAY_MS) });
  // Seven days on top of what the guest had: the second part was a day late already, which makes
  // eight.
  expect(dueAts()).toEqual([later(first, 7 * DAY_MS), later(second, 8 * DAY_MS)]);
  await change('coast', { startsAt, endsAt });
});

test('a trip that moves to an earlier day is paid by then, and takes its nights along', async () => {
  const event = stored('coast');
  const { startsAt, endsAt, instalmentDueAts } = event;
  const mine = event.tickets.find((ticket) => ticket.personId === personId('arjun'))!;
  // A deep copy, since the changes below write to the parts themselves.
  const promised = structuredClone(mine.instalments);
  const room = { name: 'Hut', kind: null, beds: 2, note: null, stop: 'Beach', id: 'hut', ticketIds: [] };
  const night = indiaDate(Date.parse(startsAt));
  roomsOf(event).push({ ...room, firstNight: night, lastNight: null });
  // Negative: with the part due ten days before the start this is -11, which puts the new start a
  // day before that part.
  const days = dayGap(promised[1]!.dueAt, Date.parse(startsAt)) - 1;
  const earlier = later(startsAt, days * DAY_MS);
  await change('coast', { startsAt: earlier, endsAt: later(endsAt, days * DAY_MS) });
  // Every date would now fall after the start, so the plan's and the guest's are all pulled
  // forward to it. The deposit is left out again.
  expect([...event.instalmentDueAts, ...mine.instalments.slice(1).map(({ dueAt }) => dueAt)]).toEqual(
    [...instalmentDueAts, ...promised.slice(1)].map(() => earlier),
  );
  // The first night moves by as many days as the start; an open last night stays open.
  expect(roomsOf(event)).toMatchObject([{ firstNight: addDays(night, days), lastNight: null }]);
  // Only the evening at home is longer.
  await change('coast', { endsAt: later(endsAt, (days + 1) * DAY_MS) });
  // A later end with the same start leaves the first night where it is.
  expect(roomsOf(event)).toMatchObject([{ firstNight: addDays(night, days) }]);
  await change('coast', { startsAt, endsAt, instalmentDueAts });
  mine.instalments = promised;
});

test('a guest hears of each part once, the day before it is due', () => {
  const { world } = platform.service;
  const mine = stored('coast').tickets.find((ticket) => ticket.personId === personId('arjun'))!;
  // The first part after the deposit.
  const part = mine.instalments[1]!;
  const told = () => titles('arjun').filter((title) => title.includes('is due on')).length;
  runTasks(world);
  // Its day is still too far off for an alert.
  expect(told()).toBe(0);
  part.dueAt = later(new Date().toISOString(), 3_600_000);
  community().communityStatus = 'suspended';
  runTasks(world);
  // While the community is suspended nobody is asked for money, though the part is due within the
  // hour.
  expect(told()).toBe(0);
  community().communityStatus = 'active';
  runTasks(world);
  runTasks(world);
  // The alert held back is sent once the community is active, and the second run doesn't repeat
  // it.
  expect(told()).toBe(1);
  expect(titles('arjun')[0]).toMatch(/^₹2,500 for your ticket is due on \w+, \d+ \w+$/);

  // Who books late has several to pay on one day, and who has missed one still owes it.
  part.dueAt = later(part.dueAt, 60_000);
  // Two more parts: one due at the same time, one missed three days ago. Together with the first
  // they make 3 × 2,500 = 7,500 in a single alert.
  mine.instalments.push({ ...part }, { ...part, dueAt: inDays(-3) });
  runTasks(world);
  // Taken out before the check, so a failure leaves no extra parts for later tests.
  mine.instalments.splice(-2);
  expect([told(), titles('arjun')[0]]).toEqual([2, expect.stringMatching(/^₹7,500 for your ticket/)]);

  // What is due sooner, but not yet, has an alert of its own.
  part.dueAt = inHours(20);
  // Due in 4 and in 20 hours: both are less than a day away, but at different times.
  mine.instalments.push({ ...part, dueAt: inHours(4) });
  runTasks(world);
  mine.instalments.pop();
  const each = expect.stringMatching(/^₹2,500 for your ticket/);
  // Two alerts more than before, each over its own 2,500 and not over a sum.
  expect([told(), titles('arjun').slice(0, 2)]).toEqual([4, [each, each]]);
});

test('a question reaches all who may answer, and whoever reads it knows whether it is their own', async () => {
  const event = stored('river-10k');
  event.questionsCloseHours = 0;
  const line = `/v1/communities/${communityId}/events/${event.id}/questions`;
  const text = 'Is there water on the way?';
  // The same question is marked as their own for the member who asks, and as somebody else's for
  // the creator below.
  expect(await ask('member', `POST ${line}`, { text })).toMatchObject({ text, mine: true });
  expect(await ask('creator', `GET ${line}`)).toMatchObject({ questions: [{ text, mine: false }] });
  // Takes the newest notification of each of the two.
  const [[news], [helped]] = (['meera', 'farhan'] as const).map((who) =>
    notificationsOf(platform.service.world).get(personId(who))!,
  ) as [Notification[], Notification[]];
  expect(news).toMatchObject({ body: text, link: expect.stringMatching(/manage\/.+\/edit$/) });
  expect(helped).toMatchObject({ body: text, title: news!.title });
  expect(news!.title).toBe(
    `${personBy(platform.service.world, personId('arjun')).displayName} asks about ${event.title}`,
  );
  // Empties the event's own list in place; a new array would leave the stored one full.
  questionsOf(event).length = 0;
  // With the question gone, its news no longer heads the creator's list.
  expect((await ask('creator', 'GET /v1/me/notifications')).notifications[0].body).not.toBe(text);
});

test('guests of a cancelled trip still read its chat, and nothing else that came with it', async () => {
  const event = stored('coast');
  // Two groups that can be joined by invitation, so the member gets in through the sale alone.
  const [chat, other] = ['Coast chat', 'Trail maps'].map((name, at) => {
    const options = { name, description: null, type: 'private', position: 90 + at, createdAt: '' } as const;
    return keepGroup(community(), personId('meera'), { ...blankGroup(options), joinMode: 'invite' });
  });
  soldProduct(community(), event.id).included = [chat!, other!].map(({ id }) => ({
    groupId: id,
    accessDays: null,
  }));
  recordSale(community(), event.id, personId('arjun'));
  // Of the two, the first alone becomes the chat of the trip.
  event.groupId = chat!.id;
  const reads = () => [chat!, other!].map((group) => groupMember(group, personId('arjun')) !== undefined);
  expect(reads()).toEqual([true, true]);
  await ask('creator', `POST /v1/communities/${communityId}/events/${event.id}/cancel`, { reason: 'Storm' });
  // keepInChat lets guests of a cancelled event stay in its own chat; the other group closes along
  // with the sale.
  expect(reads()).toEqual([true, false]);
});

// Each row has the new start and end in hours from now, and the title the guest reads. The trip
// began 20 hours ago and had 80 to go. In the last row its start is ahead again when the refund
// comes, so the chat has to be kept from the change on.
test.each([
  ['ends early', [-20, 5], /^Now ends on [^.]+$/],
  ['is over at once', [-20, -1], /^Monsoon trail weekend/],
  ['is put off', [500, 600], /^Moved to .+ Can’t come\?/],
] as const)(
  'whoever is on the way when a trip %s, and gets their money back, still reads its chat',
  async (_, [starts, ends], news) => {
    const event = stored('monsoon-trek');
    // Ahead at first, so that the ticket can still be booked. Each row can book anew, as the one
    // before ended with a refund.
    Object.assign(event, { startsAt: inHours(90), endsAt: inHours(190) });
    const options = {
      name: 'Trek',
      description: null,
      type: 'private',
      position: 95,
      createdAt: '',
    } as const;
    const chat = keepGroup(community(), personId('meera'), { ...blankGroup(options), joinMode: 'invite' });
    soldProduct(community(), event.productId ?? event.id).included = [{ groupId: chat.id, accessDays: null }];
    event.groupId = chat.id;
    const tickets = `/v1/communities/${communityId}/events/${event.id}/tickets`;
    const tier = demoId('tier event riverside monsoon-trek Own room');
    const { ticket, checkout } = await ask('member', `POST ${tickets}?tierId=${tier}`);
    // Settles the order without a payment page, so the ticket is confirmed.
    settleOrder(platform.service.world, checkout.orderId);
    // The same length of 100 hours, but now under way.
    Object.assign(event, { startsAt: inHours(-20), endsAt: inHours(80) });

    await change('monsoon-trek', {
      startsAt: starts > 0 ? inHours(starts) : event.startsAt,
      endsAt: inHours(ends),
    });
    // On the way, nobody is sent to a button that has gone.
    expect(titles('arjun')[0]).toMatch(news);
    // Asked for with the help for orders.
    await ask('creator', `POST /v1/communities/${communityId}/orders/${checkout.orderId}/refund`, {
      reason: 'Ill',
    });
    // Looked up again in the store, since the ticket in the answer is a copy from before the
    // refund.
    const { status } = event.tickets.find(({ id }) => id === ticket.id)!;
    expect([status, groupMember(chat, personId('arjun')) !== undefined]).toEqual(['refunded', true]);
  },
);
