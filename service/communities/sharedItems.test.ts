/** @jest-environment node */
import { callerAs } from '@/scripts/lib/callerAs';

import type { JobAlert } from '@/contract/alertPosts';
import { challengesOf, isUnderWay } from '../challenges/storedChallenges';
import { demoId } from '../frame/ids';
import { hasCome } from '../frame/indiaDays';
import { giveawaysOf } from '../giveaways/storedGiveaways';
import { hasEnded } from '../batches/months';
import { batchesOf } from '../batches/storedBatches';
import { eventsOf, isClosed, listedEvents } from '../events/storedEvents';
import { titleSlug } from '../courses/courseLink';
import { publishedCourses } from '../courses/storedCourses';
import { admit } from '../courses/students';
import { forgetSale, recordSale } from '../money/bought';
import { programsOf } from '../programs/storedPrograms';
import { demoProductId } from '../market/demoProductList';
import { productsOf } from '../market/storedProducts';
import { type RunningService, startService } from '../startService';
import { seriesOf } from '../tests/storedTests';
import { tournamentsOf } from '../tournaments/storedTournaments';
import { liveSessionsOf } from '../video/storedLive';
import { reelsOf } from '../video/storedReels';
import { communityBy, membershipOf } from '../world/access';
import { publishedPosts } from '../world/posts';

let platform: RunningService;
beforeAll(async () => void (platform = await startService({ port: 0 })));
afterAll(() => platform.stop());

const riverside = () => communityBy(platform.service.world, demoId('community riverside'));
const open = async (slug: string, id: string, headers = {}) =>
  (await fetch(`${platform.url}/v1/public/items/${slug}/${id}`, { headers })).json();

test('friends without an account open the links of a course and of a planned session', async () => {
  const [course] = publishedCourses(riverside());
  course!.title = 'Café: ready for your first 5K?';
  // As the app writes it.
  const slug = 'cafe-ready-for-your-first-5k';
  expect(await open('course', slug)).toMatchObject({ title: course!.title, cardKindLabel: 'Course' });
  expect(await open('course', slug, { 'accept-language': 'hi' })).toMatchObject({ cardKindLabel: 'कोर्स' });
  const { id, scheduledAt } = liveSessionsOf(riverside()).find(({ title }) => title.startsWith('Evening'))!;
  expect(await open('live', id)).toMatchObject({
    title: 'Evening stretch, together',
    startsAt: scheduledAt,
  });
});

test('each link opens its own course, also under an earlier title and from where it is shown as well', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const chalk = demoId('community chalk');
  const path = `/v1/communities/${chalk}/courses`;
  const make = async (title: string) => {
    const { id } = await creator(`POST ${path}`, { title });
    await creator(`PATCH ${path}/${id}`, { status: 'published' });
    return id as string;
  };
  const found = async (link: string, handle = 'chalk') =>
    (await open('course', `${link}?handle=${handle}`)).title;
  const maths = await make('Class 10 गणित');
  expect(await found('class-10')).toBe('Class 10 गणित');
  await make('Class 10 विज्ञान');
  expect([await found('class-10'), await found(maths)]).toEqual([undefined, 'Class 10 गणित']);

  const algebra = `${path}/${demoId('course chalk algebra')}`;
  await creator(`PATCH ${algebra}`, { title: 'Algebra, calmly' });
  await creator(`PUT ${algebra}/communities`, { communityIds: [demoId('community riverside')] });
  for (const handle of ['chalk', 'riverside'])
    for (const link of ['algebra-calmly', 'algebra-without-fear'])
      expect(await found(link, handle)).toBe('Algebra, calmly');
});

test('the posts of a channel are told outside only while everybody may join it', async () => {
  const channel = riverside().groups.find(({ type }) => type === 'broadcast')!;
  const [post] = publishedPosts(channel);
  const isTold = async () => (await open('post', post!.id)).title !== channel.name;
  expect(await isTold()).toBe(true);
  channel.joinMode = 'invite';
  expect(await isTold()).toBe(false);
});

