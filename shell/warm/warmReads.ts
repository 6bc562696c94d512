import type { QueryClient } from '@tanstack/react-query';

import type { AnyRead } from './prefetchRead';

type Read = () => AnyRead;
type ReadOf = (id: string) => AnyRead;
type Job = (client: QueryClient) => Promise<unknown>;

/**
 * What features read first, for fetching it ahead. Each feature gives its own queries here, where the signed-in
 * screens are put together; until then its step is left out.
 */
export const warmReads: {
  archivedChats?: Read;
  bookings?: Read;
  community?: ReadOf;
  course?: ReadOf;
  courses?: Read;
  credits?: Read;
  directory?: Read;
  earnings?: Read;
  feed?: Read;
  intake?: (communityId: string, kind: 'event' | 'consult', id: string) => AnyRead;
  myCourses?: Job;
  /** The next ones of a community, soonest first. */
  nextCourses?: (communityId: string) => Promise<readonly { id: string }[]>;
  nextEvents?: (communityId: string) => Promise<readonly { id: string }[]>;
  niches?: Read;
  ordersCount?: Read;
  purchases?: Read;
  reels?: Read;
  sessions?: Read;
  whatsOn?: Job;
  whatsOnFirst?: Job;
} = {};
