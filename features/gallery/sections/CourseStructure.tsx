/*
 * Shows a course builder fed with demo data, and a real course editor opened on the first course
 * of a community. The community id comes from the wrapper's render function, and the editor
 * appears only for that community's creator.
 */
import { useQuery } from '@tanstack/react-query';

import { teamCoursesQuery } from '@/core/queries/courses';
import { showToast } from '@/kit/dialogs/showToast';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Text } from '@/kit/text/Text';

import { EditCourse } from '../pieces/courses/EditCourse';
import { WManage08Dcol, wManage08Demo } from '../pieces/courses/WManage08Dcol';
import { DesignPage } from '../DesignPage';
import { FromRiverside } from '../FromRiverside';
import { useMyCommunities } from '@/core/communities/useMyCommunities';

function FirstCourse({ communityId }: { communityId: string }) {
  // The role decides whether the query may run, so nobody but the creator asks for the team's
  // courses. Both hooks stand before the early return to keep their order the same on each render.
  const enabled = useMyCommunities().all.some(({ id, role }) => id === communityId && role === 'creator');
  const [course] = useQuery({ ...teamCoursesQuery(communityId), enabled }).data ?? [];
  if (!enabled) return <Text variant="m">Sign in as its creator to edit a course of Riverside Runners.</Text>;
  return course ? <EditCourse communityId={communityId} courseId={course.id} /> : null;
}

/**
 * The step index counts from zero, so step 0 shows the toast "Lesson 1".
 */
const Samples = () => (
  <>
    <DesignPage label="The builder of wide windows">
      <WManage08Dcol {...wManage08Demo} onStep={(at) => showToast(`Lesson ${at + 1}`)} />
    </DesignPage>
    <DesignPage label="A course on one screen">
      <FromRiverside>{(communityId) => <FirstCourse communityId={communityId} />}</FromRiverside>
    </DesignPage>
  </>
);

export const section: GallerySection = { title: 'CourseStructure', Samples };
