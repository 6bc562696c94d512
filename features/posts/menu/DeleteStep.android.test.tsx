import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { render, screen } from '@testing-library/react-native';

import { samplePost } from '@/features/gallery/samplePosts';

import { DeleteStep } from './DeleteStep';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

test.each([
  ['asha', /^“Go home” You can’t/],
  ['me', /^You can’t/],
] as const)('before a post of %s is deleted, one reads %s', async (by, words) => {
  const acts = { onClose: jest.fn(), onDelete: jest.fn() };
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  await render(
    <QueryClientProvider client={client}>
      <DeleteStep communityId="c" message={samplePost(by, 'Go home')} {...acts} />
    </QueryClientProvider>,
  );
  expect(screen.getByText(words)).toBeTruthy();
});
