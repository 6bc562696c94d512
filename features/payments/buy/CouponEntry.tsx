import { useEffect } from 'react';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { isUnclear } from '@/core/api/isUnclear';
import { useErrorText } from '@/core/api/useErrorText';
import { useMutation } from '@/core/writes/useMutation';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';

import { type AppliedCoupon, CouponBox } from './CouponBox';

interface CouponEntryProps {
  productId: string;
  /** Asks what a code is worth, for a thing that is not bought by its product id. */
  ask?: (code: string) => Promise<AppliedCoupon>;
  /** A code that the buyer brings along: it is tried by itself. */
  offered?: string;
  applied: AppliedCoupon | null;
  onChange: (coupon: AppliedCoupon | null) => void;
  /** A payment is on its way: the price stays as it is. */
  locked: boolean;
  /** The last press was refused: the applied code may be worth something else by now. */
  isRefused?: boolean;
}

/** Takes a code for one thing, and asks what it is worth. */
export function CouponEntry({
  productId,
  ask,
  offered,
  applied,
  onChange,
  locked,
  isRefused,
}: CouponEntryProps) {
  const explain = useErrorText();
  const check = useMutation({
    mutationFn: (code: string) =>
      ask?.(code) ??
      answerOf(api.GET('/v1/products/{productId}/coupons/{code}', { params: { path: { productId, code } } })),
    networkMode: 'always',
    onSuccess: (coupon) => onChange(coupon),
    // Used up meanwhile, or less than what is taken off without it.
    onError: (error) => applied && !isUnclear(error) && onChange(null),
  });

  const { mutate: tryCode } = check;
  useEffect(() => {
    if (offered) tryCode(offered);
  }, [offered, tryCode]);

  const code = applied?.code;
  useKeptForm(`code.${productId}`, { code }, (kept) => kept.code && tryCode(kept.code));
  useEffect(() => {
    if (isRefused && code) tryCode(code);
  }, [isRefused, code, tryCode]);

  return (
    <CouponBox
      applied={applied}
      offered={offered}
      onApply={tryCode}
      onRemove={() => onChange(null)}
      checking={check.isPending}
      problem={check.error && explain(check.error)}
      locked={locked}
    />
  );
}
