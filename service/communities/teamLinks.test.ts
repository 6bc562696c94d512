/** @jest-environment node */
import type { InviteLink } from '@/contract/links';
import { callerAs } from '@/scripts/lib/callerAs';
import type { PersonName } from '@/scripts/lib/people';

import { demoId } from '../frame/ids';
import { batchesOf } from '../batches/storedBatches';
import { publishedCourses } from '../courses/storedCourses';
import { demoProductId } from '../market/demoProductList';
import { ledgerOf } from '../money/ledger';
import { refundOrder } from '../money/refundOrder';
import { orderPlan } from '../money/groupPlans';
import { settleOrder } from '../money/settleOrder';
import { walletOf } from '../people/wallet';
import { broughtTo, rewardReferrals } from '../people/referralPrograms';
import { type RunningService, startService } from '../startService';
import { communityBy, groupBy, groupMember, membershipOf, personBy } from '../world/access';
import { personId } from '../world/people';
import type { StoredGroup } from '../world/StoredGroup';
import { entryProductOf } from './entryProduct';
import { invitesOf, usesOf } from './invites';

/**
 * The id at the end of this path matters as well as the route: a later test picks the community's
 * ledger lines with C.endsWith(communityId).
 */
const C = `/v1/communities/${demoId('community riverside')}`;
const DAY = 86_400_000;

/**
 * Each test gets a service of its own, because the tests change the stored world directly: they
 * edit members, push ledger lines and alter groups. Port 0 lets the system choose a free port.
 */
let platform: RunningService;
beforeEach(async () => void (platform = await startService({ port: 0 })));
afterEach(() => platform.stop());

/**
 * The address is read when a caller is made, not when the file loads, since platform is replaced
 * before each test. Callers and stored people go by different names: 'member' is the person
 * 'arjun', 'newcomer' is 'pooja' and 'creator' is 'meera'.
 */
const as = (who: PersonName) => callerAs(platform.url, who);

test('a link to an item leads there, counts who came, and ends when it is turned off', async () => {
  const [creator, newcomer] = [await as('creator'), await as('newcomer')];
  const item = { slug: 'event', id: demoId('event riverside long-run') };
  const link = await creator(`POST ${C}/links`, { channel: 'poster', item, message: 'Come along' });
  expect(link).toMatchObject({ item, groupId: null, message: 'Come along', bought: 0 });
  // Opened first, and again after signing in: that is one person.
  await fetch(`${platform.url}/v1/join/${link.code}`);
  // Reads the link afresh at each call, so that the title and subtitle below show the event as it
  // is then and not as it was when the link was made.
  const told = async () => (await newcomer(`GET /v1/join/${link.code}`)).item;
  expect((await told()).title).toBe('Sunday long run');
  // It hangs on a wall for months: it tells what has become of the event.
  await creator(`PATCH ${C}/events/${item.id}`, { title: 'Sunday short run' });
  expect((await told()).title).toBe('Sunday short run');
  await creator(`POST ${C}/events/${item.id}/cancel`, { reason: 'Rain' });
  expect((await told()).subtitle).toBe('This was called off');
  // Somebody who may not manage members gets an error body with a code. The link must come through
  // this unharmed, or the creator's own call on the next line would prove nothing.
  expect((await newcomer(`PATCH ${C}/links/${link.id}`, { revoked: true })).code).toBeDefined();
  expect((await creator(`PATCH ${C}/links/${link.id}`, { revoked: true })).revokedAt).not.toBeNull();
  expect((await newcomer(`GET /v1/join/${link.code}`)).code).toBe('invite.ended');
  // The list is newest first, so the link just made stands at its head. One anonymous visit and
  // four reads by the newcomer, the last of them after the link was ended, still make a single
  // open.
  const [first] = await creator(`GET ${C}/links`);
  expect(first).toMatchObject({ id: link.id, opens: 1 });
});

