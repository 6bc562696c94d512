import type { CreatorReview } from '@/contract/creator';
import { demoId } from '../frame/ids';
import { withoutContacts } from '../chat/phrases';
import { eventsOf } from '../events/storedEvents';
import { chatRatingsOf } from '../consults/storedConsults';
import { coursesOf } from '../courses/storedCourses';
import { isBought } from '../programs/programView';
import { programsOf } from '../programs/storedPrograms';
import { personBy } from '../world/access';
import { firstNameOf } from '../world/names';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

interface Rated {
  id: string;
  personId: string;
  rating: { stars: number; note?: string | null; showName: boolean } | null;
  at: string;
  item: CreatorReview['item'];
}

function ratedIn(community: StoredCommunity): Rated[] {
  const courses = coursesOf(community).flatMap(({ id, title, students }) =>
    [...students].map(([personId, { rating, ratedAt, lastActiveAt, enrolledAt }]) => ({
      id: `${id}-${personId}`,
      personId,
      rating,
      at: ratedAt ?? lastActiveAt ?? enrolledAt,
      item: { kind: 'course' as const, title },
    })),
  );
  const events = eventsOf(community).flatMap(({ title, endsAt, tickets, hostGroupId }) =>
    tickets.map(({ id, personId, rating, ratedAt }) => ({
      id,
      personId,
      rating,
      at: ratedAt ?? endsAt,
      // Of one that was for a group alone, strangers don't read the name.
      item: { kind: 'workshop' as const, title: hostGroupId ? null : title },
    })),
  );
  const consults = chatRatingsOf(community).map(({ id, personId, rating }) => ({
    id,
    personId,
    rating,
    at: rating.at,
    item: { kind: 'consult' as const, title: null },
  }));
  // Whoever has followed a program for nothing rates it on its own page alone.
  const programs = programsOf(community).flatMap((program) =>
    [...program.ratings].flatMap(([personId, rating]) =>
      rating.ofBuyer || isBought(community, program, personId)
        ? {
            id: `${program.id}-${personId}`,
            personId,
            rating,
            at: rating.at,
            item: { kind: 'program' as const, title: program.title },
          }
        : [],
    ),
  );
  return [...courses, ...events, ...consults, ...programs];
}

/** Newest first. A name shows only when its owner chose so. */
export const reviewsOf = (world: World, communities: StoredCommunity[]): CreatorReview[] =>
  communities
    .flatMap(ratedIn)
    .flatMap(({ id, personId, rating, at, item }) =>
      rating
        ? [
            {
              // Ours hold the writer's account: one review with a name would tell whose all the others are.
              id: demoId(`review ${id}`),
              firstName: rating.showName ? firstNameOf(personBy(world, personId)) : null,
              at,
              stars: rating.stars,
              note: withoutContacts(rating.note?.trim() ?? '') || null,
              item,
            },
          ]
        : [],
    )
    .toSorted((a, b) => b.at.localeCompare(a.at));

/** One decimal, as people read it; nothing while there is no review. */
export function ratingOf(reviews: { stars: number }[]) {
  if (!reviews.length) return null;
  const average = reviews.reduce((sum, { stars }) => sum + stars, 0) / reviews.length;
  return { average: Math.round(average * 10) / 10, count: reviews.length };
}
