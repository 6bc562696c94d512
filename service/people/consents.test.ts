/** @jest-environment node */
import type { ConsentPair } from '@/contract/consent';
import { callerAs } from '@/scripts/lib/callerAs';

import { startService } from '../startService';

test('only those who run a community have accepted the creator agreement, and whoever founds one can', async () => {
  // Port 0 lets the system pick a free one, so the address has to come from platform.url.
  const platform = await startService({ port: 0 });
  const [creator, member] = await Promise.all([
    callerAs(platform.url, 'creator'),
    callerAs(platform.url, 'member'),
  ]);
  const keys = ({ accepted }: { accepted: ConsentPair[] }) => accepted.map(({ key }) => key);
  expect(keys(await creator('GET /v1/me/consents'))).toContain('creator_agreement');
  const { accepted, due } = await member('GET /v1/me/consents');
  // The order counts too: it follows the list of documents in the service.
  expect([keys({ accepted }), keys({ accepted: due })]).toEqual([
    ['terms', 'privacy', 'guidelines'],
    ['creator_agreement'],
  ]);
  // What was due goes straight back as accepted, so four are held and nothing is left.
  const now = await member('POST /v1/me/consents', { documents: due, source: 'create' });
  expect([keys(now).length, now.due]).toEqual([4, []]);
  await platform.stop();
});
