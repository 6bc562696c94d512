import { standsInTheWay } from '../account/standsInTheWay';
import { personBy } from '../world/access';
import { reportOrdersOf } from './storedConsults';

/** A creator first writes the reports that members have paid for, or gives the money back. */
standsInTheWay.push((world, me) =>
  world.communities
    .filter(({ creatorId }) => creatorId === me.id)
    .flatMap((community) =>
      reportOrdersOf(community)
        .filter(({ paidAt, deliveredAt, refundedAt }) => paidAt && !deliveredAt && !refundedAt)
        .map(({ id, personId, reportType }) => ({
          kind: 'report' as const,
          title: personBy(world, personId).displayName,
          detail: reportType.title,
          paise: null,
          communityId: community.id,
          targetId: id,
        })),
    ),
);
