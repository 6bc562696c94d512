import type { StoredGroup } from '../world/StoredGroup';
import type { StoredCourse } from './StoredCourse';

/** The plan includes the course no longer; some of its members keep it. */
export function leavePlan(course: StoredCourse, plan: StoredGroup, keptBy: string[]) {
  course.plans = course.plans.filter((each) => each !== plan);
  course.pastPlans.push({ plan, keptBy });
}