test('who stays after coming through a member’s link is thanked for once, with the member', async () => {
  const [creator, member, newcomer] = [await as('creator'), await as('member'), await as('newcomer')];
  const { world } = platform.service;
  // The three amounts differ from each other so that a mix-up shows: 12 for the referrer, 3 for
  // the friend and 0 for a purchase. The end lies 30 days ahead, beyond the latest day at which
  // rewards are worked out below.
  const terms = {
    groupId: null,
    enabled: true,
    joinRewardCredits: 12,
    purchaseRewardCredits: 0,
    refereeCredits: 3,
    qualifyAfterDays: 7,
    capPerReferrer: null,
    endsAt: new Date(Date.now() + 30 * DAY).toISOString(),
  };
  // Rewards come out of the creator's earnings: a helper reads what they brought, and sets none.
  communityBy(world, demoId('community riverside')).team.push({
    personId: personId('arjun'),
    role: 'moderator',
    permissions: ['settings.manage'],
    groupIds: [],
    since: '',
  });
  expect((await member(`GET ${C}/referrals`)).programs).toHaveLength(2);
  // The member now holds 'settings.manage', which was enough to read the programs on the line
  // before. Setting one is refused all the same, as that takes the creator.
  expect((await member(`PUT ${C}/referrals/program`, terms)).code).toBe('creator.only');
  // The reply to setting the program carries its statistics. They are kept as a baseline, because
  // the demo data may already hold referrals, and the checks below compare differences.
  const before = await creator(`PUT ${C}/referrals/program`, terms);
  // Three fields are taken out, and told keeps the other five. As toEqual rejects extra fields
  // that have a value, a purchase reward of 0 must be missing from what members are shown.
  const { groupId: _groupId, enabled: _enabled, purchaseRewardCredits: _forPurchase, ...told } = terms;
  expect((await member(`GET ${C}`)).referralReward).toEqual(told);
  const { link } = await member(`GET ${C}/referrals/me`);
  expect((await newcomer(`POST /v1/join/${link.code}`, { acceptRules: true })).outcome).toBe('joined');

  // Gives what has changed since the baseline, as [still waiting, brought in all]. The program
  // without a groupId is the one for the whole community; a group's own program would have other
  // figures.
  const counted = async () => {
    const { programs } = await creator(`GET ${C}/referrals`);
    const { stats } = programs.find(({ groupId }: { groupId: string | null }) => !groupId);
    return [stats.pending - before.stats.pending, stats.referrals - before.stats.referrals];
  };
  expect(await counted()).toEqual([1, 1]);
  // Leaving takes the friend off the waiting count, 1 to 0, while the total stays at 1. Coming
  // back by a plain join, without the link, must still let the first referral ripen.
  await newcomer(`POST ${C}/leave`);
  expect(await counted()).toEqual([0, 1]);
  await newcomer(`POST ${C}/join`, { acceptRules: true });

  // The balance is copied as a number before any reward is worked out, while now() looks the
  // wallet up each time.
  const { credits } = walletOf(personBy(world, personId('arjun')));
  const now = () => walletOf(personBy(world, personId('arjun'))).credits;
  // Six days is short of the 7 that qualify, so nothing is paid yet.
  rewardReferrals(world, Date.now() + 6 * DAY);
  expect(now()).toBe(credits);
  // Day 8 is past the 7 days and pays. Day 9 runs over the same referral again and must add
  // nothing, which is why the gain is 12 and not 24.
  rewardReferrals(world, Date.now() + 8 * DAY);
  rewardReferrals(world, Date.now() + 9 * DAY);
  expect(now()).toBe(credits + 12);
  const { programs } = await creator(`GET ${C}/referrals`);
  const { stats } = programs.find(({ groupId }: { groupId: string | null }) => !groupId);
  // The statistics count both sides of the reward: 12 for the member and 3 for the friend make 15.
  expect(stats.creditsGranted).toBe(before.stats.creditsGranted + 15);
  // A program stops being shown to members in two separate ways, by being switched off or by its
  // end having passed. This one stays enabled, so that the end date alone is tested.
  const over = { ...terms, endsAt: new Date(Date.now() - DAY).toISOString() };
  for (const change of [{ ...terms, enabled: false }, over]) {
    await creator(`PUT ${C}/referrals/program`, change);
    expect((await member(`GET ${C}`)).referralReward).toBeNull();
  }
});

