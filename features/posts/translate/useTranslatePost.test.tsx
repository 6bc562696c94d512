import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useTranslatePost } from './useTranslatePost';

jest.mock('./useReaderLanguage', () => ({ useReaderLanguage: () => 'en' }));

test('a post is translated once, and once more after it was corrected', async () => {
  const said = (text: string) => ({ data: { text }, response: { status: 200 } });
  const post = spyOnApi('POST').mockResolvedValueOnce(said('At 6')).mockResolvedValueOnce(said('At 5'));
  const client = new QueryClient();
  const first = { text: 'दौड़ 6 बजे है', editedAt: null as string | null };
  const { result, rerender } = await renderHook(
    ({ text, editedAt }: typeof first) => useTranslatePost('c', 'm', text, editedAt),
    {
      initialProps: first,
      wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
    },
  );
  const toggle = () => act(async () => result.current.toggle());
  for (const _ of ['on', 'off', 'on']) await toggle();
  await waitFor(() => expect(result.current).toMatchObject({ shown: true, text: 'At 6' }));
  await rerender({ text: 'दौड़ 5 बजे है', editedAt: '2026-03-09T05:00:00Z' });
  await waitFor(() => expect(result.current).toMatchObject({ shown: true, text: 'At 5' }));
  for (const _ of ['off', 'on']) await toggle();
  expect(post).toHaveBeenCalledTimes(2);
  client.clear();
});
