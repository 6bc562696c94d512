import { act, renderHook, waitFor } from '@testing-library/react-native';

import type { AuthSession } from '@/core/session/session';
import { useAuth } from '@/core/session/useAuth';
import { EMPTY_ADDRESS } from '@/kit/forms/address';

import { saveAddress, useSavedAddress } from './savedAddress';

const signIn = (id: string) =>
  useAuth.setState({ session: { account: { id } } as AuthSession, status: 'signedIn' });

test('an address is kept as it was saved, for its own account', async () => {
  const address = { ...EMPTY_ADDRESS, line1: '14 Civil Lines', phone: '+919839012345' };
  signIn('kamla');
  await saveAddress(address);
  const { result } = await renderHook(() => useSavedAddress());
  await waitFor(() => expect(result.current).toEqual(address));
  await act(async () => signIn('neha'));
  expect(result.current).toBeNull();
});