test('a creator pays for the rewards that they give, and has back what a refunded purchase gave', async () => {
  const [creator, member, newcomer] = [await as('creator'), await as('member'), await as('newcomer')];
  const { world } = platform.service;
  const meera = personBy(world, personId('meera'));
  const wallet = () => walletOf(personBy(world, personId('arjun'))).credits;
  // Adds up the 'adjustment' lines with their sign turned round. These take money from the
  // creator, so the sum grows as rewards are paid and shrinks when one is given back.
  const paid = () =>
    ledgerOf(world).reduce(
      (sum, { kind, availablePaise }) => sum - (kind === 'adjustment' ? availablePaise : 0),
      0,
    );
  // With 0 days to qualify, rewardReferrals can be called without a time and pays at once. That
  // leaves the creator's balance as the thing that decides whether a reward goes through.
  const offer = (joinRewardCredits: number) =>
    creator(`PUT ${C}/referrals/program`, {
      groupId: null,
      enabled: true,
      joinRewardCredits,
      purchaseRewardCredits: 20,
      refereeCredits: 0,
      qualifyAfterDays: 0,
      capPerReferrer: null,
      endsAt: null,
    });
  const credits = wallet();
  const { availablePaise } = await creator('GET /v1/me/earnings');
  // A stored line serves as a pattern, so that the made-up ones have all the fields that a line
  // needs. Their kind is 'chargeback', which paid() leaves out: moving the balance does not count
  // as paying a reward.
  const [line] = ledgerOf(world).filter(({ communityId }) => C.endsWith(communityId!));
  const earn = (paise: number) =>
    ledgerOf(world).push({ ...line!, kind: 'chargeback', availablePaise: paise, heldPaise: 0 });
  // Brings the available balance to exactly 500 paise, whatever the demo data held. The reward of
  // 10 credits costs 1000 paise, so it cannot be covered yet.
  earn(500 - availablePaise);

  await offer(10);
  const { link } = await member(`GET ${C}/referrals/me`);
  await newcomer(`POST /v1/join/${link.code}`, { acceptRules: true });
  rewardReferrals(world);
  // Neither side moves while the money is short: nothing is taken from the creator and nothing is
  // credited to the member. The referral is not lost by this, since the same call pays it once
  // there are earnings.
  expect([paid(), wallet()]).toEqual([0, credits]);
  earn(500_000);
  rewardReferrals(world);
  // A credit costs the creator 100 paise, so 10 credits make 1000.
  expect([paid(), wallet()]).toEqual([1000, credits + 10]);

  const buy = async (product: string) => {
    const items = [{ productId: demoProductId('riverside', product), quantity: 1 }];
    const { orderId } = await newcomer(`POST ${C}/market/orders`, { items });
    settleOrder(world, orderId);
    return orderId;
  };
  // The first purchase adds 20 credits, or 2000 paise, to the 10 already given for joining: 3000
  // paise and 30 credits in all.
  const wrong = await buy('starter');
  rewardReferrals(world);
  expect([paid(), wallet()]).toEqual([3000, credits + 30]);
  const right = await buy('sub-60');
  // One of two purchases is refunded while the other stands, so the purchase reward stays as it
  // was. It hangs on the friend having bought something, not on the order that first earned it.
  refundOrder(world, wrong, { reason: '', by: meera });
  rewardReferrals(world);
  expect([paid(), wallet()]).toEqual([3000, credits + 30]);
  // With no purchase left, the 20 credits leave the member's wallet and 2000 paise go back to the
  // creator. The 10 credits for joining are kept, hence 1000 and 10.
  refundOrder(world, right, { reason: '', by: meera });
  rewardReferrals(world);
  expect([paid(), wallet()]).toEqual([1000, credits + 10]);
});

test('what a friend brings is set aside on the day they come, up to today’s limit', async () => {
  const [creator, member] = [await as('creator'), await as('member')];
  const { world } = platform.service;
  const riverside = communityBy(world, demoId('community riverside'));
  const set = (capPerReferrer: number | null) =>
    creator(`PUT ${C}/referrals/program`, { ...REWARD, capPerReferrer });
  await set(null);
  // This wallet is held on to and read again in after(), so the test relies on rewards changing
  // this same object and not putting another in its place.
  const arjun = walletOf(personBy(world, personId('arjun')));
  const before = { credits: arjun.credits, ready: (await creator('GET /v1/me/earnings')).availablePaise };
  const { code } = (await member(`GET ${C}/referrals/me`)).link;
  // Works out the rewards as if that many days had gone by and gives [paise set aside or spent by
  // the creator, credits gained by the member]. The two move at different times, which is what
  // this test is about.
  const after = async (days: number) => {
    rewardReferrals(world, Date.now() + days * DAY);
    const { availablePaise } = await creator('GET /v1/me/earnings');
    return [before.ready - availablePaise, arjun.credits - before.credits];
  };
  // These are promises of callers, not callers. They are awaited together for joining, and the
  // first is awaited again further down, which gives the same caller.
  const friends = (['newcomer', 'creator2'] as const).map((who) => as(who));
  for (const friend of await Promise.all(friends))
    await friend(`POST /v1/join/${code}`, { acceptRules: true });
  // Each friend will cost 10 credits for the member and 5 for the friend, 1500 paise together. Two
  // friends hold back 3000 from the first day, while the member has gained nothing yet.
  expect(await after(0)).toEqual([3000, 0]);

  // A payout takes all that is ready.
  const [line] = ledgerOf(world).filter(({ communityId }) => communityId === riverside.id);
  const all = (await creator('GET /v1/me/earnings')).availablePaise;
  ledgerOf(world).push({ ...line!, kind: 'chargeback', availablePaise: -all, heldPaise: 0 });
  // The baseline falls by the same sum as the payout. Otherwise after() would take the money paid
  // out for money set aside.
  before.ready -= all;
  await set(1);
  // A limit of one lets go of what was held for the other friend, 3000 down to 1500, even though
  // both came before the limit was set. Day 6 is still too early to pay.
  expect(await after(6)).toEqual([1500, 0]);
  const first = await friends[0]!;
  await first(`POST ${C}/leave`);
  expect(await after(6)).toEqual([1500, 0]);
  // Paying on day 8 uses the 1500 that was already held, so the creator's figure does not move
  // while the member gains 10. The first friend had left by then and holds up nothing.
  expect(await after(8)).toEqual([1500, 10]);
  await first(`POST ${C}/join`, { acceptRules: true });
  // The first friend is back and past the 7 days, but the limit of one is used up. Neither figure
  // may rise.
  expect(await after(9)).toEqual([1500, 10]);
});

