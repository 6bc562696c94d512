import { useQueryClient } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { testsKey } from '@/core/queries/tests';

/** Puts tests into a series; tells whether all of them went in. */
export function useAddTests(communityId: string) {
  const client = useQueryClient();
  return async (seriesProductId: string, testIds: readonly string[]) => {
    const done = await Promise.allSettled(
      testIds.map((testId) =>
        answerOf(
          api.PATCH('/v1/communities/{communityId}/tests/{testId}', {
            params: { path: { communityId, testId } },
            body: { seriesProductId },
          }),
        ),
      ),
    );
    void client.invalidateQueries({ queryKey: testsKey(communityId) });
    return done.every(({ status }) => status === 'fulfilled');
  };
}
