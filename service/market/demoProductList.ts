/*
 * Lists the products with which the demo communities begin, in a short form: prices in rupees, a
 * PDF as its name and size, sizes as tuples. demoProductList leads from a community's handle to a
 * function that builds its list, so dates such as restockOn are counted when the list is asked
 * for. Ids are not written down but derived from handle and key by demoProductId, which lets
 * bundles, demo orders and tests point at a product without looking it up.
 */
import type { BundleItem, ManagedProduct, ProductShipping } from '@/contract/market';
import { demoId } from '../frame/ids';
import { inDays } from '../frame/indiaDays';

/**
 * Whatever a ManagedProduct has may be given here, and all of it may be left out except key, name
 * and price. The facts, the file and the variants have shorter forms of their own below.
 */
export interface ToldProduct extends Partial<Omit<ManagedProduct, 'facts' | 'file' | 'variants'>> {
  /**
   * Part of the product's id, so a changed key makes another product: bundles and demo orders that
   * name the old one no longer find it. It has to be unique within its community.
   */
  key: string;
  name: string;
  /** In rupees. */
  price: number;
  /**
   * The earlier price, in the same unit as price: the T-shirt costs 599 and was 799.
   */
  was?: number;
  pictures?: string[];
  facts?: Partial<ManagedProduct['facts']>;
  /** Makes it a digital product. */
  pdf?: [name: string, kilobytes: number];
  /**
   * A size with a stock of 0 is sold out, and may name the day on which it comes back. The T-shirt
   * in S does so, nine days ahead, while the kurta in XL gives no day.
   */
  sizes?: [size: string, stock: number, restockOn?: string][];
}

/**
 * The same handle and key give the same id wherever they are used. The handle is in it so that two
 * communities may use the same key.
 */
export const demoProductId = (handle: string, key: string) => demoId(`market product ${handle} ${key}`);

/**
 * Postage of ₹49, free above ₹999, sent within 2 to 4 days. A product that differs spreads this
 * and changes a field, as the head torch does with a fee of 0 and no threshold.
 */
const BY_POST: ProductShipping = { feePaise: 4900, freeAbovePaise: 99_900, dispatchDays: { min: 2, max: 4 } };

/**
 * The name and the kind are written again here and are not read from the product, so a product
 * that is renamed has to be renamed here too. The id is built for riverside: a bundle of another
 * community needs its own handle.
 */
const inBundle = (key: string, name: string, kind: BundleItem['kind']): BundleItem => ({
  productId: demoProductId('riverside', key),
  name,
  kind,
  months: null,
});

/**
 * The demo orders buy from this list by key and size, so the bottle, cap, belt, stretch card,
 * torch, T-shirt, race pack and medal have to stay, and the T-shirt needs its S and L. The race
 * pack and the medal are archived, yet past orders still hold them. Tests count on prices as well:
 * a T-shirt at 599 with postage of 49 makes 64_800 paise.
 */
const riverside = (): ToldProduct[] => [
  {
    key: 't-shirt',
    name: 'Club T-shirt',
    description: 'Light, quick to dry, and green enough to be seen at dawn.',
    price: 599,
    was: 799,
    pictures: ['products/t-shirt'],
    category: 'Wear',
    shipping: BY_POST,
    giftWrap: { label: 'Wrapped in cloth', feePaise: 4000 },
    facts: { sizeRange: 'S to L', material: 'Recycled polyester', care: 'Wash cold, dry in the shade' },
    sizes: [
      ['S', 0, inDays(9)],
      ['M', 8],
      ['L', 2],
    ],
  },
  {
    key: 'bottle',
    name: 'Steel bottle',
    description: '750 ml, keeps water cool through a long run.',
    price: 449,
    pictures: ['products/bottle'],
    category: 'Gear',
    shipping: BY_POST,
  },
  {
    key: 'torch',
    name: 'Head torch',
    description: 'For the dark first kilometre. Charges by cable.',
    price: 899,
    pictures: ['products/torch'],
    category: 'Gear',
    stock: 1,
    stockStart: 20,
    shipping: { ...BY_POST, feePaise: 0, freeAbovePaise: null },
  },
  {
    key: 'cap',
    name: 'Club cap',
    description: 'Folds into a pocket.',
    price: 349,
    was: 499,
    pictures: ['products/cap'],
    category: 'Wear',
    stock: 3,
    stockStart: 30,
    shipping: BY_POST,
  },
  {
    key: 'belt',
    name: 'Race belt',
    description: 'Holds a phone, a key and your number.',
    price: 399,
    category: 'Gear',
    stock: 0,
    stockStart: 25,
    restockOn: inDays(12),
    shipping: BY_POST,
  },
  {
    key: 'plan',
    name: '10K plan',
    description: 'Eight weeks, three runs a week, on two pages for the fridge.',
    price: 299,
    pictures: ['scenes/route-map'],
    category: 'Plans',
    facts: { format: 'PDF' },
    pdf: ['10K plan.pdf', 1240],
  },
  {
    key: 'stretch',
    name: 'Stretch card',
    description: 'Six stretches for after a run.',
    price: 0,
    category: 'Plans',
    facts: { format: 'PDF' },
    pdf: ['Stretch card.pdf', 310],
  },
  {
    key: 'starter',
    kind: 'digital',
    name: 'Starter bundle',
    description: 'The course and the plan that follows it.',
    price: 649,
    was: 798,
    pictures: ['scenes/running-shoes'],
    facts: { kindWord: 'Bundle' },
    bundle: {
      items: [
        {
          productId: demoId('course riverside five-weeks'),
          name: 'Couch to 5K in five weeks',
          kind: 'course',
          months: null,
        },
        inBundle('plan', '10K plan', 'digital'),
      ],
    },
  },
  {
    key: 'singlet',
    name: 'Squad singlet',
    price: 699,
    stock: 12,
    shipping: BY_POST,
    visibility: 'paid_members',
  },
  {
    key: 'sub-60',
    kind: 'digital',
    name: '10K under an hour',
    description: 'Opens the six-week program.',
    price: 699,
    category: 'Plans',
    facts: { kindWord: 'Program' },
  },
  {
    key: 'race-pack',
    name: 'Race day pack',
    price: 99,
    facts: { kindWord: 'Guide' },
    pdf: ['Race route.pdf', 2344],
    status: 'archived',
  },
  { key: 'medal', name: 'Last year’s race T-shirt', price: 399, shipping: BY_POST, status: 'archived' },
  { key: 'socks', name: 'Running socks', price: 249, shipping: BY_POST, status: 'draft' },
];

