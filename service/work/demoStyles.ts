/*
 * Holds the sample data for made-to-order work: how each creator takes orders, and what each one
 * offers. Both tables are keyed by the community's handle and hold functions, so a day such as
 * inDays(7) is worked out when an entry is called, not when the module loads. A handle without an
 * entry gives undefined, which a caller has to expect. The styles pass through one helper that
 * fills in the usual values, so an entry names only what differs.
 */
import type { WorkSettings, WorkStyle } from '@/contract/work';
import { demoId } from '../frame/ids';
import { inDays } from '../frame/indiaDays';
import { pictureKey } from '../world/pictures';

/**
 * The type is the full WorkSettings, not a partial one: a required field that is added to the
 * contract needs its value here too, or this no longer compiles.
 */
export const NO_SETTINGS: WorkSettings = {
  slotsPerMonth: null,
  fromPaise: null,
  intro: null,
  awayUntil: null,
  awayNote: null,
  replyDays: null,
  revisionsIncluded: null,
};

/** How each creator takes orders, by the community's handle. */
export const demoSettings: Partial<Record<string, () => Partial<WorkSettings>>> = {
  // Amounts are in paise: 79_900 is 799 rupees. What an entry leaves out, here the two away
  // fields, is absent and not null.
  riverside: () => ({
    slotsPerMonth: 6,
    fromPaise: 79_900,
    intro: 'Tell me where you stand and where you want to get. I make each one by hand.',
    replyDays: 2,
    revisionsIncluded: 1,
  }),
  // Away until next week.
  ledger: () => ({
    intro: 'I read your papers myself, line by line. No tips, no products to sell you.',
    awayUntil: inDays(7),
    awayNote: 'At my sister’s wedding in Jaipur. Your papers can wait a week.',
    replyDays: 3,
  }),
  // As many as are taken this month.
  chalk: () => ({
    slotsPerMonth: 3,
    intro: 'Tell me which chapter scares you. I write the sheets for that one.',
    replyDays: 2,
  }),
  // Without slotsPerMonth this entry sets no limit of its own on the orders of a month.
  promptly: () => ({
    fromPaise: 500_000,
    intro: 'Tell me what eats your hours. I build the tool, and we test it together.',
    replyDays: 2,
    revisionsIncluded: 2,
  }),
};

/**
 * The spread of own comes last, so whatever a style names wins over the defaults; name and
 * pricePaise have no default and must be given. The id is made from community and key, so a key
 * may be used once per community, and a changed key gives another id. A picture without a key
 * becomes an empty list through flat, not a list with null in it.
 */
const style = (
  community: string,
  key: string,
  picture: string,
  own: Pick<WorkStyle, 'name' | 'pricePaise'> & Partial<WorkStyle>,
) =>
  ({
    id: demoId(`style ${community} ${key}`),
    description: null,
    priceMode: 'fixed',
    delivery: 'file',
    readyDays: 5,
    revisions: 1,
    sampleAssetIds: [pictureKey(picture) ?? []].flat(),
    options: [],
    active: true,
    hidden: null,
    ...own,
  }) satisfies WorkStyle;

/**
 * The five differ on purpose in what they exercise: choices, a price that is a lower bound,
 * parcels, one hidden with a reason and one that is not active. With 16 weeks the plan costs
 * 99_900 + 60_000 = 159_900 paise. The table below takes this function by its bare name, so
 * renaming it changes the handle.
 */
const riverside = (): WorkStyle[] => [
  style('riverside', 'plan', 'scenes/running-shoes', {
    name: 'A training plan made for you',
    description: 'Built around your week, your knees and your race.',
    pricePaise: 99_900,
    options: [
      {
        id: 'length',
        name: 'Length',
        choices: [
          { id: 'eight', label: '8 weeks', hint: 'For a 5K or a 10K', addPaise: 0 },
          { id: 'sixteen', label: '16 weeks', hint: 'For a half marathon', addPaise: 60_000 },
        ],
      },
    ],
  }),
  style('riverside', 'map', 'scenes/route-map', {
    name: 'Your route, drawn by hand',
    description: 'The run you are proud of, in ink on thick paper.',
    priceMode: 'from',
    pricePaise: 149_900,
    delivery: 'parcel',
    readyDays: 12,
    revisions: 0,
  }),
  style('riverside', 'bottle', 'products/bottle', {
    name: 'Your name on a steel bottle',
    description: 'Engraved by hand, with your best time under it.',
    pricePaise: 74_900,
    delivery: 'parcel',
    readyDays: 7,
  }),
  style('riverside', 'medal', 'scenes/report', {
    name: 'A medal for your first race',
    pricePaise: 49_900,
    delivery: 'parcel',
    hidden: { reason: 'The picture shows the logo of a race' },
  }),
  style('riverside', 'race-day', 'scenes/report', {
    name: 'Race-day pace card',
    pricePaise: 29_900,
    active: false,
  }),
];

/** What each creator makes to order, by the community's handle. */
export const demoStyles: Partial<Record<string, () => WorkStyle[]>> = {
  riverside,
  // Only readyDays differs from the defaults: a file at a fixed price, with one revision.
  ledger: () => [
    style('ledger', 'papers', 'scenes/savings', {
      name: 'Your loan papers, in plain words',
      description: 'Send me the agreement. You get one page that says what you signed.',
      pricePaise: 79_900,
      readyDays: 4,
    }),
  ],
  chalk: () => [
    style('chalk', 'sheets', 'scenes/geometry', {
      name: 'Practice sheets for your weak chapter',
      description: 'Thirty sums from easy to exam, with worked answers.',
      pricePaise: 39_900,
      readyDays: 3,
    }),
  ],
  // The cheaper of the two starts at 500_000 paise, the same amount as fromPaise in this creator's
  // settings, so change them together.
  promptly: () => [
    style('promptly', 'bot', 'scenes/report', {
      name: 'A WhatsApp helper for your shop',
      description: 'Answers your customers from your own price list, in Hindi and English.',
      priceMode: 'from',
      pricePaise: 1_200_000,
      readyDays: 14,
      revisions: 2,
    }),
    style('promptly', 'sheet', 'scenes/notebook', {
      name: 'A sheet that writes your weekly report',
      description: 'You drop in the numbers, it writes the mail to your boss.',
      priceMode: 'from',
      pricePaise: 500_000,
      readyDays: 7,
      revisions: 2,
    }),
  ],
};
