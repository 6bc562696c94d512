import { toHref } from '@/shell/toHref';

/** A course's page, or a page below it such as "/devices": inside a community when there is one. */
export const courseHref = (communityId: string | null | undefined, courseId: string, below = '') =>
  toHref(`${communityId ? `/community/${communityId}` : ''}/courses/${courseId}${below}`);

export const lessonHref = (communityId: string | null | undefined, courseId: string, lessonId: string) =>
  courseHref(communityId, courseId, `/lessons/${lessonId}`);
