import type { NicheApply } from '@/contract/administration';
import type { NicheKey } from '@/contract/niche';
import { toPaise } from '@/core/format/money';
import type { NichePreset } from '@/shell/niche/NichePreset';

/** The first row with a word that is in the text wins. */
const NICHE_GUESSES: [NicheKey, RegExp][] = [
  [
    'parenting_kids',
    /\b(kids?|child(ren)?|toddler|parent(s|ing)?|home ?school\w*|little|baby|babies|mom|mum)\b/i,
  ],
  ['fitness', /\b(fit(ness)?|gym|workout|yoga|hiit|strength)\b/i],
  ['cooking', /\b(cook\w*|recipes?|kitchen|bak(e|ing))\b/i],
  ['exam_prep', /\b(upsc|ssc|neet|jee|exam|ias|psc)\b/i],
  ['languages', /\b(english|hindi|spoken|ielts|language|french|german)\b/i],
  ['music_dance', /\b(music|dance|sing\w*|guitar|kathak|bharatanatyam)\b/i],
  ['arts_crafts', /\b(art|craft\w*|paint\w*|draw\w*|madhubani|diy)\b/i],
  ['coding_skills', /\b(cod(e|ing)|developer|python|javascript|programming)\b/i],
  ['wellness', /\b(meditat\w*|calm|mindful\w*|wellness|sleep)\b/i],
  ['travel', /\b(travel\w*|trips?|trek\w*)\b/i],
  ['business', /\b(business|startup|founders?|marketing|brand)\b/i],
];

/** What a community seems to be about, by its name and description. */
export const guessNiche = (about: string): NicheKey | null =>
  NICHE_GUESSES.find(([, words]) => words.test(about))?.[0] ?? null;

type Preset = Pick<NichePreset, 'starterGroups'> | undefined;

/** The prices that the form begins with, in whole rupees, by the group's key. */
export const seedPrices = (preset: Preset): Record<string, string> =>
  Object.fromEntries(
    (preset?.starterGroups ?? [])
      .filter(({ type }) => type === 'premium')
      .map(({ key, pricePaise }) => [key, pricePaise ? String(Math.round(pricePaise / 100)) : '']),
  );

interface Setup {
  niche: NicheKey;
  language: string;
  prices: Record<string, string>;
  withGroups: boolean;
}

/** Less than a rupee is no price. */
export function priceOf(typed: string) {
  const paise = toPaise(typed);
  return paise !== null && paise >= 100 ? paise : null;
}

export const applyBody = (preset: Preset, { niche, language, prices, withGroups }: Setup): NicheApply => ({
  niche,
  language,
  skipGroups: withGroups ? [] : (preset?.starterGroups ?? []).map(({ key }) => key),
  groupPrices: Object.entries(prices).map(([key, typed]) => ({ key, pricePaise: priceOf(typed) })),
});
