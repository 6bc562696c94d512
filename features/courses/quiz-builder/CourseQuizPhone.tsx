/*
 * Edits a whole quiz on one page, all questions below each other and the rules last. The course is
 * loaded first, then the lesson is looked up in it, or a new quiz is begun from the route's
 * values. Questions and rules are held as a local draft until the save hook sends them. Rules hold
 * just what was chosen here; what is left unset is shown from the course.
 */
import { useState } from 'react';

import type { Course, Lesson } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Segmented } from '@/kit/choices/Segmented';
import { Stepper } from '@/kit/choices/Stepper';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { SwitchRow } from '@/kit/forms/SwitchRow';
import { Stack } from '@/kit/page/Stack';
import { LoadFailed } from '@/shell/LoadFailed';

import { EditorPage } from '../editor/EditorPage';
import type { CourseEditorProps } from '../editor/useCourseEditor';
import { quizLike } from './createQuizSaver';
import { dripFromRoute } from './newQuizPath';
import { QuestionFields } from './QuestionFields';
import { QuestionHead } from './QuestionHead';
import {
  blank,
  draftQuestions,
  MOST_QUESTIONS,
  passCountAt,
  type QuizDraftQuestion,
  type QuizRules,
  rulesBody,
  whyNot,
  withKind,
} from './quizDraft';
import { useHeldLesson } from './useHeldLesson';
import { useQuizSave } from './useQuizSave';

interface CourseQuizPhoneProps extends CourseEditorProps {
  /** "new" makes a quiz, from the four that follow. */
  lessonId: string;
  /**
   * Needed with "new". For an existing quiz the module in which the lesson was found is used
   * instead.
   */
  moduleId?: string;
  /**
   * Blank counts as missing: a title of spaces is trimmed away and the general word for the lesson
   * type takes its place.
   */
  newTitle?: string;
  newPreview?: boolean;
  newDrip?: string;
  onDone: () => void;
}

/**
 * An assignment is not offered here, as it is no kind of question.
 */
const KINDS = ['choice', 'truefalse'] as const;

export const CourseQuizPhone = (props: CourseQuizPhoneProps) => (
  <EditorPage {...props} fresh title={useStrings().authoring.quizPaneBare}>
    {(course) => <QuizOfCourse {...props} course={course} />}
  </EditorPage>
);

/**
 * Chooses between an existing quiz, a new one and the notice that nothing is there. An id that
 * leads to a lesson of another kind ends at that notice too, as does "new" without a module.
 */
function QuizOfCourse(props: CourseQuizPhoneProps & { course: Course }) {
  const { course, lessonId, moduleId, onBack } = props;
  const title = useStrings().authoring.quizPaneBare;
  const found = useHeldLesson(course, lessonId);
  if (found?.lesson.kind === 'quiz')
    return <QuizPage {...props} lesson={found.lesson} moduleId={found.module.id} />;
  if (lessonId === 'new' && moduleId) return <QuizPage {...props} moduleId={moduleId} />;
  return (
    <ManagePage title={title} subtitle={course.title} onBack={onBack}>
      <LoadFailed missing onBack={onBack} />
    </ManagePage>
  );
}

/**
 * Without `lesson` the page makes a new quiz, and the `new…` values describe it.
 */
function QuizPage(props: CourseQuizPhoneProps & { course: Course; moduleId: string; lesson?: Lesson }) {
  const { course, lesson, newTitle, newPreview = false, newDrip } = props;
  const strings = useStrings();
  const { courseForm, nicheB, quizBuilder: words } = strings;
  // Read once, on the first render: a course that is refreshed later does not overwrite what was
  // typed.
  const [questions, setQuestions] = useState(() => draftQuestions(lesson?.content?.questions));
  // An absent key means untouched, which is not the same as a switch turned off. Hence `??` where
  // the rules are shown: a certificate set to false stays false although the course has it on.
  const [rules, setRules] = useState<QuizRules>({});
  const title = lesson?.title ?? (newTitle?.trim() || nicheB.courseManage.lessonType);
  const count = questions.length;
  // Capped for display, while the choice itself is kept. With 4 chosen of 5 questions, removing
  // two shows 3 of 3, and adding them back shows 4 again.
  const passCount = Math.min(count, rules.passCount ?? passCountAt(course.passMark, count));

  const { save, isPending } = useQuizSave({
    ...props,
    questions,
    setQuestions,
    fresh: lesson ? quizLike(lesson) : { title, isPreview: newPreview, drip: dripFromRoute(newDrip) },
    rules,
    // Gets the raw choices and the count, not the capped number above. When no body comes of them,
    // nothing is sent for the rules.
    write: async (calls) => {
      const body = rulesBody(rules, count, course);
      if (body) await calls.change(body);
    },
    onSaved: props.onDone,
  });
  // Replaces by place and makes a new list, leaving the other question objects as they are.
  // Removal below relies on that, as it finds its question by identity.
  const replace = (place: number, next: QuizDraftQuestion) =>
    setQuestions(questions.map((each, at) => (at === place ? next : each)));

  const bar = (
    <ActionBar>
      <Button title={words.save} loading={isPending} whyNot={whyNot(questions, strings)} onPress={save} />
    </ActionBar>
  );
  return (
    <ManagePage title={title} subtitle={course.title} onBack={props.onBack} footer={bar}>
      <Stack>
        {questions.map((question, place) => (
          <FormCard key={place}>
            <QuestionHead
              place={place}
              count={count}
              onRemove={() => setQuestions(questions.filter((each) => each !== question))}
            />
            <Segmented
              kind="value"
              label={words.kind}
              options={KINDS.map((key) => ({ key, label: words.kinds[key] }))}
              value={question.kind}
              onChange={(kind) => replace(place, withKind(question, kind))}
            />
            <QuestionFields question={question} onChange={(next) => replace(place, next)} />
          </FormCard>
        ))}
        <Button
          variant="secondary"
          kitIcon="plus"
          title={words.addQuestion}
          disabled={count >= MOST_QUESTIONS}
          onPress={() => setQuestions([...questions, blank()])}
        />
        <FormCard footer={words.rulesHint}>
          <FormRow
            label={words.passCount}
            value={words.passLine(passCount, count)}
            trailing={
              <Stepper
                label={words.passCount}
                min={1}
                max={count}
                value={passCount}
                onChange={(chosen) => setRules({ ...rules, passCount: chosen })}
              />
            }
          />
          <SwitchRow
            title={courseForm.certificate}
            meta={courseForm.certificateLine}
            on={rules.certificate ?? course.certificateEnabled}
            onChange={(certificate) => setRules({ ...rules, certificate })}
          />
        </FormCard>
      </Stack>
    </ManagePage>
  );
}
