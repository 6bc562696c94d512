/*
 * Saves referral terms with the cached programme list changed ahead of the answer. onMutate writes
 * the typed terms into the cache and hands the former list to onError, which puts it back;
 * onSuccess swaps in what the platform saved. The request itself first reads the current
 * programmes and lays the edit over them.
 */
import { useQueryClient } from '@tanstack/react-query';

import type { ReferralTerms } from '@/contract/referrals';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { groupsQuery } from '@/core/queries/groups';
import { communityKey } from '@/core/queries/keys';
import { referralProgramsQuery } from '@/core/queries/referrals';
import { onTopOf } from '@/core/writes/onTopOf';
import { useMutation } from '@/core/writes/useMutation';

import { mergedTerms, saveProgram, withTerms } from './referralPrograms';

/**
 * Both sides are whole terms; the edit is what differs between them.
 */
interface TermsEdit {
  /** As the form was filled. */
  opened: ReferralTerms;
  /**
   * Its groupId names the programme to save, null being the community's.
   */
  typed: ReferralTerms;
}

/**
 * Saves a programme, shown as saved at once and taken back when the platform refuses. Terms are sent as a whole: what
 * colleagues have changed meanwhile stays.
 */
export function useSaveProgram(communityId: string) {
  const client = useQueryClient();
  const { queryKey } = referralProgramsQuery(communityId);
  return useMutation({
    async mutationFn({ opened, typed }: TermsEdit) {
      const params = { path: { communityId } };
      // Read from the platform and not from the cache, which already holds the typed terms by now.
      const { programs } = await answerOf(api.GET('/v1/communities/{communityId}/referrals', { params }));
      const now = mergedTerms(programs, { groupId: typed.groupId });
      return saveProgram(communityId, onTopOf(now, { opened, typed }));
    },
    async onMutate({ typed: terms }) {
      // A read still under way could otherwise land later and overwrite the typed terms with the
      // old ones.
      await client.cancelQueries({ queryKey });
      const before = client.getQueryData(queryKey);
      const groups = client.getQueryData(groupsQuery(communityId).queryKey);
      // Null for the community's programme, and also when the groups are not in the cache.
      const groupName = groups?.find(({ id }) => id === terms.groupId)?.name ?? null;
      client.setQueryData(queryKey, (programs) => withTerms(programs ?? [], terms, groupName));
      return before;
    },
    // Matched by groupId, because a new programme still carries the made-up id from withTerms,
    // such as sending-g, which the saved one replaces.
    onSuccess(saved) {
      client.setQueryData(queryKey, (programs) =>
        programs?.map((each) => (each.groupId === saved.groupId ? saved : each)),
      );
      // It tells members what they get.
      void client.invalidateQueries({ queryKey: communityKey(communityId), exact: true });
    },
    // The former list returns at once, and the refetch then brings it level with the platform.
    onError(_error, _edit, before) {
      client.setQueryData(queryKey, before);
      void client.invalidateQueries({ queryKey });
    },
  });
}
