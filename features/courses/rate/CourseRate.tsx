/*
 * Shows a page for rating one course and saves the result. The course read supplies both the
 * page's contents and the viewer's earlier rating, so nothing but a waiting page appears until
 * there is a course. RatePage owns the form and hands back the finished values; the save posts
 * them, then updates the query cache that this page reads from.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { dotted } from '@/core/format/dotted';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { courseKey, courseQuery, teamCoursesKey } from '@/core/queries/courses';
import { Row } from '@/kit/rows/Row';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { isMissing } from '@/shell/LoadFailed';

import { CourseWaits } from '../frame/CourseWaits';
import { useCourseHome } from '../useCourseHome';
import { RatePage } from './RatePage';
import { RateThumb } from './RateThumb';

interface CourseRateProps {
  courseId: string;
  communityId: string | null;
  onBack: () => void;
}

export function CourseRate({ courseId, communityId, onBack }: CourseRateProps) {
  const client = useQueryClient();
  const { nicheB, courses, ratePage } = useStrings();
  const read = useQuery(courseQuery(courseId));
  // A failed refetch leaves earlier data in the query, so a course now reported missing is dropped
  // even when a cached copy exists. After other errors the cached copy stays on the page.
  const course = isMissing(read.error) ? undefined : read.data;
  const home = useCourseHome(course, communityId);
  const title = nicheB.courseRate.row;
  if (!course) return <CourseWaits title={title} read={read} onBack={onBack} />;

  async function save(stars: number, note: string, showName: boolean) {
    const body = { stars, note, showName };
    const rated = await answerOf(
      api.POST('/v1/courses/{courseId}/rate', { params: { path: { courseId } }, body }),
    );
    // The answer becomes the cached course, so the new rating shows without another read. The team
    // lists are only marked stale, and nobody waits for their refetch.
    client.setQueryData(courseKey(courseId), rated);
    for (const { id } of rated.communities) void client.invalidateQueries({ queryKey: teamCoursesKey(id) });
  }
  return (
    <RatePage
      id={courseId}
      title={title}
      subtitle={home?.name}
      purpose={ratePage.coursePurpose}
      teacher={firstName(course.teacher?.name)}
      item={
        <Row
          leading={<RateThumb uri={publicAssetUrl(course.coverAssetId)} icon="book" />}
          title={course.title}
          meta={dotted(course.teacher?.name, courses.lessons(course.lessonCount))}
        />
      }
      myRating={course.myRating}
      canRate={course.canRate}
      cannot={ratePage.courseCannot}
      onBack={onBack}
      onSave={save}
    />
  );
}
