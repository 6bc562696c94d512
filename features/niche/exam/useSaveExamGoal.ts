import { useQueryClient } from '@tanstack/react-query';

import type { Community } from '@/contract/community';
import type { NicheExamGoal } from '@/contract/examGoal';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { editAnswer } from '@/core/cache/listEdits';
import { fetchCommunity } from '@/core/queries/community';
import { communityKey } from '@/core/queries/keys';
import { useMutation } from '@/core/writes/useMutation';

export interface ExamFields {
  date: string;
  name: string;
  focus: string;
  planStart: string;
}

export const examFieldsOf = (exam: Community['exam']): ExamFields => ({
  date: exam?.date ?? '',
  name: exam?.name ?? '',
  focus: exam?.focus ?? '',
  planStart: exam?.planStart ?? '',
});

const goalOf = ({ date, name, focus, planStart }: ExamFields): NicheExamGoal => ({
  examDate: date || null,
  examName: name.trim() || null,
  focus: focus.trim() || null,
  planStart: planStart || null,
});

/** The write takes `true` to clear the goal. `edits`: only what was changed, as a colleague may have saved meanwhile. */
export function useSaveExamGoal(communityId: string, edits: Partial<ExamFields>) {
  const client = useQueryClient();
  return useMutation({
    async mutationFn(clear: boolean) {
      const fields = clear ? null : { ...examFieldsOf((await fetchCommunity(communityId)).exam), ...edits };
      return answerOf(
        api.PUT('/v1/communities/{communityId}/niche/exam', {
          params: { path: { communityId } },
          body: fields ? goalOf(fields) : { examDate: null, examName: null },
        }),
      );
    },
    onSuccess: ({ exam }) =>
      editAnswer(client, communityKey(communityId), (community) => ({ ...community, exam })),
  });
}
