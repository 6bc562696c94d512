/*
 * Pins down how typed forms become request bodies and which problems stop them, for discounts and
 * for picks, and how earnings are shortened. Cases are written as small changes to a valid base,
 * so each row shows just what matters to it.
 */
import { discountBody, type DiscountForm, discountProblems, EMPTY_DISCOUNT } from './discounts/discountForm';
import { draftBody, draftProblem, emptyDraft, fillFromPreview } from './picks/pickDraft';
import { commissionText } from './picks/pickList';

/**
 * Spaces, small letters and a fraction are in the base on purpose: each case also passes through
 * the tidying of the code and the rounding.
 */
const discount = (change: Partial<DiscountForm>) => ({
  ...EMPTY_DISCOUNT,
  code: ' diwali10 ',
  percent: '12.5',
  ...change,
});

// Only the listed fields are compared. The fourth row leaves scope and audience at 'all', so the
// product and the plan it carries must not be sent.
test.each<[Partial<DiscountForm>, object]>([
  [{}, { code: 'DIWALI10', value: 13, minOrderPaise: 0, usesPerMember: null, validTill: null }],
  [{ kind: 'automatic', maxUses: '5' }, { maxUses: null }],
  [{ discountType: 'amount', amount: '₹1,250.50' }, { value: 125_050 }],
  [
    { productIds: ['cap'], planProductId: 'squad' },
    { productIds: [], planProductId: null },
  ],
  [{ lastDay: '2025-03-31' }, { validTill: '2025-03-31T18:29:59.000Z' }],
])('a discount of %j sends %j', (change, sent) => expect(discountBody(discount(change))).toMatchObject(sent));

// Compared in full and in order. '1o' has a letter in it and becomes NaN, which fails the percent
// range.
test.each<[Partial<DiscountForm>, string[]]>([
  [{}, []],
  [{ maxUses: 'ten', usesPerMember: '0' }, ['usesPerMember', 'maxUses']],
  [{ percent: '1o', scope: 'selected' }, ['percent', 'products']],
  [{ lastDay: '2020-01-01', audience: 'plan' }, ['plan', 'lastDay']],
])('a discount of %j is stopped by %j', (change, problems) =>
  expect(discountProblems(discount(change))).toEqual(problems),
);

// The store is known from the address even without a scheme and with a capital letter. In the
// preview the title is already taken and a price of 0 fills nothing, which leaves the 9950 paise
// as '99.5'.
test('a pick needs a store that is typed or known, and a link fills only what is empty', () => {
  const draft = { ...emptyDraft(), url: 'Flipkart.com/x', title: 'Mine', dealEnds: '2030-01-01 10:00' };
  expect(draftProblem(draft)).toBeNull();
  expect(draftProblem({ ...draft, url: 'example.com/x' })).toBe('merchant');
  expect(draftBody(draft, 'Shoes')).toMatchObject({
    merchant: 'Flipkart',
    collection: 'Shoes',
    dealEndsAt: null,
  });
  expect(fillFromPreview(draft, { title: 'Theirs', pricePaise: 0, mrpPaise: 9950 })).toEqual({ mrp: '99.5' });
});

test('earnings are shortened from a thousand rupees on', () =>
  expect([99_999, 100_000].map(commissionText)).toEqual(['₹999.99', '₹1.0k']));
