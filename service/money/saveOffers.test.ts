/** @jest-environment node */
import type { Subscription } from '@/contract/subscriptions';
import type { CommunitySubscription } from '@/contract/teamSubscriptions';
import { callerAs } from '@/scripts/lib/callerAs';

import { demoId } from '../frame/ids';
import { type RunningService, startService } from '../startService';
import { communityBy } from '../world/access';
import { personId } from '../world/people';
import { subscriptionsOf } from './storedSubscriptions';

const C = `/v1/communities/${demoId('community chalk')}`;
const productId = demoId('product chalk bank');
const OFFER = `${C}/plans/${productId}/save-offer`;

let platform: RunningService;
beforeAll(async () => {
  // Both hooks frame one service that all tests here share, so an offer, a team or a plan that one
  // test changes stays changed for the tests after it.
  platform = await startService({ port: 0 });
});
afterAll(() => platform.stop());

test('a member is offered what the creator last decided, once', async () => {
  const [creator, member] = await Promise.all(
    ['creator', 'member'].map((who) => callerAs(platform.url, who as 'creator')),
  );
  const mine = async (): Promise<Subscription> =>
    (await member!('GET /v1/me/subscriptions')).subscriptions.find(
      (plan: Subscription) => plan.productId === productId,
    );
  const offer = { kind: 'discount', percent: 25, cycles: 2 };
  const put = (sent: object | null) => creator!(`PUT ${OFFER}`, { offer: sent });
  // A discount may be at most 90 percent and a pause at most 3 months, so 95 and 7 are both
  // refused. A refusal comes back as an answer with a `code`; the caller does not throw.
  expect(await put({ ...offer, percent: 95 })).toMatchObject({ code: expect.any(String) });
  expect(await put({ kind: 'pause', months: 7 })).toMatchObject({ code: expect.any(String) });
  // A stored null means that the plan offers nothing. The next read has to show that null, so a
  // cleared offer does not fall back to an earlier one.
  await put(null);
  expect((await mine()).saveOffer).toBeNull();
  expect(await put(offer)).toEqual({ saveOffer: offer });
  const plan = await mine();
  expect(plan.saveOffer).toEqual(offer);

  // Accepting uses the offer up: from now on this plan has a `discount`, and that alone turns the
  // same stored offer into null for this buyer.
  await member!(`POST /v1/subscriptions/${plan.id}/save-offer/accept`);
  expect(await mine()).toMatchObject({ saveOffer: null, discount: { percent: 25, cyclesLeft: 2 } });
  // The member sees the offer on their own plan, but may not read the setting itself, which asks
  // for the right to manage.
  expect(await member!(`GET ${OFFER}`)).toMatchObject({ code: expect.any(String) });

  // Whoever leaves and joins anew had the discount, but may rest as others do.
  const plans = subscriptionsOf(platform.service.world);
  const stored = plans.find(({ id }) => id === plan.id)!;
  // The discount is set to null and not to undefined, as null still tells that there was one.
  Object.assign(stored, { status: 'cancelled', discount: null });
  // The new plan goes to the front, where `mine` finds it before the cancelled one. Its own
  // `discount` is undefined, so only the null on the old plan can keep the discount away.
  plans.unshift({ ...stored, id: 'anew', status: 'active', discount: undefined, saveOffer: undefined });
  expect(await mine()).toMatchObject({ id: 'anew', saveOffer: null });
  // Accepting is refused too, so it is not enough to know the route when no offer is shown.
  expect((await member!('POST /v1/subscriptions/anew/save-offer/accept')).code).toBeDefined();
  const pause = { kind: 'pause', months: 2 };
  await put(pause);
  expect((await mine()).saveOffer).toEqual(pause);
});

test('whoever looks after one group settles nothing for the plan of another', async () => {
  const member = await callerAs(platform.url, 'member');
  const community = communityBy(platform.service.world, demoId('community chalk'));
  // The group that carries the plan is the one whose moderator may settle its offer; `other` below
  // is any different group of the same community.
  const own = community.groups.find((group) => group.productId === productId)!.id;
  const settles = async (groupId: string) => {
    // Each call replaces the whole team, so the member looks after exactly one group at a time.
    community.team = [
      {
        personId: personId('arjun'),
        role: 'moderator',
        permissions: ['settings.manage'],
        groupIds: [groupId],
        since: '',
      },
    ];
    return (await member(`PUT ${OFFER}`, { offer: null })).code;
  };
  const other = community.groups.find(({ id }) => id !== own)!.id;
  // The two calls must run one after the other, since they share `community.team`. An undefined
  // code means that the offer was saved.
  expect([await settles(other), await settles(own)]).toEqual(['staff.not_allowed', undefined]);
  community.team = [];
});

test('the team sees every status and the invoices of one’s own community alone', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const { subscriptions } = await creator(`GET ${C}/subscriptions`);
  const list: CommunitySubscription[] = subscriptions;
  // Sets leave order and repeats aside: each of the six statuses must occur at least once, and no
  // other may.
  expect(new Set(list.map(({ status }) => status))).toEqual(
    new Set(['active', 'trialing', 'past_due', 'grace', 'paused', 'cancelled']),
  );
  const paid = list.find(({ status }) => status === 'active')!;
  const { invoices } = await creator(`GET ${C}/subscriptions/${paid.id}/invoices`);
  expect(invoices).toEqual([expect.objectContaining({ totalPaise: paid.product.pricePaise })]);
  // The plan id is real but belongs to another community than the path names, so it has to look as
  // if it did not exist.
  const elsewhere = `/v1/communities/${demoId('community riverside')}/subscriptions/${paid.id}/invoices`;
  expect(await creator(`GET ${elsewhere}`)).toMatchObject({ code: 'subscription.not_found' });
});

test('a plan that its creator renames has its new name for those who pay for it', async () => {
  const [creator, member] = await Promise.all(
    ['creator', 'member'].map((who) => callerAs(platform.url, who as 'creator')),
  );
  const mine = async (): Promise<Subscription> =>
    (await member!('GET /v1/me/subscriptions')).subscriptions.find(
      (plan: Subscription) => plan.productId === productId,
    );
  const { group } = await mine();
  // The plan is sold through its group, so renaming the group must show in both the product and
  // the group that the member reads.
  await creator!(`PATCH ${C}/groups/${group!.id}`, { name: 'Bank sprint' });
  expect(await mine()).toMatchObject({ product: { name: 'Bank sprint' }, group: { name: 'Bank sprint' } });
});