test('a link to a paid group counts who opened it and then paid, once', async () => {
  const [creator, newcomer] = [await as('creator'), await as('newcomer')];
  const { world } = platform.service;
  const squad = communityBy(world, demoId('community riverside')).groups.find(
    ({ id }) => id === demoId('group riverside squad'),
  )!;
  const link = await creator(`POST ${C}/links`, { channel: 'poster', groupId: squad.id });
  const uses = async () =>
    (await creator(`GET ${C}/links`)).find(({ id }: { id: string }) => id === link.id).uses;
  await newcomer(`POST /v1/join/${link.code}`, { acceptRules: true });
  // Coming through the link lets somebody into the community, yet a paid group is not entered by
  // that. A use is counted when they are in the group, so it is still 0.
  expect(await uses()).toBe(0);
  // Paying lets them into the community, too.
  await newcomer(`POST ${C}/leave`);
  // The plan is ordered and settled straight in the world, with no link code passed along. The
  // count can therefore only come from the earlier visit being remembered.
  const { order } = orderPlan(world, personBy(world, personId('pooja')), squad.productId!);
  settleOrder(world, order.id);
  expect(await uses()).toBe(1);
});

test('a link for many opens no group to whoever was taken out of it, and none that is paid; one for a single person does', async () => {
  const [creator, member] = [await as('creator'), await as('member')];
  const riverside = communityBy(platform.service.world, demoId('community riverside'));
  const crew = groupBy(riverside, demoId('group riverside crew'));
  const squad = groupBy(riverside, demoId('group riverside squad'));
  // The group becomes closed and free, but keeps its type. A test further down also sets the type
  // to 'discussion', and there a link for many does let people in.
  Object.assign(squad, { joinMode: 'invite', price: null, productId: null });
  const { id } = membershipOf(riverside, personId('arjun'))!;
  // The route takes the id of the membership in the community, not the person's id, so it is
  // looked up first.
  await creator(`DELETE ${C}/groups/${crew.id}/members/${id}`);
  // Makes a new link for each call and tells whether the member is in the group afterwards.
  // Without maxUses the link is for any number of people.
  const opens = async (group: StoredGroup, maxUses?: number) => {
    const { code } = await creator(`POST ${C}/links`, { channel: 'invite', groupId: group.id, maxUses });
    await member(`POST /v1/join/${code}`, { acceptRules: true });
    return groupMember(group, personId('arjun')) !== undefined;
  };
  // The order counts: the link for many is tried first, while the member is still outside. The
  // other way round, the link for one would have let them in and the first answer would be true as
  // well.
  for (const group of [crew, squad])
    expect([await opens(group), await opens(group, 1)]).toEqual([false, true]);
});

// The same steps run for a link without a limit and for one with a single use. The second shows
// that coming back does not need another use.
test.each([null, 1])(
  'whoever left an open group comes in again by the same link, for %j people, and nobody whom the team took out',
  async (maxUses) => {
    const [creator, member] = [await as('creator'), await as('member')];
    const riverside = communityBy(platform.service.world, demoId('community riverside'));
    const crew = groupBy(riverside, demoId('group riverside crew'));
    // Off the profile and joined by link, the group is reached through the link itself and not by
    // being found in the community.
    Object.assign(crew, { joinMode: 'link', access: { ...crew.access, listedOnProfile: false } });
    const { code } = await creator(`POST ${C}/links`, { channel: 'whatsapp', groupId: crew.id, maxUses });
    const comesIn = async () => {
      // The app only asks to be let in where the link says that it opens the group.
      const { group } = await member(`GET /v1/join/${code}`);
      if (group.admits) await member(`POST /v1/join/${code}`, { acceptRules: true });
      return groupMember(crew, personId('arjun')) !== undefined;
    };
    // Leaving by one's own choice bars nobody, so the same link has to work on both rounds.
    for (const _ of ['first', 'again']) {
      await member(`POST ${C}/groups/${crew.id}/leave`);
      expect(await comesIn()).toBe(true);
    }
    // Two entries by one person make one use. If each entry counted, the link with maxUses 1 would
    // have been spent after the first round.
    expect(usesOf(platform.service.world, code)).toBe(1);
    const { id } = membershipOf(riverside, personId('arjun'))!;
    // Being taken out by the team closes this link, even the one for a single person, because it
    // was made before. In the test above, one made for a single person after the removal does let
    // them in.
    await creator(`DELETE ${C}/groups/${crew.id}/members/${id}`);
    expect(await comesIn()).toBe(false);
  },
);

