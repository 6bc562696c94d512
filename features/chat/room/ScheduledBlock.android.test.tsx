import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { render, screen } from '@testing-library/react-native';

import { communityKey } from '@/core/queries/keys';
import { samplePost } from '@/features/gallery/samplePosts';

import { ScheduledBlock } from './ScheduledBlock';

const client = new QueryClient({ defaultOptions: { queries: { staleTime: Infinity, gcTime: Infinity } } });
client.setQueryData([...communityKey('c')], { creatorName: 'Meera' });

test.each([
  ['before its time has gone out since', -1, false],
  ['after its time waits', 1, true],
])('a planned post that was read %s', async (_, readAfter, waits) => {
  const time = Date.now() - 60_000;
  const post = samplePost('creator', 'Colours', { scheduledAt: new Date(time).toISOString() });
  await render(
    <QueryClientProvider client={client}>
      <ScheduledBlock
        communityId="c"
        posts={[post]}
        readAt={time + readAfter}
        mayChange={() => true}
        mayCancel={() => true}
        onEdit={jest.fn()}
        onPostNow={jest.fn()}
        onCancel={jest.fn()}
      />
    </QueryClientProvider>,
  );
  expect(screen.queryByText('Waits for you') !== null).toBe(waits);
});
