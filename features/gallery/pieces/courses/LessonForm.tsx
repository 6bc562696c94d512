/*
 * One form both adds a lesson and changes an existing one; whether lesson is given decides which.
 * The draft is local state, file uploads feed into it, and save checks everything before the
 * mutation reads that same state. A new quiz can also be given its first questions here, which are
 * sent along with the lesson.
 */
import { Fragment, useState } from 'react';

import type { Lesson, LessonKind } from '@/contract/courses';
import { reasonOf } from '@/core/api/errorText';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { ruleAbove } from '@/features/courses/editor/dripPick';
import { NumberRow } from '@/features/courses/editor/NumberRow';
import { useCourseEditor } from '@/features/courses/editor/useCourseEditor';
import {
  carriesFile,
  lessonBody,
  type LessonDraft,
  lessonDraftOf,
  lessonProblem,
} from '@/features/courses/lesson-editor/lessonDraft';
import { Hint, PreviewRow, ReleaseRows, WritingRows } from '@/features/courses/lesson-editor/lessonFields';
import { LessonFileRow } from '@/features/courses/lesson-editor/LessonFileRow';
import { useLessonUpload } from '@/features/courses/lesson-editor/useLessonUpload';
import { draftQuestions, whyNot } from '@/features/courses/quiz-builder/quizDraft';
import { saveErrorText } from '@/features/studio/saveNotes';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';

import { IconButton } from './IconButton';
import { type TypedQuestion, typedQuestions } from './typedQuestions';

interface LessonFormProps {
  communityId: string;
  courseId: string;
  moduleId: string;
  /** Without it the form adds one of `initialKind`. */
  lesson?: Lesson;
  moduleTitle?: string;
  initialKind?: LessonKind;
  onDone: () => void;
  onCancel: () => void;
}

/**
 * One shared object starts every blank question. That works because edits copy the question and
 * never change it in place.
 */
const UNTYPED: TypedQuestion = { prompt: '', options: [], right: '' };

export function LessonForm(props: LessonFormProps) {
  const { moduleId, lesson, moduleTitle = '' } = props;
  const strings = useStrings();
  const { common, courses, forms, lessonEditor: words } = strings;
  const { calls, course } = useCourseEditor(props.communityId, props.courseId);
  // Built only on mount, so a parent that switches to another lesson or kind has to change the
  // form's key.
  const [draft, setDraft] = useState(() => lessonDraftOf(lesson, props.initialKind));
  const [questions, setQuestions] = useState([UNTYPED]);
  const [error, setError] = useState<string | null>(null);
  // Merges into the latest draft, so a file that finishes uploading late does not wipe out text
  // typed in the meantime.
  const set = (change: Partial<LessonDraft>) => setDraft((now) => ({ ...now, ...change }));
  const { kind } = draft;
  const { upload, pick, stop } = useLessonUpload(
    kind,
    (file) => set({ file }),
    (failure) => setError(reasonOf(failure) ?? common.offline),
  );
  // An existing quiz does not get the question fields, since its questions are not part of this
  // form.
  const addsQuiz = kind === 'quiz' && !lesson;
  const module = course.data?.modules.find(({ id }) => id === moduleId);
  // The module's own drip comes first, and ruleAbove is asked only when it has none. It is null
  // until the course has loaded, or if the module is not in it.
  const inherited = course.data && module ? (module.drip ?? ruleAbove(course.data, module)) : null;
  const saving = useMutation({
    // Takes no arguments and reads the draft and the questions from state. For other kinds quiz is
    // false, and spreading false adds nothing to the body. The kind is sent on its own only when
    // adding.
    mutationFn: () => {
      const body = lessonBody(draft, lesson?.assetId);
      if (lesson) return calls.changeLesson(lesson.id, body);
      const quiz = addsQuiz && { content: { questions: typedQuestions(questions) } };
      return calls.addLesson(moduleId, { ...body, ...quiz, kind });
    },
    onSuccess: () => props.onDone(),
    onError: (failure) => setError(saveErrorText(failure, forms)),
  });

  // Stops at the first problem: a running upload, then the lesson's fields, then the questions. If
  // typedQuestions returns none, the question check is skipped, so a quiz may be added without
  // them.
  function save() {
    const typed = addsQuiz ? typedQuestions(questions) : [];
    const problem = upload
      ? words.waitForUpload
      : (lessonProblem(draft, true, strings) ??
        (typed.length ? whyNot(draftQuestions(typed), strings, false) : null));
    // Also clears an old message, as problem is null when all is well.
    setError(problem);
    if (!problem) saving.mutate();
  }
  // Clears the last error first, so a failed upload's message does not stay up during the next
  // try.
  function pickFile() {
    setError(null);
    void pick();
  }

  return (
    <FormCard title={lesson?.title ?? words.structure.adding(courses.kinds[kind], moduleTitle)}>
      <WritingRows draft={draft} set={set} />
      {carriesFile(kind) ? (
        <LessonFileRow kind={kind} file={draft.file} upload={upload} onPick={pickFile} onStop={stop} />
      ) : null}
      {addsQuiz ? <FirstQuestions questions={questions} onChange={setQuestions} /> : null}
      <PreviewRow draft={draft} set={set} />
      <ReleaseRows draft={draft} set={set} inherited={inherited} />
      {error ? <Hint danger text={error} /> : null}
      <ButtonRow>
        <Button variant="secondary" title={common.cancel} onPress={props.onCancel} />
        <Button title={words.save} loading={saving.isPending} onPress={save} />
      </ButtonRow>
    </FormCard>
  );
}

/**
 * Holds no state of its own: every edit hands a whole new list to onChange. Questions have no id,
 * so their place serves as the key, and since the fields are controlled, the right text moves up
 * when one is removed.
 */
function FirstQuestions({
  questions,
  onChange,
}: {
  questions: TypedQuestion[];
  onChange: (all: TypedQuestion[]) => void;
}) {
  const { lessonEditor, quizBuilder: words } = useStrings();
  // Replaces just the question at that place. The options arrive as one text with a line for each,
  // so 'Red' and 'Blue' on two lines become a list of two and are joined again for display.
  const set = (place: number, change: Partial<TypedQuestion>) =>
    onChange(questions.map((each, at) => (at === place ? { ...each, ...change } : each)));
  return (
    <>
      {questions.map(({ prompt, options, right }, place) => (
        <Fragment key={place}>
          <FormRow
            label={words.questionOf(place + 1, questions.length)}
            trailing={
              <IconButton
                danger
                icon="trash-2"
                label={words.remove(place + 1)}
                onPress={() => onChange(questions.filter((_, at) => at !== place))}
              />
            }
          >
            <FieldInput
              maxLength={1000}
              value={prompt}
              onChangeText={(text) => set(place, { prompt: text })}
            />
          </FormRow>
          <FormRow label={lessonEditor.structure.options}>
            <FieldInput
              multiline
              grow
              value={options.join('\n')}
              onChangeText={(text) => set(place, { options: text.split('\n') })}
            />
          </FormRow>
          <NumberRow
            label={lessonEditor.structure.right}
            placeholder="1"
            value={right}
            onChange={(text) => set(place, { right: text })}
          />
        </Fragment>
      ))}
      <Button
        variant="mini"
        full={false}
        kitIcon="plus"
        title={words.addQuestion}
        onPress={() => onChange([...questions, UNTYPED])}
      />
    </>
  );
}
