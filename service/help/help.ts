import type { SupportTicket } from '@/contract/help';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { mayManage } from '../world/access';
import type { World } from '../world/World';

export const ticketsOf = keptFor((_world: World): SupportTicket[] => []);

on('GET /v1/me/tickets', ({ world, me }) => ticketsOf(world).filter(({ accountId }) => accountId === me.id));

on('GET /v1/communities/{communityId}/support/tickets', ({ world, me, path, query }) => {
  const { id } = mayManage(world, me, path.communityId, 'orders.manage');
  return ticketsOf(world).filter(
    (ticket) =>
      ticket.communityId === id &&
      (!query.category || ticket.category === query.category) &&
      (!query.status || ticket.status === query.status),
  );
});
