import type { NicheKey } from '@/kit/theme/niches';
import { stringsFor } from '@/strings/stringsFor';

import { composerExtras } from './composerExtras';

const extrasOf = (niche: NicheKey | undefined, isStaff = true, onFromHub?: () => void) => {
  const push = jest.fn();
  const place = { communityId: 'c', groupId: 'g', isStaff, niche, onFromHub };
  return { push, extras: composerExtras({ ...place, router: { push }, en: stringsFor('en') }) };
};

test.each<[NicheKey | undefined, boolean, string[]]>([
  ['travel', false, ['photo']],
  [undefined, true, ['live']],
  ['health_nutrition', true, ['live', 'structured']],
  ['beauty', true, ['live', 'look']],
  ['spiritual_astrology', true, ['live', 'horoscope']],
])('%s, for staff: %s', (niche, isStaff, keys) =>
  expect(extrasOf(niche, isStaff).extras.map(({ key }) => key)).toEqual(keys),
);

test('what the community sells comes first, and a recipe opens its own form', () => {
  const { extras, push } = extrasOf('cooking', true, () => undefined);
  expect(extras.map(({ key, early }) => [key, early])).toEqual([
    ['hub', true],
    ['live', undefined],
    ['structured', undefined],
  ]);
  extras[2]!.onPress();
  expect(extras[2]!.kit).toBe('utensils');
  expect(push.mock.lastCall[0].params).toEqual({ id: 'c', kind: 'recipe', groupId: 'g' });
});
