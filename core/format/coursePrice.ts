import type { Course } from '@/contract/courses';
import type { Strings } from '@/strings/Strings';

type Priced = Pick<Course, 'price' | 'includedInPlans'>;

/** The plan that opens a course which has no price of its own. */
export const onlyPlan = ({ price, includedInPlans }: Priced) =>
  price?.pricePaise ? undefined : includedInPlans[0];

export const isFreeCourse = (course: Priced) => !course.price?.pricePaise && !onlyPlan(course);

/** Stands where such a course's price would. */
export function planLine(course: Priced, strings: Pick<Strings, 'courses'>) {
  const plan = onlyPlan(course);
  return plan && strings.courses.includedIn(plan.name);
}
