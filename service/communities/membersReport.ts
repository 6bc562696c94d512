import { csvCell, typedCell } from '@/contract/agreed/csv';
import { reportFiles } from '../creators/reportFiles';
import { indiaMoment } from '../frame/indiaDays';
import { opensNow, subscriptionsOf } from '../money/storedSubscriptions';
import { grantOf, groupMember, membershipOf, personBy } from '../world/access';

reportFiles.members = {
  permission: 'members.manage',
  columns: ['name', 'alias', 'joined', 'role', 'status', 'groups', 'plan'],
  rows: (world, community) =>
    community.members
      .filter((member) => membershipOf(community, member.personId) === member)
      .toSorted((a, b) => b.joinedAt.localeCompare(a.joinedAt))
      .map(({ personId, alias, joinedAt, status }) => [
        typedCell(personBy(world, personId).displayName),
        typedCell(alias),
        csvCell(indiaMoment(joinedAt)),
        csvCell(
          personId === community.creatorId ? 'owner' : (grantOf(community, personId)?.role ?? 'member'),
        ),
        csvCell(status),
        typedCell(
          community.groups
            .filter((group) => groupMember(group, personId))
            .map(({ name }) => name)
            .join(' · '),
        ),
        typedCell(
          subscriptionsOf(world)
            .filter(
              (plan) => plan.communityId === community.id && plan.buyerId === personId && opensNow(plan),
            )
            .map(({ product }) => `${product.name} (${product.interval})`)
            .join(' · '),
        ),
      ]),
};
