import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { showToast } from '@/kit/dialogs/showToast';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';

import type { CourseCalls } from '../editor/courseCalls';
import { type CourseEditorProps, useCourseEditor } from '../editor/useCourseEditor';
import { type AddTheirs, createQuizSaver, type NewQuiz, type QuizPlace } from './createQuizSaver';
import type { QuizDraftQuestion } from './quizDraft';

interface QuizSave extends Omit<CourseEditorProps, 'onBack'>, QuizPlace {
  questions: QuizDraftQuestion[];
  /** Puts a colleague's questions into the form. */
  setQuestions: (questions: QuizDraftQuestion[]) => void;
  fresh: NewQuiz;
  /** What else would be lost by leaving. */
  rules: unknown;
  /** Writes the rules of the course. */
  write: (calls: CourseCalls) => Promise<unknown>;
  onSaved: () => void;
}

/** The course is read again after a failure too: the questions may be written while its rules are not. */
export function useQuizSave({ communityId, courseId, questions, rules, ...quiz }: QuizSave) {
  const { forms, quizBuilder } = useStrings();
  const { calls, refresh } = useCourseEditor(communityId, courseId);
  const [saver] = useState(() => createQuizSaver(calls, quiz));
  const [exists, setExists] = useState(saver.exists);
  const guard = useLeaveGuard([questions, rules]);
  const { lesson, moduleId } = quiz;
  const [over, setOver] = useState(lesson?.content?.questions ?? []);
  // A new one that has arrived would be made twice.
  const keptAs = exists && !lesson ? undefined : `questions.${lesson?.id ?? moduleId}`;
  useKeptForm(keptAs, { questions, over }, (kept) => {
    quiz.setQuestions(kept.questions);
    setOver(kept.over);
    // A colleague may have changed them since.
    saver.beganOn(kept.over);
  });
  const { mutate, isPending } = useMutation({
    mutationFn: async () => {
      const addTheirs = await saver.save(questions, quiz.fresh);
      if (!addTheirs) await quiz.write(calls);
      return addTheirs;
    },
    onSuccess(addTheirs) {
      if (addTheirs) {
        quiz.setQuestions(addTheirs(questions));
        showToast(forms.changedMeanwhile, { tone: 'care' });
      } else showToast(quizBuilder.saved, { icon: 'check' });
    },
    onError: (error) => reportSaveFailure(error, forms),
    onSettled: () => {
      setExists(saver.exists());
      void refresh();
    },
  });
  const onSuccess = (addTheirs: AddTheirs | null) => {
    if (addTheirs) return;
    guard.release();
    quiz.onSaved();
  };
  return { isPending, save: () => mutate(undefined, { onSuccess }) };
}
