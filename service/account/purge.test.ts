/** @jest-environment node */
import { callApi } from '@/scripts/lib/callApi';
import { callerAs } from '@/scripts/lib/callerAs';
import { signInOf } from '@/scripts/lib/people';

import { audit } from '../communities/audit';
import { answersOf } from '../communities/memberAnswers';
import { DELETED } from '../chat/messageView';
import { giveawaysOf } from '../giveaways/storedGiveaways';
import { newDmMessage, newThread } from '../world/StoredThread';
import { threadsOf } from '../direct/dmThreads';
import { questionsOf } from '../events/questions';
import { eventsOf } from '../events/storedEvents';
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { requestsOf } from '../groups/joinRequests';
import { batchesOf } from '../batches/storedBatches';
import { hasCome } from '../frame/indiaDays';
import { answerTicket, openTicket } from '../help/storedTickets';
import { formsOf } from '../intake/storedForms';
import { tasksOf } from '../tasks/storedTasks';
import { reportOrdersOf } from '../consults/storedConsults';
import { settleOrder } from '../money/settleOrder';
import { setStatus } from '../money/StoredOrder';
import { ordersOf } from '../money/storedOrders';
import { notificationsOf } from '../people/notifications';
import { deletionOf } from '../signIn/enter';
import { type RunningService, startService } from '../startService';
import { requestsOf as workOf } from '../work/storedRequests';
import { isLive, subscriptionsOf } from '../money/storedSubscriptions';
import { assetBy, uploadsOf } from '../uploads/storedAssets';
import { groupBy, groupMember, membershipOf, personBy } from '../world/access';
import { NO_LONGER_HERE } from '../world/names';
import { personId } from '../world/people';
import type { StoredCommunity } from '../world/StoredCommunity';
import { exportedOfCommunity } from './exportedOfCommunity';

let platform: RunningService;
beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());

test('on its day an account is emptied; its phone number begins a new one', async () => {
  const { world } = platform.service;
  const me = world.people.find(({ id }) => id === personId('arjun'))!;
  const riverside = world.communities.find(({ handle }) => handle === 'riverside')!;
  const { phone, displayName: name } = me;
  deletionOf(me).purgeAfter = new Date(Date.now() + 60_000).toISOString();
  runTasks(world);
  expect(me.phone).toBe(phone);
  audit(riverside, { by: null, action: 'member.warn', aboutId: me.id });
  const report = reportOrdersOf(riverside).find(({ personId: id }) => id === me.id)!;
  const member = await callerAs(platform.url, 'member');
  const type = `/v1/communities/${riverside.id}/report-types/${report.reportType.id}`;
  const { checkout } = await member(`POST ${type}/orders`, {});
  const unasked = settleOrder(world, checkout.orderId);
  const creator = await callerAs(platform.url, 'creator');
  const inGroup = `/v1/communities/${riverside.id}/groups/${demoId('group riverside tea')}/messages`;
  const said = (body: string) => ({ kind: 'text', body, attachments: [], commentsEnabled: true });
  const question = await member(`POST ${inGroup}`, said('Which shoes for the rain?'));
  await creator(`POST ${inGroup}/${question.id}/comments`, said('Those with a grip'));
  const uploads = uploadsOf(world);
  for (const [id, ownerId] of Object.entries({ mine: me.id, meeras: personId('meera') }))
    uploads.set(id, { ...assetBy(world, riverside.coverKey!)!, id, ownerId, purpose: 'avatar' });
  me.avatarKey = 'meeras';
  deletionOf(me).purgeAfter = new Date().toISOString();
  runTasks(world);
  // Nobody answers what its writer has to know.
  expect([unasked.status, report.status]).toEqual(['refunded', 'delivered']);
  expect([uploads.has('mine'), uploads.has('meeras')]).toEqual([false, true]);
  expect(me).toMatchObject({ phone: null, displayName: NO_LONGER_HERE, password: null });
  const posts = riverside.groups.flatMap(({ messages }) => messages);
  expect(posts.filter(({ authorId, body }) => authorId === me.id && body !== DELETED)).toEqual([]);
  expect(membershipOf(riverside, me.id)).toBeUndefined();
  expect(deletionOf(me).purgeAfter).not.toBeNull();
  // What others answered stays, below an emptied post.
  expect(await creator(`GET ${inGroup}/${question.id}`)).toMatchObject({ body: DELETED, commentCount: 1 });
  expect(JSON.stringify(await creator(`GET ${inGroup}/${question.id}/comments`))).toContain('with a grip');
  // Others go on seeing their chats and orders with them. An invoice stays as it was.
  const { id } = ordersOf(world).find(
    (order) => order.buyerId === me.id && order.communityId === riverside.id && order.invoiceNumber,
  )!;
  const { accessToken } = await callApi(platform.url, 'post', '/v1/auth/login', {
    body: signInOf('creator'),
  });
  const invoice = await fetch(`${platform.url}/v1/communities/${riverside.id}/orders/${id}/invoice.pdf`, {
    headers: { authorization: `Bearer ${accessToken}` },
  });
  expect(await invoice.text()).toContain(`Billed to: ${name}`);
  const log = await creator(`GET /v1/communities/${riverside.id}/audit`);
  expect(log.rows[0]).toMatchObject({ action: 'member.warn', subject: NO_LONGER_HERE });
  const { threads } = await creator(`GET /v1/communities/${riverside.id}/inbox`);
  expect(threads.length).toBeGreaterThan(0);
  expect((await creator(`GET /v1/communities/${riverside.id}/orders?status=all`)).code).toBeUndefined();
});

