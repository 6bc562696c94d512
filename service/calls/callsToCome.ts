import { standsInTheWay } from '../account/standsInTheWay';
import { hasCome } from '../frame/indiaDays';
import { personBy } from '../world/access';
import { bookingsOf, callSetupOf } from './storedCalls';

/** A creator first holds the calls that members have paid for, or gives the money back. */
standsInTheWay.push((world, me) =>
  world.communities
    .filter(({ creatorId }) => creatorId === me.id)
    .flatMap((community) =>
      bookingsOf(community)
        .filter(
          ({ status, pricePaise, endsAt }) => status === 'confirmed' && pricePaise > 0 && !hasCome(endsAt),
        )
        .map((booking) => ({
          kind: 'call' as const,
          title: personBy(world, booking.personId).displayName,
          detail: callSetupOf(community).types.find(({ id }) => id === booking.typeId)?.title ?? null,
          paise: booking.pricePaise,
          communityId: community.id,
          targetId: booking.id,
        })),
    ),
);
