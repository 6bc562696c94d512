import { useQueryClient } from '@tanstack/react-query';
import { View } from 'react-native';

import type { Course } from '@/contract/courses';
import { useMine } from '@/core/communities/useMine';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { prefetchFor } from '@/core/prefetch/prefetchFor';
import { CourseSebiNote } from '@/features/posts/notices/CourseSebiNote';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { Purpose } from '@/kit/page/Purpose';
import { SectionHead } from '@/kit/page/SectionHead';
import { EmptyState } from '@/kit/states/EmptyState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { SubTop } from '@/kit/top/SubTop';
import { LoadFailed } from '@/shell/LoadFailed';
import { usePaneBack } from '@/shell/usePaneBack';

import { CoursePageFrame } from '../frame/CoursePageFrame';
import { CourseSearch } from './CourseSearch';
import { Cover } from './Cover';
import { LearningCard } from './LearningCard';
import { OfferRow } from './OfferRow';
import { isLearning } from './shelfLines';
import { useOpenCourse } from './useOpenCourse';

interface CourseShelfProps {
  communityId: string;
  communityName: string;
  list: { data: Course[] | undefined; isError: boolean; error: unknown; refetch: () => unknown };
}

/** A community's courses for a member: first those that they are learning. */
export function CourseShelf({ communityId, communityName, list }: CourseShelfProps) {
  const back = usePaneBack();
  const { courses, nicheB } = useStrings();
  const words = nicheB.courses;
  const community = useMine(communityId);
  const teacher = firstName(community?.creatorName || communityName) || communityName;

  function body() {
    if (list.isError) return <LoadFailed error={list.error} onRetry={() => void list.refetch()} />;
    if (!list.data) return <SkeletonList variant="card" count={3} />;
    if (list.data.length > 0) return <Sections communityId={communityId} rows={list.data} />;
    return <EmptyState icon="book-open" title={words.emptyTitle} body={words.emptyBody(teacher)} />;
  }
  return (
    <CoursePageFrame
      header={
        <SubTop
          title={courses.title}
          subtitle={words.subtitle(communityName)}
          onBack={back}
          right={<CourseSearch />}
          maxWidth={ONE_COLUMN_MAX}
        />
      }
    >
      <View>
        <Purpose text={teacher && words.purpose(teacher)} parentGap={0} />
        {body()}
      </View>
    </CoursePageFrame>
  );
}

function Sections({ communityId, rows }: { communityId: string; rows: Course[] }) {
  const client = useQueryClient();
  const { courses, nicheB } = useStrings();
  const words = nicheB.courses;
  const open = useOpenCourse(communityId);
  const learning = rows.filter(isLearning);
  const others = rows.filter((course) => !isLearning(course));
  const learns = learning.length > 0;
  return (
    <>
      {learns ? <SectionHead first title={words.learning} /> : null}
      <View style={{ gap: 10 }}>
        {learning.map((course) => (
          <LearningCard
            key={course.id}
            course={course}
            communityId={communityId}
            onOpen={() => open(course)}
          />
        ))}
      </View>
      {others.length > 0 ? (
        <>
          <SectionHead
            first={!learns}
            title={learns ? words.moreCourses : words.allCourses}
            count={others.length}
          />
          <Card kind="list" divided>
            {others.map((course) => (
              <OfferRow
                key={course.id}
                withLength
                course={course}
                leading={<Cover course={course} />}
                onPressIn={() => prefetchFor(client, `/community/${communityId}/courses/${course.id}`, true)}
                onOpen={() => open(course)}
              />
            ))}
          </Card>
        </>
      ) : null}
      <View style={{ gap: 12, marginTop: 16 }}>
        <Note kitIcon="shield" text={courses.downloadsNote} />
        <CourseSebiNote communityId={communityId} />
      </View>
    </>
  );
}
