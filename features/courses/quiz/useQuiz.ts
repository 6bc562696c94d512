import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

import type { QuizQuestion } from '@/contract/courses';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { ApiError } from '@/core/api/ApiError';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { courseKey } from '@/core/queries/courses';
import { OWN_WORDS, ownWords } from '@/core/session/ownWords';
import { useMutation } from '@/core/writes/useMutation';

import { type LessonPath, showFinished } from '../player/useSaveProgress';

type Answers = (number | null)[];

/** A quiz that is half done outlasts the page and the app, for the same questions. */
function useKeptAnswers(lessonId: string, questions: QuizQuestion[]) {
  const key = `${OWN_WORDS.testAnswers}quiz.${lessonId}`;
  const [answers, setAnswers] = useState((): Answers => questions.map(() => null));
  const asked = JSON.stringify(questions);
  useEffect(() => {
    const restore = (text: string | null) => {
      const kept = text ? (JSON.parse(text) as { asked: string; answers: Answers }) : null;
      if (kept?.asked === asked)
        setAnswers((now) => now.map((given, at) => given ?? kept.answers[at] ?? null));
    };
    ownWords.get(key).then(restore, () => undefined);
  }, [key, asked]);
  useEffect(() => {
    if (answers.some((given) => given !== null))
      ownWords.set(key, JSON.stringify({ asked, answers })).catch(() => undefined);
  }, [key, asked, answers]);
  return { answers, setAnswers, forget: () => void ownWords.remove(key).catch(() => undefined) };
}

/** The answers so far, the question that is pointed at, and what the teacher's key makes of them. */
export function useQuiz(path: LessonPath, questions: QuizQuestion[]) {
  const client = useQueryClient();
  const { quiz } = useStrings().lesson;
  const explain = useErrorText();
  const { answers, setAnswers, forget } = useKeptAnswers(path.lessonId, questions);
  const [at, setAt] = useState(0);
  const [wasTooEarly, setTooEarly] = useState(false);
  const send = useMutation({
    mutationFn: (given: number[]) =>
      answerOf(
        api.POST('/v1/courses/{courseId}/lessons/{lessonId}/quiz', {
          params: { path },
          body: { answers: given },
        }),
      ),
    onSuccess({ saved }) {
      forget();
      if (saved) showFinished(client, path, saved);
    },
    onError(error) {
      // The teacher has changed the questions meanwhile.
      if (error instanceof ApiError && error.status === 422)
        void client.invalidateQueries({ queryKey: courseKey(path.courseId), exact: true });
    },
  });
  return {
    questions,
    answers,
    at,
    goTo: setAt,
    result: send.data,
    isSending: send.isPending,
    problem: wasTooEarly ? quiz.unanswered : send.error && explain(send.error),
    choose(question: number, option: number) {
      if (send.isPending) return;
      setTooEarly(false);
      setAnswers((now) => now.map((given, place) => (place === question ? option : given)));
    },
    submit() {
      const open = answers.indexOf(null);
      setTooEarly(open >= 0);
      if (open >= 0) setAt(open);
      else send.mutate(answers.filter((given) => given !== null));
    },
    /** What was right stays. */
    tryAgain() {
      const kept = answers.map((given, place) => (send.data?.verdicts[place]?.right ? given : null));
      setAnswers(kept);
      setAt(Math.max(0, kept.indexOf(null)));
      send.reset();
    },
  };
}

export type QuizState = ReturnType<typeof useQuiz>;
