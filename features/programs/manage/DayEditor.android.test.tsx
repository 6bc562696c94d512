/*
 * Renders the day editor for a meal over mocked network calls, types alternatives step by step,
 * saves, and checks the body of the PUT. The router, the leave question, the action bar and the
 * page frame are mocked, while the editor's own state and save path run as they are.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import type { ProgramDetail } from '@/contract/programs';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { DayEditor } from './DayEditor';

jest.mock('@/shell/useRouterHere', () => ({ useRouterHere: () => ({ replace: jest.fn() }) }));
jest.mock('@/kit/layout/useLeaveQuestion', () => ({
  useLeaveQuestion: () => ({ hold: () => undefined, release: () => undefined }),
}));
jest.mock('@/kit/buttons/ActionBar', () => ({
  ActionBar: ({ children }: { children: ReactNode }) => children,
}));
// The footer must be drawn as well, for the Save button that the test presses sits in it.
jest.mock('@/features/studio/ManagePage', () => ({
  ManagePage: ({ footer, children }: Record<'footer' | 'children', ReactNode>) =>
    jest.requireActual('react').createElement('View', null, children, footer),
}));

test('what may stand in place of a meal is mended on its day', async () => {
  const response = { ok: true, status: 200 };
  const items = [{ idx: 0, id: 'i', title: 'Poha', swaps: ['Upma', 'Peanut chaat'], done: false }];
  const day = { day: 1, title: null, tip: null, freePreview: false, itemCount: 1, items };
  const program = { id: 'p', title: 'Thalis', kind: 'meal', days: 1, dayList: [day], products: [] };
  // The save reads the program again before it writes, so this answer has to hold the same day
  // that was rendered.
  spyOnApi('GET').mockResolvedValue({ data: program, response });
  const putDay = spyOnApi('PUT').mockReset().mockResolvedValue({ data: day, response });
  // An infinite gcTime sets no clean-up timers that could outlive the test.
  const client = new QueryClient({
    defaultOptions: { queries: { gcTime: Infinity }, mutations: { gcTime: Infinity } },
  });
  await render(
    <QueryClientProvider client={client}>
      <DayEditor communityId="c" program={program as unknown as ProgramDetail} day={1} />
    </QueryClientProvider>,
  );
  const field = () => screen.getByLabelText('Alternatives');
  expect(field().props.value).toBe('Upma, Peanut chaat');
  // A comma is on its way to the next one.
  for (const text of ['Upma', 'Upma,', 'Upma, Idli']) {
    await fireEvent.changeText(field(), text);
    expect(field().props.value).toBe(text);
  }
  await fireEvent.press(screen.getByRole('button', { name: /^Save/ }));
  await waitFor(() => expect(putDay).toHaveBeenCalled());
  // Further fields of an item are ignored, but arrays must match in length, so a third alternative
  // would fail here.
  expect(putDay.mock.calls[0]).toMatchObject([
    expect.any(String),
    { body: { items: [{ id: 'i', title: 'Poha', swaps: ['Upma', 'Idli'] }] } },
  ]);
});
