/*
 * Gives the team the delivery address of one ticket's kit, and lets the guest who holds the ticket
 * replace it. Reading needs the right to manage orders, while writing goes through `myTicket`,
 * which finds only the tickets of whoever asks. The new address is stored on the ticket itself, so
 * the hosts' next read returns it, and the others with that right get a notice.
 */
import { isDeepStrictEqual } from 'node:util';

import { hasPassed } from '../frame/indiaDays';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { asWritten } from '../frame/words';
import { checkAddress } from '../market/checkout';
import { notify } from '../people/notifications';
import { mayManage, whoMay } from '../world/access';
import { eventBy, ticketBy } from './events';
import { kitOf } from './eventView';
import { myTicket, viewOf } from './myTickets';

const KIT_ADDRESS = '/v1/communities/{communityId}/events/{eventId}/tickets/{ticketId}/kit-address';

// Lists carry the town alone. Whoever packs the kit asks for one address at a time, for as long as the guest comes.
on(`GET ${KIT_ADDRESS}`, ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'orders.manage');
  const { status, kitAddress } = ticketBy(eventBy(community, path.eventId, me), path.ticketId);
  return { address: status === 'confirmed' ? kitAddress : null };
});

on(`PUT ${KIT_ADDRESS}`, ({ world, me, path, body }) => {
  const held = myTicket(world, me, path.ticketId);
  const { community, event, ticket } = held;
  const address = checkAddress(body.address);
  // Whoever heard nothing back asks again.
  if (isDeepStrictEqual(address, ticket.kitAddress)) return viewOf(held);
  // Checked after the comparison, so a repeated press gets its answer even past the deadline, and
  // sends no second notice.
  const kit = kitOf(event, ticket);
  if (!kit || hasPassed(kit.until)) refuse(409, 'event.kit_gone', 'The kit may be on its way. Ask the host');
  ticket.kitAddress = address;
  for (const who of whoMay(community, 'orders.manage'))
    if (who !== me.id)
      notify(world, who, {
        type: 'event.kit_address',
        title: asWritten(me.displayName, event.title),
        body: 'Changed the address for the kit',
        link: `/community/${community.id}/events/manage/${event.id}/people`,
        communityId: community.id,
      });
  return viewOf(held);
});
