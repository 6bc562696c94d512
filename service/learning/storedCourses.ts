import { keptFor } from '../frame/keptFor';
import type { StoredCommunity } from '../world/StoredCommunity';
import { demoCourses } from './courses/demoCourses';

/** The one source of a community's courses, drafts and archived ones included. */
export const coursesOf = keptFor(({ handle }: StoredCommunity) => demoCourses(handle));

export const publishedCourses = (community: StoredCommunity) =>
  coursesOf(community).filter(({ status }) => status === 'published');