test('of where somebody lived the town alone is left, once their parcels have been posted', () => {
  const { world } = platform.service;
  const arjun = personId('arjun');
  const homes = () => ordersOf(world).filter(({ parcel }) => parcel?.shippingAddress?.line1);
  runTasks(world);
  const [waiting, ...others] = homes().filter(({ buyerId }) => buyerId === arjun);
  expect(new Set([waiting, ...others].map((order) => order!.status))).toEqual(new Set(['paid', 'packed']));
  setStatus(waiting!, 'shipped');
  runTasks(world);
  expect(waiting!.parcel!.shippingAddress).toMatchObject({ name: NO_LONGER_HERE, line1: '', city: 'Nashik' });
  expect(others[0]!.parcel!.shippingAddress!.line1).not.toBe('');
});

test('what somebody told and sent for what was made for them goes, once it is theirs', () => {
  const { world } = platform.service;
  const divya = personId('divya');
  const request = world.communities.flatMap(workOf).find(({ requesterId }) => requesterId === divya)!;
  const [asked] = request.events;
  Object.assign(asked!, { body: 'For my wedding', files: [{ id: 'photo' }] });
  request.status = 'in_progress';
  deletionOf(personBy(world, divya)).purgeAfter = new Date().toISOString();
  runTasks(world);
  expect(asked).toMatchObject({ authorName: 'Divya Thomas', body: 'For my wedding' });
  request.status = 'accepted';
  runTasks(world);
  expect(asked).toMatchObject({ authorName: NO_LONGER_HERE, body: null, files: [] });
  expect(request.brief).toBe(NO_LONGER_HERE);

  const declined = world.communities.flatMap(workOf).find(({ status }) => status === 'declined')!;
  deletionOf(personBy(world, declined.requesterId)).purgeAfter = new Date().toISOString();
  runTasks(world);
  runTasks(world);
  expect(declined.brief).toBe(NO_LONGER_HERE);
});

test('what the team answered, and a community of their own, stay without their name', () => {
  const { world } = platform.service;
  const riverside = world.communities.find(({ handle }) => handle === 'riverside')!;
  const [helper, creator] = (['sunita', 'meera'] as const).map(personId) as [string, string];
  const thread = newThread('paid', personId('neha'));
  thread.messages.push(newDmMessage(thread, { body: 'Rest it for a week', senderAccountId: helper }));
  threadsOf(riverside).push(thread);
  const posts = () =>
    riverside.groups
      .flatMap(({ messages }) => messages)
      .flatMap(({ authorId, body }) => (body === DELETED ? [] : authorId));
  const before = posts().filter((id) => id === creator).length;
  const plans = () =>
    subscriptionsOf(world).filter((plan) => plan.communityId === riverside.id && isLive(plan));
  const payer = plans().find(({ group, status }) => group && status === 'active')!;
  for (const person of world.people)
    if ([helper, creator].includes(person.id)) deletionOf(person).purgeAfter = new Date().toISOString();
  runTasks(world);
  expect(thread.messages[0]!.body).toBe('Rest it for a week');
  // Nobody pays for the group any more, or is put out of it.
  expect(plans().filter(({ status }) => status !== 'pending')).toEqual([]);
  expect(groupMember(groupBy(riverside, payer.group!.id), payer.buyerId)).toBeDefined();
  expect(posts().filter((id) => id === creator)).toHaveLength(before);
  expect(posts()).not.toContain(helper);
  expect(riverside.members.find(({ personId: id }) => id === creator)!.alias).toBe(NO_LONGER_HERE);
});

