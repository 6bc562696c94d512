/** @jest-environment node */
import { callerAs } from '@/scripts/lib/callerAs';

import { eventsOf } from '../events/storedEvents';
import { isLiveTicket } from '../events/StoredEvent';
import { demoId } from '../frame/ids';
import { batchesOf } from '../batches/storedBatches';
import { ordersOf } from '../money/storedOrders';
import { startService } from '../startService';
import { communityBy } from '../world/access';
import { personId } from '../world/people';

// Arjun becomes helper and buyer at once: a fee, an order and a ticket are made his, and each
// staff request on them must be refused to him.
test('helpers let themselves off no fee and pay themselves nothing back; the creator decides', async () => {
  const platform = await startService({ port: 0 });
  const { world } = platform.service;
  const arjun = personId('arjun');
  // The whole team is replaced, so Arjun is the one helper, and he holds the permissions for
  // classes and orders. A refusal can then not be put down to a missing right.
  const withHelper = (handle: string) => {
    const community = communityBy(world, demoId(`community ${handle}`));
    community.team = [
      {
        personId: arjun,
        role: 'moderator',
        permissions: ['courses.manage', 'orders.manage'],
        groupIds: [],
        since: '',
      },
    ];
    return community;
  };
  const [riverside, chalk] = [withHelper('riverside'), withHelper('chalk')];
  const [R, K] = [riverside, chalk].map(({ id }) => `/v1/communities/${id}`);

  // His latest place counts, and its last fee is set to due so that there is something left to
  // waive.
  const place = batchesOf(chalk)[0]!.places.findLast(({ personId: who }) => who === arjun)!;
  Object.assign(place.fees.at(-1)!, { status: 'due' });
  const order = ordersOf(world).find(({ parcel }) => parcel?.return?.status === 'requested')!;
  order.buyerId = arjun;
  const event = eventsOf(riverside).find(({ tickets }) => tickets.some(isLiveTicket))!;
  const ticket = event.tickets.find(isLiveTicket)!;
  // The ticket needs a refund that was asked for, since one of the requests decides on just that.
  Object.assign(ticket, { personId: arjun, refundAskedAt: new Date().toISOString() });

  const reason = { reason: 'Paid in cash' };
  const waives = `POST ${K}/batch-fees/${place.fees.at(-1)!.id}/waive`;
  const own: [string, object][] = [
    [waives, reason],
    [`POST ${R}/orders/${order.id}/refund`, reason],
    [`POST ${R}/market/manage/orders/${order.id}/return/decision`, { approve: true }],
    [`POST ${R}/events/${event.id}/refund-requests/${ticket.id}/decide`, { outcome: 'refund', note: null }],
    [`POST ${R}/events/${event.id}/tickets/${ticket.id}/refund`, reason],
  ];
  const [member, creator] = [await callerAs(platform.url, 'member'), await callerAs(platform.url, 'creator')];
  // The request line is compared along with the code, so a failing case names itself.
  for (const [line, body] of own)
    expect([line, (await member(line, body)).code]).toEqual([line, 'staff.own_purchase']);
  // The creator sends the waiver that Arjun was refused just before. No code in the answer means
  // that it went through.
  expect((await creator(waives, reason)).code).toBeUndefined();
  await platform.stop();
});
