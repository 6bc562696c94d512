/*
 * Turns the calls, courses and priced groups of a community's page into one short list of a common
 * shape, leaving out the item that the person came for.
 */
import type { GroupPrice } from '@/contract/group';
import type { PublicCommunityPage } from '@/contract/join';

export interface PublicAlternative {
  slug: 'session' | 'course' | 'group';
  id: string;
  title: string;
  pricePaise: number;
  interval?: GroupPrice['interval'];
  /** Of a call. */
  minutes?: number;
}

type Offered = Partial<Pick<PublicCommunityPage, 'bookingTypes' | 'courses' | 'groups'>>;

/** What else a community offers: calls, then courses, then paid groups. */
export function publicAlternatives(
  page: Offered | null | undefined,
  exceptId: string,
  limit = 3,
): PublicAlternative[] {
  // A null or undefined page, or a list missing from it, counts as empty.
  const { bookingTypes = [], courses = [], groups = [] } = page ?? {};
  const all: PublicAlternative[] = [
    ...bookingTypes.map(({ id, title, pricePaise, durationMinutes: minutes }) => ({
      slug: 'session' as const,
      id,
      title,
      pricePaise,
      minutes,
    })),
    ...courses.map((course) => ({ slug: 'course' as const, ...course })),
    ...groups.flatMap(({ id, name, price }) =>
      price ? [{ slug: 'group' as const, id, title: name, ...price }] : [],
    ),
  ];
  // The excluded id is removed before the cut, so it doesn't use up a place: with four entries,
  // one of them excluded, three remain.
  return all.filter(({ id }) => id !== exceptId).slice(0, limit);
}
