import type { Course } from '@/contract/courses';
import type { MyCommunity } from '@/core/communities/MyCommunity';

/** What each form of a course's page is given. */
export interface CourseShown {
  course: Course;
  /** The community in which it is shown; a buyer from outside has none. */
  home: MyCommunity | undefined;
  onBack: () => void;
  onOpen: (lessonId: string) => void;
}
