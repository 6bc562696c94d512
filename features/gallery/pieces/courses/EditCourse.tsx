/*
 * Loads one course and shows either its content or its settings under a two-way switch. The chosen
 * tab lives here, while forms and drafts live in the tab's own component and are lost when the tab
 * changes.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useCourseEditor } from '@/features/courses/editor/useCourseEditor';
import { Segmented } from '@/kit/choices/Segmented';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SkeletonDetail } from '@/kit/states/SkeletonDetail';
import { Text } from '@/kit/text/Text';

import { CourseContent, type QuizBeside } from './CourseContent';
import { CourseSetup } from './CourseSetup';

/**
 * These keys also name the tab labels in the locale.
 */
const TABS = ['content', 'settings'] as const;

/** A whole course on one screen, for the pane beside the team's list. */
export function EditCourse({
  communityId,
  courseId,
  ...quiz
}: { communityId: string; courseId: string } & QuizBeside) {
  const { tabs } = useStrings().lessonEditor.structure;
  const { data, error, refetch } = useCourseEditor(communityId, courseId).course;
  // Kept outside the keyed View below: moving to another course keeps the tab, but mounts the
  // contents anew, so no open form carries over.
  const [tab, setTab] = useState<(typeof TABS)[number]>('content');
  // Data comes before the error, so a failed reload leaves a course already loaded on screen.
  if (!data)
    return error ? <ReadFailed error={error} onRetry={refetch} /> : <SkeletonDetail cover={false} rows={4} />;
  return (
    <View key={courseId} style={{ gap: 12 }}>
      <Text role="heading" variant="t20">
        {data.title}
      </Text>
      <Segmented options={TABS.map((key) => ({ key, label: tabs[key] }))} value={tab} onChange={setTab} />
      {tab === 'content' ? (
        <CourseContent communityId={communityId} course={data} {...quiz} />
      ) : (
        <CourseSetup communityId={communityId} course={data} />
      )}
    </View>
  );
}