const ledger = (): ToldProduct[] => [
  {
    key: 'budget',
    name: 'One-page budget',
    description: 'A sheet to print and fill in on pay day.',
    price: 149,
    pictures: ['scenes/savings'],
    pdf: ['One-page budget.pdf', 96],
  },
  {
    key: 'salary-tracker',
    name: 'Where my salary goes',
    description: 'Type in what you spend. The last line tells you how many days are covered.',
    price: 99,
    facts: { kindWord: 'Tracker', format: 'One sheet, 12 months' },
    pdf: ['Where my salary goes.pdf', 140],
  },
];

/**
 * Food carries a label beside the usual fields. It is posted like other goods, from a stock of 40.
 */
const tadka = (): ToldProduct[] => [
  {
    key: 'masala',
    name: 'Goda masala',
    description: 'Roasted and ground at home every fortnight.',
    price: 220,
    stock: 40,
    shipping: BY_POST,
    foodLabel: {
      fssaiNumber: '00000000000000',
      netQuantity: '200 g',
      ingredients: 'Coriander, sesame, dry coconut, cumin, stone flower, cinnamon',
      allergens: 'Sesame',
      bestBefore: 'Six months from packing',
      veg: 'veg',
    },
  },
];

/**
 * The first two have no PDF, so they say outright that they are digital. The formulas leave the
 * kind out, because a pdf already settles it.
 */
const chalk = (): ToldProduct[] => [
  {
    key: 'bank-mocks',
    kind: 'digital',
    name: 'Bank exam mocks',
    description: 'Full papers, ranked.',
    price: 399,
    facts: { kindWord: 'Test series' },
  },
  {
    key: 'full-paper',
    kind: 'digital',
    name: 'Your full paper, checked',
    description: 'Send a paper that you have written. I mark every page.',
    price: 199,
    facts: { kindWord: 'Paid review' },
  },
  {
    key: 'formulas',
    name: 'Every formula on four pages',
    description: 'For the last evening before the exam.',
    price: 79,
    facts: { format: 'A4, 4 pages' },
    pdf: ['Every formula.pdf', 420],
  },
];

/**
 * At ₹1450 one kurta is already above the ₹999 from which BY_POST charges nothing.
 */
const dhaaga = (): ToldProduct[] => [
  {
    key: 'kurta',
    name: 'Indigo kurta',
    description: 'Block-printed by hand, with two real pockets.',
    price: 1450,
    pictures: ['products/kurta'],
    shipping: BY_POST,
    facts: { sizeRange: 'S to XL', material: 'Handloom cotton', care: 'Wash cold, by itself' },
    sizes: [
      ['S', 4],
      ['M', 9],
      ['L', 2],
      ['XL', 0],
    ],
  },
];

/**
 * A digital product with neither a file nor postage. The caller may spread it and add to it, as
 * halka does with a bundle.
 */
const opensPlan = (key: string, name: string, price: number): ToldProduct => ({
  key,
  kind: 'digital',
  name,
  price,
  category: 'Plans',
  facts: { kindWord: 'Program' },
});

/** The products that each demo community begins with. */
export const demoProductList: Partial<Record<string, () => ToldProduct[]>> = {
  riverside,
  chalk,
  ledger,
  tadka,
  dhaaga,
  // The bundle names the grocery list by its id, which is built from the key of the second
  // product. Both spellings of that key, space included, have to agree.
  halka: () => [
    {
      ...opensPlan('pcos', 'Eating well with PCOS', 499),
      bundle: {
        items: [
          {
            productId: demoProductId('halka', 'grocery list'),
            name: 'Grocery list',
            kind: 'digital',
            months: null,
          },
        ],
      },
    },
    { key: 'grocery list', name: 'Grocery list', price: 49, pdf: ['Grocery list.pdf', 120] },
  ],
  // Has a stock without sizes: 18 are left of the 30 it started with.
  nanhe: () => [
    {
      key: 'rainy-day',
      name: 'The rainy day box',
      description: 'An afternoon indoors, packed by hand.',
      details:
        'For ages 4 to 7.\n- Six paper boats\n- Finger paints\n- A story to cut out\n- A candle for the boats',
      price: 649,
      was: 799,
      stock: 18,
      stockStart: 30,
      shipping: BY_POST,
    },
  ],
  subah: () => [opensPlan('monsoon', 'Hair in the monsoon', 199)],
};
