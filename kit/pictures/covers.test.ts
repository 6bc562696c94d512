import { WEB_URL } from '@/core/api/webUrl';

import { nicheCoverUrl, seeThrough } from './CoverArt';

test('every niche but "other" has a picture on the web host', () => {
  expect(nicheCoverUrl('fitness')).toBe(`${WEB_URL}/niche-pic/fitness.webp`);
  expect([nicheCoverUrl('other'), nicheCoverUrl(null), nicheCoverUrl('')]).toEqual([null, null, null]);
});

test('only six-digit colours become see-through', () => {
  expect(seeThrough('#1A6FE8', '57')).toBe('#1A6FE857');
  expect(seeThrough('rgb(10,20,30)', '57')).toBe('rgb(10,20,30)');
});
