import { useState } from 'react';

import { rupees } from '@/core/format/rupees';
import { typedCode } from '@/core/format/typedCode';
import { useStrings } from '@/core/locale/useStrings';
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

interface CouponBoxProps {
  applied: AppliedCoupon | null;
  /** A code that the buyer brings along: it has been asked for already. */
  offered?: string;
  onApply: (code: string) => void;
  onRemove: () => void;
  checking: boolean;
  /** Why the code that was asked for last takes nothing off. */
  problem?: string | null | false;
  /** A payment is on its way: the price stays as it is. */
  locked?: boolean;
}

/** Folded away until it is wanted: an open field sends people off to look for a code. */
export function CouponBox(props: CouponBoxProps) {
  const { applied, offered, onApply, onRemove, checking, problem, locked = false } = props;
  const { c } = useTheme();
  const { coupon: texts } = useStrings().buy;
  const [typed, setTyped] = useState(offered || null);
  const [asked, setAsked] = useState(offered);

  if (applied)
    return (
      <Card kind="list">
        <Row
          leading={<KitIcon name="tag" color={c.mint.ink} />}
          title={applied.code}
          meta={texts.saves(rupees(applied.discountPaise))}
          right={
            <Button
              variant="mini"
              title={texts.remove}
              disabled={locked}
              onPress={() => {
                setTyped(null);
                onRemove();
              }}
            />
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

  const code = typedCode(typed);
  const apply = () => {
    if (!code) return;
    setAsked(code);
    onApply(code);
  };
  return (
    <Card>
      <TextField
        label={texts.label}
        value={typed}
        onChangeText={setTyped}
        onSubmitEditing={apply}
        autoFocus={!offered}
        autoCapitalize="characters"
        autoCorrect={false}
        maxLength={40}
        error={(code === asked && problem) || null}
        trailing={
          <Button
            variant="mini"
            miniTone="p"
            title={texts.apply}
            disabled={!code}
            loading={checking}
            onPress={apply}
          />
        }
      />
    </Card>
  );
}
