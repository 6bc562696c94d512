/*
 * Follows an adviser's unsent words from the chat draft to the inbox: it stores a draft, renders
 * UnsentWords, presses the button and checks both drafts and the route.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import type { ConsultSession } from '@/contract/consults';
import { inboxDraftKey, readDraft, writeDraft } from '@/features/posts/writing/textDrafts';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { adviserWordsKey, UnsentWords } from './UnsentWords';

/**
 * The name must begin with "mock", or Jest refuses its use inside the hoisted factory below.
 */
const mockPush = jest.fn();
jest.mock('@/core/communities/useMay', () => ({ useMay: () => () => true }));
jest.mock('@/shell/useRouterHere', () => ({ useRouterHere: () => ({ push: mockPush }) }));

test('what the adviser was writing as the chat ended goes to the member’s inbox thread', async () => {
  spyOnApi('POST').mockResolvedValue({ data: { threadId: 't' }, response: { ok: true, status: 200 } });
  const key = adviserWordsKey('s');
  writeDraft(key, 'In October');
  // An infinite gcTime sets no clean-up timer for the finished mutation, which could otherwise
  // keep Jest from exiting.
  const client = new QueryClient({ defaultOptions: { mutations: { gcTime: Infinity } } });
  const session = { id: 's', member: { membershipId: 'm' } } as ConsultSession;
  await render(
    <QueryClientProvider client={client}>
      <UnsentWords communityId="c" session={session} first="Pooja" />
    </QueryClientProvider>,
  );
  expect(screen.getByText('In October')).toBeOnTheScreen();
  await act(async () => void fireEvent.press(screen.getByText('Write to Pooja')));
  // Both drafts are compared together, so the wait ends when the text has arrived and its old
  // place is empty.
  await waitFor(() => expect([readDraft(inboxDraftKey('t')), readDraft(key)]).toEqual(['In October', '']));
  expect(mockPush).toHaveBeenCalledWith('/(app)/community/c/inbox/t');
});
