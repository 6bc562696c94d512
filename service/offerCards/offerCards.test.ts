/** @jest-environment node */
import { signInOf } from '@/scripts/lib/people';

import { demoId } from '../frame/ids';
import { demoProductId } from '../market/demoProductList';
import { soldProduct } from '../money/bought';
import { type RunningService, startService } from '../startService';
import { communityBy } from '../world/access';
import { personId } from '../world/people';

type Who = 'creator' | 'moderator' | 'member' | 'newcomer';

const club = `/v1/communities/${demoId('community riverside')}`;
const hills = demoId('course riverside hills');
const half = demoId('course riverside half-marathon');

let platform: RunningService;
const tokens = new Map<Who, string>();

/**
 * Without a method, a body makes it a POST and no body a GET. The authorization header is left out
 * as long as a person has no token, which lets the login itself go through this helper.
 */
async function call(who: Who, path: string, body?: object, method = body ? 'POST' : 'GET') {
  const answer = await fetch(platform.url + path, {
    method,
    headers: {
      ...(tokens.has(who) && { authorization: `Bearer ${tokens.get(who)}` }),
      'content-type': 'application/json',
    },
    body: JSON.stringify(body),
  });
  return { code: answer.status, body: await answer.json() };
}

/**
 * Each offer sends the couponCode RUN10. With a discount the stored post carries another code, so
 * tests read it from the answer.
 */
const post = (who: Who, kind: string, id: string, discount?: object) =>
  call(who, `${club}/groups/${demoId('group riverside stall')}/messages`, {
    kind: 'offer',
    payload: { offer: { kind, id }, discount, couponCode: 'RUN10' },
    attachments: [],
  });

beforeAll(async () => {
  platform = await startService();
  for (const who of ['creator', 'moderator', 'member', 'newcomer'] as const)
    tokens.set(who, (await call(who, '/v1/auth/login', signInOf(who))).body.accessToken);
});
afterAll(() => platform.stop());

test('a discount becomes a coupon for its item alone, on the card and at the checkout', async () => {
  // Amounts are in paise, so 5000 takes 50 rupees off.
  const { payload } = (await post('creator', 'course', hills, { type: 'amount', value: 5000 })).body;
  expect(payload).toMatchObject({ title: 'Hills without tears', couponCode: expect.stringMatching(/^CHAT/) });
  const card = async (id: string) =>
    (await call('member', `${club}/offers/course/${id}?coupon=${payload.couponCode}`)).body;
  const checkout = (id: string) => call('member', `/v1/products/${id}/coupons/${payload.couponCode}`);

  // The course costs 29,900 paise, and 29,900 less 5,000 is 24,900.
  expect(await card(hills)).toMatchObject({ finalPaise: 24_900, coupon: { valid: true } });
  expect((await checkout(hills)).body.discountPaise).toBe(5000);
  // The coupon belongs to the other course. The card still answers, only without a final price,
  // while the checkout refuses the same code with 422.
  expect(await card(half)).toMatchObject({ finalPaise: null, coupon: { valid: false } });
  expect((await checkout(half)).code).toBe(422);
});

test('a post is called as its event is now, also in the chat list and among what was saved', async () => {
  const run = demoId('event riverside long-run');
  const { id } = (await post('creator', 'event', run)).body;
  await call('member', '/v1/me/saves', { kind: 'message', id });
  // The event is renamed after it was posted and saved, so a title copied at either moment would
  // fail the checks below.
  await call('creator', `${club}/events/${run}`, { title: 'Long run, 19 January' }, 'PATCH');
  const { items } = (await call('member', '/v1/me/saves')).body;
  expect(items.find((saved: { id: string }) => saved.id === id).title).toBe('Long run, 19 January');
  const { groups } = (await call('member', `${club}/groups`)).body;
  const stall = groups.find((group: { id: string }) => group.id === demoId('group riverside stall'));
  // The preview shows the post only while it is the group's latest message, so nothing else may be
  // posted there in between.
  expect(stall.lastMessagePreview).toBe('Long run, 19 January');
});

// Each row holds the end of the test's name, the arguments for post and the expected status. The
// amount of 29,900 is the full price of the course, so 0 would be left to pay.
test.each<[string, Parameters<typeof post>, number]>([
  ['by a member', ['member', 'course', hills], 403],
  ['of a draft', ['creator', 'course', demoId('course riverside winter')], 404],
  ['that leaves nothing to pay', ['creator', 'course', hills, { type: 'amount', value: 29_900 }], 422],
  [
    'whose discount is over',
    ['creator', 'course', hills, { type: 'percent', value: 5, validTill: '2020-01-01' }],
    422,
  ],
  [
    'with a discount by who may not sell',
    ['moderator', 'course', hills, { type: 'percent', value: 99 }],
    403,
  ],
  ['of work with a discount', ['creator', 'work', 'work', { type: 'percent', value: 5 }], 422],
])('an offer %s is refused', async (_, offer, code) => expect((await post(...offer)).code).toBe(code));

test('nothing is taken off a course that only comes with a plan', async () => {
  const chalk = `/v1/communities/${demoId('community chalk')}`;
  const payload = {
    offer: { kind: 'course', id: demoId('course chalk papers') },
    discount: { type: 'percent', value: 20 },
  };
  const offer = { kind: 'offer', payload, attachments: [] };
  // The post helper is bound to a group of the other community, so this request is written out.
  const posted = await call('creator', `${chalk}/groups/${demoId('group chalk doubts')}/messages`, offer);
  // The code in the body is compared too, since other refusals of an offer also answer 422.
  expect([posted.code, posted.body.code]).toEqual([422, 'offer.discount_too_big']);
});

