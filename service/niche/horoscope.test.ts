/** @jest-environment node */
import { indiaDate } from '@/contract/agreed/indiaDates';
import type { HoroscopeReading } from '@/contract/nichePosts';
import { callerAs } from '@/scripts/lib/callerAs';

import { demoId } from '../frame/ids';
import { type RunningService, startService } from '../startService';
import { SIGNS } from './horoscope';

let platform: RunningService;
// Both tests share this service, so the horoscopes posted by the first are still there in the
// second.
beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());

test('who is in the paid group reads its words, though the free ones were written later; none are mixed in a copy', async () => {
  const [creator, member] = [await callerAs(platform.url, 'creator'), await callerAs(platform.url, 'member')];
  const community = `/v1/communities/${demoId('community riverside')}`;
  // All twelve signs have to be in a post, so the others are sent empty and only leo gets words.
  const none = Object.fromEntries(SIGNS.map((sign) => [sign, '']));
  // The paid group is written to first. The free post is then the newer one, and simply taking the
  // latest would give the creator the wrong text.
  for (const [group, leo] of [
    ['squad', 'Paid'],
    ['crew', 'Free'],
  ])
    await creator(`POST ${community}/groups/${demoId(`group riverside ${group}`)}/posts/structured`, {
      post: { type: 'horoscope', date: indiaDate(), variants: { ...none, leo } },
    });
  const read = async (call: typeof creator): Promise<HoroscopeReading> =>
    call(`GET ${community}/horoscope?sign=leo`);
  expect((await read(creator)).text).toBe('Paid');
  // The member is not in the paid group, so the free text is all there is to find.
  expect((await read(member)).text).toBe('Free');
  // Naming a group narrows the search to it, and the paid text no longer goes first.
  const { text } = await creator(
    `GET ${community}/horoscope?sign=leo&groupId=${demoId('group riverside crew')}`,
  );
  expect(text).toBe('Free');
});

test('who reads Hindi is told of a horoscope in Hindi', async () => {
  const [creator, member] = [await callerAs(platform.url, 'creator'), await callerAs(platform.url, 'member')];
  await member('PATCH /v1/me', { locale: 'hi' });
  const group = `/v1/communities/${demoId('community riverside')}/groups/${demoId('group riverside updates')}`;
  // The readings are in English on purpose: the Hindi expected below can then only come from the
  // notification itself.
  const variants = Object.fromEntries(SIGNS.map((sign) => [sign, 'Walk before you answer.']));
  await creator(`POST ${group}/posts/structured`, {
    post: { type: 'horoscope', date: indiaDate(), variants },
  });
  const [told] = (await member('GET /v1/me/notifications')).notifications;
  expect(told.body).toBe('✨ राशिफल');
});
