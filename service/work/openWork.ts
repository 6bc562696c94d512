import { standsInTheWay } from '../account/standsInTheWay';
import { requestsOf } from './storedRequests';
import { isSettled, moneyOf } from './workSales';

/** Nobody leaves work behind for which their money is held, nor a problem that is being looked at. */
standsInTheWay.push((world, me) =>
  world.communities.flatMap((community) =>
    requestsOf(community).flatMap((request) => {
      if (request.requesterId !== me.id || isSettled(request)) return [];
      const { heldPaise } = moneyOf(world, request);
      if (request.status !== 'disputed' && heldPaise === 0) return [];
      return {
        kind: request.status === 'disputed' ? ('dispute' as const) : ('work' as const),
        title: request.styleName ?? community.name,
        detail: community.name,
        paise: heldPaise || null,
        communityId: community.id,
        targetId: request.id,
      };
    }),
  ),
);
