import type { Course } from '@/contract/courses';
import type { CourseChange } from '@/contract/courseWrites';
import { fetchCourses } from '@/core/queries/courses';
import { changedFields, withoutSent } from '@/core/writes/onTopOf';
import { says } from '@/core/writes/says';
import { createOnce } from '@/features/selling/createOnce';
import { draftBodyFor, dropHeldPrice, holdPrice } from '@/features/selling/heldPrices';

import { courseCalls, createCourse } from '../editor/courseCalls';
import { createBody, type NewCourseForm } from './newCourseForm';

export interface NewCourseSaveResult {
  course: Course;
  /** The screen goes on to the course's list of modules. */
  toList: boolean;
  /** Its price waits on this phone. */
  held: boolean;
}

/** A change leaves alone what it does not name, so a later save has to name what was taken back. */
const TAKEN_BACK = {
  description: '',
  languages: [],
  expiresAfterDays: null,
  accessEndsAt: null,
  planProductIds: [],
};

type CourseFields = CourseChange & { communityIds: string[]; planProductIds: string[] };

const differ = (one: string[], other: string[]) =>
  one.length !== other.length || one.some((id) => !other.includes(id));

/** A form keeps one of these while it is open: its first save makes the course, each later one changes it. */
export function createCourseSaver(communityId: string) {
  let courseId: string | null = null;
  /** By the last save. The course may have gone on elsewhere since, and be out at another price. */
  let stored: Partial<CourseFields> = {};
  const once = createOnce(() => fetchCourses(communityId));

  async function change(id: string, fields: CourseFields) {
    const calls = courseCalls(communityId, id);
    const changed = changedFields<Partial<CourseFields>>({ opened: stored, typed: fields });
    const { communityIds, planProductIds, ...body } = changed;
    stored = withoutSent(stored, changed);
    let course = await calls.change({ ...body, ...(planProductIds?.length && { planProductIds }) });
    if (planProductIds?.length === 0 && course.includedInPlans.length > 0) course = await calls.setPlans([]);
    const listing = course.communities.map((community) => community.id);
    return communityIds && differ(listing, communityIds) ? calls.setCommunities(communityIds) : course;
  }

  return async (form: NewCourseForm, holdsPrice: boolean, toList: boolean): Promise<NewCourseSaveResult> => {
    const { body: sent, heldPrice } = draftBodyFor(createBody(form), holdsPrice);
    // A course with neither price nor plan is free, also where a draft only lacks them yet.
    const priceWaits = !!heldPrice || (form.access !== 'free' && !sent.price && !sent.planProductIds);
    const body = { ...sent, priceWaits };
    const communityIds = form.communityIds.length > 0 ? form.communityIds : [communityId];
    const later = { ...TAKEN_BACK, ...body, ...(form.access !== 'paid' && { price: null }), communityIds };
    const course = courseId
      ? await change(courseId, later)
      : await once({
          create: () => createCourse(communityId, { ...body, communityIds }),
          isIt: (made) => made.status === 'draft' && says(made, body),
          change: ({ id }) => change(id, later),
        });
    courseId = course.id;
    stored = later;
    await (heldPrice
      ? holdPrice('course', courseId, heldPrice.pricePaise)
      : dropHeldPrice('course', courseId));
    return { course, toList, held: !!heldPrice };
  };
}
