/** @jest-environment node */
import { inTime } from './inTime';

test('a read that nobody answers is given up, also while it waits for fresh tokens; a write gets longer', async () => {
  jest.useFakeTimers();
  const given: string[] = [];
  const ask = (method: string) => {
    const sent = { signal: new AbortController().signal };
    const call = inTime(new Request('https://zelmora.example/', { method }), (request) => {
      sent.signal = request.signal;
      return new Promise(() => undefined);
    });
    call.catch(() => given.push(`${method} ${sent.signal.aborted}`));
  };
  ask('GET');
  ask('POST');
  await jest.advanceTimersByTimeAsync(31_000);
  expect(given).toEqual(['GET true']);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(given).toEqual(['GET true', 'POST true']);
});
