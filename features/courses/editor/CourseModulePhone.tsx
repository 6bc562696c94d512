/*
 * Shows one module of a course: its lessons, its release rule, and ways to edit, delete, reorder
 * or add. CourseModulePhone finds the module in the course that EditorPage hands over, and
 * ModulePage draws it. Deleting runs through two mutations in a row: the course is read afresh,
 * the answer fills the confirmation, and only a confirmed delete leaves the page. Both mutations
 * refresh the editor's data when they succeed and report a failure as a save failure.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { Course, CourseModuleInfo } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { showAlert } from '@/device/alert';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { MoreButton } from '@/kit/buttons/MoreButton';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { EmptyState } from '@/kit/states/EmptyState';
import { LoadFailed } from '@/shell/LoadFailed';

import { courseHref } from '../courseHref';
import { ruleLine } from '../drip';
import { EditorPage } from './EditorPage';
import { ModuleLesson } from './ModuleLesson';
import { Reorder } from './Reorder';
import { SectionSheet } from './SectionSheet';
import { type CourseEditorProps, useCourseEditor } from './useCourseEditor';
import { useCourseWrite } from './useCourseWrite';

export function CourseModulePhone({ moduleId, ...page }: CourseEditorProps & { moduleId: string }) {
  const { title } = useStrings().courseEditor.module;
  return (
    <EditorPage {...page} title={title}>
      {(course) => {
        // Looked up on every render, so a module that has disappeared from a newer course, or an
        // id that matches nothing, ends on the missing page instead of reaching ModulePage as
        // undefined.
        const module = course.modules.find(({ id }) => id === moduleId);
        if (module) return <ModulePage {...page} course={course} module={module} />;
        return (
          <ManagePage title={title} subtitle={course.title} onBack={page.onBack}>
            <LoadFailed missing onBack={page.onBack} />
          </ManagePage>
        );
      }}
    </EditorPage>
  );
}

function ModulePage(props: CourseEditorProps & { course: Course; module: CourseModuleInfo }) {
  const { communityId, courseId, course, module, onBack } = props;
  const { id, title, lessons } = module;
  const router = useRouter();
  const strings = useStrings();
  const { common, courseEditor, forms, nicheB } = strings;
  const words = courseEditor.module;
  const { calls, refresh } = useCourseEditor(communityId, courseId);
  const { move } = useCourseWrite(communityId, courseId);
  const [edits, setEdits] = useState(false);
  // While this is on, arrows replace the lesson rows and the action reads done. It is offered from
  // two lessons up, since a single lesson has nowhere to go.
  const [reorders, setReorders] = useState(false);
  const remove = useMutation({
    mutationFn: () => calls.deleteModule(id),
    // The refresh is not awaited, so going back after a delete does not wait for the course to
    // load again.
    onSuccess: () => void refresh(),
    onError: (error) => reportSaveFailure(error, forms),
  });
  // A colleague may have written lessons here since this page was opened.
  const read = useMutation({
    mutationFn: calls.read,
    // The question gets the fresh course straight from the read; this refresh is there to bring
    // the page itself up to date.
    onSuccess: () => void refresh(),
    onError: (error) => reportSaveFailure(error, forms),
  });
  // Counts the lessons in the course just read, not in the one on the page: with 3 shown here and
  // 2 added elsewhere, the warning says 5. A module already gone from that answer counts as 0.
  const ask = (now: Course) =>
    showAlert(
      courseEditor.deleteTitle(title),
      words.deleteBody(now.modules.find((each) => each.id === id)?.lessons.length ?? 0),
      [
        { text: common.cancel, style: 'cancel' },
        {
          text: courseEditor.delete,
          style: 'destructive',
          // Goes back only after the delete has succeeded. After a failure the user stays on the
          // module and sees the report.
          onPress: () => remove.mutate(undefined, { onSuccess: onBack }),
        },
      ],
    );
  // If this read fails the question is not put, so nothing can be deleted on the strength of an
  // outdated count.
  const askToDelete = () => read.mutate(undefined, { onSuccess: ask });
  // The path names the course and a new lesson but no module, so the module's id travels in the
  // query.
  const addLesson = () => router.push(courseHref(communityId, courseId, `/lessons/new/edit?module=${id}`));
  // The heading counts from 1, so the module at index 0 is number 1. indexOf compares by identity,
  // which works because module was taken from this same course.modules array; a copy would give -1
  // and the number 0.
  return (
    <ManagePage
      title={nicheB.courseManage.moduleName(course.modules.indexOf(module) + 1, title)}
      subtitle={course.title}
      purpose={ruleLine(module.drip, strings, true)}
      onBack={onBack}
      right={
        <MoreButton
          items={[
            { key: 'edit', icon: 'edit', label: words.edit, onPress: () => setEdits(true) },
            { key: 'delete', icon: 'trash', label: words.delete, danger: true, onPress: askToDelete },
          ]}
        />
      }
      footer={
        <ActionBar>
          <Button kitIcon="plus" title={courseEditor.lesson.add} onPress={addLesson} />
        </ActionBar>
      }
    >
      <SectionLabel
        first
        text={words.lessons}
        action={reorders ? common.done : lessons.length > 1 ? courseEditor.reorder : undefined}
        onAction={() => setReorders(!reorders)}
      />
      {lessons.length === 0 ? (
        <EmptyState kitIcon="video" title={words.none} body={words.noneBody} />
      ) : reorders ? (
        <Reorder items={lessons} onMove={(lessonId, delta) => move(id, lessonId, delta)} />
      ) : (
        <Card kind="list" divided>
          {lessons.map((lesson) => (
            <ModuleLesson key={lesson.id} communityId={communityId} courseId={courseId} lesson={lesson} />
          ))}
        </Card>
      )}
      {edits ? (
        <SectionSheet
          communityId={communityId}
          course={course}
          module={module}
          onClose={() => setEdits(false)}
        />
      ) : null}
    </ManagePage>
  );
}
