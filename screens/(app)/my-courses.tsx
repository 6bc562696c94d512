import { MyCoursesScreen } from '@/features/courses/shelf/MyCoursesScreen';

export default function MyCourses() {
  return <MyCoursesScreen />;
}
