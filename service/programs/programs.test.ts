/** @jest-environment node */
import { indiaDate } from '@/contract/agreed/indiaDates';
import type { Program, ProgramDay, ProgramItem } from '@/contract/programs';
import { callerAs } from '@/scripts/lib/callerAs';
import type { PersonName } from '@/scripts/lib/people';

import { recordSale, soldProduct } from '../money/bought';
import { settleOrder } from '../money/settleOrder';
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { dayWords } from '../frame/timeWords';
import { notificationsOf } from '../people/notifications';
import { type RunningService, startService } from '../startService';
import { mayOpen, uploadsOf } from '../uploads/storedAssets';
import { productsOf } from '../market/storedProducts';
import { communityBy, membershipOf } from '../world/access';
import { type CastName, personId } from '../world/people';
import { inDays, weekdayOf } from '../frame/indiaDays';
import { programsOf, type StoredRun } from './storedPrograms';

/**
 * Requests below are made in this one community, so programs, sales and runs left by one test are
 * still there for the next.
 */
const R = `/v1/communities/${demoId('community riverside')}`;

/**
 * One service runs for the whole file. Tests reach into its world directly where they need a past
 * date, a sale or a person without a caller.
 */
let platform: RunningService;
/**
 * Empty until beforeAll has run; the cast hides that it gets just two entries, 'creator' and
 * 'member'. Calling any other name would fail, which is why other people's runs and sales are
 * written straight into the world.
 */
const calls = {} as Record<PersonName, Awaited<ReturnType<typeof callerAs>>>;

// Port 0 lets the operating system pick a free port, so callers must take the address from
// platform.url, after the start has resolved.
beforeAll(async () => {
  platform = await startService({ port: 0 });
  for (const who of ['creator', 'member'] as const) calls[who] = await callerAs(platform.url, who);
});
afterAll(() => platform.stop());

// Days in the path count from 1 and items from 0, while dayList is an array: day 5 is dayList[4].
// A tick must follow the item's id, not its place in the list.
test('a program is written day by day; ticks stay with their items, and cut-off days come back', async () => {
  const program = await calls.creator(`POST ${R}/programs`, { title: 'Hill legs', kind: 'workout', days: 7 });
  const one = `${R}/programs/${program.id}`;
  // No day has an item yet, so publishing is refused with a code in the answer instead of a thrown
  // error.
  expect(await calls.creator(`PATCH ${one}`, { publish: true })).toMatchObject({
    code: 'program.days_empty',
  });
  // The answer to the PUT carries the items with their new ids, which are sent back further down.
  const [squats, plank] = (
    await calls.creator(`PUT ${one}/days/1`, {
      items: [{ title: 'Squats', sets: 3, reps: 12 }, { title: 'Plank' }],
    })
  ).items;
  await calls.creator(`PUT ${one}/days/5`, { items: [{ title: 'Stairs' }] });
  // Days 1 and 5 are written. Cut to three days, the program would still have 2 and 3 empty, and
  // publish does not accept that.
  expect(await calls.creator(`PATCH ${one}`, { publish: true, days: 3 })).toMatchObject({
    code: 'program.days_empty',
  });
  // The refused PATCH asked for two changes at once. Neither may stick: the length is still 7
  // rather than 3, and nothing is published.
  expect(await calls.creator(`GET ${one}`)).toMatchObject({ days: 7, publishedAt: null });
  // Unlike publish, release goes through with days 2 and 3 empty. It also shortens the program to
  // 3, which puts the stairs of day 5 beyond its end.
  await calls.creator(`PATCH ${one}`, { release: true, days: 3 });

  await calls.member(`POST ${one}/start`, {});
  // Item 1 is the plank, as items count from 0.
  await calls.member(`PUT ${one}/days/1/items/1/done`);
  // The same two items go back in reverse order with their ids. Were ticks kept by position, the
  // tick at place 1 would now sit on the squats.
  await calls.creator(`PUT ${one}/days/1`, {
    items: [plank, squats].map(({ id, title }) => ({ id, title })),
  });
  expect((await calls.member(`GET ${one}`)).dayList[0].items).toMatchObject([
    { title: 'Plank', done: true },
    { title: 'Squats', done: false },
  ]);
  // Growing back to 7 shows that the cut had hidden day 5 and not deleted it. The coach sees the
  // stairs at once, but the member counts no item there until the next release.
  const { dayList } = await calls.creator(`PATCH ${one}`, { days: 7 });
  expect(dayList[4].items).toMatchObject([{ title: 'Stairs' }]);
  expect((await calls.member(`GET ${one}`)).dayList[4].itemCount).toBe(0);
  await calls.creator(`PATCH ${one}`, { release: true });
  expect((await calls.member(`GET ${one}`)).dayList[4].itemCount).toBe(1);
});

// Two ways of editing are tried on a run with two finished days: one day with a kept id, then all
// days with items that carry no id.
test('a day that was done stays done when its coach adds to it, alone or in all days at once', async () => {
  const { id } = await calls.creator(`POST ${R}/programs`, { title: 'Back care', kind: 'workout', days: 3 });
  const one = `${R}/programs/${id}`;
  const items = [{ title: 'Cat and cow' }];
  await calls.creator(`PUT ${one}/days/1`, { items, applyToAll: true });
  await calls.creator(`PATCH ${one}`, { publish: true });
  await calls.member(`POST ${one}/start`, {});
  const riverside = communityBy(platform.service.world, demoId('community riverside'));
  // The stored run itself, not a copy: the change to startedOn below has to reach what the service
  // reads.
  const run = programsOf(riverside)
    .find((program) => program.id === id)!
    .runs.get(personId('arjun'))!;
  // With a start two days ago, today is day 3, so days 1 and 2 lie behind the member and can both
  // be ticked.
  run.startedOn = inDays(-2);
  await calls.member(`PUT ${one}/days/1/items/0/done`);
  await calls.member(`PUT ${one}/days/2/items/0/done`);
  // Two days done in a row give a streak of 2. Day 3 is today and still unticked, which does not
  // break it.
  const counted = { daysDone: 2, streak: 2 };
  expect(await calls.member(`GET ${one}/progress`)).toMatchObject(counted);
  // The first item is sent back with its id and so keeps its tick. Bridge is new and has none, yet
  // day 1 must go on counting as done with one tick out of two.
  const [first] = (await calls.creator(`GET ${one}`)).dayList[0].items;
  await calls.creator(`PUT ${one}/days/1`, { items: [first, { title: 'Bridge' }] });
  expect(await calls.member(`GET ${one}/progress`)).toMatchObject(counted);
  // This replaces the items of all three days, and none of them has an id. The finished days keep
  // their count, while day 3, which was never done, shows both items open.
  await calls.creator(`PUT ${one}/days/3`, { items: [...items, { title: 'Plank' }], applyToAll: true });
  expect(await calls.member(`GET ${one}/progress`)).toMatchObject(counted);
  expect((await calls.member(`GET ${one}`)).dayList[2].items).toMatchObject([
    { done: false },
    { done: false },
  ]);
});

