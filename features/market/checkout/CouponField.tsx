import { useState } from 'react';

import type { MarketQuote } from '@/contract/market';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { TextField } from '@/kit/fields/TextField';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Row } from '@/kit/rows/Row';
import { useTheme } from '@/kit/theme/useTheme';

interface CouponFieldProps {
  /** The code in force. */
  code: string;
  onChange: (code: string) => void;
  /** The quote for that code; none while it is on its way. */
  quote?: MarketQuote;
  checking: boolean;
}

/** Folded away until it is wanted: an open field sends people off to look for a code. */
export function CouponField({ code, onChange, quote, checking }: CouponFieldProps) {
  const { c } = useTheme();
  const { buy, checkout } = useStrings();
  const texts = buy.coupon;
  const [typed, setTyped] = useState(code || null);
  const [applied, setApplied] = useState(quote);
  // The field must not open for the moment in which another quantity is priced.
  if (quote && quote !== applied) setApplied(quote);

  if (code && applied?.coupon.applied)
    return (
      <Card kind="list">
        <Row
          leading={<KitIcon name="tag" color={c.mint.ink} />}
          title={applied.coupon.code}
          meta={texts.saves(rupees(applied.discountPaise))}
          right={
            <Button
              variant="mini"
              title={texts.remove}
              onPress={() => {
                setTyped(null);
                onChange('');
              }}
            />
          }
        />
      </Card>
    );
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

  const wanted = typed.trim();
  const problems: Partial<Record<string, string>> = checkout.order.couponProblems;
  const problem = wanted === code && quote?.coupon.problem;
  return (
    <Card>
      <TextField
        label={texts.label}
        value={typed}
        onChangeText={setTyped}
        onSubmitEditing={() => onChange(wanted)}
        autoFocus={!code}
        autoCapitalize="characters"
        autoCorrect={false}
        maxLength={40}
        error={problem ? (problems[problem] ?? problems['coupon.not_applicable']) : null}
        trailing={
          <Button
            variant="mini"
            miniTone="p"
            title={texts.apply}
            disabled={!wanted}
            loading={checking && code !== ''}
            onPress={() => onChange(wanted)}
          />
        }
      />
    </Card>
  );
}
