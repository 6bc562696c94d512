/*
 * Draws the card of a paid group: price, interval, the switch for groups covered by a purchase,
 * and the perks. `needsGroupPrice` decides whether a price is asked at all, the same rule that
 * `groupPlan` uses when the form is sent, so the rows and the body agree. The values belong to the
 * parent.
 */
import { useStrings } from '@/core/locale/useStrings';
import { useHoldsPrice } from '@/features/selling/sellGate';
import { Segmented } from '@/kit/choices/Segmented';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';

import { needsGroupPrice } from './groupPrice';
import type { NewGroupValues } from './newGroupValues';
import { PerksField } from './PerksField';

/**
 * Each entry is both the value that is stored and the key of its label in `words.intervals`, so a
 * new interval needs a label there as well.
 */
const INTERVALS = ['month', 'quarter', 'year'] as const;

interface PriceRowsProps {
  communityId: string;
  values: NewGroupValues;
  onChange: (change: Partial<NewGroupValues>) => void;
  /**
   * False when there is nothing to say. The message sits on the price row, so it shows only while
   * a price is asked.
   */
  error: string | false;
}

/** What a new paid group costs, and what members get for it. */
export function PriceRows({ communityId, values, onChange, error }: PriceRowsProps) {
  const words = useStrings().createGroup;
  // While this holds, the price can still be typed and its row explains the wait, but the interval
  // row is left out. `values.interval` then keeps what it had, which is 'month' in a blank form,
  // and still goes into the plan.
  const waits = useHoldsPrice(communityId);
  // Choosing a plan hides the switch without resetting `covered`. That does no harm to the join
  // mode, since `joinModeOf` looks at the plans first.
  const { type, planIds, covered } = values;
  return (
    <FormCard title={words.priceTitle}>
      {needsGroupPrice(type, planIds.length, covered) ? (
        <FormRow label={words.price} hint={waits ? words.priceWaits : undefined} error={error}>
          <MoneyInput
            accessibilityLabel={words.price}
            value={values.price}
            onChangeText={(price) => onChange({ price })}
          />
        </FormRow>
      ) : null}
      {needsGroupPrice(type, planIds.length, covered) && !waits ? (
        <FormRow label={words.interval}>
          <Segmented
            kind="value"
            label={words.interval}
            options={INTERVALS.map((key) => ({ key, label: words.intervals[key] }))}
            value={values.interval}
            onChange={(interval) => onChange({ interval })}
          />
        </FormRow>
      ) : null}
      {planIds.length === 0 ? (
        <SwitchFormRow
          label={words.covered}
          hint={words.coveredMeta}
          on={covered}
          onToggle={(on) => onChange({ covered: on })}
        />
      ) : null}
      <PerksField value={values.perks} onChange={(perks) => onChange({ perks })} />
    </FormCard>
  );
}
