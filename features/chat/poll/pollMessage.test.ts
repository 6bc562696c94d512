import { sendingRow } from '@/features/posts/writing/sendingRow';
import { EMPTY_POLL, pollMessage } from './pollMessage';

const form = { ...EMPTY_POLL, question: '  Where to? ', options: [' River ', '', 'Hill', '  '] };
const me = { membershipId: null, alias: 'Meera', displayName: 'Meera', isStaff: true, staffRole: null };
const now = Date.parse('2026-07-04T10:00:00.000Z');

test('a plain poll goes out trimmed, without an end and without a right answer', () => {
  const message = pollMessage(form, now);
  expect(message.poll).toEqual({
    question: 'Where to?',
    options: ['River', 'Hill'],
    anonymous: false,
    multiple: false,
  });
  const { poll } = sendingRow('sending-1', 'g', message, { ...me, communityName: '' });
  expect(poll).toMatchObject({ id: 'sending-1', counts: [0, 0], closesAt: null, correctOption: null });
});

test('a quiz that closes in a day says so at once', () => {
  const message = pollMessage({ ...form, quiz: true, closesAfterHours: 24 }, now);
  const { poll } = sendingRow('sending-1', 'g', message, { ...me, communityName: '' });
  expect(poll).toMatchObject({ correctOption: 0, closesAt: '2026-07-05T10:00:00.000Z' });
});
