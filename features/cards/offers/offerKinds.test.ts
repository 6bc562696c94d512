/*
 * Checks which special card, if any, a call, a thing or a file gets in a given niche. Each row
 * builds one card from the samples and runs it through the three choosers in turn. The same card
 * can come out differently in another niche, so rows often differ in that alone.
 */
import type { NicheKey } from '@/contract/niche';
import type { OfferCardData } from '@/contract/offers';
import { sampleOffers } from '@/features/gallery/sampleOffers';

import { callKindOf } from './cards/CallOffer';
import { fileKindOf } from './cards/FileOffer';
import { goodsKindOf } from './cards/GoodsOffer';

const sample = (kind: string) => sampleOffers.find((offer) => offer.kind === kind)!;
const NO_FACTS = { sizeRange: null, material: null, care: null, format: null, kindWord: null, usage: null };
const label = { fssaiNumber: '', netQuantity: '200 g', ingredients: '', allergens: '', bestBefore: '' };

/**
 * Starts from the sample product as a physical thing without a picture; a row changes only what it
 * is about. The picture matters: the same salary tracker expects `tracker` without one and null
 * with one.
 */
const thing = (
  title: string,
  product: Partial<OfferCardData['product']> = {},
  imageKey: string | null = null,
) => ({
  ...sample('product'),
  title,
  imageKey,
  product: { physical: true, stock: null, ...product },
});
const pdf = { physical: false, pdf: true };

test.each<[string, NicheKey, OfferCardData, string | null]>([
  ['a call', 'fitness', sample('call'), 'coaching'],
  ['a call', 'trading_finance', sample('call'), 'consultingCall'],
  ['a call', 'careers', sample('call'), 'mockInterview'],
  ['a call', 'wellness', sample('call'), null],
  ['something to eat', 'cooking', thing('Goda masala', { foodLabel: label }), 'foodProduct'],
  [
    'something to eat in a box',
    'parenting_kids',
    thing('A box of laddoos', { foodLabel: label }),
    'foodProduct',
  ],
  ['a box', 'parenting_kids', thing('The rainy day box'), 'activityKit'],
  ['a box', 'arts_crafts', thing('रंगों का डिब्बा'), 'activityKit'],
  ['a box', 'fitness', thing('The race day box'), null],
  ['a thing that only sounds like a kit', 'arts_crafts', thing('Kitchen apron'), null],
  [
    'a tracker',
    'exam_prep',
    thing('Marks', { ...pdf, facts: { ...NO_FACTS, kindWord: 'Tracker' } }),
    'tracker',
  ],
  ['a tracker that is no PDF', 'trading_finance', thing('Salary tracker', { physical: false }), 'tracker'],
  ['a tracker with a picture', 'trading_finance', thing('Salary tracker', pdf, 'picture'), null],
  ['notes', 'exam_prep', thing('Every formula', pdf), 'notesPdf'],
  ['notes', 'cooking', thing('Every formula', pdf), null],
])('%s in the niche %s', (_, niche, card, kind) => {
  // A chooser must return null or undefined for cards that are not its own. If an earlier one
  // claimed a card wrongly, the later ones would not be asked and the row would fail.
  expect(callKindOf(card, niche) ?? goodsKindOf(card, niche) ?? fileKindOf({ card }, niche)).toBe(kind);
});