test('who is off the team opens no closed group by a link made before; the community stays open to its readers', async () => {
  const [member, newcomer] = [await as('member'), await as('newcomer')];
  const riverside = communityBy(platform.service.world, demoId('community riverside'));
  const squad = groupBy(riverside, demoId('group riverside squad'));
  Object.assign(squad, { joinMode: 'invite', price: null, productId: null, type: 'discussion' });
  riverside.team.push({
    personId: personId('arjun'),
    role: 'moderator',
    permissions: ['members.manage'],
    groupIds: [],
    since: '',
  });
  const make = async (maxUses: number | null) =>
    (await member(`POST ${C}/links`, { channel: 'invite', groupId: squad.id, maxUses })).code as string;
  // Both links are made while the member is still on the team, as making one needs
  // 'members.manage'. What they open afterwards is judged by how things stand when they are used.
  const [forOne, forMany] = [await make(1), await make(null)];
  const isIn = (who: 'arjun' | 'pooja') => groupMember(squad, personId(who)) !== undefined;
  // The member is taken off the group and the team directly in the store. No removal or ban is
  // recorded, so being off the team is the one thing that can keep them out.
  squad.members = squad.members.filter(({ personId: who }) => who !== personId('arjun'));
  riverside.team = riverside.team.filter(({ personId: who }) => who !== personId('arjun'));

  for (const code of [forOne, forMany]) await member(`POST /v1/join/${code}`, { acceptRules: true });
  expect(isIn('arjun')).toBe(false);
  // The link for a single person still leads into the community, but no longer into the closed
  // group now that its maker is off the team. The link for many does open the group to another
  // person.
  expect((await newcomer(`POST /v1/join/${forOne}`, { acceptRules: true })).outcome).toBe('joined');
  expect(isIn('pooja')).toBe(false);
  await newcomer(`POST /v1/join/${forMany}`, { acceptRules: true });
  expect(isIn('pooja')).toBe(true);
});

test('a link to a class counts each person who buys it once, with all their parts, and nobody who was paid back', async () => {
  const [creator, member] = [await as('creator'), await as('member')];
  const { world } = platform.service;
  const batch = batchesOf(communityBy(world, demoId('community riverside')))[0]!;
  batch.trial = { kind: 'none' };
  const link = await creator(`POST ${C}/links`, { channel: 'poster', item: { slug: 'batch', id: batch.id } });
  await member(`GET /v1/join/${link.code}`);
  // Joining the class comes after opening the link, and it creates the two fees that are then paid
  // one by one.
  await member(`POST ${C}/batches/${batch.id}/join`, { sharePhone: false });
  const { fees } = await member(`GET ${C}/batch-fees/mine`);
  expect(fees).toHaveLength(2);
  const pay = async (fee: { id: string }) =>
    settleOrder(world, (await member(`POST ${C}/batch-fees/${fee.id}/pay`)).orderId);
  await pay(fees[0]);
  // This second link to the same class is made and opened between the two payments, so one payment
  // lies before that visit and one after it.
  const later = await creator(`POST ${C}/links`, { channel: 'other', item: link.item });
  await member(`GET /v1/join/${later.code}`);
  await pay(fees[1]);
  const bought = async () =>
    (await creator(`GET ${C}/links`)).slice(0, 2).map((each: InviteLink) => [each.id, each.bought]);
  // Newest first. The later link gets 0 although the second fee was paid after it was opened,
  // because the first payment shows that the buyer was in the class already. The earlier link
  // counts one person, not two orders.
  expect(await bought()).toEqual([
    [later.id, 0],
    [link.id, 1],
  ]);
  // Both fees have to be refunded for the count to fall to 0, as either one alone would still be a
  // kept order.
  for (const { id } of fees) await creator(`POST ${C}/batch-fees/${id}/refund`, { reason: 'Moved away' });
  expect(await bought()).toContainEqual([link.id, 0]);
});

test('a link to a class counts who pays in cash, and one to a free course who takes it', async () => {
  const [creator, newcomer] = [await as('creator'), await as('newcomer')];
  const riverside = communityBy(platform.service.world, demoId('community riverside'));
  const batch = batchesOf(riverside)[0]!;
  batch.trial = { kind: 'none' };
  const course = publishedCourses(riverside).find(({ price }) => !price)!;
  // The names of the two variables double as the slugs of the items. The class gets its link first
  // and the course second, so the newest-first list shows the course ahead of the class.
  for (const [slug, { id }] of Object.entries({ batch, course })) {
    const { code } = await creator(`POST ${C}/links`, { channel: 'poster', item: { slug, id } });
    // The newcomer never reads these links, they come through them at once. That has to count as a
    // visit too, or nothing they take later could be put down to the link.
    await newcomer(`POST /v1/join/${code}`, { acceptRules: true });
  }
  const bought = async () =>
    (await creator(`GET ${C}/links`)).slice(0, 2).map((each: InviteLink) => each.bought);
  await newcomer(`POST ${C}/batches/${batch.id}/join`, { sharePhone: false });
  // A place in the class that is not yet paid for does not count as bought.
  expect(await bought()).toEqual([0, 0]);
  const [fee] = (await newcomer(`GET ${C}/batch-fees/mine`)).fees;
  // Waiving the fee stands for cash: no order is made, so the place in the class itself has to be
  // counted. The free course is found in the same way, through the enrolment.
  await creator(`POST ${C}/batch-fees/${fee.id}/waive`, { reason: 'Cash' });
  await newcomer(`POST /v1/courses/${course.id}/enrol`);
  expect(await bought()).toEqual([1, 1]);
});

