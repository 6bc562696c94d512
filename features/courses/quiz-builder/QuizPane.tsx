import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { showAlert } from '@/device/alert';
import { Screen } from '@/kit/page/Screen';
import { SkeletonDetail } from '@/kit/states/SkeletonDetail';
import { PaneBar } from '@/kit/top/PaneBar';
import { LoadFailed } from '@/shell/LoadFailed';

import { courseHref } from '../courseHref';
import { EditorPage } from '../editor/EditorPage';
import { type CourseEditorProps, useCourseEditor } from '../editor/useCourseEditor';
import { findLesson } from '../outline';
import { QuizBuilder } from './QuizBuilder';
import { useHeldLesson } from './useHeldLesson';

interface QuizPaneProps extends CourseEditorProps {
  lessonId: string;
  courseTitle?: string;
  topInset?: boolean;
}

export function QuizPane({ lessonId, courseTitle, topInset = false, ...page }: QuizPaneProps) {
  const { communityId, courseId, onBack } = page;
  const router = useRouter();
  const { authoring, common, quizBuilder: words } = useStrings();
  const { data, error, isPending, isFetching, refetch } = useCourseEditor(communityId, courseId).course;
  const found = useHeldLesson(data, lessonId);
  if (found?.lesson.kind !== 'quiz')
    return (
      <Screen
        bar={<PaneBar title={authoring.quizPaneBare} onBack={onBack} topInset={topInset} />}
        style={{ paddingTop: 16 }}
      >
        {isPending || isFetching ? (
          <SkeletonDetail cover={false} rows={4} />
        ) : (
          <LoadFailed error={error} missing={!error} onBack={onBack} onRetry={refetch} />
        )}
      </Screen>
    );

  const { module } = found;
  const newAssignment = courseHref(
    communityId,
    courseId,
    `/lessons/new/edit?module=${module.id}&kind=assignment`,
  );
  const offerAssignment = () =>
    showAlert(words.assignment.title, words.assignment.body, [
      { text: common.cancel, style: 'cancel' },
      { text: words.assignment.add, onPress: () => router.push(newAssignment) },
    ]);
  return (
    <EditorPage {...page} fresh title={authoring.quizPaneBare}>
      {(course) => (
        <QuizBuilder
          {...page}
          key={lessonId}
          lesson={(findLesson(course, lessonId) ?? found).lesson}
          moduleId={module.id}
          moduleTitle={module.title}
          courseTitle={courseTitle ?? course.title}
          passMark={course.passMark}
          certificateEnabled={course.certificateEnabled}
          onAssignment={offerAssignment}
          onSaved={onBack}
          topInset={topInset}
        />
      )}
    </EditorPage>
  );
}
