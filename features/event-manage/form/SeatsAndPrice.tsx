import { useStrings } from '@/core/locale/useStrings';
import { IncludedGroupsCard } from '@/features/selling/IncludedGroupsCard';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { PickChips } from '@/kit/forms/PickChips';
import { SwitchRow } from '@/kit/forms/SwitchRow';

import { KitNoteRow, KitRow, ShipByRow } from '../kit-class/kitRows';
import { SeatsRow } from './commonRows';
import { OptionsSection } from './OptionsSection';
import { Section } from '@/kit/forms/Sections';
import { TicketsSection } from './TicketsSection';
import type { FormPart } from './useEventForm';

const FEW_LEFT = [10, 5];

export function SeatsAndPrice({ form }: FormPart) {
  const { forms, eventForm: words } = useStrings();
  const { values, set, stored, picks } = form;
  const limits = new Set([null, ...FEW_LEFT, values.seatsLeftBelow]);
  return (
    <>
      <Section name="seats">
        <FormCard>
          <SeatsRow form={form} />
          <SwitchRow
            title={forms.event.showSeatsLeft}
            meta={forms.event.showSeatsLeftLine}
            on={values.seatsLeftShown}
            onChange={set('seatsLeftShown')}
          />
          {values.seatsLeftShown ? (
            <FormRow label={forms.event.showItWhen}>
              <PickChips
                options={[...limits].map((most) => ({
                  key: String(most ?? ''),
                  label: most === null ? words.always : words.fewLeft(most),
                }))}
                value={String(values.seatsLeftBelow ?? '')}
                onChange={(key) => form.change({ seatsLeftBelow: key ? Number(key) : null })}
              />
            </FormRow>
          ) : null}
        </FormCard>
      </Section>
      <TicketsSection form={form} />
      {values.tiers.some(({ kit }) => kit) ? (
        <FormCard title={forms.event.kitHeading}>
          <KitRow form={form} />
          <KitNoteRow form={form} />
          <ShipByRow form={form} />
        </FormCard>
      ) : null}
      <OptionsSection form={form} />
      <IncludedGroupsCard
        communityId={form.communityId}
        isFree={values.free}
        productId={stored && picks.length === 0 ? stored.productId : null}
        pending={picks}
        onPending={form.setPicks}
      />
    </>
  );
}
