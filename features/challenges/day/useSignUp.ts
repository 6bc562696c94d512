/*
 * Signs a member up for a challenge or withdraws them, changing the cached challenge at once
 * through flipSignUp and letting the server follow. The boolean given to the mutation is the
 * wanted state, not a toggle. Signing up may first go through joinGroup, and only an active
 * membership leads on to signUp. The result, 'group' or 'done', tells onSuccess whether to open
 * the group's about page.
 */
import { useQueryClient } from '@tanstack/react-query';

import type { Challenge } from '@/contract/challenge';
import { editAnswer } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { joinGroup } from '@/core/communities/joinGroup';
import { challengeQuery, challengesKey } from '@/core/queries/challenges';
import { readWhatsOnAgain } from '@/core/queries/whatsOn';
import { showToast } from '@/kit/dialogs/showToast';
import { toHref } from '@/shell/toHref';
import { useRouterHere } from '@/shell/useRouterHere';

import { signUp } from '../challengeCalls';
import { flipSignUp } from '../challengeRules';

/** Signs up, through the group's door when it is open, or withdraws. */
export function useSignUp({ communityId, id, groupId, me }: Challenge) {
  const client = useQueryClient();
  const router = useRouterHere();
  return useOptimisticMutation({
    // Quick presses arrive in their order.
    scope: { id: `sign-up ${id}` },
    async mutationFn(on: boolean) {
      // Withdrawing skips the group entirely. An outcome other than 'active' ends here without a
      // sign-up.
      if (on && !me.inGroup) {
        const { outcome } = await joinGroup(communityId, groupId);
        if (outcome !== 'active') return 'group' as const;
      }
      await signUp({ communityId, challengeId: id }, on);
      return 'done' as const;
    },
    keys: [challengesKey(communityId)],
    apply: (_, on) =>
      editAnswer(client, challengeQuery(communityId, id).queryKey, (challenge) => flipSignUp(challenge, on)),
    onSuccess(result) {
      // This also corrects the optimistic flip after 'group', where the mutation succeeds although
      // nobody was signed up.
      void client.invalidateQueries({ queryKey: challengesKey(communityId) });
      readWhatsOnAgain(client);
      // The group wants to be asked, or paid, first.
      if (result === 'group') router.push(toHref(`/community/${communityId}/groups/${groupId}/about`));
    },
    onError: (error: Error) => showToast(error, { tone: 'failed' }),
  });
}
