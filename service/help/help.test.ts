/** @jest-environment node */
import type { Order } from '@/contract/orders';
import { callerAs } from '@/scripts/lib/callerAs';
import type { PersonName } from '@/scripts/lib/people';

import { demoId } from '../frame/ids';
import { settleOrder } from '../money/settleOrder';
import { ordersOf } from '../money/storedOrders';
import { type RunningService, startService } from '../startService';
import { runTasks } from '../frame/everySecond';
import { notificationsOf } from '../people/notifications';
import { communityBy } from '../world/access';
import { personId as personOf } from '../world/people';
import { setTicketStatus, ticketsOf } from './storedTickets';

const SUPPORT = `/v1/communities/${demoId('community riverside')}/support/tickets`;
/**
 * The padded subject shows that checkText trims: the creator reads 'Laces' back.
 */
const asked = { category: 'other', subject: ' Laces ', body: 'Which ones?', attachments: [] };

let platform: RunningService;
/**
 * Filled once and shared, as is the world behind it, so what one test changes is still there for
 * the next.
 */
const calls = {} as Record<PersonName, Awaited<ReturnType<typeof callerAs>>>;

beforeAll(async () => {
  platform = await startService();
  for (const who of ['creator', 'member', 'moderator'] as const)
    calls[who] = await callerAs(platform.url, who);
});
afterAll(() => platform.stop());

test('a request goes back and forth; notes stay with the team, and a settled one can be opened again', async () => {
  const { id } = await calls.member(`POST ${SUPPORT}`, asked);
  // The category is 'other', which mayAnswer leaves to the creator alone; the refusal reads as if
  // the ticket did not exist.
  expect(await calls.moderator(`GET ${SUPPORT}/${id}`)).toMatchObject({ code: 'ticket.not_found' });
  expect(await calls.creator(`GET ${SUPPORT}/${id}`)).toMatchObject({ subject: 'Laces', waitingCount: 1 });

  const answer = (body: string, more: object) =>
    calls.creator(`POST ${SUPPORT}/${id}/messages`, { body, attachments: [], ...more });
  // An internal note returns early from answerTicket, so it changes neither status nor respondBy
  // and alerts nobody.
  await answer('Asks often', { internal: true });
  await answer('Flat ones', { internal: false, status: 'resolved' });
  const mine = await calls.member(`GET /v1/me/tickets/${id}`);
  expect(mine.messages.map(({ body }: { body: string }) => body)).toEqual(['Which ones?', 'Flat ones']);

  const reply = { body: 'And the colour?', attachments: [] };
  // Writing to a resolved ticket goes through reopen, which takes reopensLeft from 2 to 1, and an
  // empty respondBy gets a new date.
  await calls.member(`POST /v1/me/tickets/${id}/messages`, reply);
  const [listed] = await calls.creator(`GET ${SUPPORT}`);
  expect(listed).toMatchObject({ id, status: 'open', waitingCount: 1 });
  // Four messages are stored, the note among them. The last public answer sits at index 2, so
  // latest starts there and holds two.
  expect(listed.latest.map(({ body }: { body: string }) => body)).toEqual(['Flat ones', 'And the colour?']);
  await calls.creator(`POST ${SUPPORT}/${id}/status`, { status: 'resolved' });
  // Resolving emptied respondBy, so opening again has to set a new one. The team's way back uses
  // up no reopening.
  await calls.creator(`POST ${SUPPORT}/${id}/status`, { status: 'open' });
  const again = await calls.member(`GET /v1/me/tickets/${id}`);
  expect(again).toMatchObject({ status: 'open', resolvedAt: null, respondBy: expect.any(String) });
  const closed = `/v1/me/tickets/${demoId('ticket app-dark')}/messages`;
  expect(await calls.member(`POST ${closed}`, reply)).toMatchObject({ code: 'ticket.closed' });
});

test('an answer is late on the day that was named, though the person asks again and the team is “on it”', async () => {
  const { id } = await calls.member(`POST ${SUPPORT}`, asked);
  const ticket = ticketsOf(platform.service.world).find((each) => each.id === id)!;
  // Set in the store itself, since no request can move the date into the past.
  ticket.respondBy = new Date(Date.now() - 1000).toISOString();
  // answerTicket fills respondBy only when it is empty, so asking again must not buy the team
  // another 48 hours.
  await calls.member(`POST /v1/me/tickets/${id}/messages`, { body: 'Hello?', attachments: [] });
  expect(await calls.member(`GET /v1/me/tickets/${id}`)).toMatchObject({ status: 'open', overdue: true });
  const { world } = platform.service;
  const paidBack = ordersOf(world).find(({ status }) => status === 'refunded')!;
  // A late copy whose order was refunded: isPaidBack has to keep it silent, so only the first
  // ticket's link may turn up below.
  ticketsOf(world).unshift({ ...ticket, id: 'paid back', orderId: paidBack.id });
  runTasks(world);
  // The second run finds the same respondBy in toldLate and must add no second alert.
  runTasks(world);
  const late = notificationsOf(world)
    .get(personOf('arjun'))!
    .filter(({ body }) => body === 'The reply is late. You can ask zelmora now');
  expect(late.map(({ link }) => link)).toEqual([`/help/${id}`]);
  // 'in_progress' leaves respondBy alone and isOverdue counts that status too; only the public
  // answer further down ends the delay.
  await calls.creator(`POST ${SUPPORT}/${id}/status`, { status: 'in_progress' });
  expect(await calls.member(`GET /v1/me/tickets/${id}`)).toMatchObject({ overdue: true });
  await calls.creator(`POST ${SUPPORT}/${id}/messages`, {
    body: 'Flat ones',
    attachments: [],
    internal: false,
  });
  expect(await calls.member(`GET /v1/me/tickets/${id}`)).toMatchObject({ overdue: false });
});

