import type { Course } from '@/contract/courses';
import type { CourseChange } from '@/contract/courseWrites';
import { fetchCourses } from '@/core/queries/courses';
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
const TAKEN_BACK = { description: '', languages: [], expiresAfterDays: null, accessEndsAt: null };

const differ = (one: string[], other: string[]) =>
  one.length !== other.length || one.some((id) => !other.includes(id));

/** A form keeps one of these while it is open: its first save makes the course, each later one changes it. */
export function createCourseSaver(communityId: string) {
  let courseId: string | null = null;
  const once = createOnce(() => fetchCourses(communityId));

  async function change(id: string, body: CourseChange, communityIds: string[]) {
    const calls = courseCalls(communityId, id);
    let course = await calls.change({ ...TAKEN_BACK, ...body });
    if (!body.planProductIds && course.includedInPlans.length > 0) course = await calls.setPlans([]);
    const listing = course.communities.map((community) => community.id);
    return differ(listing, communityIds) ? calls.setCommunities(communityIds) : course;
  }

  return async (form: NewCourseForm, holdsPrice: boolean, toList: boolean): Promise<NewCourseSaveResult> => {
    const { body: sent, heldPrice } = draftBodyFor(createBody(form), holdsPrice);
    // A course with neither price nor plan is free, also where a draft only lacks them yet.
    const priceWaits = !!heldPrice || (form.access !== 'free' && !sent.price && !sent.planProductIds);
    const body = { ...sent, priceWaits };
    const communityIds = form.communityIds.length > 0 ? form.communityIds : [communityId];
    const later = form.access === 'paid' ? body : { ...body, price: null };
    const course = courseId
      ? await change(courseId, later, communityIds)
      : await once({
          create: () => createCourse(communityId, { ...body, communityIds }),
          isIt: (made) => made.status === 'draft' && says(made, body),
          change: ({ id }) => change(id, later, communityIds),
        });
    courseId = course.id;
    await (heldPrice
      ? holdPrice('course', courseId, heldPrice.pricePaise)
      : dropHeldPrice('course', courseId));
    return { course, toList, held: !!heldPrice };
  };
}
