import { NewCourseView } from '@/features/courses/new-course/NewCourseView';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { TeamPage } from '@/shell/frame/TeamOnly';

export default function NewCourse() {
  const { id } = useCommunityParams();
  return (
    <TeamPage communityId={id}>
      <NewCourseView key={id} communityId={id} />
    </TeamPage>
  );
}
