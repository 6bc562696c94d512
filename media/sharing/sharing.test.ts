/** @jest-environment node */
import 'fake-indexeddb/auto';

import { useTextToCopy } from '@/device/files/textToCopy';
import { type RunningService, startService } from '@/service/startService';

let platform: RunningService;
let share: typeof import('./shareOrCopy').shareOrCopy;
let web: string;

// The modules under test are imported only after the service's address is in the environment.
// Imports at the top would run before it is set.
beforeAll(async () => {
  platform = await startService();
  process.env.EXPO_PUBLIC_API_URL = platform.url;
  const { api } = await import('@/core/api/api');
  const { useAuth } = await import('@/core/session/useAuth');
  ({ WEB_URL: web } = await import('@/core/api/webUrl'));
  ({ shareOrCopy: share } = await import('./shareOrCopy'));
  const body = { phone: '+919810000002', password: 'demo-member' };
  useAuth.setState({ session: null, status: 'signedOut' });
  // Signs in through the service itself, so the short links are asked for with a real session.
  await useAuth.getState().setSession((await api.POST('/v1/auth/login', { body })).data!);
});
afterAll(() => platform.stop());

const browserShare = (answer: () => Promise<void>) => {
  const shared = jest.fn(answer);
  Object.defineProperty(navigator, 'share', { configurable: true, value: shared });
  return shared;
};
/**
 * After the host these have more than 24 characters ("riverside/event/3f2b8c1e-run" has 28), which
 * is what makes a link worth shortening.
 */
const long = (id: string) => `${web}/riverside/event/3f2b8c1e-${id}`;

test('links become short, in the text and beside it, and lead to the same place', async () => {
  const shared = browserShare(async () => undefined);
  // The full stop after the link must stay in the text and out of the address. The second link is
  // short enough to be left alone.
  const message = `Sunday run: ${long('run')}. See ${web}/@riverside`;
  expect(await share({ message, url: long('run'), title: '' })).toBe('shared');
  const { url, text, ...rest } = shared.mock.calls[0]![0 as never] as unknown as {
    url: string;
    text: string;
  };
  // The empty title is left out, not sent as an empty field.
  expect(rest).toEqual({});
  expect(url).toMatch(/\/s\/[a-z0-9]{7}$/);
  expect(text).toBe(`Sunday run: ${url}. See ${web}/@riverside`);
  const target = await fetch(`${platform.url}/v1/public/share-links/${url.split('/').at(-1)}`);
  expect(await target.json()).toEqual({ target: long('run').slice(web.length) });
});

test('the long link goes out when it cannot be made short, and turning away is no failure', async () => {
  // The service refuses to shorten from here on. The link has to be a new one, since the short
  // form of the first is remembered.
  platform.service.rules.push({ path: '/v1/share-links', status: 403 } as never);
  // An `AbortError` is what a browser gives when the person closes its share window.
  const shared = browserShare(() => Promise.reject(new DOMException('Closed', 'AbortError')));
  expect(await share({ message: 'Tea', url: long('tea') })).toBe('shared');
  expect(shared).toHaveBeenCalledWith({ text: 'Tea', url: long('tea') });
  expect(useTextToCopy.getState().text).toBeNull();
});

test('a browser that shares nothing shows the text itself until its window closes', async () => {
  browserShare(undefined as never);
  Object.defineProperty(navigator, 'share', { configurable: true, value: undefined });
  const sharing = share({ message: 'Tea at six' });
  // `share` stays pending until the window closes, so it is not awaited yet. The loop waits for
  // the text to appear, and `done` then lets the share end.
  while (!useTextToCopy.getState().text) await new Promise((soon) => setTimeout(soon, 1));
  expect(useTextToCopy.getState().text).toMatchObject({ message: 'Tea at six' });
  useTextToCopy.getState().text!.done();
  expect(await sharing).toBe('shared');
});
