/*
 * Draws the settings for how a course is paced: when its lessons open, how many are planned, and a
 * weekly live call. It holds no state of its own. Each control passes a change of one field to the
 * caller's setter and shows what comes back in the form. The saved opening rule is passed
 * separately, because the form holds a rule only after someone has picked one.
 */
import type { DripRule } from '@/contract/courses';
import { inIndia } from '@/core/format/inIndia';
import { useStrings } from '@/core/locale/useStrings';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { LinkInput } from '@/kit/fields/LinkInput';
import { DateBox } from '@/kit/forms/DateBox';
import { Pills } from '@/kit/forms/Pills';
import { SwitchRow } from '@/kit/forms/SwitchRow';

import { dripMeaning, dripPickOf, dripRuleOf } from '../editor/dripPick';
import { DripPicker } from '../editor/DripPicker';
import { NumberRow } from '../editor/NumberRow';
import type { Fields } from './courseFields';

/**
 * Just the fields this card reads or writes, so the type checker keeps it away from the rest of
 * the form.
 */
type Pace = Fields<'drip' | 'weekly' | 'planned' | 'call' | 'callDay' | 'callTime' | 'callUrl'>;

/** When lessons open, and when the students meet. */
export function PaceCard({ form, set, savedDrip }: Pace & { savedDrip: DripRule | null }) {
  const strings = useStrings();
  const { courseForm: words, coursePage, forms } = strings;
  // An untouched form shows the saved rule, or immediate opening when none is saved. This value is
  // for display only: the form's own stays null, and settingsBody then leaves the rule out of what
  // is sent.
  const pick = form.drip ?? dripPickOf(savedDrip ?? { rule: 'immediate' });
  // A weekday's key is its position in the list as text, so the first is "0", the same form in
  // which settingsFormOf fills in a missing day. Reordering the weekday names would shift the
  // meaning of saved days. Turning the call off hides its day, time and link but keeps them in the
  // form for when it is turned on again.
  return (
    <FormCard title={words.pace}>
      <DripPicker
        value={pick}
        onChange={(drip) => set({ drip })}
        meaning={dripMeaning(dripRuleOf(pick), null, strings)}
      />
      <SwitchRow
        title={words.weekly}
        meta={words.weeklyLine}
        on={form.weekly}
        onChange={(weekly) => set({ weekly })}
      />
      <NumberRow
        optional
        label={words.planned}
        value={form.planned}
        onChange={(planned) => set({ planned })}
      />
      <SwitchRow title={words.call} on={form.call} onChange={(call) => set({ call })} />
      {form.call ? (
        <>
          <FormRow label={words.callDay}>
            <Pills
              options={coursePage.weekdays.map((label, place) => ({ key: String(place), label }))}
              value={form.callDay}
              onChange={(callDay) => set({ callDay })}
            />
          </FormRow>
          <FormRow label={inIndia(words.callTime, strings)}>
            <DateBox
              mode="time"
              label={inIndia(words.callTime, strings)}
              value={form.callTime}
              onChange={(callTime) => set({ callTime })}
            />
          </FormRow>
          <FormRow optional label={words.callUrl}>
            <LinkInput
              label={words.callUrl}
              placeholder={forms.meetingHelp}
              value={form.callUrl}
              onChangeText={(callUrl) => set({ callUrl })}
            />
          </FormRow>
        </>
      ) : null}
    </FormCard>
  );
}
