/*
 * Checks that AccountElsewhere takes over a changed account on mount and on return to the app, but
 * drops an answer that a local change has overtaken.
 */
import { focusManager, QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, render } from '@testing-library/react-native';

import type { Account } from '@/contract/account';
import { useAuth } from '@/core/session/useAuth';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { AccountElsewhere } from './AccountElsewhere';

test('a number and a language that were changed on the phone hold on the tablet, and a change made there stays', async () => {
  let onPlatform = { id: 'me', displayName: 'Asha', phone: null, locale: 'en' } as Account;
  const account = () => useAuth.getState().session?.account;
  await useAuth.getState().setSession({ accessToken: 'a', refreshToken: 'r', account: onPlatform });
  let answer = () => {};
  spyOnApi('GET').mockImplementation(async () => {
    // Taken before the wait, so an answer holds the account as it was when it was asked for, and
    // the test decides when it arrives.
    const data = onPlatform;
    await new Promise<void>((resolve) => (answer = resolve));
    return { data };
  });
  const client = new QueryClient();
  await render(
    <QueryClientProvider client={client}>
      <AccountElsewhere />
    </QueryClientProvider>,
  );
  await act(async () => answer());
  expect(account()).toEqual(onPlatform);

  const comeBack = async () => {
    // The focus manager tells its listeners only of a change, so focus has to be lost before it
    // can come back.
    focusManager.setFocused(false);
    await act(async () => focusManager.setFocused(true));
  };
  onPlatform = { ...onPlatform, phone: '+919810000007', locale: 'hi' };
  await comeBack();
  await act(async () => answer());
  expect(account()).toEqual(onPlatform);

  await comeBack();
  // Set while the read is still pending: the session no longer equals what the read started from,
  // so its answer is not stored.
  useAuth.getState().setAccount({ ...onPlatform, displayName: 'Asha Rao' });
  await act(async () => answer());
  expect(account()?.displayName).toBe('Asha Rao');
  client.clear();
});
