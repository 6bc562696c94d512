/*
 * Checks that a failed load of a card's code is not final. One Body is rendered three times, and
 * the count of loads at the end shows which renders asked for the code.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { samplePost } from '@/features/gallery/samplePosts';

import { lateBody } from './lateBody';

const props = { post: samplePost('me', 'Hello'), communityId: 'c', place: 'chat', words: null } as const;
const plain = <Text>plain</Text>;
const Card = () => <Text>card</Text>;

test('a card whose code cannot be loaded stays plain, and is tried again with the next one', async () => {
  const load = jest.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue(Card);
  const Body = lateBody(load);
  await render(<Body {...props} plain={plain} />);
  expect(screen.getByText('plain')).toBeTruthy();
  await screen.unmount();
  await render(<Body {...props} plain={plain} />);
  expect(await screen.findByText('card')).toBeTruthy();
  // The card is there without waiting, since the second load was kept. That makes two calls in
  // all: one failed, one successful.
  await render(<Body {...props} plain={plain} />);
  expect(screen.getByText('card')).toBeTruthy();
  expect(load).toHaveBeenCalledTimes(2);
});
