/*
 * Adds a reason against deleting an account for each unsettled work request that holds money or is
 * disputed, seen from the buyer's or the creator's side.
 */
import type { DeletionBlocker } from '@/contract/leaving';
import { standsInTheWay } from '../account/standsInTheWay';
import { personBy } from '../world/access';
import { requestsOf } from './storedRequests';
import { isSettled, moneyOf } from './workSales';

/**
 * Nobody leaves work behind for which money is held, their own or a member's, nor a problem that is being looked at.
 */
standsInTheWay.push((world, me) =>
  world.communities.flatMap((community) =>
    requestsOf(community).flatMap((request): DeletionBlocker[] => {
      const isBuyer = request.requesterId === me.id;
      // Team members who are neither buyer nor creator are not held back.
      if ((!isBuyer && community.creatorId !== me.id) || isSettled(request)) return [];
      const { heldPaise } = moneyOf(world, request);
      // A dispute blocks even when no money is held; its paise are then null, not 0.
      if (request.status !== 'disputed' && heldPaise === 0) return [];
      const what = request.styleName ?? community.name;
      // A buyer reads the work and the community, a creator the buyer's name and the work.
      const blocker: DeletionBlocker = {
        kind: request.status === 'disputed' ? 'dispute' : isBuyer ? 'work' : 'owed',
        title: isBuyer ? what : personBy(world, request.requesterId).displayName,
        detail: isBuyer ? community.name : what,
        paise: heldPaise || null,
        communityId: community.id,
        targetId: request.id,
      };
      return [blocker];
    }),
  ),
);
