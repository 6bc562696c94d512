import { queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';

import type { MemberAnswer } from '@/contract/join';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';
import { PERSONAL_MARKS } from '@/core/session/personalMarks';
import { useMutation } from '@/core/writes/useMutation';
import { storage } from '@/device/storage/storage';
import type { NicheQuestion } from '@/shell/niche/memberQuestion';

export const answersKey = (communityId: string) => typedKey('communities', communityId, 'answers');

/** What the person has told a community about themself. */
export const useMyAnswers = (communityId: string, enabled = true) =>
  useQuery({
    queryKey: answersKey(communityId),
    queryFn: () =>
      answerOf(api.GET('/v1/communities/{communityId}/answers', { params: { path: { communityId } } })),
    staleTime: 300_000,
    enabled,
  });

export const putOffMark = (communityId: string) => PERSONAL_MARKS.putOffQuestion + communityId;

/** Whether the person has set the question aside on this phone. Below the answers, to be reset with them. */
const putOffQuery = (communityId: string) =>
  queryOptions({
    queryKey: [...answersKey(communityId), 'put-off'],
    queryFn: async () => (await storage.get(putOffMark(communityId)).catch(() => null)) !== null,
    staleTime: Infinity,
    meta: { persist: false },
  });

export function usePutOff(communityId: string) {
  const client = useQueryClient();
  const { data } = useQuery(putOffQuery(communityId));
  const putOff = () => {
    client.setQueryData(putOffQuery(communityId).queryKey, true);
    void storage.set(putOffMark(communityId), '1').catch(() => undefined);
  };
  return { isPutOff: data, putOff };
}

/** Brings a question back on this phone. The platform keeps the old answer until a new one is given. */
export function useAskAgain(communityId: string) {
  const client = useQueryClient();
  return (key: string) => {
    void storage.remove(putOffMark(communityId)).catch(() => undefined);
    client.setQueryData(putOffQuery(communityId).queryKey, false);
    client.setQueryData<{ answers: MemberAnswer[] }>(
      answersKey(communityId),
      (given) => given && { answers: given.answers.filter((answer) => answer.key !== key) },
    );
  };
}

export function useAnswer(communityId: string, question: NicheQuestion | undefined) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: async (value: string | null) => {
      if (!question || !value) return;
      const answers: MemberAnswer[] = [{ key: question.key, value }];
      const params = { path: { communityId } };
      const all = await answerOf(
        api.PUT('/v1/communities/{communityId}/answers', { params, body: { answers } }),
      );
      client.setQueryData(answersKey(communityId), all);
    },
  });
}