// The right to open a file comes from the program that uses it: the same member is refused before
// publishing and let in after, without having started the program.
test('the clip of a day opens for members once it is out', async () => {
  const { world } = platform.service;
  const clip = uploadsOf(world);
  // The upload is put into the store by hand, owned by meera and in no community, so that nothing
  // but the program can open it to arjun.
  clip.set('squats-clip', {
    id: 'squats-clip',
    ownerId: personId('meera'),
    communityId: null,
    purpose: 'program',
    filename: 'squats.mp4',
    mimeType: 'video/mp4',
    sizeBytes: 4,
    bytes: () => new Uint8Array(4),
    createdAt: new Date().toISOString(),
  });
  const program = await calls.creator(`POST ${R}/programs`, { title: 'Clips', kind: 'workout', days: 1 });
  const items = [{ title: 'Squats', mediaId: 'squats-clip' }];
  await calls.creator(`PUT ${R}/programs/${program.id}/days/1`, { items });
  // A function, because the answer has to be worked out anew after each change to the world.
  const opens = () => mayOpen(world, personId('arjun'), clip.get('squats-clip')!);
  // The clip is already on a written day here, but the program is not published.
  expect(opens()).toBe(false);
  await calls.creator(`PATCH ${R}/programs/${program.id}`, { publish: true });
  expect(opens()).toBe(true);
});

// Three things are checked in turn: the coach cannot delete the photos, loses sight of them while
// the sender is out of the community, and loses it for good once the sender deletes them.
test('private photos of a check-in open for no coach once their sender has deleted them, or is out', async () => {
  const { world } = platform.service;
  // The other fields are copied from the clip that the test before this one stored, so the two
  // must run in this order.
  const photo = { ...uploadsOf(world).get('squats-clip')!, id: 'front-photo', ownerId: personId('arjun') };
  uploadsOf(world).set(photo.id, photo);
  const program = await calls.creator(`POST ${R}/programs`, { title: 'Posture', kind: 'practice', days: 7 });
  const one = `${R}/programs/${program.id}`;
  await calls.creator(`PUT ${one}/days/1`, { items: [{ title: 'Stand tall' }] });
  await calls.creator(`PATCH ${one}`, { release: true });
  await calls.member(`POST ${one}/start`, {});
  const sent = { week: 1, metrics: {}, note: 'Week 1', photoUploadIds: [photo.id], photoSlots: ['front'] };
  const { id } = await calls.member(`POST ${one}/checkins`, sent);
  const opens = () => mayOpen(world, personId('meera'), photo);
  // To the coach the check-in answers as not found when its photos are to be deleted, and the
  // photo must still open afterwards.
  expect(await calls.creator(`DELETE ${R}/checkins/${id}/photos`)).toMatchObject({
    code: 'checkin.not_found',
  });
  expect(opens()).toBe(true);
  // The live membership record. Changing its status below stands for leaving and coming back.
  const membership = membershipOf(communityBy(world, demoId('community riverside')), personId('arjun'))!;
  const seen = async () => (await calls.creator(`GET ${R}/checkins/${id}`)).photos.length;
  expect(await seen()).toBe(1);
  membership.status = 'left';
  // Both ways to the photo close together: opening the file itself, and its entry in the check-in
  // that the coach reads.
  expect([opens(), await seen()]).toEqual([false, 0]);
  // Coming back opens the photo again, so leaving had not deleted it. Later tests also need arjun
  // as an active member.
  membership.status = 'active';
  // Deleting takes the photos alone; the note that was sent with them stays.
  expect(await calls.member(`DELETE ${R}/checkins/${id}/photos`)).toMatchObject({
    photos: [],
    note: 'Week 1',
  });
  expect(opens()).toBe(false);
});

// The price lives on the product that belongs to the program, and both the shop and the program's
// form can change it.
test('a price that was changed in the shop is the price of the program', async () => {
  const body = { title: 'Stairs', kind: 'workout', days: 1, sellPricePaise: 19_900 };
  const { id, productId } = await calls.creator(`POST ${R}/programs`, body);
  // Changes the stored product directly, so the program has no hand in the new price.
  productsOf(communityBy(platform.service.world, demoId('community riverside'))).find(
    (product) => product.id === productId,
  )!.pricePaise = 24_900;
  // A PATCH that names just the title must not write the old 19,900 paise back over the 24,900 set
  // in the shop.
  expect(await calls.creator(`PATCH ${R}/programs/${id}`, { title: 'More stairs' })).toMatchObject({
    sellPricePaise: 24_900,
    pricePaise: 24_900,
  });
  // In the other direction, a price that is sent with the program takes the place of the shop's.
  expect(await calls.creator(`PATCH ${R}/programs/${id}`, { sellPricePaise: 9900 })).toMatchObject({
    pricePaise: 9900,
  });
});

// An archived product hides its program from the member's list. Two things bring it back: a bundle
// on sale that contains it, and a purchase.
test('a program that was taken off the shelf stays off when a word is mended, for all but those who have it', async () => {
  const body = { title: 'Heels', kind: 'workout', days: 1, sellPricePaise: 19_900 };
  const { id, productId } = await calls.creator(`POST ${R}/programs`, body);
  await calls.creator(`PUT ${R}/programs/${id}/days/1`, { items: [{ title: 'Raises' }] });
  await calls.creator(`PATCH ${R}/programs/${id}`, { publish: true });
  const seen = async () =>
    (await calls.member(`GET ${R}/programs`)).programs.some((one: Program) => one.id === id);
  expect(await seen()).toBe(true);
  const riverside = communityBy(platform.service.world, demoId('community riverside'));
  // A reference to the stored product, so the name and status read further down are those after
  // the requests.
  const product = productsOf(riverside).find((each) => each.id === productId)!;
  await calls.creator(`PATCH ${R}/market/manage/products/${productId}`, { status: 'archived' });
  const renamed = await calls.creator(`PATCH ${R}/programs/${id}`, { title: 'Heels and toes' });
  expect(renamed.offSale).toBe(true);
  // The new title has reached the product, but saving it must not put the product back on sale.
  expect([product.name, product.status, await seen()]).toEqual(['Heels and toes', 'archived', false]);
  const item = { productId, kind: 'digital' as const, name: product.name };
  const shown = { id: 'feet', status: 'active' as const, pricePaise: 49_900 };
  // The bundle is a copy of the archived product with its own id, status and price, holding that
  // product as its one item. It is pushed last, so that pop() can take it off again.
  const bundle = { ...product, ...shown, bundle: { items: [item] } };
  productsOf(riverside).push(bundle as typeof product);
  expect(await seen()).toBe(true);
  // Members read what they would pay, and the coach's form keeps its own price.
  const sold = { bundleId: 'feet', pricePaise: 49_900 };
  // The member is shown the bundle's 49,900 paise and no price of the program itself. The coach's
  // answer has both, so the form does not mistake the bundle's price for its own 19,900.
  expect(await calls.member(`GET ${R}/programs/${id}`)).toMatchObject({ ...sold, sellPricePaise: null });
  expect(await calls.creator(`PATCH ${R}/programs/${id}`, { title: 'Heels' })).toMatchObject({
    ...sold,
    sellPricePaise: 19_900,
  });
  // Without the bundle the program would be hidden again, so what shows it next must be the sale.
  productsOf(riverside).pop();
  recordSale(riverside, productId, personId('arjun'));
  expect(await seen()).toBe(true);
});

