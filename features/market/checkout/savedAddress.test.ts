import { renderHook, waitFor } from '@testing-library/react-native';

import type { AuthSession } from '@/core/session/session';
import { useAuth } from '@/core/session/useAuth';
import { EMPTY_ADDRESS } from '@/kit/forms/address';

import { saveAddress, useSavedAddress } from './savedAddress';

const signIn = (phone: string) =>
  useAuth.setState({ session: { account: { id: 'kamla', phone } } as AuthSession, status: 'signedIn' });

test.each([
  ['+919839012345', '+919415067890'],
  ['+919810000002', '+919810000002'],
])('after my number has changed, a courier who had %s is given %s', async (given, called) => {
  signIn('+919839012345');
  await saveAddress({ ...EMPTY_ADDRESS, line1: '14 Civil Lines', phone: given });
  signIn('+919415067890');
  const { result } = await renderHook(() => useSavedAddress());
  await waitFor(() =>
    expect(result.current).toEqual({ ...EMPTY_ADDRESS, line1: '14 Civil Lines', phone: called }),
  );
});
