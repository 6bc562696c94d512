/*
 * Defines the discount form, checks it and turns it into the request body. Numbers, money and the
 * day stay as typed text, and small readers convert them. The checks and the body share the
 * readers for code, value and end, so what is checked is what is sent. Call discountProblems
 * first: the body itself refuses nothing and falls back on 0 for money it cannot read.
 */
import type { Coupon, NewCoupon } from '@/contract/market';
import { platformTime } from '@/core/clock/platformTime';
import { toPaise } from '@/core/format/money';
import { typedCode } from '@/core/format/typedCode';

export const EMPTY_DISCOUNT: DiscountForm = {
  kind: 'coupon',
  code: '',
  discountType: 'percent',
  percent: '',
  amount: '',
  scope: 'all',
  productIds: [],
  includesCourses: false,
  audience: 'all',
  planProductId: null,
  minOrder: '',
  usesPerMember: '',
  maxUses: '',
  lastDay: '',
};

export interface DiscountForm extends Pick<
  Coupon,
  'kind' | 'discountType' | 'productIds' | 'includesCourses' | 'audience' | 'planProductId'
> {
  code: string;
  percent: string;
  amount: string;
  scope: 'all' | 'selected';
  minOrder: string;
  usesPerMember: string;
  maxUses: string;
  lastDay: string;
}

/**
 * Blank means no limit and becomes null, which differs from 0.
 */
const limitOf = (text: string) => (text.trim() ? Number(text) : null);
/**
 * The day counts to its last second in Indian time: 2025-03-31 ends at 18:29:59 UTC. A day that
 * cannot be read gives an invalid date, whose NaN time fails the comparison with now.
 */
const endOf = (day: string) => new Date(`${day.trim()}T23:59:59+05:30`);
const codeOf = ({ code }: DiscountForm) => typedCode(code).toUpperCase();
/**
 * Percents are rounded to whole numbers, 12.5 to 13, and amounts are turned into paise. Unreadable
 * text fails the checks either way: a percent becomes NaN, which is in no range, and an amount
 * becomes 0.
 */
const valueOf = ({ discountType, percent, amount }: DiscountForm) =>
  discountType === 'percent' ? Math.round(Number(percent)) : (toPaise(amount) ?? 0);

/**
 * Leftovers of choices that were reversed are dropped here: ids without the 'selected' scope, a
 * plan without the 'plan' audience, a total limit without a code. For an automatic discount the
 * code key is absent altogether, since spreading false adds nothing.
 */
export const discountBody = (form: DiscountForm): NewCoupon => ({
  kind: form.kind,
  ...(form.kind === 'coupon' && { code: codeOf(form) }),
  discountType: form.discountType,
  value: valueOf(form),
  productIds: form.scope === 'selected' ? form.productIds : [],
  includesCourses: form.includesCourses,
  audience: form.audience,
  planProductId: form.audience === 'plan' ? form.planProductId : null,
  minOrderPaise: toPaise(form.minOrder) ?? 0,
  usesPerMember: limitOf(form.usesPerMember),
  maxUses: form.kind === 'coupon' ? limitOf(form.maxUses) : null,
  validTill: form.lastDay.trim() ? endOf(form.lastDay).toISOString() : null,
});

/**
 * Accepts blank, or a whole number from 1 to 999,999,999 without leading zeros; '0' and 'ten'
 * fail.
 */
const isLimit = (text: string) => /^([1-9]\d{0,8})?$/.test(text.trim());

/** What is wrong, in the form's order. A limit that cannot be read would go out as no limit. */
export function discountProblems(form: DiscountForm, now = platformTime()) {
  const hasCode = form.kind === 'coupon';
  const value = valueOf(form);
  // Each pair holds a problem's name and whether its rule is met, so true means fine. A rule that
  // does not apply to the current choice counts as met, and hidden fields cannot block a save.
  const checks = [
    ['code', !hasCode || /^[A-Z0-9_-]{3,24}$/.test(codeOf(form))],
    ['percent', form.discountType !== 'percent' || (value >= 1 && value <= 100)],
    ['amount', form.discountType !== 'amount' || value > 0],
    ['products', form.scope === 'all' || form.productIds.length > 0],
    ['plan', form.audience !== 'plan' || form.planProductId !== null],
    ['minOrder', !form.minOrder.trim() || toPaise(form.minOrder) !== null],
    ['usesPerMember', isLimit(form.usesPerMember)],
    ['maxUses', !hasCode || isLimit(form.maxUses)],
    ['lastDay', !form.lastDay.trim() || endOf(form.lastDay).getTime() > now],
  ] as const;
  return checks.flatMap(([problem, holds]) => (holds ? [] : problem));
}

/**
 * The names come from the checks themselves, through their const assertion, so a new check widens
 * this type and shows where a text for it is needed.
 */
export type DiscountProblem = ReturnType<typeof discountProblems>[number];

export interface DiscountFieldsProps {
  form: DiscountForm;
  set: (change: Partial<DiscountForm>) => void;
  errorOf: (problem: DiscountProblem) => string | null;
}