test('a reel for some groups is told to their members alone', async () => {
  const reel = reelsOf(riverside())[0]!;
  const group = riverside().groups.find(({ joinMode }) => joinMode === 'payment')!;
  Object.assign(reel, { audience: 'groups', groupIds: [group.id] });
  const path = `GET /v1/me/items/reel/${reel.id}`;
  const untold = { title: riverside().name, imageKey: null };
  expect(await open('reel', reel.id)).toMatchObject(untold);
  expect(await (await callerAs(platform.url, 'newcomer'))(path)).toMatchObject(untold);
  const told = { title: 'Three minutes of warm-up', imageKey: reel.posterKey };
  expect(await (await callerAs(platform.url, 'creator'))(path)).toMatchObject(told);
  reel.audience = 'members';
  expect(await open('reel', reel.id)).toMatchObject(told);
});

test('whoever may not see a product of paid members reads its name, and for whom it is', async () => {
  const product = productsOf(riverside()).find(({ visibility }) => visibility === 'paid_members')!;
  const seen = await open('product', product.id);
  expect(seen).toMatchObject({ title: product.name, subtitle: 'This is for paid members' });
  expect([seen.imageKey, seen.pricePaise, seen.priceLabel]).toEqual([null, null, null]);
  const creator = await callerAs(platform.url, 'creator');
  expect(await creator(`GET /v1/me/items/product/${product.id}`)).toMatchObject({
    pricePaise: product.pricePaise,
  });
});

test('an event of one group is told to those who may open it', async () => {
  const path = `GET /v1/me/items/event/${demoId('event riverside squad-track')}`;
  expect(await (await callerAs(platform.url, 'creator'))(path)).toMatchObject({
    title: 'Squad track session',
    forAll: false,
  });
  const newcomer = await callerAs(platform.url, 'newcomer');
  const seen = await newcomer(path);
  expect(seen).toMatchObject({ title: 'Squad track session', subtitle: 'This is for one group only' });
  expect([seen.startsAt, seen.city, seen.pricePaise, seen.imageKey, seen.forAll]).toEqual([
    null,
    undefined,
    null,
    null,
    false,
  ]);
  const squad = riverside().groups.find(({ id }) => id === demoId('group riverside squad'))!;
  squad.access.listedOnProfile = false;
  expect((await newcomer(path)).code).toBe('item.not_found');
  squad.access.listedOnProfile = true;
  const event = eventsOf(riverside()).find(({ title }) => title === 'Squad track session')!;
  Object.assign(event, { status: 'cancelled' });
  expect(await newcomer(path)).toMatchObject({
    subtitle: 'This was called off',
    isOver: true,
    imageKey: null,
  });
  Object.assign(event, { status: 'published' });
});

test('a link to a cup tells when it is, and leads nobody to pay for one that takes no more squads', async () => {
  const respawn = communityBy(platform.service.world, demoId('community respawn'));
  const cup = tournamentsOf(respawn).find(({ status }) => status === 'open')!;
  const path = `GET /v1/me/items/tournament/${cup.id}`;
  const newcomer = await callerAs(platform.url, 'newcomer');
  const { maxSquads, squadSize } = cup;
  expect(await newcomer(path)).toMatchObject({
    startsAt: cup.startsAt,
    subtitle: null,
    community: { isFree: false },
  });
  cup.maxSquads = cup.squads.length;
  expect(await newcomer(path)).toMatchObject({ subtitle: 'All places are taken' });
  cup.squadSize = 1;
  expect((await newcomer(path)).code).toBe('item.not_found');
  Object.assign(cup, { maxSquads, squadSize });
  cup.status = 'completed';
  expect((await newcomer(path)).code).toBe('item.not_found');
  expect(await open('tournament', cup.id)).toMatchObject({ title: cup.title, startsAt: null });
  respawn.entry = 'open';
  expect(await newcomer(path)).toMatchObject({ title: cup.title });
});

