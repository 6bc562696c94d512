/*
 * Replaces the account that payouts go to and shows the new one in the cached earnings summary
 * before the server has answered. The proof is asked for first, then the account is sent, and the
 * server's version takes the place of the expected one. If the outcome of sending is unclear, the
 * summary is read again to find out whether the change went through.
 */
import type { PayoutAccount } from '@/contract/earnings';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { isUnclear } from '@/core/api/isUnclear';
import { typedKey } from '@/core/cache/typedKey';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { earningsQuery } from '@/core/queries/earnings';

import { type AccountFields, accountBody, expectedAccount } from './accountForm';

type Proof = { password?: string; googleIdToken?: string };
/**
 * Shared by `apply` and `reconcile`, which have to write to the same cache entry.
 */
const summaryKey = earningsQuery().queryKey;

/** No answer is no refusal: the account may have changed all the same. */
async function lookUp(fields: AccountFields, before: string | undefined, error: unknown) {
  const { payoutAccount: now } = await answerOf(api.GET('/v1/me/earnings', {}));
  const wanted = expectedAccount(fields);
  // The server shows the number masked, so two accounts with the same ending and holder look alike
  // here. That is why `addedAt` must also differ from `before`; otherwise the old account would
  // pass for the new one.
  const isIt = now?.maskedAccount === wanted.maskedAccount && now.holderName === wanted.holderName;
  if (!isIt || now.addedAt === before) throw error;
  return now;
}

async function send(fields: AccountFields, proof: Proof): Promise<PayoutAccount> {
  const body = { ...accountBody(fields), ...proof };
  // The answer calls the moment `createdAt`, the summary calls it `addedAt`; it is renamed so that
  // both kinds of result have one shape.
  const { createdAt, ...account } = await answerOf(api.POST('/v1/me/payout-account', { body }));
  return { ...account, addedAt: createdAt };
}

interface SaveAccountOptions {
  /** When the present account was set. */
  before: string | undefined;
  /**
   * Runs before anything is sent: if it rejects, no account goes out and nothing is looked up.
   */
  prove: () => Promise<Proof>;
  onSuccess: () => void;
  onError: (error: Error) => void;
}

/** Puts another account in the place of the one that payouts go to. */
export function useSaveAccount({ before, prove, onSuccess, onError }: SaveAccountOptions) {
  return useOptimisticMutation({
    // Only the summary of all communities: the statement lies below the same words.
    keys: [summaryKey],
    // With no summary in the cache, `old` is undefined and stays so, rather than becoming a
    // summary with nothing but an account.
    apply: (client, fields: AccountFields) =>
      client.setQueryData(summaryKey, (old) => old && { ...old, payoutAccount: expectedAccount(fields) }),
    async mutationFn(fields: AccountFields) {
      const proof = await prove();
      // A clear refusal is passed on as it is. Just an unclear error leads to the lookup, which
      // throws that same error when the new account is not found.
      return send(fields, proof).catch((error: unknown) => {
        if (!isUnclear(error)) throw error;
        return lookUp(fields, before, error);
      });
    },
    // The fields are picked one by one, so that whatever else the answer carries stays out of the
    // cached summary.
    reconcile: (client, { kind, maskedAccount, status, holderName, ifsc, bankName, addedAt }) => {
      const payoutAccount = { kind, maskedAccount, status, holderName, ifsc, bankName, addedAt };
      client.setQueryData(summaryKey, (old) => old && { ...old, payoutAccount });
    },
    invalidate: [typedKey('me', 'earnings'), typedKey('me', 'payouts')],
    onSuccess,
    onError,
  });
}
