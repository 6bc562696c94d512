import { onlineManager, QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import type { Account } from '@/contract/account';
import { ApiError } from '@/core/api/ApiError';
import { useAuth } from '@/core/session/useAuth';
import { OWN_WORDS, ownWords } from '@/core/session/ownWords';
import { storage } from '@/device/storage/storage';

import { useLastingTicks } from './useLastingTicks';

const signIn = (id: string) =>
  useAuth.setState({ session: { accessToken: '', refreshToken: '', account: { id } as Account } });

/** Opens the list as after a start of the app. */
async function openList(send = jest.fn(async () => undefined), saved = ['squats', 'planks']) {
  const client = new QueryClient();
  client.mount();
  const onError = jest.fn();
  const show = jest.fn();
  const { result, rerender } = await renderHook(
    ({ ids }: { ids: string[] }) =>
      useLastingTicks({
        start: `${OWN_WORDS.programTicks}p.`,
        queryKey: ['list'],
        ids,
        send,
        show,
        onError,
        readAgain: async () => undefined,
      }),
    {
      initialProps: { ids: saved },
      wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
    },
  );
  return { tick: result.current, rerender, send, show, onError, end: () => client.clear() };
}

test('what is ticked without a network goes out once there is one, after a restart, too, and for its owner alone', async () => {
  signIn('asha');
  onlineManager.setOnline(false);
  const first = await openList();
  await act(async () => first.tick({ id: 'squats', checked: true }));
  await waitFor(() => expect(first.show).toHaveBeenCalled());
  first.end();

  signIn('ravi');
  const others = await openList();
  signIn('asha');
  // Where many come back at once, the platform is busy first.
  const busy = new ApiError('network', 'Busy', 503);
  const again = await openList(jest.fn(async () => undefined).mockRejectedValueOnce(busy));
  await waitFor(() => expect(again.show).toHaveBeenCalledWith({ id: 'squats', checked: true }));
  await act(async () => onlineManager.setOnline(true));
  await waitFor(() => expect(again.send).toHaveBeenCalledTimes(2), { timeout: 4000 });
  expect(again.send).toHaveBeenLastCalledWith({ id: 'squats', checked: true });
  expect(again.onError).not.toHaveBeenCalled();
  expect(first.send).not.toHaveBeenCalled();
  expect(others.send).not.toHaveBeenCalled();

  await act(async () => undefined);
  const later = await openList();
  await act(async () => undefined);
  expect(later.send).not.toHaveBeenCalled();
});

test('all that was ticked goes out, also where the first tick arrives before a slow phone has read the second', async () => {
  signIn('asha');
  for (const id of ['squats', 'planks']) await ownWords.set(`${OWN_WORDS.programTicks}p.${id}`, 'true');
  const read = storage.get;
  let reads = 0;
  jest.spyOn(storage, 'get').mockImplementation(async (name) => {
    if (name.startsWith(OWN_WORDS.programTicks) && ++reads > 1)
      await new Promise((done) => setTimeout(done, 100));
    return read(name);
  });
  const { send } = await openList();
  await waitFor(() => expect(send).toHaveBeenCalledWith({ id: 'planks', checked: true }));
  expect(send).toHaveBeenCalledWith({ id: 'squats', checked: true });
});

test('a tick that is made just as an earlier one arrives stays on the phone until it has arrived, too', async () => {
  signIn('asha');
  let arrive = () => undefined as void;
  const send = jest.fn(() => new Promise<undefined>((done) => (arrive = () => done(undefined))));
  const { tick } = await openList(send);
  await act(async () => tick({ id: 'squats', checked: true }));
  await waitFor(() => expect(send).toHaveBeenCalledTimes(1));
  await act(async () => {
    arrive();
    // Its name is stored before the phone has got round to sending it.
    await storage.set(`${OWN_WORDS.programTicks}p.planks`, 'true');
  });
  await act(async () => undefined);
  expect(await storage.get(`${OWN_WORDS.programTicks}p.planks`)).toBe('true');
  expect(await storage.get(`${OWN_WORDS.programTicks}p.squats`)).toBeNull();
});

test('a tick that a cheap phone hears twice is sent once, and forgotten once it has arrived', async () => {
  signIn('ravi');
  const { tick, send } = await openList();
  await act(async () => {
    tick({ id: 'squats', checked: true });
    tick({ id: 'squats', checked: true });
  });
  await waitFor(() => expect(send).toHaveBeenCalledTimes(1));
  await act(async () => undefined);
  expect(await storage.get(`${OWN_WORDS.programTicks}p.squats`)).toBeNull();
});

test('what was ticked goes out as soon as the list has it, though the saved one that opened the page was older', async () => {
  signIn('asha');
  await ownWords.set(`${OWN_WORDS.programTicks}p.planks`, 'true');
  const { rerender, send } = await openList(undefined, ['squats']);
  await act(async () => undefined);
  expect(send).not.toHaveBeenCalled();
  await rerender({ ids: ['squats', 'planks'] });
  await waitFor(() => expect(send).toHaveBeenCalledWith({ id: 'planks', checked: true }));
});
