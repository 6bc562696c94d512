import { standsInTheWay } from '../account/standsInTheWay';
import { hasEnded } from './StoredEvent';
import { eventsOf } from './storedEvents';

/** A creator first holds the events that guests have paid for, or cancels them. */
standsInTheWay.push((world, me) =>
  world.communities
    .filter(({ creatorId }) => creatorId === me.id)
    .flatMap((community) =>
      eventsOf(community)
        .filter((event) => event.status !== 'cancelled' && !hasEnded(event))
        .filter(({ tickets }) => tickets.some((each) => each.status === 'confirmed' && each.pricePaise > 0))
        .map(({ id, title }) => ({
          kind: 'event' as const,
          title,
          detail: community.name,
          paise: null,
          communityId: community.id,
          targetId: id,
        })),
    ),
);
