import type { ConsultMessage } from '@/contract/consults';
import { ApiError } from '@/core/api/ApiError';

import { createSpeaker } from './createSpeaker';

const message = (id: string, body: string): ConsultMessage => ({
  id,
  body,
  fromMe: true,
  photoIds: [],
  createdAt: '2026-03-09T10:00:00Z',
});

/** A platform that stores what it is sent; `fails` says what becomes of the next sends and reads. */
function line(...fails: ('answer' | 'send' | 'read')[]) {
  const stored = [message('0', 'ok')];
  let known = [...stored];
  const failsNow = (what: (typeof fails)[number]) => fails[0] === what && Boolean(fails.shift());
  const noAnswer = () => new ApiError('network', 'No answer', 0);
  const say = createSpeaker({
    known: () => known,
    async read() {
      if (failsNow('read')) throw noAnswer();
      known = [...stored];
      return known;
    },
    async post(said) {
      if (failsNow('send')) throw noAnswer();
      const one = message(String(stored.length), 'body' in said ? said.body : '');
      stored.push(one);
      if (failsNow('answer')) throw noAnswer();
      known = [...known, one];
      return one;
    },
  });
  return { stored, say };
}

test('a message whose answer is lost is found, not sent twice', async () => {
  const { stored, say } = line('answer');
  expect(await say({ body: 'ok' })).toMatchObject({ id: '1' });
  const late = line('answer', 'read');
  await expect(late.say({ body: 'ok' })).rejects.toThrow('No answer');
  expect(await late.say({ body: 'ok' })).toMatchObject({ id: '1' });
  expect([stored, late.stored].map(({ length }) => length)).toEqual([2, 2]);
});

test('a message that did not arrive goes out again, and keeps its place before the next one', async () => {
  const { stored, say } = line('send');
  await expect(say({ body: 'one' })).rejects.toThrow('No answer');
  await Promise.all([say({ body: 'one' }), say({ body: 'two' }), say({ body: 'one' })]);
  expect(stored.map(({ body }) => body)).toEqual(['ok', 'one', 'two', 'one']);
});
