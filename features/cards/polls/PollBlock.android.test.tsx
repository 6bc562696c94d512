import { fireEvent, render, screen } from '@testing-library/react-native';

import { announce } from '@/device/announce';

import { PollBlock } from './PollBlock';

jest.mock('@/device/announce', () => ({ announce: jest.fn() }));

test('whoever answers a quiz hears whether it was right; a poll has nothing to say', async () => {
  const poll = {
    id: 'quiz',
    question: 'What is 7 × 8?',
    options: ['56', '58'],
    counts: [],
    myVotes: [],
    multiple: false,
    anonymous: false,
    closesAt: null,
  };
  const { rerender } = await render(<PollBlock poll={{ ...poll, correctOption: null }} onVote={jest.fn()} />);
  await fireEvent.press(screen.getByText('58'));
  expect(announce).not.toHaveBeenCalled();
  await rerender(<PollBlock poll={{ ...poll, correctOption: 0 }} onVote={jest.fn()} />);
  await fireEvent.press(screen.getByText('58'));
  expect(announce).toHaveBeenCalledWith(expect.stringContaining('56'));
});