test('a program that its shop gives away is taken on the page that sold it', async () => {
  const body = { title: 'Ankles', kind: 'workout', days: 1, sellPricePaise: 19_900 };
  const { id, productId } = await calls.creator(`POST ${R}/programs`, body);
  await calls.creator(`PUT ${R}/programs/${id}/days/1`, { items: [{ title: 'Circles' }] });
  await calls.creator(`PATCH ${R}/programs/${id}`, { publish: true });
  // The price is set to 0 on the product, not on the program, which was created with a price.
  await calls.creator(`PATCH ${R}/market/manage/products/${productId}`, { pricePaise: 0 });
  // A free order is complete at once: no settling follows, and the program is already unlocked on
  // the next read.
  expect(await calls.member(`POST /v1/orders`, { productId })).toMatchObject({ free: true });
  expect(await calls.member(`GET ${R}/programs/${id}`)).toMatchObject({ locked: false });
});

// The program moves from an existing product to one of its own and back. The existing product must
// not change when the program gets a price, and a purchase of the program's own product must
// outlast the move back.
test('a program that is sold another way leaves other products alone, and its buyers in', async () => {
  const shelf = productsOf(communityBy(platform.service.world, demoId('community riverside')));
  // A copy, taken before the program touches the shelf. With a plain reference the comparison
  // below would hold the object against itself and prove nothing.
  const other = { ...shelf.find(({ status }) => status === 'active')! };
  const body = { title: 'Lunges', kind: 'workout', days: 1, productId: other.id };
  const one = `${R}/programs/${(await calls.creator(`POST ${R}/programs`, body)).id}`;
  await calls.creator(`PUT ${one}/days/1`, { items: [{ title: 'Lunge' }] });
  // A price of its own gives the program a product of its own, whose id comes back here. Written
  // to the linked product instead, the 9,900 would show up in the comparison that follows.
  const { productId } = await calls.creator(`PATCH ${one}`, { sellPricePaise: 9900, publish: true });
  expect(shelf.find(({ id }) => id === other.id)).toEqual(other);
  expect(await calls.member(`GET ${one}`)).toMatchObject({ locked: true, pricePaise: 9900 });
  recordSale(
    communityBy(platform.service.world, demoId('community riverside')),
    productId,
    personId('arjun'),
  );
  // No own price any more, and the earlier product linked again. The buyer stays in although
  // productId now names that other product, and the program's own product is archived, not
  // removed.
  await calls.creator(`PATCH ${one}`, { sellPricePaise: null, productId: other.id });
  expect(await calls.member(`GET ${one}`)).toMatchObject({ locked: false, productId: other.id });
  expect(shelf.find(({ id }) => id === productId)!.status).toBe('archived');
});

// Access comes from two sources here: having begun while the program was free, which lasts through
// stop and restart, and a purchase, which lasts as long as the sale is on record.
test('who has begun a free program keeps it when it gets a price, also after stopping; a refund ends what was bought', async () => {
  const community = communityBy(platform.service.world, demoId('community riverside'));
  const body = { title: 'Soups', kind: 'meal', days: 14, checkinWeekday: 0 };
  const program = await calls.creator(`POST ${R}/programs`, body);
  const one = `${R}/programs/${program.id}`;
  await calls.creator(`PUT ${one}/days/1`, { items: [{ title: 'Dal soup' }] });
  await calls.creator(`PATCH ${one}`, { release: true });
  await calls.member(`POST ${one}/start`, {});
  await calls.member(`POST ${one}/stop`);
  // The price arrives while the run is stopped, the harder case: the next start must still be let
  // through without a purchase.
  const { productId } = await calls.creator(`PATCH ${one}`, { sellPricePaise: 49_900 });
  await calls.member(`POST ${one}/start`, {});
  const checkin = { week: 1, metrics: {}, photoUploadIds: [], photoSlots: [] };
  expect(await calls.member(`POST ${one}/checkins`, checkin)).toMatchObject({ week: 1 });
  // Restarting must carry the free access over to the new run, or the stop and start after it
  // would meet a lock.
  await calls.member(`POST ${one}/restart`);
  await calls.member(`POST ${one}/stop`);
  await calls.member(`POST ${one}/start`, {});
  expect(await calls.member(`GET ${one}`)).toMatchObject({ locked: false, myProgress: { stoppedAt: null } });

  const { runs } = programsOf(community).find(({ id }) => id === program.id)!;
  // Without the stored run nothing shows that arjun began when it was free, so the start is
  // refused until there is a sale.
  runs.delete(personId('arjun'));
  expect(await calls.member(`POST ${one}/start`, {})).toMatchObject({ code: 'program.locked' });
  recordSale(community, productId, personId('arjun'));
  await calls.member(`POST ${one}/start`, {});
  const { buyers } = soldProduct(community, productId);
  // splice(0) empties the stored array in place and returns what was in it. That undoes the sale
  // like a refund, and keeps the records for putting back.
  const paid = buyers.splice(0);
  // The run has not been stopped by a request, yet it reads as stopped once the purchase is gone,
  // and asks for no check-in.
  expect(await calls.member(`GET ${one}`)).toMatchObject({
    locked: true,
    myProgress: { stoppedAt: expect.any(String) },
  });
  expect(await calls.member(`GET ${one}/progress`)).toMatchObject({
    stoppedAt: expect.any(String),
    nextCheckin: null,
  });
  // With the sale back in place the same run goes on, so the stop has left no lasting mark on it.
  buyers.push(...paid);
  expect((await calls.member(`GET ${one}/progress`)).stoppedAt).toBeNull();
});

