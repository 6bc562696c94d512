/*
 * Renders the member's page for one market note twice, once per copy setting of its group. The
 * groups are put into the query cache before rendering, and fetch never answers, so what the page
 * knows about the group comes from that seeded entry. Each case checks that both texts follow the
 * setting and that screenshots are blocked just for the group that keeps its posts.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { render, screen } from '@testing-library/react-native';

import type { AlertPost } from '@/contract/alertPosts';
import type { Group } from '@/contract/group';
import { groupsKey } from '@/core/queries/keys';
import { blockScreenshots } from '@/device/window/screenshots';

import { AlertMemberPage } from './AlertMemberPage';

jest.mock('@/device/window/screenshots', () => ({ blockScreenshots: jest.fn(() => () => undefined) }));

const note: AlertPost = {
  messageId: 'm',
  groupId: 'g',
  groupName: 'Pro notes',
  kind: 'market_note',
  state: 'open',
  publishedAt: new Date().toISOString(),
  author: { name: 'Hetal' },
  body: 'Buy on dips',
  commentCount: 0,
  appliedCount: 0,
  applied: false,
  saved: false,
  priceAlert: false,
  priceAlerts: 0,
  marketNote: {
    instrument: 'NIFTY',
    view: 'bullish',
    horizon: 'weeks',
    educationOnly: false,
    levels: { entry: 24_100 },
    rationale: 'Above its average',
    dataAsOf: '2027-01-04',
  },
};

// Nothing else is read here.
beforeAll(() => void (globalThis.fetch = () => new Promise(() => undefined)));

// The two settings move in opposite directions: false gives screenshotBlock true and
// copyForwardEnabled false, true gives the reverse.
test.each([
  ['keeps its posts to itself', false],
  ['lets its posts be copied', true],
])('a market note of a group that %s', async (_, isOpen) => {
  const client = new QueryClient({ defaultOptions: { queries: { staleTime: Infinity, retry: false } } });
  const settings = { screenshotBlock: !isOpen, copyForwardEnabled: isOpen };
  client.setQueryData(groupsKey('c'), [{ id: 'g', membership: 'active', settings } as Group]);
  // Both cases share this mock. Without clearing it, the call counted in the first case would
  // break the 0 expected in the second.
  jest.mocked(blockScreenshots).mockClear();
  await render(
    <QueryClientProvider client={client}>
      <AlertMemberPage alert={note} communityId="c" />
    </QueryClientProvider>,
  );
  // The first text is the note's rationale, the second the body from the author's card. Two
  // components look the setting up separately, so both are checked.
  const canCopy = ['Above its average', 'Buy on dips'].map((text) => screen.getByText(text).props.selectable);
  expect(canCopy).toEqual([isOpen, isOpen]);
  expect(blockScreenshots).toHaveBeenCalledTimes(isOpen ? 0 : 1);
  await screen.unmount();
  client.clear();
});