test('what somebody told about themselves and their children goes from everything that their copy names', () => {
  const { world } = platform.service;
  const [riverside, chalk] = ['riverside', 'chalk'].map((handle) =>
    world.communities.find((community) => community.handle === handle)!,
  ) as [StoredCommunity, StoredCommunity];
  const neha = personId('neha');
  const isNeha = (row: { personId: string }) => row.personId === neha;
  const secret = 'My doctor says';
  const event = eventsOf(riverside).find(({ tickets }) => tickets.some(isNeha))!;
  const ticket = event.tickets.find(isNeha)!;
  const toCome = eventsOf(riverside).find(({ startsAt }) => !hasCome(startsAt))!;
  toCome.tickets.push({ ...ticket, id: 'free', status: 'confirmed', pricePaise: 0 });
  ticket.kitAddress = { line1: secret } as never;
  ticket.rating = { stars: 5, note: secret, showName: true };
  ticket.waitsFor = { tierId: 'x', pricePaise: 0, kitNotIncluded: false, kitAddress: ticket.kitAddress };
  const at = { id: 'x', personId: neha, createdAt: new Date().toISOString() };
  questionsOf(event).push({ ...at, text: secret });
  requestsOf(riverside.groups[0]!).push({ ...at, answer: secret, status: 'approved', callRequestedAt: null });
  formsOf(riverside)[0]!.answers.push({
    ...at,
    updatedAt: at.createdAt,
    opened: true,
    forItem: null,
    fields: [],
    values: { notes: secret },
  });
  const batch = batchesOf(chalk).find(({ places }) => places.some(isNeha))!;
  const place = batch.places.find(isNeha)!;
  batch.classes[0]!.marks.set(place.placeId, { mark: 'absent', source: 'creator', reason: secret });
  const task = tasksOf(riverside).find(({ submissions }) => submissions.some(isNeha))!;
  const waiting = task.submissions.find(isNeha)!;
  task.submissions.push({ ...waiting, id: 'back', status: 'returned', body: secret, score: 7 });
  answersOf(riverside).set(neha, [{ key: 'goal', value: secret }]);
  giveawaysOf(riverside)[0]!.entries.set(neha, { entries: 2, shared: false, answer: secret });
  const asked = { subject: secret, body: secret, attachments: ['x-ray'], category: 'other' as const };
  const help = openTicket(world, { by: personBy(world, neha), communityId: riverside.id, ...asked });
  answerTicket(world, help, { by: personBy(world, riverside.creatorId), body: 'Rest', attachments: [] });
  const copy = () =>
    JSON.stringify(
      [riverside, chalk].flatMap((each) => Object.values(exportedOfCommunity).map((of) => of(each, neha))),
    );
  expect(copy().split(secret)).toHaveLength(11);
  expect(copy()).toContain('"ign":"NehaPlays"');

  deletionOf(personBy(world, neha)).purgeAfter = new Date().toISOString();
  runTasks(world);
  // Somebody else may come to what cost nothing.
  expect(toCome.tickets.find(({ id }) => id === 'free')).toMatchObject({ status: 'cancelled' });
  expect(copy()).not.toContain(secret);
  // A complaint may be about whoever reads it.
  expect(help).toMatchObject({ subject: '', status: 'closed', messages: [{ body: 'Rest' }] });
  expect(JSON.stringify(notificationsOf(world).get(riverside.creatorId))).not.toContain(secret);
  expect(copy()).not.toContain('"ign":"NehaPlays"');
  expect(batch.places.filter(isNeha)).toMatchObject([{ participantName: null }, { participantName: null }]);
  expect(batch.classes[0]!.marks.get(place.placeId)).toEqual({ mark: 'absent', source: 'creator' });
  expect(task.submissions.filter(isNeha)).toMatchObject([{ id: 'back', uploadId: null, score: 7 }]);
});