test('a start may lie ahead and is moved until it has come; one check-in a week', async () => {
  const program = await calls.creator(`POST ${R}/programs`, {
    title: 'Slow mornings',
    kind: 'practice',
    days: 14,
    checkinWeekday: 0,
    checkinMetrics: ['sleep_h'],
  });
  const one = `${R}/programs/${program.id}`;
  await calls.creator(`PUT ${one}/days/1`, { items: [{ title: 'Breathe' }] });
  await calls.creator(`PATCH ${one}`, { release: true });
  // Starting again is also how a start is moved, so the calls below act on one run in turn.
  const start = (startOn?: string) => calls.member(`POST ${one}/start`, { startOn });
  expect(await start(inDays(5))).toMatchObject({ startedOn: inDays(5) });
  expect(await start(indiaDate())).toMatchObject({ startedOn: indiaDate() });
  // The start was moved from five days ahead to today and has therefore come; from now on it is
  // fixed.
  expect(await start(inDays(3))).toMatchObject({ code: 'program.running' });
  // The run is under way here too, but the answer is a failed validation: 200 days is too far
  // ahead, and that is found before the run is looked at.
  expect(await start(inDays(200))).toMatchObject({ code: 'validation.failed' });

  const sent = { week: 1, metrics: { sleep_h: 7.5 }, photoUploadIds: [], photoSlots: [], mood: 4 };
  const { id } = await calls.member(`POST ${one}/checkins`, sent);
  const { notifications } = await calls.creator('GET /v1/me/notifications');
  // The title opens with the sender's name and ends with that of the program. The pattern leaves
  // room for whatever follows the first name.
  expect(notifications).toContainEqual(
    expect.objectContaining({ title: expect.stringMatching(/^Arjun.* · Slow mornings$/) }),
  );
  // The very same body a second time: week 1 of this run has been sent already.
  expect(await calls.member(`POST ${one}/checkins`, sent)).toMatchObject({ code: 'checkin.sent' });
  const reply = { reply: 'Good!', adjustments: [{ day: 2, note: 'Five minutes more' }] };
  await calls.creator(`POST ${R}/checkins/${id}/reply`, reply);
  expect(await calls.member(`GET ${R}/checkins/${id}`)).toMatchObject({
    accountId: personId('arjun'),
    state: 'replied',
    coachReply: 'Good!',
  });
  // It was for somebody else.
  expect(await calls.member(`DELETE ${R}/checkins/${id}/reply`)).toMatchObject({ code: 'staff.not_allowed' });
  // Taking the reply back clears its text and its adjustments and returns the check-in to waiting,
  // so that it can be answered again.
  await calls.creator(`DELETE ${R}/checkins/${id}/reply`);
  const unanswered = await calls.member(`GET ${R}/checkins/${id}`);
  expect(unanswered).toMatchObject({ state: 'awaiting', coachReply: null, adjustments: [] });
  await calls.creator(`POST ${R}/checkins/${id}/reply`, { reply: 'Sleep more', adjustments: [] });
  // Both filters are applied together. The second person has no check-in that was replied to, so
  // an ignored accountId would show up as a list that is not empty.
  const repliedTo = async (who: CastName) =>
    (await calls.creator(`GET ${R}/checkins?state=replied&accountId=${personId(who)}`)).checkins;
  expect(await repliedTo('arjun')).toContainEqual(expect.objectContaining({ id }));
  expect(await repliedTo('dev')).toEqual([]);
});

test('where all begin on a Monday, so do the days of a group that comes with it', async () => {
  const community = communityBy(platform.service.world, demoId('community riverside'));
  const body = { title: 'Monday legs', kind: 'workout', days: 28, sellPricePaise: 49_900, mondayStart: true };
  const { id, productId } = await calls.creator(`POST ${R}/programs`, body);
  const product = soldProduct(community, productId);
  const group = community.groups.find(({ type }) => type === 'premium')!;
  // Buying the program now also opens this group for 28 days.
  product.included = [{ groupId: group.id, accessDays: 28 }];
  // Clears the grants first, so that grants[0] is the one from the sale just recorded and not from
  // an earlier call, then turns its end into a date in India.
  const lastDay = () => {
    product.grants = [];
    recordSale(community, productId, personId('dev'));
    return indiaDate(Date.parse(product.grants[0]!.until!));
  };
  // Days until the next Monday, 0 if today is one. Weekday 1 gives 7 % 7 = 0, weekday 3 gives 5,
  // and weekday 0 gives 8 % 7 = 1.
  const daysToMonday = (8 - weekdayOf(indiaDate())) % 7;
  // The 28 days start with the run. Bought on weekday 3, access ends 5 + 28 = 33 days from now;
  // without the Monday rule, below, it ends after 28.
  expect(lastDay()).toBe(inDays(daysToMonday + 28));
  await calls.creator(`PATCH ${R}/programs/${id}`, { mondayStart: false });
  expect(lastDay()).toBe(inDays(28));
});

// The length of group access follows the first start, and must neither shrink when that start is
// moved nor grow when the buyer starts over.
test('the days of a group that comes with a plan count from the day on which its buyer first begins, and can be paid for again as both end', async () => {
  const community = communityBy(platform.service.world, demoId('community riverside'));
  const body = { title: 'After the wedding', kind: 'meal', days: 28, sellPricePaise: 149_900 };
  const { id, productId } = await calls.creator(`POST ${R}/programs`, body);
  const one = `${R}/programs/${id}`;
  await calls.creator(`PUT ${one}/days/1`, { items: [{ title: 'Dal', swaps: ['Sambar'] }] });
  await calls.creator(`PATCH ${one}`, { release: true });
  const product = soldProduct(community, productId);
  const group = community.groups.find(({ type }) => type === 'premium')!;
  product.included = [{ groupId: group.id, accessDays: 28 }];
  recordSale(community, productId, personId('arjun'));
  const lastDay = () => indiaDate(Date.parse(product.grants[0]!.until!));
  await calls.member(`POST ${one}/start`, { startOn: inDays(20) });
  // A start 20 days ahead pushes the end to 20 + 28 = 48 days from now. Moving the start to today
  // does not take those days away again.
  expect(lastDay()).toBe(inDays(48));
  await calls.member(`POST ${one}/start`, { startOn: indiaDate() });
  expect(lastDay()).toBe(inDays(48));

  // Kept for the whole test: the helper below goes on changing this object, also after a stop and
  // a new start, and it is put back into the map at the end.
  const run = programsOf(community)
    .find((program) => program.id === id)!
    .runs.get(personId('arjun'))!;
  // Makes the run and its purchase that many days old, then tries to buy again. The ends of the
  // product's grants and of those on the purchase are moved too, so that the dates agree. After 10
  // days, 18 are left; 18:29:59 UTC is the last second of that day in India.
  const begunBefore = (days: number) => {
    run.startedOn = inDays(-days);
    product.buyers[0]!.boughtAt = `${inDays(-days)}T00:00:00Z`;
    const until = `${inDays(28 - days)}T18:29:59.000Z`;
    for (const grant of [...product.grants, ...product.buyers[0]!.opened!]) grant.until = until;
    return calls.member('POST /v1/orders', { productId });
  };
  // Whoever starts over has what is left, and the dishes that they chose.
  expect(await begunBefore(10)).toMatchObject({ code: 'purchase.already_owned' });
  await calls.member(`PUT ${one}/days/1/items/0/swap`, { swap: 'Sambar' });
  await calls.member(`POST ${one}/stop`);
  await calls.member(`POST ${one}/start`, { startOn: inDays(5) });
  // Starting over in 5 days does not bring a fresh 28: the end stays 28 - 10 = 18 days from now,
  // not 5 + 28 = 33.
  expect(lastDay()).toBe(inDays(18));
  expect((await calls.member(`GET ${one}`)).dayList[0].items[0].swapped).toBe('Sambar');
  // Puts the first run back, since that is the one the helper dates. At 26 days just 2 are left,
  // and a new order is accepted where at 10 days it was refused.
  programsOf(community)
    .find((program) => program.id === id)!
    .runs.set(personId('arjun'), run);
  expect(await begunBefore(26)).toHaveProperty('orderId');
});

