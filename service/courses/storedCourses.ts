import { keptFor } from '../frame/keptFor';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { demoCourses } from './demoCourses';

/** The one source of the courses that a community runs, drafts and archived ones included. */
export const coursesOf = keptFor(demoCourses);

export const publishedCourses = (community: StoredCommunity) =>
  coursesOf(community).filter(({ status }) => status === 'published');

/** Each with the community that runs it. */
export const allCourses = (world: World) =>
  world.communities.flatMap((community) => coursesOf(community).map((course) => ({ community, course })));
