/*
 * Adds a check to standsInTheWay that looks at the communities a person created and yields an
 * entry for a program that still owes something to paid buyers. Buyers are gathered from the
 * payments, then matched by person id with the program's runs and check-ins. One who still has
 * days to come, or whose check-in has no reply, is enough for an entry, which names those buyers.
 */
import { standsInTheWay } from '../account/standsInTheWay';
import { paidBuyers } from '../money/paidBuyers';
import { personBy } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { DAY_MS, daysSince } from '../frame/indiaDays';
import { runView } from './programView';
import { programsOf, type StoredProgram } from './storedPrograms';

/** Its way of being sold may have changed since they paid. */
function buyersOf(world: World, community: StoredCommunity, { productId, keptBy = [] }: StoredProgram) {
  const isKept = (id: string, who: string) =>
    keptBy.some((kept) => kept.productId === id && kept.personId === who);
  // All paid buyers of the present product count, but of a former one just those whom keptBy names
  // with it. The Set keeps a product from being asked twice, and a null id gives nobody.
  return [...new Set([productId, ...keptBy.map((kept) => kept.productId)])].flatMap((id) =>
    id
      ? paidBuyers(world, community, id).filter(({ personId }) => id === productId || isKept(id, personId))
      : [],
  );
}

/** Whoever has not begun has as many days from the payment as the program. */
function isOnIt(program: StoredProgram, { personId, boughtAt }: { personId: string; boughtAt: string }) {
  const days = program.dayList.length;
  const run = program.runs.get(personId);
  if (!run) return Date.parse(boughtAt) + days * DAY_MS > Date.now();
  const { completedAt, stoppedAt } = runView(program, run);
  // The start day is at distance 0, so 30 days last through distance 29. A start still to come is
  // negative and counts too.
  return !completedAt && !stoppedAt && daysSince(run.startedOn) < days;
}

const waitsForAnswer = ({ checkins }: StoredProgram, who: string) =>
  checkins.some(({ personId, coachReply }) => personId === who && !coachReply);

/** A coach first answers the check-ins that members have paid for, or gives the money back. */
standsInTheWay.push((world, me) =>
  world.communities
    .filter(({ creatorId }) => creatorId === me.id)
    .flatMap((community) =>
      programsOf(community).flatMap((program) => {
        if (program.checkinWeekday === null) return [];
        const waiting = buyersOf(world, community, program).filter(
          (buyer) => isOnIt(program, buyer) || waitsForAnswer(program, buyer.personId),
        );
        const names = new Set(waiting.map(({ personId }) => personBy(world, personId).displayName));
        if (names.size === 0) return [];
        return {
          kind: 'program' as const,
          title: program.title,
          detail: [...names].join(', '),
          paise: null,
          communityId: community.id,
          targetId: program.id,
        };
      }),
    ),
);
