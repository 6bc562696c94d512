/** @jest-environment node */
import { callerAs } from '@/scripts/lib/callerAs';
import { signInOf } from '@/scripts/lib/people';

import { batchesOf } from '../batches/storedBatches';
import { planOf } from '../creators/plans';
import { eventsOf } from '../events/storedEvents';
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { dateWords } from '../frame/timeWords';
import { reportOrdersOf } from '../consults/storedConsults';
import { tasksOf } from '../tasks/storedTasks';
import { orderPlan } from '../money/groupPlans';
import { payoutAccountOf } from '../money/payouts/payoutAccount';
import { subscriptionsOf } from '../money/storedSubscriptions';
import { notificationsOf } from '../people/notifications';
import { type RunningService, startService } from '../startService';
import { uploadsOf } from '../uploads/storedAssets';
import { requestsOf } from '../work/storedRequests';
import { communityBy, personBy } from '../world/access';
import { personId } from '../world/people';
import { tellPayers } from './tellPayers';

/**
 * One platform serves all the tests in turn, so what a test changes in its world is still there
 * for the next ones. Sign-ins, renamed people and cleared payout accounts carry over, and moving a
 * test can change its result.
 */
let platform: RunningService;
beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());

// The member starts with the type's own channels, chooses others and then goes back, so the steps
// have to stay in this order.
test('a choice of channels is kept until it is the type’s own again; creators have theirs', async () => {
  const member = await callerAs(platform.url, 'member');
  const path = '/v1/me/notification-preferences';
  const { preferences } = await member(`GET ${path}`);
  expect(preferences.map(({ audience }: { audience: string }) => audience)).not.toContain('creator');
  // The channels are sent as sms, push and come back as push, sms: the reply has an order of its
  // own, and the comparison of arrays is strict about it.
  expect(await member(`PUT ${path}/dm.reply`, { channels: ['sms', 'push'] })).toMatchObject({
    channels: ['push', 'sms'],
    customised: true,
  });
  expect(await member(`PUT ${path}/dm.reply`, { channels: ['pigeon'] })).toMatchObject({
    code: 'validation.failed',
  });
  // Push alone is what this type has anyway, so choosing it counts as no choice of one's own.
  expect(await member(`PUT ${path}/dm.reply`, { channels: ['push'] })).toMatchObject({ customised: false });
  // A type meant for creators is answered as if it didn't exist, even though an empty list of
  // channels is sent.
  expect(await member(`PUT ${path}/payout.failed`, { channels: [] })).toMatchObject({
    code: 'preference.not_found',
  });
});

test('creators first deliver what members have paid for, and say where their earnings go', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const kinds = async () => {
    const { blockers } = await creator('GET /v1/me/deletion-blockers');
    return new Set(blockers.map(({ kind }: { kind: string }) => kind));
  };
  // The sets must be equal, so this also shows that "earned" and "plan" are not among the blockers
  // yet. Without that the two checks below would prove nothing.
  expect(await kinds()).toEqual(new Set(['owed', 'dispute', 'order', 'report', 'call', 'event', 'batch']));
  const meera = platform.service.world.people.find(({ id }) => id === personId('meera'))!;
  const payout = payoutAccountOf(meera);
  // The bank does not know it, or there is none.
  for (const account of [{ ...payout.account!, status: 'failed' as const }, null]) {
    // This writes to the stored payout record itself, and the next call for blockers sees it.
    // After the loop the account stays null for the tests that follow.
    payout.account = account;
    expect(await kinds()).toContain('earned');
  }
  planOf(meera).autoRenews = true;
  expect(await kinds()).toContain('plan');
  // The refusal matters for later tests too: the creator must still be there to sign in.
  expect(await creator('DELETE /v1/me')).toMatchObject({ code: 'account.deletion_blocked' });
});

test('a creator’s copy has what they wrote to members, and none of the members’ words', async () => {
  const copy = await (await callerAs(platform.url, 'creator'))('GET /v1/me/export');
  // In a thread where the person is the member, the copy holds both sides. The check therefore
  // looks only at this community, and an empty list would fail it, as an empty set is not the set
  // of "you".
  const said = copy.directChats.filter(({ community }: { community: string }) =>
    community.startsWith('Riverside'),
  );
  expect(new Set(said.map(({ from }: { from: string }) => from))).toEqual(new Set(['you']));
  expect(copy.page.links.length).toBeGreaterThan(0);
  // The poll is looked up in the world rather than written out here. Its question is compared in
  // JSON form, so quotes or other escaped characters in it would still match.
  const { poll } = communityBy(platform.service.world, demoId('community riverside'))
    .groups.flatMap(({ messages }) => messages)
    .find((message) => message.poll && message.authorId === personId('meera'))!;
  expect(JSON.stringify(copy.messages)).toContain(JSON.stringify(poll!.question));
  // Five capitals, four digits and one more capital would be a paper's number in full; the copy
  // may show no more than its end.
  expect(JSON.stringify(copy.verification)).not.toMatch(/[A-Z]{5}\d{4}[A-Z]/);
});

