import { everySecond } from '../frame/everySecond';
import { allCourses } from './storedCourses';
import { hasByPlanSince } from './courseView';

/** Whoever learned through a plan keeps their record when they leave its group: it says since when they are out. */
everySecond((world) => {
  for (const { course } of allCourses(world))
    for (const [personId, student] of course.students) {
      if (student.source !== 'plan') continue;
      if (hasByPlanSince(course, personId)) student.endedAt = null;
      else student.endedAt ??= new Date().toISOString();
    }
});
