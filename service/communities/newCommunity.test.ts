/** @jest-environment node */
import { callerAs } from '@/scripts/lib/callerAs';

import { productsOf } from '../market/storedProducts';
import { earnCredits } from '../money/earnCredits';
import { makeOrder } from '../money/makeOrder';
import { settleOrder } from '../money/settleOrder';
import { type RunningService, startService } from '../startService';
import { decide } from '../verification/verification';
import { communityBy, personBy } from '../world/access';
import { personId } from '../world/people';
import { joinCommunity } from './join';

/**
 * One service runs for these tests and keeps its world between them. The first test takes the
 * world as started; the later ones call reset() first, since they open a community with the same
 * handle again.
 */
let platform: RunningService;
beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());

/**
 * Shared by the tests below, which spread it when they need another handle or no trial. With
 * skipGroups empty, no starter group is left out.
 */
const body = {
  name: 'Sunday Sketchers',
  handle: 'sundaysketchers',
  niche: 'arts_crafts',
  theme: 'pink',
  starterKit: { language: 'en', skipGroups: [], groupPrices: [] },
  welcomePost: 'Show us your last piece',
  startProTrial: true,
};

test('a community opens with its first post, and its creator on the trial', async () => {
  const newcomer = await callerAs(platform.url, 'newcomer');
  const { id } = await newcomer('POST /v1/communities', body);
  const { groups } = platform.service.world.communities.find((one) => one.id === id)!;
  // The messages of all groups are gathered, so this also fails if the post lands in two groups or
  // a starter group brings a message of its own.
  expect(groups.flatMap(({ messages }) => messages.map(({ body: words }) => words))).toEqual([
    'Show us your last piece',
  ]);
  expect(await newcomer('GET /v1/me/plan')).toMatchObject({ plan: 'pro', status: 'trial' });
});

test('without the trial the first community brings a word about the plan, until it was dismissed', async () => {
  platform.service.reset();
  const newcomer = await callerAs(platform.url, 'newcomer');
  await newcomer('POST /v1/communities', { ...body, startProTrial: false });
  expect(await newcomer('GET /v1/me/plan')).toMatchObject({ showWelcome: true, showSaving: false });
  await newcomer('POST /v1/me/plan/dismiss', { notice: 'welcome' });
  // A second community in the same world needs another handle. Its creator already has one, so the
  // route leaves showWelcome alone and the dismissal stands.
  await newcomer('POST /v1/communities', { ...body, handle: 'mondaysketchers', startProTrial: false });
  expect(await newcomer('GET /v1/me/plan')).toMatchObject({ showWelcome: false });
});

test('nobody is promised credits for friends before there are earnings to pay them from', async () => {
  platform.service.reset();
  const newcomer = await callerAs(platform.url, 'newcomer');
  const { id } = await newcomer('POST /v1/communities', body);
  const program = {
    groupId: null,
    enabled: true,
    joinRewardCredits: 10,
    purchaseRewardCredits: 0,
    refereeCredits: 5,
    qualifyAfterDays: 7,
    capPerReferrer: null,
    endsAt: null,
  };
  // Sent twice with the same program: refused while the community has earned nothing, accepted
  // after the tip of 50 credits.
  const put = () => newcomer(`PUT /v1/communities/${id}/referrals/program`, program);
  expect((await put()).code).toBe('referral.nothing_earned');
  expect((await newcomer(`GET /v1/communities/${id}`)).referralReward).toBeNull();
  const { world } = platform.service;
  earnCredits(world, { communityId: id, payerId: personId('arjun'), credits: 50, kind: 'tip' });
  expect(await put()).toMatchObject({ enabled: true });
});

// The last row sends no choice at all, which counts as on: only an explicit false turns paid
// questions off.
test.each([
  [{ ask: false }, false],
  [{ ask: true }, true],
  [{}, true],
])('paid questions are on unless its creator leaves them off: %j', async (placeShown, priorityEnabled) => {
  platform.service.reset();
  const newcomer = await callerAs(platform.url, 'newcomer');
  const { id } = await newcomer('POST /v1/communities', body);
  await newcomer(`PATCH /v1/communities/${id}`, { placeShown });
  expect(await newcomer(`GET /v1/communities/${id}/inbox/settings`)).toMatchObject({ priorityEnabled });
});

test('whoever sends the first link to hundreds still finds the other news among their alerts', async () => {
  platform.service.reset();
  const newcomer = await callerAs(platform.url, 'newcomer');
  const { id } = await newcomer('POST /v1/communities', body);
  const notes = { kind: 'digital', name: 'Exam notes', pricePaise: 0, status: 'active' };
  const { id: productId } = await newcomer(`POST /v1/communities/${id}/market/manage/products`, notes);
  const { world } = platform.service;
  // The product was made free through the route, then its stored price is set directly. 9900 paise
  // is the ₹99 that the alerts below name.
  Object.assign(productsOf(communityBy(world, id))[0]!, { pricePaise: 9900, file: {} });
  const pooja = personBy(world, personId('pooja'));
  // Leaves a rejected verification among the creator's alerts before any guest arrives. This is
  // the older news that the joins and sales must not push out.
  decide(world, pooja, ['pan']);
  const come = (name: string) => {
    // Each guest is a copy of Arjun with an id and a name of its own, so joins and sales come from
    // different people.
    const person = { ...personBy(world, personId('arjun')), id: `id of ${name}`, displayName: name };
    world.people.push(person);
    joinCommunity(world, communityBy(world, id), person, { acceptRules: true });
    const item = {
      sold: 'product',
      kind: 'digital',
      productId,
      name: notes.name,
      unitPricePaise: 9900,
    } as const;
    settleOrder(world, makeOrder(world, person, { communityId: id, items: [item] }).order.id);
  };
  for (let at = 1; at <= 150; at++) come(`Guest ${at}`);
  const { notifications } = await newcomer('GET /v1/me/notifications');
  // toMatchObject compares the length of an array too, so 150 joins and 150 sales must have shrunk
  // to one entry each. The newest comes first, and a guest joins before buying, so the sale stands
  // on top.
  expect(notifications).toMatchObject([
    {
      title: 'Exam notes',
      body: expect.stringMatching(/^Guest 150 paid ₹99\nGuest 149 paid ₹99\n/),
      link: `/community/${id}/market/manage/orders?tab=delivered`,
    },
    {
      title: 'Sunday Sketchers · Guest 150',
      body: expect.stringMatching(/^New member\nGuest 149: New member\nGuest 148: New member\n/),
    },
    { type: 'verification.rejected' },
  ]);
});
