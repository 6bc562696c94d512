import type { Account, SignInResult } from '@/contract/account';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

import { endKeyOf } from '../deviceKey/quickSignIn';

export interface NewPassword {
  name?: string;
  password: string;
}

/** Writes to an account whose session is not kept yet: each call carries the account's own token. */
interface AccountWriter {
  rename: (accessToken: string, name: string) => Promise<unknown>;
  setPassword: (accessToken: string, password: string) => Promise<Account>;
}

const as = (accessToken: string) => ({ headers: { authorization: `Bearer ${accessToken}` } });

export const accountWriter: AccountWriter = {
  rename: (accessToken, displayName) =>
    answerOf(api.PATCH('/v1/me', { body: { displayName }, ...as(accessToken) })),
  setPassword: (accessToken, password) =>
    answerOf(api.PUT('/v1/me/password', { body: { password }, ...as(accessToken) })),
};

/**
 * Saves the name and password that were typed before the code was checked. Whoever had an account already may set a new
 * password, as after a forgotten one: the code has shown that the phone is theirs.
 */
export async function finishWithPassword(
  result: SignInResult,
  draft: NewPassword | null,
  { rename, setPassword }: AccountWriter = accountWriter,
): Promise<SignInResult> {
  if (!draft?.password) return result;
  const name = draft.name?.trim();
  if (name && name !== result.account.displayName) await rename(result.accessToken, name);
  const account = await setPassword(result.accessToken, draft.password);
  await endKeyOf(account.id);
  return { ...result, account };
}
