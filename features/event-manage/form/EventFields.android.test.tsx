import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { render, screen } from '@testing-library/react-native';

import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { EventFields } from './EventFields';
import { newValues } from './eventValues';
import { sendingEvent } from './sendingEvent';

jest.mock('@/device/pictures/openPicker', () => ({}));
jest.mock('expo-router', () => ({ useRouter: () => ({}), useFocusEffect: () => undefined }));
jest.mock('@/kit/layout/useLeaveQuestion', () => ({ useLeaveQuestion: () => ({}) }));
jest.mock('@/features/selling/sellGate', () => ({
  useAskToVerify: () => jest.fn(),
  useHoldsPrice: () => false,
}));
jest.mock('@/features/studio/ManagePage', () => ({
  ManagePage: ({ children }: { children: unknown }) => children,
}));
jest.mock('./WhatAndWhen', () => ({ WhatAndWhen: () => null }));
jest.mock('./SeatsAndPrice', () => ({ SeatsAndPrice: () => null }));
jest.mock('./CancelEventRow', () => ({ CancelEventRow: () => null }));

test('hosts still read what guests have asked once they take no more questions', async () => {
  const asked = { id: 'q', text: 'Which fund first?', name: 'Asha', mine: false, createdAt: '' };
  spyOnApi('GET').mockImplementation(async (path: string) => ({
    data: path.endsWith('/questions') ? { questions: [asked] } : {},
    response: { ok: true, status: 200 },
  }));
  const values = newValues({
    kind: 'online',
    title: 'Ask an expert',
    at: '2099-03-09 18:00',
    freeName: 'Free',
  });
  const event = { ...sendingEvent('e', 'c', values), questionsCloseHours: null };
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  const { unmount } = await render(
    <QueryClientProvider client={client}>
      <EventFields communityId="c" event={event} initial={() => values} />
    </QueryClientProvider>,
  );
  expect(await screen.findByText('Which fund first?')).toBeTruthy();
  await unmount();
});
