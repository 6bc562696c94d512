/** @jest-environment node */
import type { JoinRequest } from '@/contract/members';
import { callerAs } from '@/scripts/lib/callerAs';

import { leaveUnlessHeld, forgetSale, soldProduct } from '../money/bought';
import { demoId } from '../frame/ids';
import { subscriptionsOf } from '../money/storedSubscriptions';
import { notificationsOf } from '../people/notifications';
import { type RunningService, startService } from '../startService';
import { addToGroup, communityBy, groupBy, groupMember } from '../world/access';
import { personId } from '../world/people';

const C = `/v1/communities/${demoId('community riverside')}`;
/**
 * The phone of the demo person 'arjun', who is also the caller 'member'. The tests add them by
 * phone and look them up by id.
 */
const MEMBER = '+919810000002';

let platform: RunningService;
// One service runs for all tests here, so what a test leaves in its world is there for the next.
// That is why most of them remove the grant they made.
beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());

const as = (who: Parameters<typeof callerAs>[1]) => callerAs(platform.url, who);
/**
 * A complete, valid request; each test spreads it and replaces only what it is about.
 */
const asked = { role: 'moderator', permissions: ['settings.manage'], groupIds: [] };

test('the creator adds, changes and removes somebody, and their rights follow at once', async () => {
  const [creator, member] = [await as('creator'), await as('member')];
  // Serves as a probe for the right 'settings.manage': it succeeds only while the member holds it.
  const rename = () => member(`PATCH ${C}`, { name: 'Riverside' });
  // A refusal comes back as an answer with a code and is not thrown.
  expect((await rename()).code).toBe('staff.not_allowed');
  const { id } = await creator(`POST ${C}/team`, { ...asked, phone: MEMBER });
  expect((await creator(`POST ${C}/team`, { ...asked, phone: MEMBER })).code).toBe('team.already');
  expect(await rename()).toMatchObject({ name: 'Riverside' });
  const { grants } = await creator(`GET ${C}/team`);
  expect(grants[0]).toMatchObject({ role: 'owner', accountId: personId('meera') });
  expect(grants.at(-1)).toMatchObject({ grantId: id, phone: MEMBER, permissions: ['settings.manage'] });

  // The grant stays but holds no rights, so the next rename fails although the member is still on
  // the team.
  await creator(`PATCH ${C}/team/${id}`, { ...asked, permissions: [] });
  expect((await rename()).code).toBe('staff.not_allowed');
  await creator(`DELETE ${C}/team/${id}`);
  expect((await creator(`GET ${C}/team`)).grants).toHaveLength(grants.length - 1);
  expect((await member(`GET /v1/me/notifications`)).notifications[0].type).toBe('community.team_removed');
});

test.each([
  ['an unknown number', 'creator', { phone: '+919999999999' }, 'account.not_found'],
  ['the creator', 'creator', { phone: '+919810000001' }, 'team.owner'],
  ['a right that does not exist', 'creator', { phone: MEMBER, permissions: ['all'] }, 'validation.failed'],
  ['somebody who only moderates', 'moderator', { phone: MEMBER }, 'creator.only'],
] as const)('%s is refused', async (_, who, change, code) => {
  // Only the last row changes the caller. Its request is otherwise valid, so the refusal comes
  // from who asks.
  const ask = await as(who);
  expect((await ask(`POST ${C}/team`, { ...asked, ...change })).code).toBe(code);
});

test('a niche brings its groups once, and its paid one waits with its price', async () => {
  const creator = await as('creator');
  const apply = { niche: 'cooking', language: 'en', skipGroups: ['updates'] };
  const prices = { groupPrices: [{ key: 'inner_circle', pricePaise: 19900 }] };
  const names = async () =>
    (await creator(`GET ${C}/groups`)).groups.map(({ name }: { name: string }) => name);
  const before = await names();
  await creator(`POST ${C}/niche/apply`, { ...apply, ...prices });
  // The same request again must add nothing: the list below grows by two names, not four.
  await creator(`POST ${C}/niche/apply`, { ...apply, ...prices });
  expect(await names()).toEqual([...before, 'Everyone', 'Inner circle']);
  expect((await creator(`GET ${C}`)).niche).toBe('cooking');
  // Prices are in paise, so 19900 is 199 rupees.
  expect((await creator(`GET ${C}/niche/paid-pending`)).groups).toMatchObject([{ pricePaise: 19900 }]);
  // Without a price it only comes with a purchase.
  const chalk = `/v1/communities/${demoId('community chalk')}`;
  const free = { groupPrices: [{ key: 'inner_circle', pricePaise: null }] };
  await creator(`POST ${chalk}/niche/apply`, { ...apply, ...free });
  const { groups } = await creator(`GET ${chalk}/groups`);
  expect(groups.find(({ name }: { name: string }) => name === 'Inner circle').joinMode).toBe('invite');
  // 50 paise is half a rupee. A price may be left out with null, as above, but one this low fails
  // the check.
  const cheap = { groupPrices: [{ key: 'inner_circle', pricePaise: 50 }] };
  expect((await creator(`POST ${C}/niche/apply`, { ...apply, ...cheap })).code).toBe('validation.failed');
});

