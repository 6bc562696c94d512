/*
 * Holds the niche presets against the code that reads them. A malformed file must be refused as a
 * whole, and what a usable one lists must resolve to a tile, a form or a starter. Most of the
 * tests load the real presets through `bakedPresets`, so an edit to the data can fail here without
 * a change of code. The last table needs no preset and checks the addresses alone.
 */
import { NICHE_ORDER } from '@/core/niches';
import { startersOf } from '@/service/niche/starters';
import { ensureLocale, stringsFor } from '@/strings/stringsFor';

import { createKinds, type MenuKind } from '../create/createKinds';
import { isAmongLeads, leadKinds, nicheNewTarget } from '../create/createTargets';
import { NICHE_PLUS_LABELS } from '../create/useNicheCreateItems';
import { bakedPresets, usable } from './bakedPresets';
import { hubPlaceHref } from './hubPlaceHref';
import { hubTileOf } from './HubPlaceKey';
import type { NichePreset } from './NichePreset';

/**
 * The smallest preset that the refused files below are built from, so each of them is spoilt in
 * one way only.
 */
const good = { niche: 'fitness', hubOrder: [], createKinds: [], memberNoun: 'runners' };

test.each([
  [undefined],
  [{}],
  [{ presets: [] }],
  [{ presets: [good, null] }],
  [{ presets: [good, { ...good, memberNoun: undefined }] }],
  [{ presets: [good, { ...good, hubOrder: 'shop' }] }],
])('the file %j is refused whole', (file) => expect(usable(file)).toBeUndefined());

test.each(['en', 'hi'] as const)(
  'every niche in "%s" leads somewhere with everything that it lists',
  async (locale) => {
    // The `!` only quiets the type: a file that could not be had fails at the next line.
    const presets = (await bakedPresets(locale))!;
    // Order counts too, so a new niche has to be put at the same position in the files and in
    // `NICHE_ORDER`.
    expect(presets.map(({ niche }) => niche)).toEqual(NICHE_ORDER);
    for (const preset of presets) {
      expect(preset.hubOrder.filter((key) => !hubTileOf(key))).toEqual([]);
      // One way only: a label needs its place in `hubOrder`, while a place may go without a label.
      expect(preset.hubOrder).toEqual(expect.arrayContaining(Object.keys(preset.hubLabels ?? {})));
      expect(leadKinds(preset).map(({ kind }) => kind)).toEqual(preset.createKinds);
      // Keys keep the order they are written in, so the labels have to follow the order of
      // `createKinds`.
      expect(Object.keys(preset.createLabels ?? {})).toEqual(preset.createKinds);
      const free = preset.starterGroups?.filter(({ type }) => type !== 'premium');
      // The starters must match the groups that are not premium in number and order, but may carry
      // more fields.
      expect(startersOf(preset.niche, locale)).toMatchObject(free!);
    }
  },
);

test.each(['en', 'hi'] as const)('no two things that a niche makes have one name in "%s"', async (locale) => {
  await ensureLocale(locale);
  const { niche: words, manageTab } = stringsFor(locale);
  for (const preset of (await bakedPresets(locale))!) {
    // A lead kind takes its plus label where the niche has one, and the preset's own label
    // otherwise.
    const above = leadKinds(preset).map(({ kind }) => {
      const plus = NICHE_PLUS_LABELS[preset.niche]?.[kind];
      return plus ? words.plus[plus].label : preset.createLabels?.[kind]?.label;
    });
    const below = (Object.keys(createKinds) as MenuKind[]).filter((kind) => !isAmongLeads(preset, kind));
    const names = [...above, ...below.map((kind) => manageTab.createSheet.kinds[kind])];
    // A set drops repeats, so names A, B, A would be compared with A, B and fail. The niche stands
    // beside them to show whose names clash.
    expect([preset.niche, names]).toEqual([preset.niche, [...new Set(names)]]);
  }
});

test('the two files differ in their words alone', async () => {
  // Values under these keys are blanked before comparing. `hubLabels` is reduced to its keys,
  // because there the words are the values and the keys are places.
  const words = new Set(['label', 'hint', 'name', 'prompt', 'memberNoun']);
  const bare = (presets: NichePreset[] | undefined) =>
    JSON.stringify(presets, (key, value) =>
      words.has(key) ? '' : key === 'hubLabels' ? Object.keys(value) : value,
    );
  expect(bare(await bakedPresets('hi'))).toBe(bare(await bakedPresets('ta')));
});

test('a place is filled through the form of the niche', async () => {
  const parenting = (await bakedPresets())!.find(({ niche }) => niche === 'parenting_kids');
  expect(nicheNewTarget(parenting, 'batches')?.to).toMatch(/kids-class\/new$/);
  expect(nicheNewTarget(parenting, 'tests')).toBeUndefined();
});

// The title is encoded, or the "&" in "Q&A" would begin another parameter. "constructor" is a name
// that every plain object inherits, and it has to end at the hub like other keys without a page.
test.each([
  ['ask', false, '/community/c/dm?lane=priority'],
  ['ask', true, '/community/c/inbox/settings?mode=ask'],
  ['programs', false, '/community/c/programs'],
  ['tests', false, '/community/c/tests?title=Q%26A'],
  ['tasks', false, '/hub/tasks?title=Q%26A'],
  ['camps', false, '/community/c/events?kind=camp'],
  ['made_to_order', false, '/community/c/made-to-order'],
  ['certificates', false, '/hub/learn'],
  ['recipes', false, '/hub/recipes'],
  ['mastermind', false, '/hub'],
  ['constructor', false, '/hub'],
])('"%s" (creator: %p) opens %s', (key, creator, href) =>
  expect(hubPlaceHref(key, 'c', creator, 'Q&A')).toBe(href),
);
