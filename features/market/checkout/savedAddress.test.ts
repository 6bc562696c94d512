import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';

import type { AuthSession } from '@/core/session/session';
import { useAuth } from '@/core/session/useAuth';
import { EMPTY_ADDRESS } from '@/kit/forms/address';

import { lastAddressQuery } from './checkoutReads';
import { correctKeptAddress, saveAddress, useSavedAddress } from './savedAddress';
import { useDelivery } from './useDelivery';

const signIn = (id: string, phone: string | null = null) =>
  useAuth.setState({ session: { account: { id, phone } } as AuthSession, status: 'signedIn' });

test('an address is kept as it was saved, for its own account', async () => {
  const address = { ...EMPTY_ADDRESS, line1: '14 Civil Lines', phone: '+919839012345' };
  signIn('kamla');
  await saveAddress(address);
  const { result } = await renderHook(() => useSavedAddress());
  await waitFor(() => expect(result.current).toEqual(address));
  await act(async () => signIn('neha'));
  expect(result.current).toBeNull();
});

test.each([
  ['their own number', '+919839012345', '+919839099999', '+919839099999'],
  ['their own number as they type it', '098390 12345', '+919839099999', '+919839099999'],
  ['somebody else’s number', '+919839055555', '+919839099999', '+919839055555'],
  ['their own number, who have moved abroad,', '+919839012345', '+16475550182', ''],
])('after a change of number, an address with %s leads to the right phone', async (_, phone, next, rings) => {
  signIn('kamla', '+919839012345');
  await saveAddress({ ...EMPTY_ADDRESS, line1: '14 Civil Lines', phone });
  signIn('kamla', next);
  const { result } = await renderHook(() => useSavedAddress());
  await waitFor(() => expect(result.current?.phone).toBe(rings));
});

test.each([
  ['their own number abroad', '+16475550182', ''],
  ['a number in India', '+919839055555', '+919839055555'],
])('after a parcel with %s, the next one asks for the right phone', async (_, phone, rings) => {
  signIn('anjali', '+16475550182');
  const client = new QueryClient();
  client.setQueryData(lastAddressQuery('c1').queryKey, { ...EMPTY_ADDRESS, line1: '3 Baner Road', phone });
  const wrapper = ({ children }: PropsWithChildren) =>
    createElement(QueryClientProvider, { client }, children);
  const { result } = await renderHook(() => useDelivery('c1', false, null), { wrapper });
  await waitFor(() => expect(result.current.address).toMatchObject({ line1: '3 Baner Road', phone: rings }));
});

test.each([
  ['a friend’s address', '3 Marine Drive', '14 Civil Lines'],
  ['one’s own', '14 Civil Lines', undefined],
])('%s that is not to be kept is not there for the next parcel', async (_, line1, next) => {
  signIn('kamla');
  await saveAddress({ ...EMPTY_ADDRESS, line1: '14 Civil Lines' });
  const wrapper = ({ children }: PropsWithChildren) =>
    createElement(QueryClientProvider, { client: new QueryClient() }, children);
  const { result } = await renderHook(() => useDelivery('c1', false, null), { wrapper });
  await act(async () => {
    result.current.setAddress({ ...EMPTY_ADDRESS, line1 });
    result.current.setKeep(false);
  });
  await act(async () => result.current.confirm());
  const { result: later } = await renderHook(() => useSavedAddress());
  await act(async () => undefined);
  expect(later.current?.line1).toBe(next);
});

test.each([
  ['one’s own', '14 Civil Lines', '41 Civil Lines'],
  ['a friend’s', '3 Marine Drive', '14 Civil Lines'],
])(
  'after %s address was put right on an order, the next one goes to the right place',
  async (_, line1, next) => {
    signIn('kamla');
    await saveAddress({ ...EMPTY_ADDRESS, line1: '14 Civil Lines' });
    await correctKeptAddress({ ...EMPTY_ADDRESS, line1 }, { ...EMPTY_ADDRESS, line1: '41 Civil Lines' });
    const { result } = await renderHook(() => useSavedAddress());
    await waitFor(() => expect(result.current?.line1).toBe(next));
  },
);
