import { render, screen } from '@testing-library/react-native';

import type { ReportGroup } from '@/contract/moderation';

import { ReportPost } from './ReportPost';

test.each([
  [null, 'Keep'],
  [{ kind: 'deleted' }, 'Close the report'],
])('a reported post that is %j since can be left with "%s"', async (since, title) => {
  const post = { id: 'p', attachments: [], since } as unknown as ReportGroup['message'];
  const texts = { name: 'Ravi', meta: '', count: 1, body: 'Buy now', reasons: [] };
  await render(<ReportPost {...texts} post={post} onKeep={jest.fn()} />);
  expect(screen.queryByText(title)).not.toBeNull();
});