test('whoever begins on a later day hears once that it has come, and of no day that they gave up', async () => {
  // Any free, published program will do. Those that begin on Mondays are passed over because the
  // test chooses its start by counting days from today.
  const program = programsOf(communityBy(platform.service.world, demoId('community riverside'))).find(
    ({ productId, publishedAt, mondayStart }) => !productId && publishedAt && !mondayStart,
  )!;
  const one = `${R}/programs/${program.id}`;
  // Runs the tasks as if it were that many days later and returns how many such alerts arjun has
  // had so far. The count adds up from call to call, so a 1 that stays 1 means nothing new came.
  const heardOn = (day: number) => {
    jest.useFakeTimers({ now: Date.now() + day * 86_400_000, doNotFake: ['nextTick', 'setImmediate'] });
    runTasks(platform.service.world);
    jest.useRealTimers();
    const alerts = notificationsOf(platform.service.world).get(personId('arjun')) ?? [];
    return alerts.filter(({ type, link }) => type === 'program.begins' && link?.endsWith(program.id)).length;
  };
  program.runs.delete(personId('arjun'));
  // The start is set to day 2 and then moved to day 4. The tasks run after each, so they have had
  // the chance to see the day that was given up.
  for (const day of [2, 4]) {
    await calls.member(`POST ${one}/start`, { startOn: inDays(day) });
    heardOn(0);
  }
  // Nothing on day 3, although day 2 has gone by; one alert on day 4; and still one on day 5.
  expect([3, 4, 5].map(heardOn)).toEqual([0, 1, 1]);
  program.runs.delete(personId('arjun'));
});

// Day 2 has no items and counts as rest, so the run can end without a tick on its last day.
test('a run ends on a last day of rest; its last check-in waits, and a new run asks for its own', async () => {
  const body = { title: 'Two days', kind: 'workout', days: 2, checkinWeekday: weekdayOf(indiaDate()) };
  const program = await calls.creator(`POST ${R}/programs`, body);
  const one = `${R}/programs/${program.id}`;
  await calls.creator(`PUT ${one}/days/1`, { items: [{ title: 'Walk' }] });
  await calls.creator(`PATCH ${one}`, { release: true });
  await calls.member(`POST ${one}/start`, {});
  await calls.member(`PUT ${one}/days/1/items/0/done`);
  const { runs } = programsOf(communityBy(platform.service.world, demoId('community riverside'))).find(
    ({ id }) => id === program.id,
  )!;
  // Started yesterday, the run is on day 2 of 2 today. With day 1 ticked and nothing to do on day
  // 2, it is complete.
  runs.get(personId('arjun'))!.startedOn = inDays(-1);
  const { nextCheckin, completedAt, startedOn } = await calls.member(`GET ${one}/progress`);
  // Being complete does not withdraw the check-in: it is still there and not yet submitted.
  expect([typeof completedAt, nextCheckin.submitted]).toEqual(['string', false]);
  // Whole weeks from the start to the due day, plus one, as weeks count from 1. A check-in due one
  // day after the start gives floor(1/7) + 1 = 1.
  const week = Math.floor((Date.parse(nextCheckin.dueOn) - Date.parse(startedOn)) / 604_800_000) + 1;
  await calls.member(`POST ${one}/checkins`, { week, metrics: {}, photoUploadIds: [], photoSlots: [] });
  expect((await calls.member(`GET ${one}/progress`)).nextCheckin.submitted).toBe(true);
  // What the coach adds later takes the finished run from nobody.
  await calls.creator(`PUT ${one}/days/1`, {
    items: [{ title: 'Walk' }, { title: 'Sit' }, { title: 'Rest' }],
  });
  // Ticking one of the added items returns the same completedAt as before, so the run is neither
  // reopened nor finished anew.
  expect((await calls.member(`PUT ${one}/days/1/items/1/done`)).completedAt).toBe(completedAt);
  // The check-in sent before belongs to the old run, so the new one starts with its own still to
  // be sent.
  expect((await calls.member(`POST ${one}/restart`)).nextCheckin.submitted).toBe(false);

  await calls.creator(`PUT ${one}/days/2`, { items: [{ title: 'Run' }] });
  // Day 2 as each side sees it. After being written but not released, it waits for the coach and
  // still looks empty to the member.
  const second = async (who: PersonName) => (await calls[who](`GET ${one}`)).dayList[1];
  expect([await second('creator'), await second('member')]).toMatchObject([
    { waits: true, itemCount: 1 },
    { waits: false, itemCount: 0 },
  ]);
});

// Four runs are set up, and the reminder may reach just one of them: paid for, still running, and
// with a check-in whose time is running out.
test('whoever has paid is reminded once of a check-in that they forgot, while it can be sent', async () => {
  const { world } = platform.service;
  const community = communityBy(world, demoId('community riverside'));
  // Yesterday's weekday, so that runs begun 12 or 26 days ago have a check-in that was due one day
  // ago.
  const weekday = weekdayOf(inDays(-1));
  const body = { title: 'Four weeks lighter', kind: 'workout', days: 28, checkinWeekday: weekday };
  const { id } = await calls.creator(`POST ${R}/programs`, { ...body, sellPricePaise: 9900 });
  await calls.creator(`PUT ${R}/programs/${id}/days/1`, { items: [{ title: 'Walk' }] });
  await calls.creator(`PATCH ${R}/programs/${id}`, { release: true });
  const program = programsOf(community).find((each) => each.id === id)!;
  // Writes a run straight into the store, as these people have no caller and their starts lie in
  // the past.
  const start = (who: CastName, ago: number, more?: Partial<StoredRun>) =>
    void program.runs.set(personId(who), {
      startedOn: inDays(-ago),
      completedAt: null,
      stoppedAt: null,
      ticks: new Set(),
      ...more,
    });
  // Neha has it for nothing, and to Imran the last one stays open.
  start('arjun', 12);
  // No sale is recorded for this run further down; wasFree marks that it was begun without
  // payment.
  start('neha', 12, { wasFree: true });
  // Day 27 of 28 is today, so yesterday's check-in was the last one; no other follows that would
  // close it.
  start('imran', 26);
  // Lakshmi was through months ago, when it had two weeks.
  start('lakshmi', 80, { completedAt: new Date(Date.now() - 66 * 86_400_000).toISOString() });
  for (const who of ['arjun', 'imran', 'lakshmi'] as const)
    recordSale(community, program.productId!, personId(who));
  // The second look must add nothing: the list below has to contain one reminder, not two.
  for (let look = 0; look < 2; look++) runTasks(world);
  // Goes through the alerts of all people, not just the expected one, and keeps those that lead to
  // this program's check-in. A reminder sent to the wrong person would show up here.
  const told = [...notificationsOf(world)].flatMap(([who, alerts]) =>
    alerts.flatMap(({ body: text, link }) =>
      link === `/community/${community.id}/programs/${id}/checkin` ? [[who, text]] : [],
    ),
  );
  // The check-in was due yesterday and can be sent until three days after its day: -1 + 3 = 2 days
  // from now.
  const until = dayWords(inDays(2)).en;
  expect(told).toEqual([[personId('arjun'), `Your check-in is missing. Send it by ${until}`]]);
});