test('the photos of a copy open also for somebody who has left the group, and only their own are in it', async () => {
  const { world } = platform.service;
  const member = await callerAs(platform.url, 'newcomer');
  const me = world.people.find(({ phone }) => phone === signInOf('newcomer').phone)!;
  const riverside = communityBy(world, demoId('community riverside'));
  const R = `/v1/communities/${riverside.id}`;
  // Puts a photo straight into the store without an upload. Its bytes are its own id, so the text
  // fetched at the end tells which photo came.
  const photo = (id: string, ownerId: string) =>
    uploadsOf(world).set(id, {
      id,
      ownerId,
      communityId: riverside.id,
      purpose: 'message',
      filename: `${id}.webp`,
      mimeType: 'image/webp',
      sizeBytes: 4,
      bytes: () => Buffer.from(id),
      createdAt: new Date().toISOString(),
    });
  // Both photos belong to the same community and differ in their owner, which is what has to keep
  // the second one out.
  photo('aai', me.id);
  photo('hers', personId('meera'));
  await member(`POST ${R}/join`, { acceptRules: true });
  const crew = demoId('group riverside crew');
  const attachments = [{ kind: 'image', assetId: 'aai' }];
  const letter = { kind: 'text', body: 'Dear Aai, not hers', attachments };
  expect(await member(`POST ${R}/groups/${crew}/messages`, letter)).toMatchObject({ body: letter.body });
  // Leaving comes before the export, so neither the list of files nor the link can rest on being a
  // member still.
  await member(`POST ${R}/leave`);
  const { files } = await member('GET /v1/me/export');
  expect(files).toEqual([expect.objectContaining({ assetId: 'aai', name: 'aai.webp' })]);
  // A bare fetch sends no sign-in along: the address in the copy has to open the file by itself.
  expect(await (await fetch(files[0].url)).text()).toBe('aai');
});

test('an account goes once nothing stands in its way, and signing in takes that back', async () => {
  const { world } = platform.service;
  const member = await callerAs(platform.url, 'member');
  // The same words are put into each report order's draft and each submission still waiting for a
  // review, so one search through the whole copy finds a leak from either place.
  const unsent = 'What the team is still writing';
  for (const community of world.communities) {
    for (const order of reportOrdersOf(community)) order.draft = unsent;
    for (const { submissions } of tasksOf(community))
      for (const sent of submissions) if (sent.status === 'submitted') sent.note = unsent;
  }
  const copy = await member('GET /v1/me/export');
  expect(JSON.stringify(copy)).not.toContain(unsent);
  const areas = [
    'messages',
    'madeToOrder',
    'help',
    'directChats',
    'calls',
    'tickets',
    'courses',
    'reelComments',
  ];
  // Each of these areas must have at least one row, or the search for unsent words could pass on
  // an empty copy. Comparing lists makes a failure name the empty areas.
  expect(areas.filter((area) => !copy[area].length)).toEqual([]);
  const { blockers } = await member('GET /v1/me/deletion-blockers');
  expect(blockers[0]).toMatchObject({ kind: 'plan' });
  expect(await member('DELETE /v1/me')).toMatchObject({ code: 'account.deletion_blocked' });
  // The plans run on to the end of what was paid, but no longer renew, and that is enough to lift
  // the blocker.
  for (const plan of subscriptionsOf(world))
    if (plan.buyerId === personId('arjun')) plan.cancelAtPeriodEnd = true;
  // A payment window that was closed leaves nothing to cancel.
  const squad = communityBy(world, demoId('community riverside')).groups.find(
    ({ id }) => id === demoId('group riverside squad'),
  )!;
  // Ordered after the loop above, so this plan is not set to end. It is unpaid, and the blockers
  // must leave it out for that reason alone.
  const unpaid = orderPlan(world, personBy(world, personId('arjun')), squad.productId!);
  const left = await member('GET /v1/me/deletion-blockers');
  // Done counts the blockers settled since the first look: with 5 at first and 3 left it is 2.
  expect(left.done).toBe(blockers.length - left.blockers.length);
  expect(new Set(left.blockers.map(({ kind }: { kind: string }) => kind))).not.toContain('plan');
  // Open requests are the last thing in the way here; they are marked accepted directly in the
  // world instead of being played through.
  for (const request of world.communities.flatMap(requestsOf))
    if (request.requesterId === personId('arjun')) Object.assign(request, { status: 'accepted' });
  expect((await member('DELETE /v1/me')).purgeAfter).toBeDefined();
  // Both objects were returned before the deletion and are read again after it, so the deletion
  // has to close the unpaid plan together with its order.
  expect([unpaid.plan.status, unpaid.order.status]).toEqual(['cancelled', 'cancelled']);
  // The old session ends with the deletion. Only the fresh sign-in on the next line brings the
  // account back, name and all.
  expect(await member('GET /v1/me')).toMatchObject({ code: 'auth.session_revoked' });
  expect(await (await callerAs(platform.url, 'member'))('GET /v1/me')).toMatchObject({
    displayName: 'Arjun Patel',
  });
});

