import { on } from '../frame/on';
import { mayManage } from '../world/access';
import { eventBy, ticketBy } from './events';

// Lists carry the town alone. Whoever packs the kit asks for one address at a time, for as long as the guest comes.
on(
  'GET /v1/communities/{communityId}/events/{eventId}/tickets/{ticketId}/kit-address',
  ({ world, me, path }) => {
    const community = mayManage(world, me, path.communityId, 'orders.manage');
    const { status, kitAddress } = ticketBy(eventBy(community, path.eventId, me), path.ticketId);
    return { address: status === 'confirmed' ? kitAddress : null };
  },
);
