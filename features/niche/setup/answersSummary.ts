import { queryOptions } from '@tanstack/react-query';

import { answersKey } from '@/auth/question/useMyAnswers';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

/** How often each answer to the question for new members was given. */
export const answersSummaryQuery = (communityId: string) =>
  queryOptions({
    queryKey: [...answersKey(communityId), 'summary'],
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/answers/summary', { params: { path: { communityId } } }),
      ),
  });
