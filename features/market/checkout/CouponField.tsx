import { useState } from 'react';

import type { MarketQuote } from '@/contract/market';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { CouponBox } from '@/features/payments/buy/CouponBox';

interface CouponFieldProps {
  /** The code in force. */
  code: string;
  onChange: (code: string) => void;
  /** The quote for that code; none while it is on its way. */
  quote?: MarketQuote;
  checking: boolean;
}

/** Takes a code for the bag, whose price tells what it is worth. */
export function CouponField({ code, onChange, quote, checking }: CouponFieldProps) {
  const { order: texts } = useStrings().checkout;
  const [applied, setApplied] = useState(quote);
  // The field must not open for the moment in which another quantity is priced.
  if (quote && quote !== applied) setApplied(quote);

  const { coupon, discountPaise = 0 } = applied ?? {};
  const { problem, minOrderPaise = 0 } = quote?.coupon ?? {};
  const problems: Partial<Record<string, string>> = {
    ...texts.couponProblems,
    'coupon.min_order': texts.couponFrom(rupees(minOrderPaise)),
  };
  return (
    <CouponBox
      applied={code && coupon?.applied ? { code: coupon.code ?? code, discountPaise } : null}
      offered={code}
      onApply={onChange}
      onRemove={() => onChange('')}
      checking={checking && code !== ''}
      problem={problem && (problems[problem] ?? problems['coupon.not_applicable'])}
    />
  );
}