test('nobody is rewarded for bringing back an old member, or while they are banned', async () => {
  const [creator, member, newcomer] = [await as('creator'), await as('member'), await as('newcomer')];
  const { world } = platform.service;
  const creditsOf = (who: 'arjun' | 'pooja') => walletOf(personBy(world, personId(who))).credits;
  const { link } = await member(`GET ${C}/referrals/me`);
  const come = (line: string) => newcomer(`POST ${line}`, { acceptRules: true });
  // The newcomer joins and leaves without any link first. The later visit through the member's
  // link is then a return, and earns nothing for either of them.
  await come(`${C}/join`);
  await newcomer(`POST ${C}/leave`);
  await come(`/v1/join/${link.code}`);
  const before = [creditsOf('arjun'), creditsOf('pooja')];
  rewardReferrals(world, Date.now() + 8 * DAY);
  expect([creditsOf('arjun'), creditsOf('pooja')]).toEqual(before);

  // Had she come for the first time, and he been banned since.
  const riverside = communityBy(world, demoId('community riverside'));
  // Dropping the membership altogether, rather than leaving, wipes the trace of having been here,
  // so the next visit counts as a first one.
  riverside.members = riverside.members.filter(({ personId: who }) => who !== personId('pooja'));
  await come(`/v1/join/${link.code}`);
  await creator(`PATCH ${C}/members/${membershipOf(riverside, personId('arjun'))!.id}`, { action: 'ban' });
  rewardReferrals(world, Date.now() + 8 * DAY);
  // The banned referrer gets nothing, while the friend still has their welcome of 5. This test
  // sets no terms, so that figure comes from the program that the service starts with.
  expect([creditsOf('arjun'), creditsOf('pooja')]).toEqual([before[0], before[1]! + 5]);
});

/**
 * Shared by tests on both sides of this line. The one above can use it because test bodies run
 * after the whole file has been loaded. One friend costs 10 + 5 credits, which is 1500 paise.
 */
const REWARD = {
  groupId: null,
  enabled: true,
  joinRewardCredits: 10,
  purchaseRewardCredits: 0,
  refereeCredits: 5,
  qualifyAfterDays: 7,
  capPerReferrer: null,
  endsAt: null,
};

test('a creator’s own link costs them the new member’s welcome alone, not a reward to themselves', async () => {
  const [creator, newcomer] = [await as('creator'), await as('newcomer')];
  const { world } = platform.service;
  await creator(`PUT ${C}/referrals/program`, { ...REWARD, purchaseRewardCredits: 20 });
  const credits = () =>
    (['meera', 'pooja'] as const).map((who) => walletOf(personBy(world, personId(who))).credits);
  const ready = async () => (await creator('GET /v1/me/earnings')).availablePaise;
  const [[meera, pooja], before] = [credits(), await ready()];
  const { link } = await creator(`GET ${C}/referrals/me`);
  await newcomer(`POST /v1/join/${link.code}`, { acceptRules: true });
  const items = [{ productId: demoProductId('riverside', 'starter'), quantity: 1 }];
  // The order is placed but left unpaid, so that the reward for joining and the one for buying can
  // be looked at apart.
  const { orderId } = await newcomer(`POST ${C}/market/orders`, { items });
  rewardReferrals(world, Date.now() + 8 * DAY);
  // The friend's 5 credits cost 500 paise. The creator's own 10 for bringing them are neither
  // credited nor charged.
  expect([credits(), await ready()]).toEqual([[meera, pooja! + 5], before - 500]);
  const earned = await ready();
  settleOrder(world, orderId);
  // Measures what the sale itself brings, so that the last check can tell it from a reward. Had
  // the 20 credits for a purchase been charged, the balance would be 2000 paise short of earned +
  // sold.
  const sold = (await ready()) - earned;
  rewardReferrals(world, Date.now() + 8 * DAY);
  expect([credits(), await ready()]).toEqual([[meera, pooja! + 5], earned + sold]);
});

