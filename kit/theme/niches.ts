/*
 * Gives the names, hue and icon under which a community's subject is shown. The table is checked
 * against `NicheKey`, so a key added to the contract fails to compile until it has an entry here,
 * and so does an entry with an unknown key. `nicheInfo` tests its argument before it indexes the
 * table, which is how null, undefined and unfamiliar keys end at the entry for "other".
 */
import type { NicheKey } from '@/contract/niche';
import { isNicheKey, NICHE_ORDER } from '@/core/niches';

import type { HueKey } from './hues';

/**
 * The imports above are needed besides this export: re-exporting straight from the module would
 * not bring the names into scope for the code below.
 */
export { isNicheKey, NICHE_ORDER, type NicheKey };

/**
 * `nicheInfo` returns this wider type, so its callers see plain strings, while direct readers of
 * `niches` keep the literal ones.
 */
export interface NicheInfo {
  /**
   * The full English name. `short` is written by hand and not cut from it: 'Cooking' has the short
   * form 'Food'.
   */
  label: string;
  /**
   * The Hindi counterpart of `label`; `short` has none.
   */
  labelHi: string;
  /** For chips and lines. */
  short: string;
  /**
   * Not unique, so a niche cannot be told from its hue: exam prep, astrology and gaming are all
   * purple. A key that falls back to "other" appears in blue.
   */
  hue: HueKey;
  /** A line icon of the kit. */
  icon: string;
}

/** What a community can be about, in the order in which pickers show it. */
export const niches = {
  trading_finance: {
    label: 'Trading & finance',
    labelHi: 'ट्रेडिंग और फ़ाइनेंस',
    short: 'Trading',
    hue: 'gold',
    icon: 'trending-up',
  },
  exam_prep: {
    label: 'Exam prep',
    labelHi: 'परीक्षा की तैयारी',
    short: 'Exams',
    hue: 'purple',
    icon: 'book-open',
  },
  fitness: { label: 'Fitness', labelHi: 'फ़िटनेस', short: 'Fitness', hue: 'green', icon: 'activity' },
  careers: { label: 'Careers', labelHi: 'करियर', short: 'Careers', hue: 'blue', icon: 'briefcase' },
  wellness: { label: 'Wellness', labelHi: 'वेलनेस', short: 'Wellness', hue: 'teal', icon: 'sun' },
  cooking: { label: 'Cooking', labelHi: 'कुकिंग', short: 'Food', hue: 'orange', icon: 'coffee' },
  travel: { label: 'Travel', labelHi: 'ट्रैवल', short: 'Travel', hue: 'mocha', icon: 'map' },
  lifestyle_fashion: {
    label: 'Lifestyle & fashion',
    labelHi: 'लाइफ़स्टाइल और फ़ैशन',
    short: 'Fashion',
    hue: 'crimson',
    icon: 'shopping-bag',
  },
  gadgets_tech: {
    label: 'Gadgets & tech',
    labelHi: 'गैजेट और टेक',
    short: 'Tech',
    hue: 'sky',
    icon: 'smartphone',
  },
  other: { label: 'Other', labelHi: 'अन्य', short: 'Other', hue: 'blue', icon: 'grid' },
  spiritual_astrology: {
    label: 'Spirituality & astrology',
    labelHi: 'आध्यात्म और ज्योतिष',
    short: 'Astrology',
    hue: 'purple',
    icon: 'moon',
  },
  music_dance: {
    label: 'Music & dance',
    labelHi: 'संगीत और डांस',
    short: 'Music & dance',
    hue: 'crimson',
    icon: 'music',
  },
  languages: {
    label: 'Languages & spoken English',
    labelHi: 'भाषाएँ और स्पोकन इंग्लिश',
    short: 'Languages',
    hue: 'sky',
    icon: 'globe',
  },
  coding_skills: {
    label: 'Coding & skills',
    labelHi: 'कोडिंग और स्किल्स',
    short: 'Coding',
    hue: 'graphite',
    icon: 'code',
  },
  parenting_kids: {
    label: 'Parenting & kids',
    labelHi: 'पेरेंटिंग और बच्चे',
    short: 'Parenting',
    hue: 'teal',
    icon: 'smile',
  },
  beauty: {
    label: 'Beauty & skincare',
    labelHi: 'ब्यूटी और स्किनकेयर',
    short: 'Beauty',
    hue: 'pink',
    icon: 'droplet',
  },
  arts_crafts: {
    label: 'Art, craft & DIY',
    labelHi: 'आर्ट, क्राफ़्ट और DIY',
    short: 'Arts & crafts',
    hue: 'gold',
    icon: 'scissors',
  },
  business: {
    label: 'Business & marketing',
    labelHi: 'बिज़नेस और मार्केटिंग',
    short: 'Business',
    hue: 'blue',
    icon: 'bar-chart-2',
  },
  gaming: {
    label: 'Gaming & esports',
    labelHi: 'गेमिंग और ई-स्पोर्ट्स',
    short: 'Gaming',
    hue: 'purple',
    icon: 'crosshair',
  },
  sports: {
    label: 'Sports & coaching',
    labelHi: 'खेल और कोचिंग',
    short: 'Sports',
    hue: 'green',
    icon: 'award',
  },
  health_nutrition: {
    label: 'Diet & nutrition',
    labelHi: 'डाइट और न्यूट्रिशन',
    short: 'Nutrition',
    hue: 'green',
    icon: 'heart',
  },
  ai_tools: { label: 'AI tools', labelHi: 'AI टूल्स', short: 'AI', hue: 'fuchsia', icon: 'cpu' },
} as const satisfies Record<NicheKey, NicheInfo>;

/**
 * The same value under a second name, not derived from `niches`: moving entries in the table does
 * not change this order.
 */
export const NICHE_KEYS = NICHE_ORDER;

/** A key that this version does not know yet is shown as "other". */
export const nicheInfo = (key: string | null | undefined): NicheInfo =>
  niches[isNicheKey(key) ? key : 'other'];