test('the link of a sold-out event and of a full class says so', async () => {
  const event = listedEvents(riverside()).find(
    ({ hostGroupId, location, startsAt }) => !hostGroupId && location && !hasCome(startsAt),
  )!;
  const chalk = communityBy(platform.service.world, demoId('community chalk'));
  const batch = batchesOf(chalk).find((each) => !each.draft && !hasEnded(each))!;
  const told = async () => [
    (await open('event', event.id)).subtitle,
    (await open('batch', batch.id)).subtitle,
  ];
  const [place, next] = await told();
  const { tiers } = event;
  const { capacity } = batch;
  event.tiers = tiers.map((tier) => ({ ...tier, salesStartAt: null, salesEndAt: null, seats: 1 }));
  event.tickets.push(
    ...tiers.map(({ id }) => ({ ...event.tickets[0]!, status: 'confirmed', tierId: id }) as const),
  );
  batch.capacity = 0;
  expect(await told()).toEqual([`All places are taken. ${place}`, `All places are taken. ${next}`]);
  event.tickets.splice(-tiers.length);
  event.tiers = tiers;
  batch.capacity = capacity;
});

test('whoever has another clock reads that the next class goes by India’s', async () => {
  const chalk = communityBy(platform.service.world, demoId('community chalk'));
  const batch = batchesOf(chalk).find(
    ({ draft, classes }) => !draft && classes.some((each) => !hasCome(each.startsAt)),
  )!;
  const newcomer = await callerAs(platform.url, 'newcomer');
  const told = async () => (await newcomer(`GET /v1/public/items/batch/${batch.id}`)).subtitle;
  expect(await told()).toMatch(/^Next class [^(]+ [ap]m(\. |$)/);
  await newcomer('PUT /v1/me/push-device', { platform: 'android', token: 'x', tz: 'America/New_York' });
  expect(await told()).toMatch(/^Next class [^(]+ [ap]m \(India time\)/);
});

test.each(['giveaway', 'batch', 'challenge', 'event', 'live', 'course'])(
  'nobody is led to pay for a community because of the %s that is over; its members open it',
  async (slug) => {
    const home = communityBy(
      platform.service.world,
      demoId(`community ${slug === 'batch' ? 'chalk' : 'riverside'}`),
    );
    const { entry } = home;
    home.entry = 'payment';
    const giveaway = giveawaysOf(home).find(({ status }) => status === 'open');
    const batch = batchesOf(home).find((each) => !each.draft && !hasEnded(each));
    const challenge = challengesOf(home).find(isUnderWay);
    const event = listedEvents(home).find((each) => !each.hostGroupId && !isClosed(home, each));
    const live = liveSessionsOf(home).find(({ ref, status }) => !ref && status === 'scheduled');
    const course = publishedCourses(home).find(({ price }) => price);
    const { id } = { giveaway, batch, challenge, event, live, course }[slug]!;
    const { startsAt, endsAt } = event!;
    const codes = async () => {
      const path = `GET /v1/me/items/${slug}/${id}`;
      const [newcomer, creator] = [
        await callerAs(platform.url, 'newcomer'),
        await callerAs(platform.url, 'creator'),
      ];
      return [(await newcomer(path)).code, (await creator(path)).code];
    };
    expect(await codes()).toEqual([undefined, undefined]);
    expect((await open(slug, id)).isOver).toBeUndefined();
    if (slug === 'giveaway') giveaway!.endsAt = new Date().toISOString();
    if (slug === 'batch') Object.assign(batch!, { startsOn: '2020-01-01', weeks: 1, classes: [] });
    if (slug === 'challenge') challenge!.status = 'ended';
    if (slug === 'event') event!.startsAt = event!.endsAt = new Date().toISOString();
    if (slug === 'live') live!.status = 'ended';
    if (slug === 'course') course!.accessEndsAt = new Date().toISOString();
    expect(await codes()).toEqual(['item.not_found', undefined]);
    expect(await open(slug, id)).toMatchObject({
      subtitle: 'This is over',
      isOver: true,
      startsAt: null,
      priceLabel: null,
    });
    home.entry = entry;
    Object.assign(event!, { startsAt, endsAt });
    course!.accessEndsAt = null;
  },
);

test.each([
  ['whose month in a paid community is over', 'payment', 'left', 'buy', 'open'],
  ['who has left a community that asks its team', 'approval', 'left', 'ask', 'open'],
  ['who was banned', 'open', 'banned', 'none', 'none'],
] as const)(
  'somebody %s opens what they have paid for by its link',
  async (_, entry, status, before, seat) => {
    const home = riverside();
    const newcomer = await callerAs(platform.url, 'newcomer');
    const { id: me } = await newcomer('GET /v1/me');
    home.members.push({ ...membershipOf(home, home.creatorId)!, id: me, personId: me, status });
    home.entry = entry;
    const course = publishedCourses(home).find(({ price }) => price?.pricePaise)!;
    const program = programsOf(home).find(({ productId }) => productId)!;
    const event = listedEvents(home).find(
      (each) => !each.hostGroupId && each.tickets.length && !isClosed(home, each),
    )!;
    const live = liveSessionsOf(home).find((each) => !each.ref && each.status === 'scheduled')!;
    const ways = () =>
      Promise.all(
        Object.entries({ course, program, event, live }).map(
          async ([slug, { id }]) => (await newcomer(`GET /v1/me/items/${slug}/${id}`)).viewer.action,
        ),
      );
    expect(await ways()).toEqual([before, before, before, before]);
    admit(course, me, 'purchase');
    recordSale(home, program.productId!, me);
    event.tickets.push({ ...event.tickets[0]!, id: 'mine', personId: me, status: 'confirmed' });
    live.opensTo = (who) => who === me;
    expect(await ways()).toEqual(['open', 'open', seat, seat]);
    delete live.opensTo;
    course.students.delete(me);
    forgetSale(platform.service.world, home, program.productId!, me);
    event.tickets.pop();
    home.members.pop();
    home.entry = 'open';
  },
);

test('the link of a file leads whoever has left to the order with which they bought it', async () => {
  const member = await callerAs(platform.url, 'member');
  const home = riverside();
  const seat = membershipOf(home, (await member('GET /v1/me')).id)!;
  const link = `GET /v1/me/items/product/${demoProductId('riverside', 'race-pack')}`;
  const { appPath: inside } = await member(link);
  Object.assign(seat, { status: 'left' });
  home.entry = 'payment';
  const { viewer, appPath } = await member(link);
  Object.assign(seat, { status: 'active' });
  home.entry = 'open';
  const order = demoId('order riverside files');
  expect(inside).toMatch(/\/market\/products\//);
  expect([viewer.action, appPath]).toEqual(['open', `/community/${home.id}/market/orders/${order}`]);
});

test('what is no longer sold opens by its link to those alone who have it', async () => {
  const [member, newcomer] = [
    await callerAs(platform.url, 'member'),
    await callerAs(platform.url, 'newcomer'),
  ];
  const chalk = communityBy(platform.service.world, demoId('community chalk'));
  const { id: me } = await member('GET /v1/me');
  const course = publishedCourses(riverside()).find(({ students }) => students.has(me))!;
  const series = productsOf(chalk).find(({ id }) => id === seriesOf(chalk)[0]!.productId)!;
  recordSale(chalk, series.id, me);
  const batch = batchesOf(chalk).find(({ places }) => places.some(({ personId }) => personId === me))!;
  course.status = 'draft';
  series.status = 'archived';
  batch.draft = true;
  const courseLinks = [course.id, titleSlug(course.title)].map((name) => `course/${name}`);
  for (const link of [...courseLinks, `tests/${series.id}`, `batch/${batch.id}`]) {
    expect(await member(`GET /v1/me/items/${link}`)).toMatchObject({ viewer: { action: 'open' } });
    expect((await newcomer(`GET /v1/me/items/${link}`)).code).toBe('item.not_found');
  }
  course.status = 'published';
  series.status = 'active';
  batch.draft = false;
  forgetSale(platform.service.world, chalk, series.id, me);
});

test('the link of an event that was called off says so', async () => {
  const event = listedEvents(riverside()).find((each) => !each.hostGroupId)!;
  const { status } = event;
  event.status = 'cancelled';
  const shown = await open('event', event.id);
  event.status = status;
  expect(shown).toMatchObject({ title: event.title, subtitle: 'This was called off', isOver: true });
});

test('the link of an online event says that people can come from anywhere', async () => {
  const id = demoId('event tadka jalebi');
  expect(await open('event', id)).toMatchObject({ subtitle: 'Online' });
  expect(await open('event', id, { 'accept-language': 'hi' })).toMatchObject({ subtitle: 'ऑनलाइन' });
});

test('a link to a job says what it offers and until when, or that it is closed', async () => {
  const { groups } = communityBy(platform.service.world, demoId('community firstoffer'));
  const [openings] = groups;
  const job = (company: string) =>
    publishedPosts(openings!).find(({ payload }) => (payload?.jobAlert as JobAlert)?.company === company)!;
  const analyst = await open('job', job('Kaveri Research').id);
  expect(analyst).toMatchObject({ cardKindLabel: 'Job' });
  expect(analyst.subtitle).toMatch(/^Bengaluru · ₹5 to 6 lakh a year · Apply by \w{3}, \d+ \w+$/);
  expect(analyst.isOver).toBeUndefined();
  const closed = job('Sahyadri Bank').id;
  expect(await open('job', closed)).toMatchObject({ subtitle: 'This job is closed', isOver: true });
  openings!.joinMode = 'invite';
  const untold = await open('job', closed);
  expect(untold).toMatchObject({ cardKindLabel: 'Post', subtitle: openings!.name });
  expect(untold.isOver).toBeUndefined();
});

test('of several prices, a link names the lowest as such', async () => {
  const event = eventsOf(riverside()).find(({ id }) => id === demoId('event riverside long-run'))!;
  const [tier] = event.tiers;
  const label = async (...prices: number[]) => {
    event.tiers = prices.map((pricePaise, at) => ({
      ...tier!,
      id: `t${at}`,
      pricePaise,
      pricePaiseNow: pricePaise,
    }));
    return (await open('event', event.id)).priceLabel;
  };
  expect([await label(250_000, 300_000), await label(250_000, 250_000), await label()]).toEqual([
    'From ₹2,500',
    '₹2,500',
    null,
  ]);
});

test('a community that its creator hides is found by its members alone', async () => {
  riverside().listedInSearch = false;
  const found = async (who: 'creator' | 'member' | 'newcomer') => {
    const ask = await callerAs(platform.url, who);
    const { results } = await ask('GET /v1/public/search?q=riverside');
    const { total } = await ask('GET /v1/whats-on?q=riverside');
    const { communities } = await ask('GET /v1/creators/meera/profile');
    return [results.length, total > 0, communities.some(({ id }: { id: string }) => id === riverside().id)];
  };
  expect(await found('newcomer')).toEqual([0, false, false]);
  expect(await found('member')).toEqual([0, true, true]);
  // Her own page shows her what strangers see.
  expect(await found('creator')).toEqual([0, true, false]);
});

test('the link of a product says that it has sold out, also of a bundle with a part that has', async () => {
  const goods = productsOf(riverside());
  const part = goods.find(({ kind, stock, status }) => kind === 'physical' && stock && status === 'active')!;
  const items = [{ productId: part.id, name: part.name, kind: 'physical' as const, months: null }];
  const bundle = { ...part, id: 'box', name: 'Box', description: 'For two', stock: null, bundle: { items } };
  goods.push(bundle);
  const told = async () => (await open('product', bundle.id)).subtitle;
  const { stock } = part;
  expect(await told()).toBe('For two');
  part.stock = 0;
  expect(await told()).toBe('Sold out. For two');
  part.stock = stock;
  goods.pop();
});
