/** @jest-environment node */
import { readdirSync } from 'node:fs';

import { callerAs } from '@/scripts/lib/callerAs';

import { demoId } from '../frame/ids';
import { canBeCommunity, canBePerson } from '../people/handles';
import { type RunningService, startService } from '../startService';
import { personBy } from '../world/access';
import { uploadsOf } from '../uploads/storedAssets';
import { personId } from '../world/people';

const RIVERSIDE = `/v1/communities/${demoId('community riverside')}`;

/**
 * One service for all tests here, so what one test changes is still there in the next.
 */
let platform: RunningService;
beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());

test('a change keeps what it does not name, null clears, and one wrong field changes nothing', async () => {
  const creator = await callerAs(platform.url, 'creator');
  const before = await creator(`GET ${RIVERSIDE}`);
  // The time zone is there to be ignored: the answer below has Asia/Kolkata in its place.
  const quiet = { start: '22:00', end: '06:30', tz: 'Europe/Paris' };
  const changed = await creator(`PATCH ${RIVERSIDE}`, {
    description: null,
    quietHours: quiet,
    rules: ' Be kind ',
  });
  // Spreading the earlier view shows that fields which were not sent are as before. The rules come
  // back without the spaces around them.
  expect(changed).toEqual({
    ...before,
    description: null,
    rules: 'Be kind',
    quietHours: { ...quiet, tz: 'Asia/Kolkata' },
  });
  // The name is fine and the theme is not. The read that follows must not show “River”, or the
  // fields would have been written one by one.
  expect(await creator(`PATCH ${RIVERSIDE}`, { name: 'River', theme: 'beige' })).toMatchObject({
    code: 'validation.failed',
  });
  expect(await creator(`GET ${RIVERSIDE}`)).toEqual(changed);
  const { rows } = await creator(`GET ${RIVERSIDE}/audit`);
  expect(rows[0]).toMatchObject({ action: 'community.changed', actorKind: 'creator' });

  // The cover of before may have come from a colleague.
  const { world } = platform.service;
  // Puts a picture straight into the store as farhan's, so that being its owner can't help the
  // creator and the purpose decides.
  const keep = (id: string, purpose: string) =>
    uploadsOf(world).set(id, {
      id,
      purpose,
      ownerId: personId('farhan'),
      communityId: demoId('community riverside'),
      createdAt: '',
      filename: 'a.png',
      mimeType: 'image/png',
      sizeBytes: 1,
      bytes: () => Buffer.alloc(1),
    });
  keep('theirs', 'cover');
  keep('secret', 'dm');
  // A cover is a picture that everybody may see, so a colleague's passes; one from a direct
  // message has the same owner and community, and is refused.
  expect((await creator(`PATCH ${RIVERSIDE}`, { coverKey: 'theirs' })).coverKey).toBe('theirs');
  expect((await creator(`PATCH ${RIVERSIDE}`, { coverKey: 'secret' })).code).toBe('validation.failed');

  const moderator = await callerAs(platform.url, 'moderator');
  // A moderator may not change settings, so even a valid name is refused.
  expect(await moderator(`PATCH ${RIVERSIDE}`, { name: 'Mine' })).toMatchObject({
    code: 'staff.not_allowed',
  });
});

test('a new name or address does not pass for the platform’s own; one that is there stays', async () => {
  const { world } = platform.service;
  const creator = await callerAs(platform.url, 'creator');
  const rename = (name: string) => creator(`PATCH ${RIVERSIDE}`, { name });
  expect(await rename('Zelmora · Help')).toMatchObject({ code: 'name.platform' });
  expect(await rename('runners.example.com')).toMatchObject({ name: 'runners.example.com' });
  // Written into the store directly, as the route would refuse it as a new name. Sent again
  // unchanged, it passes, because only a name that differs from the present one is checked.
  world.communities.find(({ handle }) => handle === 'riverside')!.name = 'Zelmora fans';
  expect(await rename('Zelmora fans')).toMatchObject({ name: 'Zelmora fans' });

  const me = personBy(world, personId('arjun'));
  expect([canBePerson(world, me, 'zelmora_help'), canBeCommunity(world, me, 'zelmora')]).toEqual([
    false,
    false,
  ]);
  // The same for a person's handle: it is set by hand, and then counts as their own, while
  // zelmora_help above was refused.
  me.handle = 'zelmora_fan';
  expect(canBePerson(world, me, 'zelmora_fan')).toBe(true);
});

test('no address hides a page of the app, or stands for two', () => {
  const { world } = platform.service;
  const [me, meera] = [personBy(world, personId('arjun')), personBy(world, personId('meera'))];
  // Files in the three folders all count as top-level addresses. The name is cut at its first dot,
  // so “chat.tsx” would give “chat”, and the pattern drops layouts, folders in brackets,
  // parameters and names under three characters.
  const paths = ['', '(app)', '(app)/(tabs)']
    .flatMap((folder) => readdirSync(`screens/${folder}`))
    .map((name) => name.replace(/\..*/, ''))
    .filter((name) => name !== 'index' && /^[a-z0-9]{3,}$/.test(name));
  // With an empty list the next check would pass without testing anything, for instance after the
  // folders have moved.
  expect(paths.length).toBeGreaterThan(20);
  expect(paths.filter((path) => canBePerson(world, me, path) || canBeCommunity(world, me, path))).toEqual([]);
  // People and communities share one space of addresses: meera may keep her own handle, but no
  // community may take it, not even at her wish.
  expect([canBePerson(world, meera, meera.handle!), canBeCommunity(world, meera, meera.handle!)]).toEqual([
    true,
    false,
  ]);
  // Single dots inside are fine, but not two in a row or one in front; “riverside” already belongs
  // to a community.
  expect(['a.b.c', 'a..b', '.abc', 'riverside', 'Arjun'].map((each) => canBePerson(world, me, each))).toEqual(
    [true, false, false, false, false],
  );
});

test('after a change of topic, the old answers are kept, but don’t count', async () => {
  const [creator, member] = [await callerAs(platform.url, 'creator'), await callerAs(platform.url, 'member')];
  const counted = async () => (await creator(`GET ${RIVERSIDE}/answers/summary`)).values;
  const answers = [{ key: 'exam', value: 'ssc' }];
  await member(`PUT ${RIVERSIDE}/answers`, { answers });
  await creator(`PATCH ${RIVERSIDE}`, { niche: 'exam_prep' });
  // The answer counts while the topic is the one that asks for it. The next change of topic
  // empties the summary, and the last line shows that the member's own answer is still stored.
  expect(await counted()).toEqual([{ value: 'ssc', count: 1 }]);
  await creator(`PATCH ${RIVERSIDE}`, { niche: 'languages' });
  expect(await counted()).toEqual([]);
  expect(await member(`GET ${RIVERSIDE}/answers`)).toEqual({ answers });
});
