/*
 * Lets a team edit a course's structure: modules as cards, their lessons as rows, and forms that
 * open below the card they belong to. The screen's own state is just which lesson is being changed
 * and where a new one is being added; the course itself comes in as a prop. Writes go through the
 * editor hooks, and a finished form closes and asks for a refresh, which is how new content
 * reaches the cards. Adding a module is a separate small form at the end.
 */
import { useRouter } from 'expo-router';
import { Fragment, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Course, LessonKind } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { courseHref } from '@/features/courses/courseHref';
import { useCourseEditor } from '@/features/courses/editor/useCourseEditor';
import { useCourseWrite } from '@/features/courses/editor/useCourseWrite';
import { LESSON_KIND_ORDER } from '@/features/courses/lesson-editor/lessonDraft';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import type { SheetListItem } from '@/kit/sheet/SheetList';

import { LessonForm } from './LessonForm';
import { ModuleHead } from './ModuleHead';
import { StructureLesson } from './StructureLesson';

export interface QuizBeside {
  /** Opens a quiz's builder beside the screen; without it the builder is a page. */
  onOpenQuiz?: (lessonId: string) => void;
  /**
   * Marks the lesson whose quiz is open beside the screen; it is compared with each lesson's id.
   */
  openQuizId?: string | null;
}

interface CourseProps {
  communityId: string;
  course: Course;
}

export function CourseContent({ communityId, course, onOpenQuiz, openQuizId }: CourseProps & QuizBeside) {
  const router = useRouter();
  const { courses, lessonEditor } = useStrings();
  const ids = { communityId, courseId: course.id };
  const { refresh } = useCourseEditor(communityId, course.id);
  const { move } = useCourseWrite(communityId, course.id);
  // Holds an id and not the lesson, so after a refresh the form gets the fresh lesson, and it goes
  // away if that lesson no longer exists.
  const [changing, setChanging] = useState<string | null>(null);
  // The kind is kept with the module because it also keys the form: choosing another kind in the
  // same module starts an empty form and drops what was typed.
  const [adding, setAdding] = useState<{ moduleId: string; kind: LessonKind } | null>(null);
  const openQuiz =
    onOpenQuiz ?? ((id: string) => router.push(courseHref(communityId, course.id, `/quiz/${id}`)));
  // A null lessonId moves the module itself; with an id the lesson moves. Up is -1 and down is 1,
  // one place at a time.
  const movesOf = (moduleId: string, lessonId: string | null): SheetListItem[] => [
    {
      key: 'up',
      icon: 'chevUp',
      label: lessonEditor.structure.up,
      onPress: () => move(moduleId, lessonId, -1),
    },
    {
      key: 'down',
      icon: 'chevDown',
      label: lessonEditor.structure.down,
      onPress: () => move(moduleId, lessonId, 1),
    },
  ];
  // Works for both setChanging and setAdding, since each takes null to mean closed. Cancel just
  // closes, while done also refreshes, without making the form wait for it.
  const closing = (close: (nothing: null) => void) => ({
    onCancel: () => close(null),
    onDone: () => {
      close(null);
      void refresh();
    },
  });
  // Closes a lesson's open edit form first, so that it does not stay open beside the new one.
  const add = (moduleId: string, kind: LessonKind) => {
    setChanging(null);
    setAdding({ moduleId, kind });
  };
  return (
    <>
      {course.modules.map((module) => {
        // Searched within one module, so the form shows under the card that holds the lesson. It
        // is undefined for the other modules and while nothing is being changed.
        const changed = module.lessons.find(({ id }) => id === changing);
        return (
          <Fragment key={module.id}>
            <Card kind="list">
              <ModuleHead
                communityId={communityId}
                course={course}
                module={module}
                moves={movesOf(module.id, null)}
              />
              {module.lessons.map((lesson) => (
                <StructureLesson
                  key={lesson.id}
                  {...ids}
                  lesson={lesson}
                  moves={movesOf(module.id, lesson.id)}
                  hasForm={lesson === changed}
                  hasQuiz={lesson.id === openQuizId}
                  onToggleForm={() => setChanging(lesson === changed ? null : lesson.id)}
                  onOpenQuiz={() => openQuiz(lesson.id)}
                />
              ))}
              <View style={styles.adders}>
                {LESSON_KIND_ORDER.map((kind) => (
                  <Button
                    key={kind}
                    variant="mini"
                    title={`+ ${courses.kinds[kind]}`}
                    onPress={() => add(module.id, kind)}
                  />
                ))}
              </View>
            </Card>
            {changed ? (
              <LessonForm
                key={changed.id}
                {...ids}
                moduleId={module.id}
                lesson={changed}
                {...closing(setChanging)}
              />
            ) : null}
            {adding?.moduleId === module.id ? (
              <LessonForm
                key={adding.kind}
                {...ids}
                moduleId={module.id}
                moduleTitle={module.title}
                initialKind={adding.kind}
                {...closing(setAdding)}
              />
            ) : null}
          </Fragment>
        );
      })}
      <AddModule communityId={communityId} course={course} />
    </>
  );
}

/**
 * One title state drives it all: null shows just the button, and an empty string shows the open
 * card with its field.
 */
function AddModule({ communityId, course }: CourseProps) {
  const { authoring, forms } = useStrings();
  const { calls, refresh } = useCourseEditor(communityId, course.id);
  // Null while the card is closed.
  const [title, setTitle] = useState<string | null>(null);
  // A closed card and a field with only spaces both give an empty string, so there is no text for
  // the guard to hold on to.
  useLeaveGuard(title?.trim() ?? '');
  const add = useMutation({
    mutationFn: calls.addModule,
    // The card closes only once the refresh has resolved; until then the typed title stays in
    // place.
    onSuccess: () => refresh().then(() => setTitle(null)),
    onError: (error) => reportSaveFailure(error, forms),
  });
  // Shared by the closed and the open state, so the button that opens the card and the one that
  // saves look alike.
  const button = { variant: 'secondary', kitIcon: 'plus', title: authoring.addModule } as const;
  if (title === null) return <Button {...button} onPress={() => setTitle('')} />;
  return (
    <FormCard>
      <FormRow label={authoring.moduleTitle}>
        <FieldInput autoFocus maxLength={120} value={title} onChangeText={setTitle} />
      </FormRow>
      <Button
        {...button}
        small
        disabled={!title.trim()}
        loading={add.isPending}
        onPress={() => add.mutate({ title: title.trim() })}
      />
    </FormCard>
  );
}

const styles = StyleSheet.create({ adders: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 14 } });