test('the free seats of whoever deletes their account go to those who wait, and are theirs again if there is room', async () => {
  const { world } = platform.service;
  const riverside = communityBy(world, demoId('community riverside'));
  const R = `/v1/communities/${riverside.id}`;
  const leaver = await callerAs(platform.url, 'newcomer');
  await leaver(`POST ${R}/join`, { acceptRules: true });
  const event = eventsOf(riverside).find(({ id }) => id === demoId('event riverside long-run'))!;
  const batch = batchesOf(riverside)[0]!;
  // One seat and no tickets, so the newcomer's ticket fills the event. The batch gets the same
  // treatment, free and joined directly, so no payment or approval comes between.
  Object.assign(event, { seats: 1, tickets: [] });
  Object.assign(batch, { capacity: 1, places: [], feePaise: 0, joinMode: 'direct' });
  await leaver(`POST ${R}/events/${event.id}/tickets?tierId=${event.tiers[0]!.id}`);
  await leaver(`POST ${R}/batches/${batch.id}/join`, { sharePhone: true });
  // The waiting person's ticket and place are copies of the newcomer's with another owner and id.
  // They can only be made once the newcomer has both, and they go second in each list.
  const waits = { personId: personId('neha'), status: 'waitlisted' as const };
  event.tickets.push({ ...event.tickets[0]!, ...waits, id: 'next' });
  batch.places.push({ ...batch.places[0]!, ...waits, placeId: 'next', isOpen: false });

  // Runs the tasks of the clock by hand, so the test doesn't wait a second for seats to move. The
  // result is two tickets and then two places, the newcomer first in each pair.
  const seats = () => {
    runTasks(world);
    return [...event.tickets, ...batch.places].map(({ status }) => status);
  };
  expect(seats()).toEqual(['confirmed', 'waitlisted', 'active', 'waitlisted']);
  await leaver('DELETE /v1/me');
  expect(seats()).toEqual(['cancelled', 'confirmed', 'left', 'active']);
  // More room by itself must not bring the newcomer back: the statuses stay the same until the
  // sign-in below, and then both people have a seat.
  event.seats = 2;
  batch.capacity = 2;
  expect(seats()).toEqual(['cancelled', 'confirmed', 'left', 'active']);
  await callerAs(platform.url, 'newcomer');
  expect(seats()).toEqual(['confirmed', 'confirmed', 'active', 'active']);
});

test('a device is signed out from another one, and never by somebody else', async () => {
  // Two sign-ins of the same person make two sessions, and the third caller is somebody else.
  const [here, there, other] = await Promise.all([
    callerAs(platform.url, 'creator'),
    callerAs(platform.url, 'creator'),
    callerAs(platform.url, 'moderator'),
  ]);
  const { devices } = await there('GET /v1/me/devices');
  // The device in hand is sorted first, so this is the id of the session called there, which is
  // signed out from here below.
  const { id } = devices[0];
  expect(devices.filter(({ current }: { current: boolean }) => current)).toHaveLength(1);
  // A device is looked for only among the caller's own sessions, so somebody else's id is not
  // found rather than forbidden.
  expect(await other(`DELETE /v1/me/devices/${id}`)).toMatchObject({ code: 'device.not_found' });
  expect(await here(`DELETE /v1/me/devices/${id}`)).toEqual({ ok: true });
  expect(await there('GET /v1/me')).toMatchObject({ code: 'auth.session_revoked' });
  expect((await here('GET /v1/me/devices')).devices).toHaveLength(devices.length - 1);
});

