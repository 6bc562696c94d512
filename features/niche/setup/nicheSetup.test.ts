/*
 * Checks the plain functions behind the topic form: the guess from a text, the seeded prices and
 * the request body.
 */
import { applyBody, guessNiche, seedPrices } from './nicheSetup';

// Order and word limits decide these. 'Yoga for kids' fits two rows and the earlier one wins;
// 'Exams' isn't the whole word 'exam'; 'Singles' starts with 'sing', so it counts as music; and
// the 'art' inside 'Party' doesn't count.
test.each([
  ['Yoga for kids', 'parenting_kids'],
  ['FITNESS CLUB', 'fitness'],
  ['Exams made easy', null],
  ['Spoken English', 'languages'],
  ['Singles meet-up', 'music_dance'],
  ['Home schooling in Pune', 'parenting_kids'],
  ['योग और सेहत', null],
  ['Party people ', null],
])('%j sounds like %s', (about, niche) => expect(guessNiche(about)).toBe(niche));

const preset = {
  starterGroups: [
    { key: 'updates', type: 'broadcast' as const, name: 'Updates' },
    { key: 'circle', type: 'premium' as const, name: 'Inner circle', pricePaise: 29950 },
    { key: 'club', type: 'premium' as const, name: 'Club' },
  ],
};

// 29950 paise are 299.5 rupees, which round to '300'. Typed '0.5' is 50 paise, under the least of
// 100, so it becomes null like an empty field.
test('prices begin in whole rupees, and are sent as paise', () => {
  expect(seedPrices(preset)).toEqual({ circle: '300', club: '' });
  const typed = ['299', '12.5', '0.5', '', 'free', '1,999', '₹499'];
  const prices = Object.fromEntries(typed.map((text, at) => [`g${at}`, text]));
  const setup = { niche: 'fitness' as const, language: 'en', prices };
  const sent = applyBody(preset, { ...setup, withGroups: false });
  expect(sent.groupPrices.map(({ pricePaise }) => pricePaise)).toEqual([
    29900,
    1250,
    null,
    null,
    null,
    199900,
    49900,
  ]);
  expect(sent.skipGroups).toEqual(['updates', 'circle', 'club']);
  expect(applyBody(preset, { ...setup, withGroups: true }).skipGroups).toEqual([]);
  // Without a preset there are no groups to skip, even when groups aren't wanted.
  expect(applyBody(undefined, { ...setup, prices: {}, withGroups: false })).toMatchObject({
    skipGroups: [],
    groupPrices: [],
  });
});
