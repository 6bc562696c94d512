/*
 * Holds the lesser settings of a new group in a section that folds: its colour, its switches and
 * the plans it comes with. All edits go up through `onChange` as partial values, and nothing is
 * kept here. The plans are read from the community's cached groups, so their card appears only
 * once that query has data with at least one plan to offer.
 */
import { useQuery } from '@tanstack/react-query';

import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { MoreOptions } from '@/kit/forms/MoreOptions';

import { AccentPicker } from './AccentPicker';
import type { NewGroupValues } from './newGroupValues';

interface MoreGroupOptionsProps {
  communityId: string;
  values: NewGroupValues;
  onChange: (change: Partial<NewGroupValues>) => void;
}

/**
 * The label doubles as the React key unless one is given. Plan rows pass their id, since two plans
 * may share a name.
 */
const switchRow = (
  label: string,
  hint: string | undefined,
  on: boolean,
  set: (on: boolean) => void,
  key = label,
) => <SwitchFormRow key={key} label={label} hint={hint} on={on} onToggle={set} />;

/** What most new groups leave as it is. */
export function MoreGroupOptions({ communityId, values, onChange }: MoreGroupOptionsProps) {
  const { createGroup: words, simpleB, community } = useStrings();
  // An edit builds a new array and leaves this one alone: with ['a'] chosen, switching b on
  // reports ['a', 'b'], and switching a off then reports ['b']. Plans already chosen when the
  // section first renders make it start open.
  const { planIds } = values;
  // A group counts as a plan when it has a product and a price and is not archived. A group with
  // seats, a mastermind, is offered none, so the whole card goes away for it.
  const plans = (useQuery(groupsQuery(communityId)).data ?? []).flatMap(
    ({ name, productId, price, archivedAt }) =>
      productId && price && !archivedAt && values.seats === null ? { id: productId, name, price } : [],
  );
  return (
    <MoreOptions title={words.more} summary={words.moreSummary} initiallyOpen={planIds.length > 0}>
      <FormCard>
        <FormRow label={words.colour}>
          <AccentPicker compact value={values.theme} onChange={(theme) => onChange({ theme })} />
        </FormRow>
        {values.type === 'broadcast'
          ? null
          : switchRow(words.membersCanPost, simpleB.s13.membersCanPostMeta, values.membersCanPost, (on) =>
              onChange({ membersCanPost: on }),
            )}
        {switchRow(words.listed, words.listedMeta, values.listedOnProfile, (on) =>
          onChange({ listedOnProfile: on }),
        )}
        {switchRow(words.invites, undefined, values.manualInvitesAllowed, (on) =>
          onChange({ manualInvitesAllowed: on }),
        )}
      </FormCard>
      {plans.length > 0 ? (
        <FormCard title={words.plans} footer={words.plansHint}>
          {plans.map(({ id, name, price }) =>
            switchRow(
              name,
              rupees(price.pricePaise) + community.paidGroup.per(price.interval ?? ''),
              planIds.includes(id),
              (on) => onChange({ planIds: on ? [...planIds, id] : planIds.filter((each) => each !== id) }),
              id,
            ),
          )}
        </FormCard>
      ) : null}
    </MoreOptions>
  );
}
