/*
 * Shows a member the course catalogue with a filter for all, their own and the free ones, narrowed
 * by the search text that comes in as a prop. Learn keeps only the chosen filter as state and
 * works out the lists anew on each render. CourseCard draws a course with Progress when the member
 * has access to it and with CoursePrice when not.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { holdsWords } from '@/contract/agreed/holdsWords';
import type { Course } from '@/contract/courses';
import { isFreeCourse, planLine } from '@/core/format/coursePrice';
import { hoursMinutes } from '@/core/format/hoursMinutes';
import { percentOff } from '@/core/format/money';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Segmented } from '@/kit/choices/Segmented';
import { Tag } from '@/kit/marks/Tag';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';

import { isLearning } from '../../../courses/shelf/shelfLines';
import { CourseCover } from '../../cards/CourseCover';
import { CardWords, HubCard } from '../../cards/HubCard';
import { hubStyles } from '../../cards/hubStyles';
import { Quiet } from '../../cards/Quiet';
import type { HubData } from '../../HubData';
import type { HubNav } from '../../HubNav';

type Filter = 'all' | 'yours' | 'free';

/**
 * The percentage is rounded before it is judged, so 99.6 already reads as finished, while 0.4
 * becomes 0 and reads as owned, not as begun.
 */
function Progress({ course }: { course: Course }) {
  const { courses, hubUi } = useStrings();
  const percent = Math.round(course.progressPercent);
  const begun = percent > 0 ? `${hubUi.inProgress} · ${percent}%` : courses.owned;
  return <Tag label={percent >= 100 ? courses.finished : begun} tone={percent >= 100 ? 'mint' : 'soft'} />;
}

/**
 * A missing price and a price of zero take the same way: the plan's line if there is one, else the
 * word for free. The discount is worked out only for a price above zero, so such a course never
 * shows a struck-out amount.
 */
function CoursePrice({ course }: { course: Course }) {
  const { courses, hubUi } = useStrings();
  const { pricePaise = 0, mrpPaise = 0 } = course.price ?? {};
  const off = pricePaise > 0 ? percentOff(pricePaise, mrpPaise) : 0;
  return (
    <>
      <Text variant="h">
        {pricePaise > 0 ? rupees(pricePaise) : (planLine(course, { courses }) ?? courses.free)}
      </Text>
      {off > 0 ? (
        <>
          <Text variant="m" style={styles.was}>
            {rupees(mrpPaise)}
          </Text>
          <Text variant="note" tone="success">
            {hubUi.percentOff(off)}
          </Text>
        </>
      ) : null}
    </>
  );
}

/**
 * Warming starts when the finger goes down, before the press is complete and the course opens.
 */
function CourseCard({ course, nav }: { course: Course; nav: HubNav }) {
  const { courses } = useStrings();
  const { id, title, coverAssetId, lessonCount, durationSeconds } = course;
  // A length under a minute is raised to 60 seconds, so a course of 25 seconds is formatted as one
  // minute. A length of zero or none gives null, which is filtered out before the parts are
  // joined.
  const line = [
    courses.lessons(lessonCount),
    durationSeconds ? hoursMinutes(Math.max(60, durationSeconds)) : null,
  ];
  return (
    <HubCard onPress={() => nav.course(id, course)} onPressIn={() => nav.warmCourse(id)} style={styles.card}>
      <CourseCover id={id} coverAssetId={coverAssetId} size={96} corner />
      <CardWords title={title} line={line.filter(Boolean).join(' · ')}>
        <View style={styles.foot}>
          {course.access.level !== 'none' ? <Progress course={course} /> : <CoursePrice course={course} />}
        </View>
      </CardWords>
    </HubCard>
  );
}

/** The courses as a member sees them. */
export function Learn({
  data: { catalogue, mine },
  nav,
  query,
}: {
  data: HubData;
  nav: HubNav;
  query: string;
}) {
  const { hub, hubUi, courses, nicheB } = useStrings();
  const [filter, setFilter] = useState<Filter>('all');
  // Must stay below the hooks: returning before them would change how many run once the catalogue
  // fills.
  if (catalogue.length === 0) return <Quiet>{hub.noCourses}</Quiet>;
  // Leaves out free courses the member already has access to, so the count tells how many are
  // still to be taken up.
  const free = catalogue.filter((course) => course.access.level === 'none' && isFreeCourse(course));
  const learning = mine.filter(isLearning);
  // A query of spaces alone counts as no search. An empty list then says that there are no
  // courses, not that none matched.
  const term = query.trim();
  // The filter's value is the key of its list, so a new filter needs an entry here and an option
  // below. The search narrows only what is drawn: the counts on the options come from the full
  // lists and stay put while the reader types.
  const shown = { all: catalogue, yours: mine, free }[filter].filter(({ title }) =>
    holdsWords([title], term),
  );
  return (
    <View style={hubStyles.block}>
      {learning.length > 0 ? (
        <Card kind="list">
          <Row
            chevron
            leading={<KitTile icon="book" />}
            title={nicheB.courses.learning}
            meta={learning.map(({ title }) => title).join(', ')}
            onPress={nav.catalogue}
          />
        </Card>
      ) : null}
      <Segmented
        label={hub.myCourses}
        value={filter}
        onChange={setFilter}
        options={[
          { key: 'all', label: hubUi.all, count: catalogue.length },
          { key: 'yours', label: hubUi.yours, count: mine.length },
          { key: 'free', label: courses.free, count: free.length },
        ]}
      />
      {shown.map((course) => (
        <CourseCard key={course.id} course={course} nav={nav} />
      ))}
      {shown.length === 0 ? <Quiet>{term ? hub.noCourseMatch : hub.noCourses}</Quiet> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 10, paddingRight: 14 },
  foot: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8, marginTop: 4 },
  was: { textDecorationLine: 'line-through' },
});
