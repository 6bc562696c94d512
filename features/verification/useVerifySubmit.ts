import { useQuery, useQueryClient } from '@tanstack/react-query';

import type { SocialAccount } from '@/contract/creator';
import type { CreatorVerification } from '@/contract/verification';
import { SaidError } from '@/core/api/SaidError';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { orFind } from '@/core/api/orFind';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { useStrings } from '@/core/locale/useStrings';
import { socialAccountsQuery, verificationQuery } from '@/core/queries/me';

import { connectedAccount, socialProofOf } from './socialProof';
import { bankNumbersMatch, STEP_ORDER, stepsDone } from './stepsDone';
import { useVerificationDraft, type VerificationDraft } from './useVerificationDraft';

/** Everything that is sent, or null while something is missing. */
export function submissionOf(
  draft: VerificationDraft,
  connected: SocialAccount | undefined,
  { socialProofCode: code }: Pick<CreatorVerification, 'socialProofCode'>,
) {
  const { legalName, pan, dob, selfie, accountNumber, ifsc, holder, sebi } = draft;
  const proof = socialProofOf(draft, connected);
  if (!legalName || !pan || !dob || !selfie || !accountNumber || !ifsc || !holder || !proof) return null;
  return {
    legalName,
    pan: pan.toUpperCase(),
    dateOfBirth: dob,
    selfieAssetId: selfie.assetId,
    bank: { accountNumber, ifsc: ifsc.toUpperCase(), accountHolder: holder },
    socialProof: { ...proof, code },
    ...(sebi && { sebiRegistrationNo: sebi }),
  };
}

const draftNow = () => useVerificationDraft.getState().draft;
const { queryKey } = verificationQuery();

/** A creator's verification: what the platform says, what is filled in, and sending it. */
export function useVerifySubmit() {
  const client = useQueryClient();
  const { common, manageTab, verification } = useStrings();
  const status = useQuery(verificationQuery());
  const connected = connectedAccount(useQuery(socialAccountsQuery()).data);
  const draft = useVerificationDraft((store) => store.draft);
  const filled = stepsDone(draft, socialProofOf(draft, connected) !== null);

  const submit = useOptimisticMutation<CreatorVerification>({
    keys: [queryKey],
    apply(cache) {
      const record = cache.getQueryData(queryKey);
      if (record && bankNumbersMatch(draftNow()) && submissionOf(draftNow(), connected, record))
        cache.setQueryData(queryKey, { ...record, status: 'pending' });
    },
    async mutationFn() {
      const record = client.getQueryData(queryKey);
      if (!record) throw new SaidError(common.offline);
      if (!bankNumbersMatch(draftNow())) throw new SaidError(manageTab.verify.numberMismatch);
      const body = submissionOf(draftNow(), connected, record);
      if (!body) throw new SaidError(verification.incomplete);
      return orFind(
        () => answerOf(api.POST('/v1/me/verification', { body })),
        async () => {
          const now = await answerOf(api.GET('/v1/me/verification'));
          return now.status === 'pending' || now.status === 'verified' ? now : undefined;
        },
      );
    },
    reconcile(cache, record) {
      useVerificationDraft.getState().clear();
      cache.setQueryData(queryKey, record);
    },
  });

  return {
    v: status.data,
    status,
    draft,
    connected,
    filled,
    doneCount: STEP_ORDER.filter((step) => filled[step]).length,
    submit,
  };
}
