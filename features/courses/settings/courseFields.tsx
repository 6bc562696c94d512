/*
 * Provides the form rows for a course's texts, price, plans, access period and protection. They
 * are controlled: values come from the form, and each edit goes back as a partial change that the
 * owner of the form merges in. Checking and converting happen elsewhere, so the rows may show
 * half-typed numbers and amounts as they are. The price row alone reads from the server, to tell
 * an owner what is left after the fee.
 */
import { toggled } from '@/core/format/toggled';
import { useQuery } from '@tanstack/react-query';

import { feeBpsFor, rupeesDown, takeHomePaise } from '@/core/format/fees';
import { typedPaise } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { planQuery } from '@/core/queries/me';
import { useIsOwner } from '@/features/payments/owner/useIsOwner';
import { DetailsField } from '@/features/studio/details/DetailsField';
import { WriteWithAi } from '@/features/studio/details/WriteWithAi';
import type { ChoiceOption } from '@/kit/choices/ChoiceOption';
import { Segmented } from '@/kit/choices/Segmented';
import { Stepper } from '@/kit/choices/Stepper';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { DateBox } from '@/kit/forms/DateBox';
import { LanguageChips } from '@/kit/forms/LanguageChips';
import { MoreOptions } from '@/kit/forms/MoreOptions';
import { Pills } from '@/kit/forms/Pills';
import { SwitchRow } from '@/kit/forms/SwitchRow';

import { NumberRow } from '../editor/NumberRow';
import type { CourseSettingsForm } from './settingsForm';

// The rows that a new course and the settings have in common.

export interface Fields<Name extends keyof CourseSettingsForm> {
  /**
   * A row sees only the fields it names, while a caller may still pass the whole form and its
   * general setter.
   */
  form: Pick<CourseSettingsForm, Name>;
  set: (change: Partial<Pick<CourseSettingsForm, Name>>) => void;
}

export function TextRows({
  communityId,
  form,
  set,
}: Fields<'title' | 'description' | 'details'> & { communityId: string }) {
  const words = useStrings().courseForm;
  // Typing and the writing helper share this setter, so a text taken from the helper replaces the
  // description just as typing would.
  const describe = (description: string) => set({ description });
  return (
    <>
      <FormRow label={words.name}>
        <FieldInput
          maxLength={120}
          placeholder={words.nameExample}
          value={form.title}
          onChangeText={(title) => set({ title })}
        />
      </FormRow>
      <FormRow
        optional
        label={words.description}
        labelAction={
          <WriteWithAi
            communityId={communityId}
            kind="course"
            name={form.title}
            text={form.description}
            onUse={describe}
          />
        }
      >
        <FieldInput multiline grow maxLength={2000} value={form.description} onChangeText={describe} />
      </FormRow>
      <DetailsField
        communityId={communityId}
        kind="course"
        title={form.title}
        facts={form.description}
        value={form.details}
        onChange={(details) => set({ details })}
      />
    </>
  );
}

interface PriceRowProps {
  communityId: string;
  /** In rupees. */
  value: string;
  /**
   * Passes on the text as typed; conversion to paise is left to the readers of the form.
   */
  onChange: (rupees: string) => void;
  /** The price waits on this phone until the creator is verified. */
  isHeld: boolean;
}

export function PriceRow({ communityId, value, onChange, isHeld }: PriceRowProps) {
  const { courseForm, forms } = useStrings();
  // The fee follows the creator's plan, which the team cannot read.
  const runsIt = useIsOwner(communityId);
  // The plan is fetched for an owner only. For others the query stays idle and its data may be
  // undefined.
  const feeBps = feeBpsFor(useQuery({ ...planQuery(), enabled: runsIt }).data, 'course');
  // An amount that cannot be read counts as 0, so no take-home line appears for it.
  const pricePaise = typedPaise(value) ?? 0;
  // Ends as false unless the viewer is the owner, the price is above zero and the fee is known.
  // Ownership is checked again because a query that is switched off can still return cached data.
  // For a held price the waiting message takes this hint's place.
  const kept = runsIt && pricePaise > 0 && feeBps !== null && rupeesDown(takeHomePaise(pricePaise, feeBps));
  return (
    <FormRow
      label={courseForm.price}
      hint={isHeld ? forms.verifySheet.keptForDraft : kept && courseForm.youKeep(kept)}
    >
      <MoneyInput value={value} onChangeText={onChange} />
    </FormRow>
  );
}

interface PicksRowProps {
  label: string;
  hint?: string;
  options: ChoiceOption[];
  value: string[];
  /**
   * Gets the full new list, not the key that was tapped.
   */
  onChange: (keys: string[]) => void;
}

/**
 * The pills report one tapped key, and toggled turns it into the next list: with A and B picked,
 * tapping B leaves A, and tapping C gives all three.
 */
export const PicksRow = ({ label, hint, options, value, onChange }: PicksRowProps) => (
  <FormRow label={label} hint={hint}>
    <Pills multi options={options} value={value} onChange={(key) => onChange(toggled(value, key))} />
  </FormRow>
);

/**
 * The order here is the order on the screen. The constant type keeps each key a literal, as the
 * labels and the form's span field need.
 */
const SPANS = ['forever', 'days', 'date'] as const;

interface SpanRowsProps extends Fields<'span' | 'days' | 'date'> {
  /** How many have the course already. */
  students?: number;
}

export function SpanRows({ form, set, students = 0 }: SpanRowsProps) {
  const words = useStrings().courseForm;
  const options = SPANS.map((key) => ({ key, label: words.spans[key] }));
  // Only the field of the chosen period is shown, but both keep their values: 30 typed under days
  // is still there after a visit to another choice. The warning stands beside the date alone,
  // since one last day applies to present students as well.
  return (
    <>
      <FormRow label={words.span}>
        <Segmented
          kind="value"
          label={words.span}
          options={options}
          value={form.span}
          onChange={(span) => set({ span })}
        />
      </FormRow>
      {form.span === 'days' ? (
        <NumberRow label={words.days} placeholder="90" value={form.days} onChange={(days) => set({ days })} />
      ) : null}
      {form.span === 'date' ? (
        <FormRow label={words.lastDay} hint={students > 0 && words.endsForAll(students)}>
          <DateBox label={words.lastDay} value={form.date} onChange={(date) => set({ date })} />
        </FormRow>
      ) : null}
    </>
  );
}

/**
 * The stepper is what holds the device count between 1 and 5: settingsBody sends the number as it
 * stands, without limiting it again.
 */
export function ProtectionRows({ form, set }: Fields<'devices' | 'watermark' | 'pdf' | 'languages'>) {
  const words = useStrings().courseForm;
  return (
    <MoreOptions title={words.rules} summary={words.rulesLine}>
      <FormRow
        label={words.devices}
        value={words.devicesLine}
        trailing={
          <Stepper
            label={words.devices}
            min={1}
            max={5}
            value={form.devices}
            onChange={(devices) => set({ devices })}
          />
        }
      />
      <SwitchRow
        title={words.watermark}
        meta={words.watermarkLine}
        on={form.watermark}
        onChange={(watermark) => set({ watermark })}
      />
      <SwitchRow title={words.pdf} meta={words.pdfLine} on={form.pdf} onChange={(pdf) => set({ pdf })} />
      <LanguageChips value={form.languages} onChange={(languages) => set({ languages })} />
    </MoreOptions>
  );
}