// Whether a new run asks for answers again depends on how it is paid for: not within one plain
// purchase, but again while group access that came with it lasts, after a new purchase, or once
// the program is free.
test('one payment brings one answer to each week, however often its buyer starts over', async () => {
  const community = communityBy(platform.service.world, demoId('community riverside'));
  const body = { title: 'Thalis', kind: 'meal', days: 14, checkinWeekday: weekdayOf(indiaDate()) };
  const { id, productId } = await calls.creator(`POST ${R}/programs`, { ...body, sellPricePaise: 250_000 });
  const one = `${R}/programs/${id}`;
  await calls.creator(`PUT ${one}/days/1`, { items: [{ title: 'Dal' }] });
  await calls.creator(`PATCH ${one}`, { release: true });
  const program = programsOf(community).find((each) => each.id === id)!;
  const { buyers } = soldProduct(community, productId);
  const send = (week: number) =>
    calls.member(`POST ${one}/checkins`, { week, metrics: {}, photoUploadIds: [], photoSlots: [] });
  // Tells whether the new run finds its check-in already submitted. The sent check-ins are dated
  // to a run that began yesterday, because the restart begins today and would otherwise share its
  // start date with them.
  const startOver = async () => {
    for (const checkin of program.checkins) checkin.startedOn = inDays(-1);
    return (await calls.member(`POST ${one}/restart`)).nextCheckin.submitted;
  };
  // The purchase is 40 days old, longer ago than the 14 days of the program, which matters for
  // buying it again below.
  recordSale(community, productId, personId('arjun'), `${inDays(-40)}T00:00:00Z`);
  await calls.member(`POST ${one}/start`, {});
  await send(1);
  // A new run on the same payment: week 1 was answered before, so it counts as submitted and
  // cannot be sent again.
  expect(await startOver()).toBe(true);
  expect(await send(1)).toMatchObject({ code: 'checkin.sent' });
  // The one that they never sent is still theirs.
  expect(await send(2)).toMatchObject({ week: 2 });

  // A month in a group came with it: a short plan is answered each time.
  const grant = { personId: personId('arjun'), groupId: 'squad', until: `${inDays(9)}T00:00:00Z` };
  // The purchase gets a group grant with nine days left, and the same restart now asks for a new
  // check-in.
  buyers[0]!.opened = [grant];
  expect(await startOver()).toBe(false);
  // Once that grant has ended, the rule of one answer per payment applies again.
  grant.until = inDays(-1);
  expect(await startOver()).toBe(true);
  const { orderId } = await calls.member('POST /v1/orders', { productId });
  // Settling completes the order as a payment would; until then it has just been placed.
  settleOrder(platform.service.world, orderId);
  // What was still to come from the run before takes none of the new answers.
  program.runs.get(personId('arjun'))!.startedOn = inDays(-14);
  // Week 1 was used up under the first payment, and the second one opens it again.
  expect(await send(1)).toMatchObject({ week: 1 });
  expect((await calls.member(`POST ${one}/restart`)).nextCheckin.submitted).toBe(false);
  // While the new answers are still to come, nobody pays for them twice.
  expect(await calls.member('POST /v1/orders', { productId })).toMatchObject({
    code: 'purchase.already_owned',
  });
  // Once it is free, its buyers have no less than others.
  await send(1);
  // The second payment's answer to week 1 is now used as well. Taking the price away is what makes
  // the next restart ask again.
  expect(await startOver()).toBe(true);
  await calls.creator(`PATCH ${one}`, { sellPricePaise: null });
  expect(await startOver()).toBe(false);
});

// Each row has a label, the length in days, the start and the expected due day, both counted from
// today, or null for none. In the first, 28 days from -30 end on day -3, so -6 is the last weekday
// that fits. In the last, the check-in before was due on -4, too long ago, so the one on 3 takes
// over.
test.each([
  ['the last one stays when the program is over', 28, -30, -6],
  ['none is asked for where its weekday never comes', 3, -1, null],
  ['one that was forgotten can be sent three days later', 28, -12, -3],
  ['after that the next one has its turn', 28, -12, 3],
])('check-ins: %s', async (_, days, started, due) => {
  const community = communityBy(platform.service.world, demoId('community riverside'));
  const [stored] = programsOf(community);
  // A copy of a stored program with its own runs and check-ins, so that the stored one gains none.
  // The id holds the due day to stay distinct between rows. Where none is due, the weekday is that
  // of the day before the start: for 3 days from -1 it first returns on day 5, after the end on
  // day 1.
  const program = {
    ...stored!,
    id: `weekly-${due}`,
    productId: null,
    checkinWeekday: weekdayOf(inDays(due ?? started - 1)),
    dayList: Array.from({ length: days }, () => stored!.dayList[0]!),
    runs: new Map<string, StoredRun>(),
    checkins: [],
  };
  programsOf(community).push(program);
  program.runs.set(personId('arjun'), {
    startedOn: inDays(started),
    completedAt: null,
    stoppedAt: null,
    ticks: new Set(),
  });
  const { nextCheckin } = await calls.member(`GET ${R}/programs/${program.id}/progress`);
  // With due null the expression is null itself, so the row without a check-in expects exactly
  // null.
  expect(nextCheckin).toEqual(due && { dueOn: inDays(due), submitted: false });
});

test('the program that was begun last stands first, and one whose days are over last', async () => {
  const community = communityBy(platform.service.world, demoId('community riverside'));
  // The start request makes the run, and its date is then set by hand, since the days needed lie
  // in the past as well as ahead.
  const begun = async (title: string, startedOn: string) => {
    const { id } = await calls.creator(`POST ${R}/programs`, { title, kind: 'workout', days: 7 });
    await calls.creator(`PUT ${R}/programs/${id}/days/1`, { items: [{ title: 'Run' }] });
    await calls.creator(`PATCH ${R}/programs/${id}`, { release: true });
    await calls.member(`POST ${R}/programs/${id}/start`, {});
    const { runs } = programsOf(community).find((program) => program.id === id)!;
    runs.get(personId('arjun'))!.startedOn = startedOn;
  };
  // Starts counted from today, for programs of 7 days. Begun at -7 the last day was yesterday, so
  // it is over; begun at -6 today is day 7 and it still runs.
  const begins = { Over: -7, 'Tried first': -6, 'Bought then': -1, 'From tomorrow': 1 };
  for (const [title, day] of Object.entries(begins)) await begun(title, inDays(day));
  const { programs } = await calls.member(`GET ${R}/programs`);
  // Programs left by other tests are dropped, and the order of the rest is kept.
  const titles = programs.map(({ title }: Program) => title).filter((title: string) => title in begins);
  // Running programs come first, the latest start ahead; then the one that has yet to begin; then
  // the one that is over. This is neither the order of creation nor its reverse.
  expect(titles).toEqual(['Bought then', 'Tried first', 'From tomorrow', 'Over']);
});

test('a word that the coach mends on a day of the demo world takes no tick away', async () => {
  const community = communityBy(platform.service.world, demoId('community riverside'));
  // Picks a program in which arjun already has a run, to check that its items can be edited
  // without losing ticks.
  const program = programsOf(community).find(({ runs }) => runs.has(personId('arjun')))!;
  const one = `${R}/programs/${program.id}`;
  await calls.member(`PUT ${one}/days/1/items/0/done`);
  const { items } = (await calls.creator(`GET ${one}`)).dayList[0];
  // All items go back with the ids that were read, and just the first gets a new title. The tick
  // must hold on to the id, not to the words.
  await calls.creator(`PUT ${one}/days/1`, {
    items: items.map(({ id, title }: ProgramItem, at: number) => ({
      id,
      title: at ? title : 'Walk, gently',
    })),
  });
  expect((await calls.member(`GET ${one}`)).dayList[0].items[0]).toMatchObject({
    title: 'Walk, gently',
    done: true,
  });
});

