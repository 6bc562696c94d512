/** @jest-environment node */
import type { Event } from '@/contract/event';
import type { PublicCommunityPage } from '@/contract/join';
import { signInOf } from '@/scripts/lib/people';

import { demoId } from '../frame/ids';
import { inDays } from '../frame/indiaDays';
import { demoProductId } from '../market/demoProductList';
import { type RunningService, startService } from '../startService';
import { communityBy } from '../world/access';

type Who = 'creator' | 'member' | 'newcomer';

/**
 * One service runs for all the tests here, so what a test writes into it is still there for the
 * next one.
 */
let platform: RunningService;
const tokens = new Map<Who, string>();

beforeAll(async () => {
  platform = await startService();
  // The sign-ins go one after the other because a Map keeps its order of insertion: creator,
  // member, newcomer is the order in which the access table below compares its statuses.
  for (const who of ['creator', 'member', 'newcomer'] as const) {
    const login = {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(signInOf(who)),
    };
    tokens.set(who, (await (await fetch(`${platform.url}/v1/auth/login`, login)).json()).accessToken);
  }
});
afterAll(() => platform.stop());

/**
 * Gives back the bare response, so that a refusal can be told by its status, while read goes
 * straight to the JSON and does not look at the status.
 */
const call = (who: Who, path: string, method = 'GET') =>
  fetch(platform.url + path, { method, headers: { authorization: `Bearer ${tokens.get(who)}` } });
const read = async (who: Who, path: string) => (await call(who, path)).json();

const C = `/v1/communities/${demoId('community riverside')}`;
const event = (key: string) => `/events/${demoId(`event riverside ${key}`)}`;
const product = (key: string) => `/market/products/${demoProductId('riverside', key)}`;

// Each row has a path below the community, the status for its creator and the status for a member.
// The newcomer has no column because that answer is 403 throughout, even where the creator gets
// 404. The medal shows that a product can be gone from its own address, 404, and still answer at
// its retired one, 200.
test.each<readonly [string, number, number]>([
  ...['/events', '/bookings', '/market', '/market/gifts/options', '/work-menu', '/made-to-order'].map(
    (path) => [path, 200, 200] as const,
  ),
  ...[
    '/events/manage',
    `${event('night-run')}/dashboard`,
    '/bookings/setup',
    '/bookings/list',
    '/market/manage/products',
    '/market/manage/coupons',
    '/market/manage/orders?tab=new',
    '/work-styles',
    '/work-requests?lane=new',
    event('squad-track'),
    product('singlet'),
  ].map((path) => [path, 200, 403] as const),
  [event('half'), 200, 404],
  [product('medal'), 404, 404],
  [`${product('medal')}/retired`, 200, 200],
  [`${product('socks')}/retired`, 404, 404],
])('%s answers the creator with %d, a member with %d, and no outsider', async (path, creator, member) => {
  const answers = await Promise.all([...tokens.keys()].map((who) => call(who, C + path)));
  expect(answers.map(({ status }) => status)).toEqual([creator, member, 403]);
});

test('seats, states and prices follow from the tickets and the clock', async () => {
  const race: Event = await read('member', C + event('river-10k'));
  expect(race).toMatchObject({
    seatsLeft: 8,
    fromPricePaise: 59_900,
    bookedPaise: 0,
    myTicket: { tierName: 'Early bird' },
  });
  expect(race.tiers.map(({ state }) => state)).toEqual(['sold_out', 'on_sale', 'not_started']);
  // Null here means that no number of seats is told, not that none is left: the tier is on sale
  // all the same.
  expect(await read('member', C + event('long-run'))).toMatchObject({
    tiers: [{ seatsLeft: null, state: 'on_sale' }],
  });
  expect(await read('member', C + event('knees'))).toMatchObject({ status: 'completed', canRate: true });
});