test('whoever joins the team with a plan that goes on hears that they need not pay for it', async () => {
  const creator = await as('creator');
  const plans = subscriptionsOf(platform.service.world);
  const running = plans.find(({ group }) => group?.id === demoId('group riverside squad'))!;
  const plan = { ...running, id: 'goes on', buyerId: personId('arjun') };
  // Goes straight into the list that the running service reads, so no purchase is needed.
  plans.push(plan);
  const linkAfterJoining = async () => {
    const { id } = await creator(`POST ${C}/team`, { ...asked, phone: MEMBER });
    // Read before the grant is deleted, because the removal sends a notice of its own, which would
    // then stand first.
    const { link } = notificationsOf(platform.service.world).get(plan.buyerId)![0]!;
    await creator(`DELETE ${C}/team/${id}`);
    return link;
  };
  expect(await linkAfterJoining()).toBe('/subscriptions/goes on');
  // With two plans that go on there is no single one to link to, so the link leads to the list.
  plans.push({ ...plan, id: 'goes on, too' });
  expect(await linkAfterJoining()).toBe('/subscriptions');
  plans.pop();
  // The list holds this very object, so the change reaches the service. The second plan is already
  // gone, and one that ends by itself calls for no action, so the link is the community's.
  plan.cancelAtPeriodEnd = true;
  expect(await linkAfterJoining()).toBe(C.replace('/v1/communities', '/community'));
  plans.pop();
});

test('whoever leaves the team keeps the groups they were in before, the open ones and what they have paid for', async () => {
  const [creator, member] = [await as('creator'), await as('member')];
  const riverside = communityBy(platform.service.world, demoId('community riverside'));
  const arjun = personId('arjun');
  const groupOf = (key: string) =>
    riverside.groups.find(({ id }) => id === demoId(`group riverside ${key}`))!;
  const isIn = (key: string) => groupMember(groupOf(key), arjun) !== undefined;
  const [aches, squad] = [groupOf('injuries'), groupOf('squad')];
  // One whole term on the team. During it the member is in both groups, whatever they were in
  // before; the tests then look at what is left.
  const serve = async () => {
    const { id } = await creator(`POST ${C}/team`, { ...asked, phone: MEMBER });
    expect([isIn('injuries'), isIn('squad')]).toEqual([true, true]);
    await creator(`DELETE ${C}/team/${id}`);
  };
  // A plan that rests pays for nothing.
  const plans = subscriptionsOf(platform.service.world);
  const running = plans.find(({ group }) => group?.id === squad.id)!;
  // Laid over a copy of a running plan, so the squad is matched but the plan no longer pays for
  // it.
  const rests = {
    status: 'paused',
    currentPeriodEnd: running.invoices[0]!.issuedAt,
    isClosed: true,
  } as const;
  plans.push({ ...running, ...rests, id: 'rests', buyerId: arjun });
  await serve();
  // Injuries stays because they were in it before, and crew too. The squad came only with the
  // team, and the resting plan does not hold it.
  expect([isIn('injuries'), isIn('squad'), isIn('crew')]).toEqual([true, false, true]);

  // Once they have left by themselves, a term on the team no longer leaves them in this group.
  await member(`POST ${C}/groups/${aches.id}/leave`);
  await serve();
  expect(isIn('injuries')).toBe(false);

  const grants = [squad, aches].map(({ id: groupId }) => ({ personId: arjun, groupId, until: null }));
  // The sale now covers both groups without an end date, so both outlast the next term.
  soldProduct(riverside, 'a product').grants.push(...grants);
  await serve();
  expect([isIn('injuries'), isIn('squad')]).toEqual([true, true]);
  // Also what they only read on, since it was archived.
  squad.archivedAt = new Date().toISOString();
  await serve();
  expect(isIn('squad')).toBe(true);
  // With the sale gone nothing else holds either group, which shows that it alone kept them in.
  forgetSale(platform.service.world, riverside, 'a product', arjun);
  expect([isIn('injuries'), isIn('squad')]).toEqual([false, false]);
});