test('a friend brings what was promised when they came, whatever changes later', async () => {
  const [creator, member, newcomer] = [await as('creator'), await as('member'), await as('newcomer')];
  const { world } = platform.service;
  const riverside = communityBy(world, demoId('community riverside'));
  // Each call starts again from REWARD, so what an earlier call changed does not carry over. A
  // later set() without 'enabled' therefore switches the program on again.
  const set = (change: object) => creator(`PUT ${C}/referrals/program`, { ...REWARD, ...change });
  const credits = (['arjun', 'pooja'] as const).map(
    (who) => walletOf(personBy(world, personId(who))).credits,
  );
  const gained = () =>
    (['arjun', 'pooja'] as const).map(
      (who, at) => walletOf(personBy(world, personId(who))).credits - credits[at]!,
    );
  const { link } = await member(`GET ${C}/referrals/me`);
  // Makes the newcomer come for the first time once more. The membership has to go, and so does
  // what the link remembers of whom it brought, or the earlier visit would still decide the terms.
  const come = async () => {
    riverside.members = riverside.members.filter(({ personId: who }) => who !== personId('pooja'));
    invitesOf(world).find(({ code }) => code === link.code)!.brought = undefined;
    await newcomer(`POST /v1/join/${link.code}`, { acceptRules: true });
  };

  // There was no reward, and a group's own one was over.
  const tea = demoId('group riverside first-5k');
  await set({ enabled: false });
  await set({ groupId: tea, joinRewardCredits: 30, endsAt: new Date(Date.now() - DAY).toISOString() });
  await come();
  // A generous program begins after the friend has come. Even 60 days later it gives nothing,
  // because no reward was running on the day of the visit.
  await set({ purchaseRewardCredits: 50 });
  rewardReferrals(world, Date.now() + 60 * DAY);
  expect(gained()).toEqual([0, 0]);

  await come();
  // Now it is the other way round: the friend came under 10 and 5, and then the program is cut to
  // 1 and switched off. The promise of [10, 5] is kept.
  await set({ enabled: false, joinRewardCredits: 1 });
  rewardReferrals(world, Date.now() + 8 * DAY);
  expect(gained()).toEqual([10, 5]);
});

test('who has to pay, or to be let in first, then comes through the links that they used', async () => {
  const [creator, member, newcomer] = [await as('creator'), await as('member'), await as('newcomer')];
  const { world } = platform.service;
  const riverside = communityBy(world, demoId('community riverside'));
  const pooja = personBy(world, personId('pooja'));
  const crew = groupBy(riverside, demoId('group riverside crew'));
  Object.assign(crew, { joinMode: 'invite' });
  riverside.entry = 'payment';
  const own = (await member(`GET ${C}/referrals/me`)).link.code;
  const make = async () =>
    (await creator(`POST ${C}/links`, { channel: 'invite', groupId: crew.id, maxUses: 1 })) as InviteLink;
  const [off, closed] = [await make(), await make()];
  const come = async (code: string) =>
    (await newcomer(`POST /v1/join/${code}`, { acceptRules: true })).outcome;
  // The three links are used in this order while payment still stands in the way. None of them
  // lets the newcomer in, but each visit must be remembered until the order is settled.
  for (const code of [own, off.code!, closed.code!]) expect(await come(code)).toBe('payment_required');
  await creator(`PATCH ${C}/links/${off.id}`, { revoked: true });
  // One that has only lapsed meanwhile still opens its group.
  invitesOf(world).find(({ code }) => code === closed.code)!.made!.link.expiresAt = new Date(0).toISOString();

  settleOrder(world, orderPlan(world, pooja, entryProductOf(riverside)).order.id);
  // Settling the order passes no code. The closed group opens because of the earlier visit through
  // a link that was still good at that time.
  expect(groupMember(crew, pooja.id)?.invited).toBe(true);
  const uses = (await creator(`GET ${C}/links`)).slice(0, 2).map((each: InviteLink) => each.uses);
  // Newest first, so the lapsed link comes before the one that was turned off. Revoking a link
  // undoes a visit that was waiting, running out of time does not.
  expect(uses).toEqual([1, 0]);
  // The member's link was used before the two links of the team, and still gets the referral. Team
  // links have no referrer, so they do not push it aside.
  expect(broughtTo(world, riverside.id)).toMatchObject([
    { referrerId: personId('arjun'), personId: pooja.id },
  ]);
});

test('a friend who pays to come in has bought something', async () => {
  const [creator, member, newcomer] = [await as('creator'), await as('member'), await as('newcomer')];
  const { world } = platform.service;
  const riverside = communityBy(world, demoId('community riverside'));
  riverside.entry = 'payment';
  await creator(`PUT ${C}/referrals/program`, { ...REWARD, purchaseRewardCredits: 20 });
  const arjun = walletOf(personBy(world, personId('arjun')));
  const { credits } = arjun;
  const { code } = (await member(`GET ${C}/referrals/me`)).link;
  await newcomer(`POST /v1/join/${code}`, { acceptRules: true });
  settleOrder(
    world,
    orderPlan(world, personBy(world, personId('pooja')), entryProductOf(riverside)).order.id,
  );
  for (const days of [8, 9]) rewardReferrals(world, Date.now() + days * DAY);
  // Paying to enter earns both rewards, 10 for the friend's coming and 20 for a purchase. The
  // second run on day 9 adds nothing to the 30.
  expect(arjun.credits).toBe(credits + 30);
});

