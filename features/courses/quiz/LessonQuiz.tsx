import { StyleSheet, View } from 'react-native';

import type { Course, Lesson, QuizQuestion, QuizResult } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Note } from '@/kit/cards/Note';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { Text } from '@/kit/text/Text';
import { useLayout } from '@/shell/frame/useLayout';

import { Option } from './Option';
import { optionLabel } from './optionLabel';
import { type QuizState, useQuiz } from './useQuiz';

interface LessonQuizProps {
  course: Course;
  lesson: Lesson;
}

/** Answers to questions that have changed meanwhile are dropped. */
export function LessonQuiz({ course, lesson }: LessonQuizProps) {
  const questions = lesson.content?.questions ?? [];
  return <Attempt key={JSON.stringify(questions)} course={course} lesson={lesson} questions={questions} />;
}

function Attempt({ course, lesson, questions }: LessonQuizProps & { questions: QuizQuestion[] }) {
  const words = useStrings().lesson.quiz;
  const quiz = useQuiz({ courseId: course.id, lessonId: lesson.id }, questions);
  const Form = useLayout().isCompact && questions.length > 1 ? QuizSteps : Quiz;
  const passMark = words.passMark(course.passMark);
  return (
    <View style={styles.page}>
      {quiz.result ? (
        <Verdicts quiz={quiz} result={quiz.result} passMark={passMark} scoreFirst={Form === QuizSteps} />
      ) : (
        <>
          <Text variant="m">{passMark}</Text>
          <Form quiz={quiz} />
        </>
      )}
    </View>
  );
}

interface FormProps {
  quiz: QuizState;
}

/** All questions on one page. */
const Quiz = ({ quiz }: FormProps) => (
  <>
    {[...quiz.questions.keys()].map((place) => (
      <Question key={place} quiz={quiz} place={place} />
    ))}
    <Problem quiz={quiz} />
    <Check quiz={quiz} />
  </>
);

/** One question at a time. */
function QuizSteps({ quiz }: FormProps) {
  const words = useStrings().lesson.quiz;
  const { at, questions, goTo } = quiz;
  const onward =
    at < questions.length - 1 ? (
      <Button title={words.next} onPress={() => goTo(at + 1)} />
    ) : (
      <Check quiz={quiz} />
    );
  return (
    <>
      <ProgressBar
        value={(at + 1) / questions.length}
        accessibilityLabel={words.questionOf(at + 1, questions.length)}
      />
      <Question quiz={quiz} place={at} />
      <Problem quiz={quiz} />
      <ButtonRow>
        {at > 0 ? <Button variant="secondary" title={words.previous} onPress={() => goTo(at - 1)} /> : null}
        {onward}
      </ButtonRow>
    </>
  );
}

interface VerdictsProps extends FormProps {
  result: QuizResult;
  passMark: string;
  /** The score stands where the reader is: at the top after steps, at the end of one long page. */
  scoreFirst: boolean;
}

function Verdicts({ quiz, result, passMark, scoreFirst }: VerdictsProps) {
  const words = useStrings().lesson.quiz;
  const { passed, verdicts } = result;
  const score = words.score(verdicts.filter(({ right }) => right).length, verdicts.length);
  const status = (
    <View role="status" aria-live="polite">
      <Note
        tone={passed ? 'mint' : 'gold'}
        kitIcon={passed ? 'trophy' : 'repeat'}
        title={passed ? words.passed : words.notYet}
        text={passed ? score : `${score} · ${passMark}`}
      />
    </View>
  );
  return (
    <>
      {scoreFirst ? status : null}
      {[...verdicts.keys()].map((place) => (
        <Question key={place} quiz={quiz} place={place} />
      ))}
      {scoreFirst ? null : status}
      {passed ? null : <Button title={words.again} onPress={quiz.tryAgain} />}
    </>
  );
}

/** Once it is judged, only the chosen answer is left of its options. */
function Question({ quiz, place }: FormProps & { place: number }) {
  const { lesson } = useStrings();
  const { kind, prompt, options } = quiz.questions[place]!;
  const chosen = quiz.answers[place];
  const judged = quiz.result?.verdicts[place];
  return (
    <View
      role={judged ? undefined : 'radiogroup'}
      aria-label={judged ? undefined : prompt}
      style={styles.question}
    >
      <Text variant="m">{lesson.quiz.questionOf(place + 1, quiz.questions.length)}</Text>
      <Text variant="t17">{prompt}</Text>
      {options.map((option, at) =>
        judged && at !== chosen ? null : (
          <Option
            key={`${place} ${at}`}
            label={optionLabel(kind, option, { lesson })}
            chosen={at === chosen}
            verdict={judged && (judged.right ? 'right' : 'wrong')}
            onPress={() => quiz.choose(place, at)}
          />
        ),
      )}
      {judged?.explanation ? <Text variant="m">{judged.explanation}</Text> : null}
    </View>
  );
}

const Problem = ({ quiz }: FormProps) =>
  quiz.problem ? <Note tone="red" kitIcon="alert" text={quiz.problem} /> : null;

function Check({ quiz }: FormProps) {
  const words = useStrings().lesson.quiz;
  return <Button title={words.check} loading={quiz.isSending} onPress={quiz.submit} />;
}

const styles = StyleSheet.create({ page: { gap: 16 }, question: { gap: 8 } });