// The second value is appended to the offers path, so it is either a query for the list or the
// path of one card. The list is for staff, which is why a member gets 403 there but 200 for a
// single card that is open to them.
test.each<[Who, string, number]>([
  ['member', '?kind=course', 403],
  ['newcomer', `/course/${hills}`, 403],
  ['member', `/event/${demoId('event riverside squad-track')}`, 403],
  ['member', '/work/work', 200],
])('the %s reads offers%s', async (who, path, code) => {
  expect((await call(who, `${club}/offers${path}`)).code).toBe(code);
});

test('a challenge is theirs who signed up for it, and over once its creator has ended it', async () => {
  const challenge = demoId('challenge riverside first-mile');
  // The status is read afresh after each step. The member is still signed up at the last one, so
  // ended has to win over owned.
  const statusNow = async () => (await call('member', `${club}/offers/challenge/${challenge}`)).body.status;
  expect(await statusNow()).toBe('available');
  await call('member', `${club}/challenges/${challenge}/signup`, {}, 'PUT');
  expect(await statusNow()).toBe('owned');
  await call('creator', `${club}/challenges/${challenge}`, { status: 'ended' }, 'PATCH');
  expect(await statusNow()).toBe('ended');
});

test('the discount of an offer rests while its post is archived', async () => {
  const { id, payload } = (await post('creator', 'course', hills, { type: 'percent', value: 50 })).body;
  const message = `${club}/groups/${demoId('group riverside stall')}/messages/${id}`;
  const codes = [];
  // An archive time of now archives the post, and null brings it back. The same code is therefore
  // refused first and accepted afterwards.
  for (const archiveAt of [new Date().toISOString(), null]) {
    await call('creator', message, { archiveAt }, 'PATCH');
    codes.push((await call('member', `/v1/products/${hills}/coupons/${payload.couponCode}`)).code);
  }
  expect(codes).toEqual([422, 200]);
});

test('a discount that was ended in the shop stays over, whatever becomes of its post', async () => {
  const { id, payload } = (await post('creator', 'course', hills, { type: 'percent', value: 50 })).body;
  const coupons = `${club}/market/manage/coupons`;
  // The post only tells the coupon's code, while the shop's route needs its id, so the id is
  // looked up in the shop's list.
  const { id: couponId } = (await call('creator', coupons)).body.coupons.find(
    ({ code }: { code: string }) => code === payload.couponCode,
  );
  await call('creator', `${coupons}/${couponId}`, { archived: true }, 'PATCH');
  const message = `${club}/groups/${demoId('group riverside stall')}/messages/${id}`;
  // Bringing a post back is what revives its discount in the test above. Here the coupon itself
  // was archived, and it must stay refused after the same two steps.
  for (const archiveAt of [new Date().toISOString(), null])
    await call('creator', message, { archiveAt }, 'PATCH');
  expect((await call('member', `/v1/products/${hills}/coupons/${payload.couponCode}`)).code).toBe(422);
});

test('a bundle that has left the shop stays theirs who have bought it, also once its days in a group are over', async () => {
  const items = [{ productId: demoProductId('riverside', 'stretch') }];
  const told = { kind: 'digital', name: 'Winter', pricePaise: 90_000, status: 'active', bundle: { items } };
  const { id } = (await call('creator', `${club}/market/manage/products`, told)).body;
  const home = communityBy(platform.service.world, demoId('community riverside'));
  // The days in the group ended long ago, while the purchase that opened them still stands.
  const over = { personId: personId('arjun'), groupId: home.groups[0]!.id, days: 30, until: '2020-02-01' };
  const buyer = { personId: over.personId, boughtAt: '2020-01-01', opened: [over] };
  // The purchase is written straight into the world, not made through the checkout, so that it can
  // lie in the past.
  soldProduct(home, id).buyers.push(buyer);
  const found = async () => [
    (await call('member', `${club}/offers/product/${id}`)).body.status,
    (await call('member', `/v1/me/items/product/${id}`)).code,
  ];
  // While the bundle is on sale, a buyer whose days are over sees it as available again. Once it
  // is archived the same purchase reads as owned. The item itself answers 200 both times.
  expect(await found()).toEqual(['available', 200]);
  await call('creator', `${club}/market/manage/products/${id}`, { status: 'archived' }, 'PATCH');
  expect(await found()).toEqual(['owned', 200]);
});

// The last value is the status that the newcomer, who has not bought the file, gets from its link.
test.each([
  ['has left the shop', { status: 'archived' }, 404],
  ['is only for paying members by now', { visibility: 'paid_members' }, 200],
])('a file that %s stays theirs who have bought it, on its card and by its link', async (_, change, code) => {
  const id = demoProductId('riverside', 'stretch');
  const product = `${club}/market/manage/products/${id}`;
  await call('creator', product, change, 'PATCH');
  const found = async (who: Who) => [
    (await call(who, `${club}/offers/product/${id}`)).body.status,
    (await call(who, `/v1/me/items/product/${id}`)).code,
  ];
  // The newcomer's card is refused in both rows, and a refusal has no status in its body, hence
  // undefined. The buyer's answers are the same whatever changed.
  expect([await found('member'), await found('newcomer')]).toEqual([
    ['owned', 200],
    [undefined, code],
  ]);
  // Both rows use the same product and each changes a different field, so both fields are put back
  // for what runs next.
  await call('creator', product, { status: 'active', visibility: 'everyone' }, 'PATCH');
});
