/*
 * Lets the creator choose between a paid, plan-included or free course and set how long access
 * lasts. The choices live in the parent's form and go back through `set` as partial changes; only
 * the typed price text is kept here. Switching mode writes `access` alone, so an entered price or
 * picked plans stay in the form, and `createBody` later sends just what fits the mode.
 */
import { useState } from 'react';

import { typedPaise } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { Segmented } from '@/kit/choices/Segmented';
import { FormCard } from '@/kit/fields/FormCard';
import { ListState } from '@/kit/states/ListState';
import { SkeletonChips } from '@/kit/states/SkeletonChips';
import { Text } from '@/kit/text/Text';

import { PicksRow, PriceRow, SpanRows } from '../settings/courseFields';
import { usePlanChoices } from '../settings/usePlanChoices';
import type { NewCourseForm } from './newCourseForm';

interface AccessCardProps {
  communityId: string;
  form: NewCourseForm;
  set: (change: Partial<NewCourseForm>) => void;
  holdsPrice: boolean;
}

/**
 * Each key is both a value of `form.access` and the name of its label in `words`, so a new mode
 * needs an entry in both.
 */
const MODES = ['paid', 'included', 'free'] as const;

/** How members get a new course, and for how long. */
export function AccessCard({ communityId, form, set, holdsPrice }: AccessCardProps) {
  const { authoring, courseForm: words } = useStrings();
  const plans = usePlanChoices(communityId);
  // Held here and not in `PriceRow`, so the text survives while another mode hides that row.
  const [price, setPrice] = useState('');
  const typePrice = (rupees: string) => {
    setPrice(rupees);
    // Text that gives no amount is stored as 0, which `createBody` leaves out of the request.
    set({ pricePaise: typedPaise(rupees) ?? 0 });
  };
  const planPicks =
    plans.options.length > 0 ? (
      <PicksRow
        label={authoring.plans}
        hint={authoring.plansHint}
        options={plans.options}
        value={form.planProductIds}
        onChange={(planProductIds) => set({ planProductIds })}
      />
    ) : (
      <ListState
        bare
        tight
        query={plans.query}
        skeleton={<SkeletonChips />}
        empty={<Text tone="meta">{words.noPlans}</Text>}
      />
    );
  const span = { span: form.expiry, days: form.expiryDays, date: form.expiryDate };
  return (
    <FormCard title={words.access}>
      <Segmented
        kind="value"
        label={words.access}
        options={MODES.map((key) => ({ key, label: words[key] }))}
        value={form.access}
        onChange={(access) => set({ access })}
      />
      {form.access === 'paid' ? (
        <PriceRow communityId={communityId} value={price} onChange={typePrice} isHeld={holdsPrice} />
      ) : null}
      {form.access === 'included' ? planPicks : null}
      <SpanRows
        form={span}
        set={(change) => {
          // Merging over the whole span means a partial change still writes three consistent
          // fields: `{ days: '30' }` on a 'days' span keeps the mode and date and sets
          // `expiryDays` to '30'.
          const next = { ...span, ...change };
          set({ expiry: next.span, expiryDays: next.days, expiryDate: next.date });
        }}
      />
    </FormCard>
  );
}
