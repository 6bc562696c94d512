import { useEffect, useState } from 'react';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useErrorText } from '@/core/api/useErrorText';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { TextField } from '@/kit/fields/TextField';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Row } from '@/kit/rows/Row';
import { useTheme } from '@/kit/theme/useTheme';

export interface AppliedCoupon {
  code: string;
  discountPaise: number;
}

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
}

/** Folded away until it is wanted: an open field sends people off to look for a code. */
export function CouponEntry({ productId, ask, offered, applied, onChange, locked }: CouponEntryProps) {
  const { c } = useTheme();
  const { coupon: texts } = useStrings().buy;
  const explain = useErrorText();
  const [typed, setTyped] = useState(offered ?? null);
  const check = useMutation({
    mutationFn: (code: string) =>
      ask?.(code) ??
      answerOf(api.GET('/v1/products/{productId}/coupons/{code}', { params: { path: { productId, code } } })),
    networkMode: 'always',
    onSuccess: (coupon) => onChange(coupon),
  });

  const { mutate: tryCode } = check;
  useEffect(() => {
    if (offered) tryCode(offered);
  }, [offered, tryCode]);

  if (applied)
    return (
      <Card kind="list">
        <Row
          leading={<KitIcon name="tag" color={c.mint.ink} />}
          title={applied.code}
          meta={texts.saves(rupees(applied.discountPaise))}
          right={
            <Button variant="mini" title={texts.remove} disabled={locked} onPress={() => onChange(null)} />
          }
        />
      </Card>
    );
  if (locked) return null;
  if (typed === null)
    return (
      <Card kind="list">
        <Row
          leading={<KitIcon name="tag" color={c.meta} />}
          title={texts.have}
          chevron
          onPress={() => setTyped('')}
        />
      </Card>
    );

  const code = typed.trim();
  const apply = () => code && check.mutate(code);
  return (
    <Card>
      <TextField
        label={texts.label}
        value={typed}
        onChangeText={(text) => {
          setTyped(text);
          check.reset();
        }}
        onSubmitEditing={apply}
        autoFocus={!offered}
        autoCapitalize="characters"
        autoCorrect={false}
        maxLength={40}
        error={check.error && explain(check.error)}
        trailing={
          <Button
            variant="mini"
            miniTone="p"
            title={texts.apply}
            disabled={!code}
            loading={check.isPending}
            onPress={apply}
          />
        }
      />
    </Card>
  );
}
