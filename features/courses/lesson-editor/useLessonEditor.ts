/*
 * Holds the state behind a form that edits one lesson of a course or makes a new one. The fields
 * start from the lesson found in `course`, and a single saver remembers between tries what was
 * stored and seen. A save that answers a colleague's texts puts them into `stands` and leaves the
 * form open; one that answers null lifts the leave guard and goes back. Typed values are kept
 * together with those they were begun on, so that a restored form can still tell its own edits
 * from a colleague's.
 */
import { useState } from 'react';

import type { Course, LessonKind } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { onTopOf } from '@/core/writes/onTopOf';
import { useMutation } from '@/core/writes/useMutation';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { showToast } from '@/kit/dialogs/showToast';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';

import { type CourseEditorProps, useCourseEditor } from '../editor/useCourseEditor';
import { findLesson } from '../outline';
import { createLessonSaver, type LessonTexts } from './createLessonSaver';
import { lessonDraftOf, lessonProblem } from './lessonDraft';
import { useLessonUpload } from './useLessonUpload';

export interface LessonEditProps extends CourseEditorProps {
  /** One that the course does not have asks for a new lesson. */
  lessonId: string;
  moduleId?: string;
  initialKind?: LessonKind;
}

export function useLessonEditor(props: LessonEditProps, course: Course) {
  const strings = useStrings();
  const { forms, lessonEditor: words, nicheB } = strings;
  const { calls, refresh } = useCourseEditor(props.communityId, course.id);
  const found = findLesson(course, props.lessonId);
  // Made once, with the lesson of the first render. A new saver on a later render would forget a
  // lesson that a half-failed save had already made, and make it twice.
  const [saver] = useState(() => createLessonSaver(calls, found));
  const [exists, setExists] = useState(!!found);
  const [stands, setStands] = useState<LessonTexts>({});
  // The stored practice is spread last, so it wins over the empty instructions and 2 days that a
  // lesson without one begins with.
  const [form, setForm] = useState(() => ({
    ...lessonDraftOf(found?.lesson, props.initialKind),
    moduleId: props.moduleId ?? found?.module.id,
    practice: { on: !!found?.lesson.practice, instructions: '', replyDays: 2, ...found?.lesson.practice },
  }));
  const set = (change: Partial<typeof form>) => setForm((now) => ({ ...now, ...change }));
  const typed = {
    kind: form.kind,
    title: form.title,
    file: form.file,
    markdown: form.markdown,
    practice: form.practice,
  };
  const [over, setOver] = useState(typed);
  // A new one that has arrived would be made twice.
  const keptAs = exists && !found ? undefined : `lesson.${course.id}.${props.lessonId}`;
  useKeptForm(keptAs, { typed, over }, (kept) => {
    // A colleague may have changed it since: what was not touched here shows as it stands.
    const began = onTopOf(typed, { opened: kept.typed, typed: kept.over });
    set({ ...onTopOf(typed, { opened: kept.over, typed: kept.typed }), kind: kept.typed.kind });
    setOver(began);
    saver.beganOn({ ...began, practice: began.practice.on ? began.practice : null });
  });
  // Without a known module a new lesson goes to the course's last one. In a course that has none
  // this is undefined, which `problem` reports and `save` refuses.
  const module =
    course.modules.find(({ id }) => id === form.moduleId) ?? found?.module ?? course.modules.at(-1);
  const file = useLessonUpload(
    form.kind,
    (uploaded) => set({ file: uploaded }),
    (error, pickAgain) => reportSaveFailure(error, forms, pickAgain),
  );
  // A new quiz is saved by the page of its questions, which then closes this one too.
  const beginsQuiz = form.kind === 'quiz' && !exists;
  // Null makes the saver remove a stored task, while the form keeps its words in case the switch
  // is turned on again.
  const practice = form.practice.on && !beginsQuiz ? form.practice : null;
  const guard = useLeaveGuard([form, !!file.upload], { disabled: beginsQuiz });

  const problem =
    (file.upload && words.waitForUpload) ||
    lessonProblem(form, !form.isPreview, strings) ||
    (!module && nicheB.courseManage.noModules) ||
    (practice && !practice.instructions.trim() && words.practice.needInstructions);

  const saving = useMutation({
    mutationFn: ({ moduleId, draft }: { moduleId: string; draft?: boolean }) =>
      saver.save(course, { ...form, moduleId, practice }, draft),
    onSuccess(others, { draft }) {
      setStands(others ?? {});
      if (others) showToast(forms.changedMeanwhile, { tone: 'care' });
      else showToast(draft ? forms.draftSaved : words.saved, { icon: 'check' });
    },
    onError: (error) => reportSaveFailure(error, forms),
    // Runs after a failure too, since the lesson may have been made before its practice task was
    // refused.
    onSettled: () => {
      setExists(saver.exists());
      void refresh();
    },
  });

  function save(draft?: boolean) {
    if (!module || saving.isPending) return;
    const onSuccess = (others: LessonTexts | null) => {
      if (others) return;
      guard.release();
      props.onBack();
    };
    saving.mutate({ moduleId: module.id, draft }, { onSuccess });
  }

  /** A file does not fit another kind. */
  function setKind(kind: LessonKind) {
    // Stopped before the file is cleared, so that a running upload cannot put a file of the old
    // kind back.
    file.stop();
    set({ kind, file: null });
  }

  return {
    lesson: found?.lesson,
    exists,
    form,
    set,
    setKind,
    module,
    file,
    beginsQuiz,
    problem,
    /** What colleagues have written meanwhile. */
    stands,
    saving,
    save,
  };
}
