import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { QuizQuestion } from '@/contract/courses';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';

import { type LessonPath, showFinished } from '../player/useSaveProgress';

/** The answers so far, the question that is pointed at, and what the teacher's key makes of them. */
export function useQuiz(path: LessonPath, questions: QuizQuestion[]) {
  const client = useQueryClient();
  const { quiz } = useStrings().lesson;
  const explain = useErrorText();
  const [answers, setAnswers] = useState(() => questions.map((): number | null => null));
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
      if (saved) showFinished(client, path, saved);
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
