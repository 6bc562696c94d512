/** @jest-environment node */
import { callerAs } from '@/scripts/lib/callerAs';

import { type RunningService, startService } from '../startService';
import { nextId } from '../frame/ids';

let platform: RunningService;
beforeAll(async () => void (platform = await startService({ port: 0 })));
afterAll(() => platform.stop());

test('a search is cut after those with the name, and then the largest', async () => {
  const ask = await callerAs(platform.url, 'newcomer');
  const { communities } = platform.service.world;
  const [old] = communities;
  const made = (name: string, members = old!.members) =>
    communities.push({ ...old!, id: nextId(), handle: nextId(), description: 'Kites', name, members });
  made('Evening club', []);
  made('Morning club');
  made('Kites of Pune', []);
  const found = async (query: string) =>
    (await ask(`GET /v1/public/search?${query}`)).results.map(({ name }: { name: string }) => name);
  expect(await found('q=kites&limit=2')).toEqual(['Kites of Pune', 'Morning club']);
  // Who types a topic looks for it, not for whoever mentions it.
  communities.find(({ name }) => name === 'Morning club')!.description = 'After pottery';
  communities.find(({ name }) => name === 'Evening club')!.niche = 'arts_crafts';
  expect(await found('q=pottery')).toEqual(['Evening club', 'Morning club']);
});

test('a creator is found by the address on her posters', async () => {
  const ask = await callerAs(platform.url, 'newcomer');
  const { people } = platform.service.world;
  people.find(({ handle }) => handle === 'lakshmi')!.handle = 'grandmas.kitchen';
  for (const path of ['public/search?', 'whats-on?']) {
    const { results, communities = results } = await ask(`GET /v1/${path}q=@grandmas.kitchen`);
    expect(communities).toMatchObject([{ handle: 'tadka' }]);
  }
});

test('among thousands, newcomers still find the largest community of each topic', async () => {
  const ask = await callerAs(platform.url, 'newcomer');
  const { communities } = platform.service.world;
  const [largest] = communities;
  for (let made = 0; made < 50; made += 1) communities.push({ ...largest!, id: nextId(), handle: nextId() });
  const { results } = await ask('GET /v1/public/search?limit=50');
  const found = results.map(({ handle }: { handle: string }) => handle);
  expect(found).toEqual(expect.arrayContaining(['nanhe', 'subah']));
  expect([found[0], found.length]).toEqual([largest!.handle, 50]);
});