test('a quote is paid once, however often it is accepted, and not after the request was settled', async () => {
  const path = `/v1/me/tickets/${demoId('ticket plan-video')}`;
  // The elements are awaited one after the other, so the second accept meets an order that exists
  // but is not paid.
  const [first, again] = [
    await calls.member(`POST ${path}/quote/accept`),
    await calls.member(`POST ${path}/quote/accept`),
  ];
  expect(again).toEqual(first);
  const ticket = ticketsOf(platform.service.world).find(({ id }) => path.endsWith(id))!;
  // Settled between order and payment: the price still matches, but the status is no longer
  // 'quoted'.
  setTicketStatus(ticket, 'resolved');
  const late = await calls.member(`POST /v1/orders/${first.orderId}/pay`);
  expect(['ticket.no_quote', 'order.closed']).toContain(late.code);
  setTicketStatus(ticket, 'quoted');
  const { orderId } = await calls.member(`POST ${path}/quote/accept`);
  // The status stays 'quoted', but respondBy, emptied when the ticket was resolved, is filled
  // again. Payment has to clear it, hence the null below.
  await calls.member(`POST ${path}/messages`, { body: 'Thank you!', attachments: [] });
  settleOrder(platform.service.world, orderId);
  expect(await calls.member(`GET ${path}`)).toMatchObject({
    status: 'in_progress',
    quoteOrderId: orderId,
    respondBy: null,
  });
  // quoteOrderId is looked at before the status, so the answer is "already owned" and not "no
  // quote".
  expect(await calls.member(`POST ${path}/quote/accept`)).toMatchObject({ code: 'purchase.already_owned' });
});

test.each([
  ['left', undefined],
  ['banned', 'ticket.still_open'],
] as const)(
  'whoever is %s asks the seller about what they paid for, and about nothing else',
  async (status, again) => {
    const { world } = platform.service;
    const riverside = communityBy(world, demoId('community riverside'));
    const [order] = (await calls.member('GET /v1/me/orders')).orders.filter(
      ({ communityId, paidAt }: Order) => paidAt && communityId === riverside.id,
    );
    // Written straight into the membership; the second row starts from the 'left' of the first and
    // overwrites it.
    riverside.members.find(({ personId }) => personId === personOf('arjun'))!.status = status;
    // The 'left' row leaves open requests behind. Without this, the banned row would be refused at
    // its first request already.
    for (const ticket of ticketsOf(world)) setTicketStatus(ticket, 'resolved');
    expect(await calls.member(`POST ${SUPPORT}`, asked)).toMatchObject({ code: 'membership.required' });
    const request = { ...asked, category: 'order', orderId: order.id };
    expect(await calls.member(`POST ${SUPPORT}`, request)).toMatchObject({ orderId: order.id });
    // A ticket has no code, so undefined means that the second request went through as well.
    expect((await calls.member(`POST ${SUPPORT}`, request)).code).toBe(again);
  },
);

test('whoever asks a creator whose account goes reaches zelmora, also with what they had asked before', async () => {
  const owner = await callerAs(platform.url, 'newcomer');
  const { id } = await owner('POST /v1/communities', {
    name: 'Pune Pace',
    handle: 'punepace',
    niche: 'fitness',
    starterKit: { language: 'en', skipGroups: [] },
  });
  const community = `/v1/communities/${id}`;
  // A request in the category 'other' passes mySide, which wants a membership.
  await calls.member(`POST ${community}/join`, { acceptRules: true });
  const ask = () => calls.member(`POST ${community}/support/tickets`, asked);
  const takesWords = async () => (await calls.member(`GET ${community}/dm`)).settings.freeEnabled;
  const before = await ask();
  expect([before.communityId, await takesWords()]).toEqual([id, true]);

  await owner('DELETE /v1/me');
  const open = await calls.member(`GET /v1/me/tickets/${before.id}`);
  // Nobody but the creator may answer 'other', so once that account is going isLeftAlone holds:
  // passOnTickets empties communityId on the old request, openTicket on the new one.
  expect([open.communityId, (await ask()).communityId, await takesWords()]).toEqual([null, null, false]);
});
