/*
 * Checks the way between a stored kit and its form fields: prices typed and shown, blank texts,
 * and rows that are dropped or trimmed. The tests call the converters directly, with one nearly
 * empty kit as their start.
 */
import type { MediaKit } from '@/contract/brands';

import { kitBody, kitText, shownPrice, wholePaise, workBody, workText } from './kitForm';

/**
 * 150 paise is no whole rupee amount, so this kit also goes through the rounding.
 */
const kit: MediaKit = {
  pitchLine: null,
  fromPaise: 150,
  replyTimeLabel: null,
  city: null,
  languages: null,
  showMembers: true,
  showEngagement: true,
  formats: [],
  brands: [],
  audience: {},
  activeWeeklyPercent: null,
  topLanguage: null,
  enquiryUrl: null,
  shareText: '',
};

// The comma and the point are both dropped, so "12.50" reads as 1250 rupees. The third price stops
// at the cap of 10,000,000 rupees, and an empty text counts as 0.
test.each([
  ['45,000', 4_500_000],
  ['12.50', 125_000],
  ['99999999', 1_000_000_000],
  ['', 0],
])('a price of "%s" is %i paise', (typed, paise) => {
  expect(wholePaise(typed)).toBe(paise);
});

// 150 / 100 is 1.5, which rounds up to 2.
test('a price is shown in whole rupees, and none as nothing', () => {
  expect([150, 0, null].map(shownPrice)).toEqual(['2', '', '']);
});

test('blank texts are no values, and rows without a name are left out', () => {
  const reel = { kind: 'reel', title: ' A reel ', fromPaise: 100, terms: null };
  const text = { ...kitText(kit), fromPrice: ' ', pitchLine: '  ', formats: [reel, { ...reel, title: ' ' }] };
  expect(kitBody(text)).toMatchObject({
    fromPaise: null,
    pitchLine: null,
    formats: [{ ...reel, title: 'A reel' }],
  });
  // A share of 140 is held to 100, and one of 0 goes away even though it has a name.
  const work = { ...workText(kit), brands: ['Trailmart ', ''], topCities: [{ label: 'Pune', percent: 140 }] };
  expect(workBody({ ...work, ageBands: [{ label: '18 to 24', percent: 0 }] })).toMatchObject({
    brands: [{ name: 'Trailmart' }],
    audience: { ageBands: [], topCities: [{ label: 'Pune', percent: 100 }] },
  });
});
