import { useQueryClient } from '@tanstack/react-query';

import type { ReferralTerms } from '@/contract/referrals';
import { groupsQuery } from '@/core/queries/groups';
import { referralProgramsQuery } from '@/core/queries/referrals';
import { useMutation } from '@/core/writes/useMutation';

import { saveProgram, withTerms } from './referralPrograms';

/** Saves a programme, shown as saved at once and taken back when the platform refuses. */
export function useSaveProgram(communityId: string) {
  const client = useQueryClient();
  const { queryKey } = referralProgramsQuery(communityId);
  return useMutation({
    mutationFn: (terms: ReferralTerms) => saveProgram(communityId, terms),
    async onMutate(terms) {
      await client.cancelQueries({ queryKey });
      const before = client.getQueryData(queryKey);
      const groups = client.getQueryData(groupsQuery(communityId).queryKey);
      const groupName = groups?.find(({ id }) => id === terms.groupId)?.name ?? null;
      client.setQueryData(queryKey, (programs) => withTerms(programs ?? [], terms, groupName));
      return before;
    },
    onSuccess: (saved) =>
      client.setQueryData(queryKey, (programs) =>
        programs?.map((each) => (each.groupId === saved.groupId ? saved : each)),
      ),
    onError(_error, _terms, before) {
      client.setQueryData(queryKey, before);
      void client.invalidateQueries({ queryKey });
    },
  });
}
