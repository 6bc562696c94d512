import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { showToast } from '@/kit/dialogs/showToast';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';

import type { CourseCalls } from '../editor/courseCalls';
import { useCourseEditor } from '../editor/useCourseEditor';

interface QuizSave {
  communityId: string;
  courseId: string;
  /** What would be lost by leaving. */
  held: unknown;
  write: (calls: CourseCalls) => Promise<unknown>;
  onSaved: () => void;
}

/** The course is read again after a failure too: the questions may be written while its rules are not. */
export function useQuizSave({ communityId, courseId, held, write, onSaved }: QuizSave) {
  const { forms, quizBuilder } = useStrings();
  const { calls, refresh } = useCourseEditor(communityId, courseId);
  const guard = useLeaveGuard(held);
  const { mutate, isPending } = useMutation({
    mutationFn: () => write(calls),
    onSuccess: () => showToast(quizBuilder.saved, { icon: 'check' }),
    onError: (error) => reportSaveFailure(error, forms),
    onSettled: () => void refresh(),
  });
  const onSuccess = () => {
    guard.release();
    onSaved();
  };
  return { isPending, save: () => mutate(undefined, { onSuccess }) };
}