test('whoever joins the team is also in a group that rests until the next season', async () => {
  const creator = await as('creator');
  const riverside = communityBy(platform.service.world, demoId('community riverside'));
  const squad = groupBy(riverside, demoId('group riverside squad'));
  // Archived before they join the team, and opened again only afterwards, so the membership found
  // below was given while the group rested.
  squad.archivedAt = new Date().toISOString();
  const { id } = await creator(`POST ${C}/team`, { ...asked, phone: MEMBER });
  await creator(`PATCH ${C}/groups/${squad.id}`, { unarchive: true });
  // The id of a grant is also the id of the person, so it can be used to look up the member.
  expect(groupMember(squad, id)).toBeDefined();
  await creator(`DELETE ${C}/team/${id}`);
  expect(groupMember(squad, id)).toBeUndefined();
});

test('whoever joins the team while they wait to be let into a group is in it, and nobody is asked about them', async () => {
  const [creator, member] = [await as('creator'), await as('member')];
  const riverside = communityBy(platform.service.world, demoId('community riverside'));
  const aches = groupBy(riverside, demoId('group riverside injuries'));
  // They must be outside the group before they can ask to be let in.
  await member(`POST ${C}/groups/${aches.id}/leave`);
  await member(`POST ${C}/groups/${aches.id}/join`, { answer: 'My knee' });
  const waits = async () =>
    (await creator(`GET ${C}/groups/${aches.id}/requests`)).requests.some(
      ({ status, answer }: JoinRequest) => status === 'pending' && answer === 'My knee',
    );
  expect(await waits()).toBe(true);
  const { id } = await creator(`POST ${C}/team`, { ...asked, phone: MEMBER });
  // Joining the team both lets them in and settles the request, so it no longer stands as pending.
  expect([groupMember(aches, id) !== undefined, await waits()]).toEqual([true, false]);
  await creator(`DELETE ${C}/team/${id}`);
  expect(groupMember(aches, id)).toBeUndefined();
});

test('whoever was on the team from the start leaves the closed groups with it', async () => {
  const [creator, manager] = [await as('creator'), await as('manager')];
  const read = (key: string) => manager(`GET ${C}/groups/${demoId(`group riverside ${key}`)}/messages`);
  expect((await read('injuries')).messages.length).toBeGreaterThan(0);
  // This grant comes with the demo data and is not given back, so later tests cannot count on the
  // manager being on the team.
  await creator(`DELETE ${C}/team/${personId('farhan')}`);
  expect((await read('injuries')).code).toBe('group.not_member');
  expect((await read('tea')).messages.length).toBeGreaterThan(0);
});

test.each([
  ['class', leaveUnlessHeld],
  [
    'trip',
    (world, community, { id: groupId }, who) => {
      // Sold and taken back at once, so that forgetSale has a grant in this chat to end.
      soldProduct(community, 'a trip').grants.push({ personId: who, groupId, until: null });
      forgetSale(world, community, 'a trip', who);
    },
  ],
] satisfies [string, typeof leaveUnlessHeld][])(
  'the chat of a %s that they gave up while they served closes to them with the team',
  async (_, giveUp) => {
    const creator = await as('creator');
    const riverside = communityBy(platform.service.world, demoId('community riverside'));
    const chat = groupBy(riverside, demoId('group riverside injuries'));
    const arjun = personId('arjun');
    // They are in the chat before they serve. Without giving it up they would keep it afterwards,
    // as the test on leaving the team shows.
    addToGroup(chat, arjun);
    const { id } = await creator(`POST ${C}/team`, { ...asked, phone: MEMBER });
    giveUp(platform.service.world, riverside, chat, arjun);
    // Giving it up does not shut them out yet, since the team still holds their place; only the
    // end of their term does.
    expect(groupMember(chat, arjun)).toBeDefined();
    await creator(`DELETE ${C}/team/${id}`);
    expect(groupMember(chat, arjun)).toBeUndefined();
  },
);
