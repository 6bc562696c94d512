/*
 * Opens the new-course view, keyed by community id so a switch resets it.
 */
import { NewCourseView } from '@/features/courses/new-course/NewCourseView';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function NewCourse() {
  const { id } = useCommunityParams();
  return <NewCourseView key={id} communityId={id} />;
}