test('whoever thinks of joining a community reads which of its events, classes and groups are full', async () => {
  const group = communityBy(platform.service.world, demoId('community chalk')).groups.find(
    ({ access }) => access.listedOnProfile,
  )!;
  // Written straight into the world of the running service, so the next request sees it. A cap of
  // one makes the group full as soon as somebody is in it.
  group.memberCap = 1;
  const full = async (handle: string) => {
    const page: PublicCommunityPage = await read('newcomer', `/v1/communities/handle/${handle}`);
    // Only the titles of what is full are kept: events first, then classes, then groups, which is
    // the order of the expected lists. A page that has no classes adds nothing.
    return [
      ...page.events.flatMap(({ title, soldOut }) => (soldOut ? title : [])),
      ...(page.classes ?? []).flatMap(({ title, isFull }) => (isFull ? title : [])),
      ...page.groups.flatMap(({ name, isFull }) => (isFull ? name : [])),
    ];
  };
  expect(await full('riverside')).toEqual(['Lamp-lit night run', 'An hour on the stadium track']);
  expect(await full('chalk')).toEqual(['Saturday puzzles for children', group.name]);
  const { subtitle } = await read('newcomer', `/v1/public/items/group/${group.id}`);
  expect(subtitle).toMatch(/^All places are taken/);
  // The cap goes again, since the tests after this one ask the same service.
  group.memberCap = null;
});

test('links to meetings reach only those who have paid', async () => {
  const ledger = `/v1/communities/${demoId('community ledger')}`;
  const payslip = demoId('event ledger payslip');
  const paths = [
    `${ledger}/events`,
    `${ledger}/bookings`,
    `/v1/events/${payslip}/calendar.ics`,
    '/v1/me/bookings',
  ];
  // The whole body is searched as text, so a link is found in whatever field or calendar line it
  // stands.
  for (const path of paths)
    expect(await (await call('member', path)).text()).not.toContain('meet.example.com');
  // The same member does get a link for this event, so the checks above do not pass merely because
  // no link is ever sent.
  expect((await read('member', C + event('knees'))).meetingUrl).toContain('meet.example.com');
  // A calendar that is filled in advance leads to where the link will be.
  expect(await (await call('member', paths[2]!)).text()).toContain(`/events/${payslip}`);
  const run = demoId('event riverside long-run');
  // Its address may be corrected later, in the calendar as little as on paper.
  expect(await (await call('member', `/v1/events/${run}/calendar.ics`)).text()).toMatch(
    new RegExp(`LOCATION:(?!http).+\\r\\nURL:http.+/events/${run}\\r`),
  );
  const others = demoId('booking riverside neha form');
  expect((await call('member', `/v1/bookings/${others}/calendar.ics`)).status).toBe(404);
});

test('a booked or held time is not offered', async () => {
  const slotsOn = (days: number) =>
    read('member', `${C}/bookings/slots?typeId=${demoId('session riverside form')}&date=${inDays(days)}`);
  // Three days in a row are asked for: the first offers three slots, the two after it one fewer
  // each.
  const answers = await Promise.all([2, 3, 4].map(slotsOn));
  expect(answers.map(({ slots }) => slots.length)).toEqual([3, 2, 2]);
});

test('a reminder is kept once, for one person, and only of something that exists', async () => {
  const path = `/v1/me/reminders/event/${demoId('event riverside long-run')}`;
  // Both requests are under way together, so a second entry for the same event would show in the
  // count of 1 below. The unknown event after them must leave no entry, either.
  await Promise.all([call('member', path, 'PUT'), call('member', path, 'PUT')]);
  expect((await call('member', '/v1/me/reminders/event/gone', 'PUT')).status).toBe(404);
  const count = async (who: Who) => (await read(who, '/v1/me/reminders')).requests.length;
  expect([await count('member'), await count('creator')]).toEqual([1, 0]);
  await call('member', path, 'DELETE');
  expect(await count('member')).toBe(0);
});