test('of friends, the last one counts with whose link somebody wanted to come in, and nobody whose link was only opened', async () => {
  const newcomer = await as('newcomer');
  const { world } = platform.service;
  const riverside = communityBy(world, demoId('community riverside'));
  const codeOf = async (who: PersonName) => (await (await as(who))(`GET ${C}/referrals/me`)).link.code;
  const [member, creator, opened] = [
    await codeOf('member'),
    await codeOf('creator'),
    await codeOf('moderator'),
  ];
  const come = (code: string) => newcomer(`POST /v1/join/${code}`, { acceptRules: true });
  // The link is only read here, and the join on the next line carries no code. Reading alone
  // brings no referral.
  await newcomer(`GET /v1/join/${member}`);
  await newcomer(`POST ${C}/join`, { acceptRules: true });
  expect(broughtTo(world, riverside.id)).toEqual([]);

  riverside.members = riverside.members.filter(({ personId: who }) => who !== personId('pooja'));
  riverside.entry = 'approval';
  // Both requests wait for approval, the creator's link being the later one. The moderator's link
  // is opened after them, but nobody asks to come in through it.
  for (const code of [member, creator]) expect((await come(code)).outcome).toBe('pending_approval');
  await newcomer(`GET /v1/join/${opened}`);
  riverside.entry = 'open';
  await newcomer(`POST ${C}/join`, { acceptRules: true });
  // The join itself names no link, so the referrer is taken from the requests made before: the
  // last of them went through the creator's link.
  expect(broughtTo(world, riverside.id)).toMatchObject([{ referrerId: personId('meera') }]);
});

test('a link into a full group leads into the community, and into the group once there is room', async () => {
  const [creator, newcomer] = [await as('creator'), await as('newcomer')];
  const riverside = communityBy(platform.service.world, demoId('community riverside'));
  const crew = groupBy(riverside, demoId('group riverside crew'));
  // The group already has somebody in it, so a cap of 1 leaves no room. The link has a single use,
  // which must not be lost on a visit that did not get into the group.
  Object.assign(crew, { joinMode: 'invite', memberCap: 1 });
  const { code } = await creator(`POST ${C}/links`, { channel: 'poster', groupId: crew.id, maxUses: 1 });
  const come = () => newcomer(`POST /v1/join/${code}`, { acceptRules: true });
  // The reply names the group even though the newcomer was not let into it. The next check
  // therefore looks at the stored members instead of trusting the outcome.
  expect(await come()).toMatchObject({ outcome: 'joined', groupId: crew.id });
  expect([membershipOf(riverside, personId('pooja'))?.status, groupMember(crew, personId('pooja'))]).toEqual([
    'active',
    undefined,
  ]);
  crew.memberCap = null;
  // The outcome speaks of the community, where the newcomer has been since the first visit. The
  // same call still puts them into the group now that the cap is gone.
  expect((await come()).outcome).toBe('already_member');
  expect(groupMember(crew, personId('pooja'))).toBeDefined();
});

test('a link into a group that has ended leads into the community, and into the group only who was in it', async () => {
  const [creator, newcomer, member] = [await as('creator'), await as('newcomer'), await as('member')];
  const crew = groupBy(
    communityBy(platform.service.world, demoId('community riverside')),
    demoId('group riverside crew'),
  );
  const { code } = await creator(`POST ${C}/links`, { channel: 'poster', groupId: crew.id });
  crew.archivedAt = new Date().toISOString();
  const leadsTo = async (caller = newcomer) => [
    (await caller(`GET /v1/join/${code}`)).group?.id,
    (await caller(`POST /v1/join/${code}`, { acceptRules: true })).groupId,
  ];
  // The link loses its group for an outsider, both when it is read and when it is used. The member
  // was in the group before it ended and is still led there.
  expect(await leadsTo()).toEqual([undefined, undefined]);
  expect(await leadsTo(member)).toEqual([crew.id, crew.id]);
});

test('a link into a paid group that is on show nowhere leads to its price, but not whoever is in', async () => {
  const [creator, newcomer, member] = [await as('creator'), await as('newcomer'), await as('member')];
  const riverside = communityBy(platform.service.world, demoId('community riverside'));
  const squad = groupBy(riverside, demoId('group riverside squad'));
  const { code } = await creator(`POST ${C}/links`, { channel: 'invite', groupId: squad.id });
  const leadsTo = async (caller = newcomer) => (await caller(`GET /v1/join/${code}`)).group.productId;
  // While the group is listed on the profile, the link gives no product. Taking it off the profile
  // is what makes the price appear here, as it can then be found nowhere else.
  expect(await leadsTo()).toBeUndefined();
  squad.access.listedOnProfile = false;
  expect(await leadsTo()).toBe(squad.productId);
  // It is read nowhere else that the group ends soon.
  squad.endsAt = new Date(Date.now() + 3 * DAY).toISOString();
  expect(await newcomer(`GET /v1/products/${squad.productId}`)).toMatchObject({
    groupId: squad.id,
    openUntil: squad.endsAt,
  });
  // A copied membership puts the member into the group without a purchase. Whoever is in already,
  // the creator included, is not sent to the price.
  squad.members.push({ ...squad.members[0]!, personId: personId('arjun') });
  expect([await leadsTo(member), await leadsTo(creator)]).toEqual([undefined, undefined]);
});
