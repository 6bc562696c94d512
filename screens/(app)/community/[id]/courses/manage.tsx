/*
 * Renders the course management screen, passing it no props.
 */
import { ManageCourses } from '@/features/courses/manage/ManageCourses';

export default function CoursesManage() {
  return <ManageCourses />;
}