test('whoever is banned goes on with a program that they bought, and sees no other', async () => {
  const community = communityBy(platform.service.world, demoId('community riverside'));
  const body = { title: 'Bridges', kind: 'workout', days: 1, sellPricePaise: 9900 };
  const { id, productId } = await calls.creator(`POST ${R}/programs`, body);
  const one = `${R}/programs/${id}`;
  await calls.creator(`PUT ${one}/days/1`, { items: [{ title: 'Bridge' }] });
  await calls.creator(`PATCH ${one}`, { publish: true });
  // The live membership record, which is changed by hand to ban the member and must be set back
  // for the tests that follow.
  const me = community.members.find((member) => member.personId === personId('arjun'))!;
  me.status = 'banned';
  // The program is published, but a banned member is told that membership is needed until a
  // purchase is on record.
  expect(await calls.member(`GET ${one}`)).toMatchObject({ code: 'membership.required' });
  recordSale(community, productId, personId('arjun'));
  expect((await calls.member(`GET ${R}/programs`)).programs).toContainEqual(
    expect.objectContaining({ id, locked: false }),
  );
  await calls.member(`POST ${one}/start`, {});
  // More than reading is open to the buyer: starting and ticking work too, and the one tick
  // finishes the one day.
  expect(await calls.member(`PUT ${one}/days/1/items/0/done`)).toMatchObject({ daysDone: 1 });
  me.status = 'active';
});

test('a program that is written week by week goes on with its new days, and whoever has paid hears of an earlier end', async () => {
  const { world } = platform.service;
  const body = { title: 'Four weeks', kind: 'workout', days: 28, sellPricePaise: 150_000 };
  const program = await calls.creator(`POST ${R}/programs`, body);
  const one = `${R}/programs/${program.id}`;
  const write = (day: number) => calls.creator(`PUT ${one}/days/${day}`, { items: [{ title: 'Run' }] });
  // Runs the tasks, returns the texts about this program and then empties the whole list, so each
  // call reports just what is new since the last one for that person.
  const heard = (who: 'arjun' | 'meera') => {
    runTasks(world);
    const list = notificationsOf(world).get(personId(who))!;
    const mine = list.filter(({ link }) => link?.endsWith(program.id)).map((alert) => alert.body);
    list.length = 0;
    return mine;
  };
  for (const day of [1, 3, 7]) await write(day);
  await calls.creator(`PATCH ${one}`, { release: true });
  recordSale(communityBy(world, demoId('community riverside')), program.productId, personId('arjun'));
  await calls.member(`POST ${one}/start`, {});
  // The numbers of the days that the member sees as still to come, which is different from an
  // empty day of rest.
  const toCome = async () =>
    (await calls.member(`GET ${one}`)).dayList.flatMap((day: ProgramDay) => (day.toCome ? day.day : []));
  // Day 2 is one of rest.
  expect((await toCome()).slice(0, 2)).toEqual([8, 9]);
  expect([heard('arjun'), heard('meera')]).toEqual([[], []]);
  const { runs } = programsOf(communityBy(world, demoId('community riverside'))).find(
    ({ id }) => id === program.id,
  )!;
  // Started five days ago, the run is on day 6. The days that are out end with day 7, which is
  // tomorrow, so the coach is warned, and by the second look not again.
  runs.get(personId('arjun'))!.startedOn = inDays(-5);
  const last = dayWords(inDays(1)).en;
  expect([heard('meera'), heard('meera')]).toEqual([[`The days that are out end on ${last}`], []]);

  // Writing alone tells the buyer nothing, as day 23 is not released yet.
  await write(23);
  expect(heard('arjun')).toEqual([]);
  runs.get(personId('arjun'))!.completedAt = new Date().toISOString();
  await calls.creator(`PATCH ${one}`, { release: true });
  expect(heard('arjun')).toEqual([]);
  // The run had been marked complete; the release of further days takes that mark away so that it
  // can go on.
  expect((await calls.member(`GET ${one}`)).myProgress).toMatchObject({ completedAt: null });
  // With day 23 out nothing is marked as to come, although days 24 to 28 hold no items.
  expect(await toCome()).toEqual([]);
  await calls.creator(`PATCH ${one}`, { days: 14 });
  expect(heard('arjun')).toEqual(['It now has 14 days instead of 28. Ask the creator about the rest']);
  runs.get(personId('arjun'))!.completedAt = new Date().toISOString();
  await calls.creator(`PATCH ${one}`, { days: 28 });
  expect(heard('arjun')).toEqual(['It has 28 days again']);
  // Check-ins are switched on and then off again. One alert comes of it, about the loss of them.
  for (const checkinWeekday of [0, null]) await calls.creator(`PATCH ${one}`, { checkinWeekday });
  expect(heard('arjun')).toEqual([
    'There are no weekly check-ins any more. Ask the creator about what you paid',
  ]);
  expect((await calls.member(`GET ${one}`)).myProgress).toMatchObject({ completedAt: null });
  // Months later, a further day does not take them back.
  const over = { startedOn: inDays(-94), completedAt: new Date().toISOString() };
  // A run of 28 days begun 94 days ago ended 67 days ago. It must keep its completion when day 28
  // is written and released.
  Object.assign(runs.get(personId('arjun'))!, over);
  await write(28);
  await calls.creator(`PATCH ${one}`, { release: true });
  expect((await calls.member(`GET ${one}`)).myProgress).toMatchObject(over);
  // The same cut that brought an alert earlier stays silent for someone who has stopped.
  await calls.member(`POST ${one}/stop`);
  await calls.creator(`PATCH ${one}`, { days: 7 });
  expect(heard('arjun')).toEqual([]);
});

