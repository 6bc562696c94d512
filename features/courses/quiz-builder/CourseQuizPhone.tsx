import { useState } from 'react';

import type { Course, Lesson } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { fetchCourse } from '@/core/queries/courses';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { createOnce } from '@/features/selling/createOnce';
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

import type { CourseCalls } from '../editor/courseCalls';
import { EditorPage } from '../editor/EditorPage';
import type { CourseEditorProps } from '../editor/useCourseEditor';
import { findLesson, lessonsOf } from '../outline';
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
  savedQuestion,
  whyNot,
  withKind,
} from './quizDraft';
import { useQuizSave } from './useQuizSave';

interface CourseQuizPhoneProps extends CourseEditorProps {
  /** "new" makes a quiz, from the four that follow. */
  lessonId: string;
  moduleId?: string;
  newTitle?: string;
  newPreview?: boolean;
  newDrip?: string;
  onDone: () => void;
}

const KINDS = ['choice', 'truefalse'] as const;

export function CourseQuizPhone(props: CourseQuizPhoneProps) {
  const { lessonId, moduleId, onBack } = props;
  const title = useStrings().authoring.quizPaneBare;
  return (
    <EditorPage {...props} fresh title={title}>
      {(course) => {
        const found = findLesson(course, lessonId);
        if (found?.lesson.kind === 'quiz')
          return <QuizPage {...props} course={course} lesson={found.lesson} moduleId={found.module.id} />;
        if (lessonId === 'new' && moduleId)
          return <QuizPage {...props} course={course} moduleId={moduleId} />;
        return (
          <ManagePage title={title} subtitle={course.title} onBack={onBack}>
            <LoadFailed missing onBack={onBack} />
          </ManagePage>
        );
      }}
    </EditorPage>
  );
}

function QuizPage(props: CourseQuizPhoneProps & { course: Course; moduleId: string; lesson?: Lesson }) {
  const { course, lesson, moduleId, newTitle, newPreview = false, newDrip } = props;
  const strings = useStrings();
  const { courseForm, nicheB, quizBuilder: words } = strings;
  const [questions, setQuestions] = useState(() => draftQuestions(lesson?.content?.questions));
  const [rules, setRules] = useState<QuizRules>({});
  // Kept as soon as the quiz is made: a save that fails after that must not make a second one.
  const [storedId, setStoredId] = useState(lesson?.id);
  const [once] = useState(() => createOnce(async () => lessonsOf(await fetchCourse(course.id))));
  useKeptForm(storedId ? undefined : `quiz.${moduleId}`, questions, setQuestions);
  const title = lesson?.title ?? (newTitle?.trim() || nicheB.courseManage.lessonType);
  const count = questions.length;
  const passCount = Math.min(count, rules.passCount ?? passCountAt(course.passMark, count));

  async function write(calls: CourseCalls) {
    const content = { questions: questions.map(savedQuestion) };
    const fresh = {
      kind: 'quiz',
      title,
      isPreview: newPreview,
      content,
      drip: dripFromRoute(newDrip),
    } as const;
    const change = (id: string) => calls.changeLesson(id, { content });
    const saved = await (storedId
      ? change(storedId)
      : once({
          create: () => calls.addLesson(moduleId, fresh),
          isIt: (made) => made.kind === 'quiz' && made.title === title,
          change: ({ id }) => change(id),
        }));
    setStoredId(saved.id);
    const rest = rulesBody(rules, count, course);
    if (rest) await calls.change(rest);
  }
  const { save, isPending } = useQuizSave({
    ...props,
    held: [questions, rules],
    write,
    onSaved: props.onDone,
  });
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
