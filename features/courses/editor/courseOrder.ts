import type { Course } from '@/contract/courses';
import type { CourseOrder } from '@/contract/courseWrites';

import { lessonsOf } from '../outline';

type Outline = Pick<Course, 'modules'>;

export const orderOf = ({ modules }: Outline): CourseOrder => ({
  modules: modules.map(({ id, lessons }) => ({ id, lessonIds: lessons.map((lesson) => lesson.id) })),
});

function swap(list: unknown[], place: number, delta: -1 | 1) {
  const other = place + delta;
  if (place < 0 || other < 0 || other >= list.length) return false;
  [list[place], list[other]] = [list[other], list[place]];
  return true;
}

/** The order after one step of a module, or of a lesson inside it. Null at the edge. */
export function moved(course: Outline, moduleId: string, lessonId: string | null, delta: -1 | 1) {
  const order = orderOf(course);
  const place = order.modules.findIndex(({ id }) => id === moduleId);
  if (lessonId === null) return swap(order.modules, place, delta) ? order : null;
  const ids = order.modules[place]?.lessonIds ?? [];
  return swap(ids, ids.indexOf(lessonId), delta) ? order : null;
}

export function withOrder(course: Course, order: CourseOrder): Course {
  const all = lessonsOf(course);
  const modules = order.modules.flatMap(({ id, lessonIds }) => {
    const module = course.modules.find((each) => each.id === id);
    const lessons = lessonIds.flatMap((lessonId) => all.find((each) => each.id === lessonId) ?? []);
    return module ? { ...module, lessons } : [];
  });
  return { ...course, modules };
}
