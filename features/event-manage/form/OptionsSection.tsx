import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { pickMoment } from '@/kit/dates/pickMoment';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { MoreOptions } from '@/kit/forms/MoreOptions';
import { PickChips } from '@/kit/forms/PickChips';
import { SwitchRow } from '@/kit/forms/SwitchRow';

import { ClearableDateRow } from '../fields/ClearableDateRow';
import { wholeOf } from '../fields/typedNumbers';
import { Section } from '@/kit/forms/Sections';
import type { FormPart } from './useEventForm';

const MOST_PARTS = 12;
const CLOSE_HOURS = [0, 1, 24];

export function OptionsSection({ form }: FormPart) {
  const { events, forms, eventForm: words } = useStrings();
  const { values, set, shown, timesMoreOpened } = form;
  const inParts = values.deposit && !values.free;
  return (
    <Section name="options">
      <FormCard>
        {values.free ? null : (
          <SwitchRow
            title={forms.event.payPart}
            meta={forms.event.payPartLine}
            on={values.deposit}
            onChange={(deposit) => {
              form.change({ deposit });
              if (deposit) form.openMore();
            }}
          />
        )}
        {inParts ? (
          <FormRow
            label={words.depositAmount}
            hint={words.depositHint(wholeOf(values.refundDays))}
            error={form.errorOf('deposit')}
          >
            <MoneyInput
              aria-label={words.depositAmount}
              maxLength={12}
              value={values.depositAmount}
              onChangeText={set('depositAmount')}
              onBlur={() => form.touch('deposit')}
            />
          </FormRow>
        ) : null}
        {shown.has('questions') ? <QuestionRows form={form} /> : null}
        {form.stored || values.kind === 'online' ? null : (
          <SwitchRow
            title={words.chat}
            meta={words.chatLine}
            on={values.attendeeGroup}
            onChange={set('attendeeGroup')}
          />
        )}
        <MoreOptions
          key={timesMoreOpened}
          initiallyOpen={timesMoreOpened > 0}
          title={forms.moreOptions}
          summary={forms.event.moreLine}
        >
          {inParts ? <PartDates form={form} /> : null}
          <SwitchRow
            title={events.manage.waitlist}
            meta={forms.event.waitlistLine}
            on={values.waitlist}
            onChange={set('waitlist')}
          />
          <DaysRow form={form} field="refundDays" />
          {shown.has('recording') ? (
            <>
              <DaysRow form={form} field="recordingDays" />
              <ClearableDateRow
                mode="date"
                label={words.recordingBy}
                value={values.recordingBy}
                opensAt={values.ends.slice(0, 10)}
                onChange={set('recordingBy')}
              />
            </>
          ) : null}
        </MoreOptions>
      </FormCard>
    </Section>
  );
}

function QuestionRows({ form }: FormPart) {
  const words = useStrings().eventForm;
  const hours = form.values.questionsCloseHours;
  const setHours = form.set('questionsCloseHours');
  return (
    <>
      <SwitchRow
        title={words.questions}
        meta={words.questionsHint}
        on={hours !== null}
        onChange={(on) => setHours(on ? 0 : null)}
      />
      {hours === null ? null : (
        <FormRow label={words.questionsUntil}>
          <PickChips
            options={CLOSE_HOURS.map((each) => ({ key: String(each), label: words.hoursBefore(each) }))}
            value={String(hours)}
            onChange={(key) => setHours(Number(key))}
          />
        </FormRow>
      )}
    </>
  );
}

function DaysRow({ form, field }: FormPart & { field: 'refundDays' | 'recordingDays' }) {
  const { label, hint } = useStrings().eventForm[field];
  return (
    <FormRow label={label} hint={hint} optional={field === 'recordingDays'}>
      <FieldInput
        aria-label={label}
        keyboardType="number-pad"
        maxLength={3}
        value={form.values[field]}
        onChangeText={form.set(field)}
      />
    </FormRow>
  );
}

/** A part is due by the end of its day. */
function PartDates({ form }: FormPart) {
  const words = useStrings().eventForm;
  const { instalments } = form.values;
  const replace = (old: string | null, day: string | null) => {
    const others = instalments.filter((due) => due !== old && !(day && due.startsWith(day)));
    form.change({ instalments: (day ? [...others, `${day} 23:59`] : others).toSorted() });
  };
  return (
    <>
      {instalments.map((due, at) => (
        <ClearableDateRow
          key={due}
          mode="date"
          label={words.partDue(at + 2)}
          value={due.slice(0, 10)}
          onChange={(day) => replace(due, day)}
        />
      ))}
      {instalments.length < MOST_PARTS ? (
        <FormRow label={words.partDates} hint={words.partDatesHint} error={form.errorOf('instalments')}>
          <View style={{ flexDirection: 'row' }}>
            <Button
              variant="mini"
              kitIcon="plus"
              title={words.addDate}
              onPress={async () => replace(null, await pickMoment('', 'date', new Date()))}
            />
          </View>
        </FormRow>
      ) : null}
    </>
  );
}
