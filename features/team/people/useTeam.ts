/*
 * Adds, changes and removes grants, keeping the cached team list in step. Saving and removing edit
 * the list before the server answers, while adding waits for the answer because only that brings
 * the id. When an earlier add or a removal leaves doubt about what the server did, the list is
 * read again to find out. All three clear the shared error when they start and set it when they
 * fail.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { GrantChange, TeamGrant } from '@/contract/team';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { isUnclear } from '@/core/api/isUnclear';
import { orFind } from '@/core/api/orFind';
import { useErrorText } from '@/core/api/useErrorText';
import { editAnswer } from '@/core/cache/listEdits';
import { typedKey } from '@/core/cache/typedKey';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { momentNow } from '@/core/clock/platformTime';
import { teamQuery } from '@/core/queries/team';
import { showToast } from '@/kit/dialogs/showToast';

/**
 * A new grant carries no groups; it is sent with an empty list, which the form shows as all
 * groups.
 */
type NewGrant = Pick<GrantChange, 'role' | 'permissions'> & { phone: string };
type GrantEdit = GrantChange & { grantId: string };

const ONE = '/v1/communities/{communityId}/team/{grantId}';

/** The writes about a team. They share one error, which the sheet and the person's card show. */
export function useTeam(communityId: string) {
  const client = useQueryClient();
  const explain = useErrorText();
  const [error, setError] = useState<string | null>(null);
  const [savedId, setSaved] = useState<string | null>(null);
  // Numbers whose adding got no answer: it may have arrived.
  const [unanswered] = useState(() => new Set<string>());
  const { queryKey, ...read } = teamQuery(communityId);
  // Spread first into each mutation, so an onError or invalidate written after it replaces the
  // shared one.
  const shared = {
    keys: [queryKey],
    invalidate: [
      typedKey('communities', communityId, 'audit'),
      typedKey('communities', communityId, 'members'),
    ],
    onError: (problem: Error) => setError(explain(problem)),
  };
  // With staleTime 0 this goes to the server even if the cache is fresh; a cached list could not
  // tell whether a write arrived. A failed read rejects, and the calling mutation fails with it.
  const readAnew = () => client.fetchQuery({ queryKey, ...read, staleTime: 0 });
  /** Whoever has left the page, or the card, hears of it all the same. */
  const tellEverywhere = (problem: Error) => {
    shared.onError(problem);
    showToast(problem, { tone: 'failed' });
  };
  const edit = (change: (grants: TeamGrant[]) => TeamGrant[]) => editAnswer(client, queryKey, change);
  const change = ({ grantId, ...body }: GrantEdit) =>
    answerOf(api.PATCH(ONE, { params: { path: { communityId, grantId } }, body }));

  const add = useOptimisticMutation({
    ...shared,
    async mutationFn({ phone, ...given }: NewGrant) {
      // A number whose earlier add got no answer may already be on the team. If the fresh list has
      // it, the grant is changed to what was asked for now and keeps its groups; if not, the code
      // goes on to add it.
      if (unanswered.has(phone)) {
        const grants = await readAnew();
        const made = grants.find((grant) => grant.phone === phone);
        if (made) {
          const { grantId, groupIds } = await change({
            ...given,
            grantId: made.grantId,
            groupIds: made.groupIds,
          });
          return { id: grantId, phone, groupIds };
        }
      }
      try {
        return await answerOf(
          api.POST('/v1/communities/{communityId}/team', {
            params: { path: { communityId } },
            body: { phone, ...given, groupIds: [] },
          }),
        );
      } catch (problem) {
        // Only failures with an unclear outcome are remembered. The error is thrown again either
        // way, so the mutation still counts as failed.
        if (isUnclear(problem)) unanswered.add(phone);
        throw problem;
      }
    },
    apply: () => setError(null),
    reconcile(_client, { id, phone }, { role, permissions }) {
      const fresh: TeamGrant = {
        grantId: id,
        accountId: id,
        phone,
        displayName: null,
        avatarKey: null,
        role,
        permissions,
        groupIds: [],
        createdAt: momentNow(),
        posts: 0,
      };
      // A grant already in the list is left alone, since a second row with the same id would give
      // Team a duplicate key.
      edit((grants) => (grants.some(({ grantId }) => grantId === id) ? grants : [...grants, fresh]));
    },
    // The list knows the name and the photo.
    invalidate: [...shared.invalidate, queryKey],
  });
  const save = useOptimisticMutation({
    ...shared,
    mutationFn: change,
    // Clearing savedId first takes the saved note away while a new save runs; it returns only on
    // success.
    apply(_client, { grantId, ...given }) {
      setError(null);
      setSaved(null);
      edit((grants) => grants.map((grant) => (grant.grantId === grantId ? { ...grant, ...given } : grant)));
    },
    onSuccess: (_answer, { grantId }) => setSaved(grantId),
    onError: tellEverywhere,
  });
  const remove = useOptimisticMutation({
    ...shared,
    // The second function settles a removal in doubt: a grant gone from the fresh list counts as
    // removed, and one still there yields undefined.
    mutationFn: (grantId: string) =>
      orFind(
        () => answerOf(api.DELETE(ONE, { params: { path: { communityId, grantId } } })),
        async () =>
          (await readAnew()).some((grant) => grant.grantId === grantId) ? undefined : { ok: true },
      ),
    onError: tellEverywhere,
    // Team finds its open person in this list, so filtering the grant out also closes the card.
    apply(_client, grantId) {
      setError(null);
      edit((grants) => grants.filter((grant) => grant.grantId !== grantId));
    },
  });
  return { add, save, remove, error, clearError: () => setError(null), savedId };
}
