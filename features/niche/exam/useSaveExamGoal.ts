import { useQueryClient } from '@tanstack/react-query';

import type { NicheExamGoal } from '@/contract/examGoal';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { editAnswer } from '@/core/cache/listEdits';
import { communityKey } from '@/core/queries/keys';
import { useMutation } from '@/core/writes/useMutation';

export interface ExamFields {
  date: string;
  name: string;
  /** Without one of these two, what is saved of it stays. */
  focus?: string;
  planStart?: string;
}

const goalOf = ({ date, name, focus, planStart }: ExamFields): NicheExamGoal => ({
  examDate: date || null,
  examName: name.trim() || null,
  ...(focus !== undefined && { focus: focus.trim() || null }),
  ...(planStart !== undefined && { planStart: planStart || null }),
});

/** The write takes `true` to clear the goal. */
export function useSaveExamGoal(communityId: string, fields: ExamFields) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: (clear: boolean) =>
      answerOf(
        api.PUT('/v1/communities/{communityId}/niche/exam', {
          params: { path: { communityId } },
          body: clear ? { examDate: null, examName: null } : goalOf(fields),
        }),
      ),
    onSuccess: ({ exam }) =>
      editAnswer(client, communityKey(communityId), (community) => ({ ...community, exam })),
  });
}
