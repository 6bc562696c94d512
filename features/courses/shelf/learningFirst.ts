import type { Course } from '@/contract/courses';
import { byText } from '@/core/format/byText';

type Learnt = Pick<Course, 'access' | 'progressPercent' | 'lastActiveAt'>;

const goesOn = ({ access, progressPercent }: Learnt) => access.level !== 'none' && progressPercent < 100;

/** The courses that the reader is not through with, the one they went on with last before the others; then the rest. */
export const learningFirst = <C extends Learnt>(courses: readonly C[]) => [
  ...courses.filter(goesOn).toSorted((a, b) => byText(b.lastActiveAt ?? '', a.lastActiveAt ?? '')),
  ...courses.filter((course) => !goesOn(course)),
];