test('what a person changes about themselves is kept, and a wrong address is refused', async () => {
  const member = await callerAs(platform.url, 'member');
  expect(await member('PATCH /v1/me', { email: 'no address' })).toMatchObject({
    code: 'account.email_invalid',
  });
  // Null is a value to keep here, different from a field that isn't sent; the reply must give back
  // all three as they were sent.
  const change = { email: 'arjun@home.in', avatarKey: null, profileCity: 'Pune' };
  expect(await member('PATCH /v1/me', change)).toMatchObject(change);
});

test('nobody can take the alias of somebody else: a new name changes only what creators are called at home', async () => {
  const { world } = platform.service;
  // Pairs of whether the community is the person's own and what they are called in it, for each
  // membership.
  const aliasesOf = (who: string) =>
    world.communities.flatMap(({ creatorId, members }) =>
      members.flatMap((one) => (one.personId === who ? [[creatorId === who, one.alias]] : [])),
    );
  const before = aliasesOf(personId('arjun'));
  await (
    await callerAs(platform.url, 'member')
  )('PATCH /v1/me', { displayName: 'Dev Chaudhary' });
  // The member takes a new display name, and not one alias may follow it, in any community.
  expect(aliasesOf(personId('arjun'))).toEqual(before);
  await (
    await callerAs(platform.url, 'creator')
  )('PATCH /v1/me', { displayName: 'Dr. Asha Joshi' });
  const own = aliasesOf(personId('meera')).filter(([isOwn]) => isOwn);
  // From "Dr. Asha Joshi" only the first name is used, without the title. The set also fails if
  // the creator has no membership at home.
  expect(new Set(own.map(([, alias]) => alias))).toEqual(new Set(['Asha']));
});

test('the team hears until when the owner of their community can still come back', async () => {
  const owner = await callerAs(platform.url, 'newcomer');
  const helper = await callerAs(platform.url, 'moderator');
  const { id } = await owner('POST /v1/communities', {
    name: 'Pune Pace',
    handle: 'punepace',
    niche: 'fitness',
    starterKit: { language: 'en', skipGroups: [] },
  });
  // The helper has to be on the team before the owner deletes the account, or there would be
  // nobody to tell.
  await owner(`POST /v1/communities/${id}/team`, {
    phone: signInOf('moderator').phone,
    role: 'moderator',
    permissions: [],
    groupIds: [],
  });
  const { purgeAfter } = await owner('DELETE /v1/me');
  // Takes the first notification without searching, so the notice has to stand at the top of the
  // helper's list.
  const [told] = (await helper('GET /v1/me/notifications')).notifications;
  expect(told).toMatchObject({ type: 'community.owner_leaving', title: 'Pune Pace' });
  expect(told.body).toContain(`goes on ${dateWords(purgeAfter).en}. Nobody can pay here any more`);
});

test('whoever has a plan, a paid class or a course that meets hears once that its creator’s account goes', () => {
  const { world } = platform.service;
  // Calls the function directly with a fixed date. No account is deleted, so the creator and the
  // plans stay as they were.
  tellPayers(world, personBy(world, personId('meera')), '2027-02-01T10:00:00.000Z');
  const told = [...notificationsOf(world)].flatMap(([who, alerts]) =>
    alerts
      .filter(({ type }) => type === 'subscription.owner_leaving')
      .map(({ link, communityId }) => ({
        what: link!.match(/subscriptions|batches|courses/)![0],
        one: `${who} ${communityId}`,
      })),
  );
  // The links show that plans, batches and courses each led to a notice. The second check allows
  // one notice per person and community, even for somebody with both a plan and a course there.
  expect(new Set(told.map(({ what }) => what)).size).toBe(3);
  expect(new Set(told.map(({ one }) => one)).size).toBe(told.length);
});

test('members hear it as their creator deletes the account', async () => {
  const owner = await callerAs(platform.url, 'creator2');
  // This creator's blockers are cleared through the real calls, and the path knows two kinds: a
  // call is a booking, anything else is taken for an event.
  for (const { kind, communityId, targetId } of (await owner('GET /v1/me/deletion-blockers')).blockers)
    await owner(
      `POST /v1/communities/${communityId}/${kind === 'call' ? 'bookings' : 'events'}/${targetId}/cancel`,
      { reason: 'I stop' },
    );
  const { purgeAfter } = await owner('DELETE /v1/me');
  const { notifications } = await (await callerAs(platform.url, 'member'))('GET /v1/me/notifications');
  const title = `Ledger · Vikram Iyer’s account will be deleted on ${dateWords(purgeAfter).en}`;
  expect(notifications).toContainEqual(expect.objectContaining({ title }));
});
