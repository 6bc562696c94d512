import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { View } from 'react-native';

import type { MyCourse } from '@/contract/courses';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { dotted } from '@/core/format/dotted';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { myCoursesQuery } from '@/core/queries/courses';
import { Card } from '@/kit/cards/Card';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { SectionHead } from '@/kit/page/SectionHead';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SubTop } from '@/kit/top/SubTop';
import { usePaneBack } from '@/shell/usePaneBack';

import { CoursePageFrame } from '../frame/CoursePageFrame';
import { CourseSearch, SEARCH_HREF } from './CourseSearch';
import { Cover } from './Cover';
import { MetaLine } from './MetaLine';
import { useOpenCourse } from './useOpenCourse';

/** My courses, of all communities. */
export function MyCoursesScreen() {
  const router = useRouter();
  const back = usePaneBack();
  const { courseEnd, courses, nicheB } = useStrings();
  const words = courseEnd.mine;
  const read = useQuery(myCoursesQuery());
  const mine = read.data ?? [];
  const groups = [
    { title: nicheB.courses.learning, rows: mine.filter(({ finishedAt }) => !finishedAt) },
    { title: courses.finished, rows: mine.filter(({ finishedAt }) => finishedAt) },
  ].filter(({ rows }) => rows.length > 0);
  const empty = (
    <EmptyState
      kitIcon="book"
      title={words.none}
      action={words.find}
      onAction={() => router.push(SEARCH_HREF)}
    />
  );
  return (
    <CoursePageFrame
      header={<SubTop title={words.title} onBack={back} right={<CourseSearch />} maxWidth={ONE_COLUMN_MAX} />}
    >
      <View>
        {groups.length === 0 ? <ListState query={read} empty={empty} /> : null}
        {groups.map(({ title, rows }, place) => (
          <View key={title}>
            <SectionHead first={place === 0} title={title} count={rows.length} />
            <Card kind="list" divided>
              {rows.map((course) => (
                <MyCourseRow key={course.id} course={course} />
              ))}
            </Card>
          </View>
        ))}
      </View>
    </CoursePageFrame>
  );
}

function MyCourseRow({ course }: { course: MyCourse }) {
  const words = useStrings().courseEnd.mine;
  const { communities, finishedAt, progressPercent } = course;
  const { all } = useMyCommunities();
  const home = communities.find((listing) => all.some(({ id }) => id === listing.id));
  const open = useOpenCourse(home?.id);
  const state = finishedAt
    ? words.finishedOn(shortDate(finishedAt))
    : words.done(Math.round(progressPercent));
  return (
    <Row
      chevron
      leading={<Cover course={course} communityId={home?.id} />}
      title={course.title}
      meta={
        <View style={{ gap: 6 }}>
          <MetaLine text={dotted(state, (home ?? communities[0])?.name)} />
          {finishedAt ? null : <ProgressBar value={progressPercent / 100} />}
        </View>
      }
      onPress={() => open(course)}
    />
  );
}
