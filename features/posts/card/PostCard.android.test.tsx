/*
 * Renders `PostCard` as a chat bubble and as a channel's post, and checks what a reader sees and
 * what the handlers are told. One query client, filled before the tests run, is shared by them,
 * and `draw` wraps the card in it. Handlers go in as extra props, and buttons are found by their
 * accessible names.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen } from '@testing-library/react-native';

import type { GroupMessage } from '@/contract/groupMessage';
import { communityKey } from '@/core/queries/keys';
import { samplePost } from '@/features/gallery/samplePosts';

import { PostCard } from './PostCard';
import type { PostCardProps } from './PostCardProps';

const client = new QueryClient({ defaultOptions: { queries: { staleTime: Infinity, gcTime: Infinity } } });
// Must be the key of the id that `draw` passes; with an endless `staleTime` a query on this key is
// answered from the cache without a fetch.
client.setQueryData([...communityKey('c')], { creatorAvatarKey: null });
const draw = (post: GroupMessage, more: Partial<PostCardProps> = {}) =>
  render(
    <QueryClientProvider client={client}>
      <PostCard post={post} communityId="c" {...more} />
    </QueryClientProvider>,
  );

test.each([
  ['sent', {}, '✓✓'],
  ['on its way', { sending: true }, '✓'],
])('my post that is %s has its ticks, and no name', async (_, more, ticks) => {
  await draw(samplePost('me', 'On my way', more));
  expect(screen.getByText(ticks)).toBeTruthy();
  expect(screen.queryByText('Arjun')).toBeNull();
});

test('a poll shows how it stands once I voted, and says which answer was pressed', async () => {
  const poll = {
    id: 'p',
    question: 'How far?',
    options: ['5 km', '10 km'],
    counts: [1, 3],
    myVotes: [],
    anonymous: true,
    multiple: false,
    closesAt: null,
    correctOption: null,
  };
  const onVote = jest.fn();
  const post = samplePost('creator', null, { kind: 'poll', poll });
  await draw(post, { onVote });
  // Before a vote no share is shown; afterwards 3 of 1 + 3 votes give 75%.
  expect(screen.queryByText('75%')).toBeNull();
  await fireEvent.press(screen.getByRole('button', { name: '10 km' }));
  // Options count from zero, so '10 km' is 1.
  expect(onVote).toHaveBeenCalledWith(post, 1);
  await draw({ ...post, poll: { ...poll, myVotes: [1] } });
  expect(screen.getByText('75%')).toBeTruthy();
});

test('a channel’s post offers both reactions, and an earlier one of mine is taken back', async () => {
  const onReact = jest.fn();
  const post = samplePost('creator', 'Hello', {
    reactions: [{ emoji: '❤️', count: 1 }],
    myReactions: ['❤️'],
  });
  await draw(post, { bleed: true, onReact });
  await fireEvent.press(screen.getByRole('button', { name: 'Namaste 0' }));
  // One press makes two calls, the old heart first and then the new emoji; the order matters here.
  expect(onReact.mock.calls.map(([, emoji]) => emoji)).toEqual(['❤️', '🙏']);
});