test('days that are written but never put out go out on the first morning on which a member has come to them', async () => {
  const { world } = platform.service;
  const { id } = await calls.creator(`POST ${R}/programs`, { title: 'Light month', kind: 'meal', days: 28 });
  const one = `${R}/programs/${id}`;
  const write = (day: number) => calls.creator(`PUT ${one}/days/${day}`, { items: [{ title: 'Poha' }] });
  await write(7);
  await calls.creator(`PATCH ${one}`, { release: true });
  await calls.member(`POST ${one}/start`, {});
  const program = programsOf(communityBy(world, demoId('community riverside'))).find(
    (each) => each.id === id,
  )!;
  // Written after the release, so releasedTo still stands at 7 and day 10 waits.
  await write(10);
  jest.useFakeTimers({ now: Date.now(), doNotFake: ['nextTick', 'setImmediate'] });
  // Moves the clock on from where the last call left it, so the days add up, then runs the tasks.
  // It returns the last day that is out.
  const outTo = (daysLater: number) => {
    jest.setSystemTime(Date.now() + daysLater * 86_400_000);
    runTasks(world);
    return program.releasedTo;
  };
  // Eight days on, the member is on day 9, which is empty. Day 10 is written, but nobody has come
  // to it.
  expect(outTo(8)).toBe(7);
  // Its coach may be in the middle of writing.
  program.dayList[8]!.items = program.dayList[9]!.items;
  // Day 9 now has items, but a second look on the same day leaves things as they are. On the next
  // morning the member reaches day 10, and everything up to it goes out.
  expect([outTo(0), outTo(1)]).toEqual([7, 10]);

  // The last meals are missing, too, however few they are.
  program.dayList[25]!.items = program.dayList[9]!.items;
  // Days 27 and 28 have no items. After 9 + 15 = 24 days the member is on day 25, and the coach is
  // alerted about that gap of two days.
  program.releasedTo = 26;
  notificationsOf(world).set(personId('meera'), []);
  outTo(15);
  const alerts = notificationsOf(world).get(personId('meera'))!;
  expect(alerts.filter(({ link }) => link?.endsWith(id))).toMatchObject([{ type: 'program.unwritten' }]);
  jest.useRealTimers();
});

// Each row gives the days written after the release and those that must then show as to come. Of
// 14 days, six empty ones at the end count as unwritten, while the two left after day 12 count as
// rest.
test.each([
  ['are still to be written, and no rest', [8], [9, 10, 11, 12, 13, 14]],
  ['are a weekend of rest', [8, 9, 10, 11, 12], []],
])('days behind those that went out by themselves %s', async (_, written, toCome) => {
  const { world } = platform.service;
  const { id } = await calls.creator(`POST ${R}/programs`, { title: 'Strong', kind: 'workout', days: 14 });
  const one = `${R}/programs/${id}`;
  const write = (day: number) => calls.creator(`PUT ${one}/days/${day}`, { items: [{ title: 'Squats' }] });
  await write(7);
  await calls.creator(`PATCH ${one}`, { release: true });
  await calls.member(`POST ${one}/start`, {});
  for (const day of written) await write(day);
  const { runs } = programsOf(communityBy(world, demoId('community riverside'))).find(
    (each) => each.id === id,
  )!;
  // Today is day 7, the last one released, so on the next day the member comes to day 8, and what
  // has been written goes out without the coach.
  runs.get(personId('arjun'))!.startedOn = inDays(-6);
  notificationsOf(world).set(personId('meera'), []);
  // The platform looks once a day, and may have looked today.
  jest.useFakeTimers({ now: Date.now() + 86_400_000, doNotFake: ['nextTick', 'setImmediate'] });
  runTasks(world);
  jest.useRealTimers();
  const { dayList } = await calls.member(`GET ${one}`);
  expect(dayList.flatMap((day: ProgramDay) => (day.toCome ? day.day : []))).toEqual(toCome);
  // A second look, now by today's clock. An expected array must match in length, so this also
  // shows that the coach has one alert at most, and none in the weekend case.
  runTasks(world);
  const alerts = notificationsOf(world).get(personId('meera'))!;
  const asked = toCome.length > 0 ? [{ type: 'program.unwritten' }] : [];
  expect(alerts.filter(({ link }) => link?.endsWith(id))).toMatchObject(asked);
});

test('whoever has paid gets missing days up to 30 days late, and hears of an earlier end also before they begin', async () => {
  const { world } = platform.service;
  const riverside = communityBy(world, demoId('community riverside'));
  const body = { title: 'Late weeks', kind: 'workout', days: 28, sellPricePaise: 99_900 };
  const { id, productId } = await calls.creator(`POST ${R}/programs`, body);
  const one = `${R}/programs/${id}`;
  const write = (day: number) => calls.creator(`PUT ${one}/days/${day}`, { items: [{ title: 'Run' }] });
  await write(21);
  await calls.creator(`PATCH ${one}`, { release: true });
  const { runs } = programsOf(riverside).find((program) => program.id === id)!;
  const over = new Date().toISOString();
  // The run is marked complete from the start, so that a release that reopens it can be told from
  // one that leaves it alone.
  const runFrom = (daysAgo: number, wasFree = false): StoredRun => ({
    startedOn: inDays(-daysAgo),
    completedAt: over,
    stoppedAt: null,
    ticks: new Set(),
    wasFree,
  });
  const [neha, arjun, lakshmi, dev, imran] = (['neha', 'arjun', 'lakshmi', 'dev', 'imran'] as const).map(
    personId,
  );
  // Of 28 days, neha's last was yesterday and dev's is today. Arjun's was 31 days ago, one too
  // many, and lakshmi began for free. Imran gets no run at all: paid, but not begun.
  runs.set(neha!, runFrom(28));
  runs.set(arjun!, runFrom(58));
  runs.set(lakshmi!, runFrom(28, true));
  runs.set(dev!, runFrom(27));
  // Two people are recorded as buying twice, and must still get each alert once.
  for (const who of [neha, neha, arjun, dev, imran, imran]) recordSale(riverside, productId, who!);
  // Reads without emptying the lists, so the texts add up over the test. No tasks are run either:
  // these alerts come from the coach's PATCH itself.
  const heard = () =>
    [neha, arjun, lakshmi, dev, imran].map((who) =>
      (notificationsOf(world).get(who!) ?? []).flatMap((alert) =>
        alert.link?.endsWith(id) ? alert.body : [],
      ),
    );
  await write(28);
  await calls.creator(`PATCH ${one}`, { release: true });
  // A change of title after the release must not send the alert a second time.
  await calls.creator(`PATCH ${one}`, { title: 'Late days' });
  expect(heard()).toEqual([['The missing days are there'], [], [], [], []]);
  // Both neha and dev are reopened, but dev hears nothing: day 28 is today for him and so not
  // late.
  expect([neha, arjun, lakshmi, dev].map((who) => runs.get(who!)!.completedAt)).toEqual([
    null,
    over,
    over,
    null,
  ]);

  // Now just neha has a run, and its 28 days are behind her, so the cut does not concern her. The
  // other buyers have not begun and must hear of it.
  runs.clear();
  runs.set(neha!, runFrom(28));
  await calls.creator(`PATCH ${one}`, { days: 7 });
  const shorter = 'It now has 7 days instead of 28. Ask the creator about the rest';
  expect(heard()).toEqual([['The missing days are there'], [shorter], [], [shorter], [shorter]]);

  // Cut once more and put right in two steps: one alert when all days are back, and none for simply growing.
  for (const days of [5, 14, 28, 35]) await calls.creator(`PATCH ${one}`, { days });
  // Leaves out neha, whose list is not looked at again.
  const [, ...buyers] = heard();
  const shortest = 'It now has 5 days instead of 7. Ask the creator about the rest';
  // From 7 to 5 brings an alert and 5 to 14 none; reaching 28 brings the all-clear, and growing on
  // to 35 again none.
  const all = [shorter, shortest, 'It has 28 days again'];
  // Both sides are sorted because the test is about which alerts came, not about their order in
  // the list.
  expect(buyers.map((alerts) => alerts.toSorted())).toEqual(
    [all, [], all, all].map((each) => each.toSorted()),
  );
});
