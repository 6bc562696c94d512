/*
 * Draws the part of the event form that asks what is held and when: kind, title, times, place or
 * way to join, cover, description and the extras of a kind. Nothing is stored here: rows read
 * form.values and write through form.set, while the rows for kind and times may change several
 * fields at once. Which rows stand there follows from values.kind, values.delivery and the set
 * form.shown. Hiding a row doesn't clear what was typed in it; eventBody leaves out what a kind
 * may not send.
 */
import { useStrings } from '@/core/locale/useStrings';
import { DetailsField } from '@/features/studio/details/DetailsField';
import { WriteWithAiNote } from '@/features/studio/details/WriteWithAi';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { PickChips } from '@/kit/forms/PickChips';
import { SwitchRow } from '@/kit/forms/SwitchRow';
import { nicheExample } from '@/shell/niche/useNicheExample';

import { OptionalTextRow } from '../fields/OptionalTextRow';
import { AboutRow, CoverSection, KindRow, WhenRows } from './commonRows';
import { Section } from '@/kit/forms/Sections';
import type { FormPart } from './useEventForm';

/**
 * The chips stand in this order, and each key also finds its label and its hint in the strings.
 */
const DELIVERIES = ['link', 'live', 'phone'] as const;

export function WhatAndWhen({ form }: FormPart) {
  const { eventForm: words, nicheExamples } = useStrings();
  const { values, set, niche } = form;
  return (
    <>
      <Section name="basics">
        <FormCard>
          <KindRow form={form} />
          <FormRow label={words.name} error={form.errorOf('title')}>
            <FieldInput
              aria-label={words.name}
              placeholder={nicheExample(nicheExamples, niche, 'eventName')}
              maxLength={120}
              value={values.title}
              onChangeText={set('title')}
              onBlur={() => form.touch('title')}
            />
          </FormRow>
          <WhenRows form={form} />
          {values.kind === 'online' ? (
            <JoinRows form={form} />
          ) : (
            <OptionalTextRow
              label={words.place}
              placeholder={words.placePh}
              value={values.location}
              onChange={set('location')}
            />
          )}
        </FormCard>
      </Section>
      <CoverSection form={form} />
      <FormCard>
        <AboutRow form={form} />
        <KindDetails form={form} />
        <DetailsField
          communityId={form.communityId}
          kind="event"
          title={values.title}
          facts={values.description}
          value={values.details}
          onChange={set('details')}
        />
      </FormCard>
      <WriteWithAiNote />
    </>
  );
}

/**
 * Draws how guests of an online event get in. The link field is there for 'link' alone; choosing
 * 'live' or 'phone' hides it but leaves values.meeting as it was typed, and eventBody then sends a
 * null meetingUrl.
 */
export function JoinRows({ form }: FormPart) {
  const { eventForm: words, forms } = useStrings();
  const { values, set } = form;
  return (
    <>
      <FormRow label={forms.event.howJoin} hint={words.deliveryHint[values.delivery]}>
        <PickChips
          equal
          options={DELIVERIES.map((key) => ({ key, label: words.delivery[key] }))}
          value={values.delivery}
          onChange={set('delivery')}
        />
      </FormRow>
      {values.delivery === 'link' ? (
        <FormRow label={words.meeting} error={form.errorOf('meeting')}>
          <FieldInput
            aria-label={words.meeting}
            placeholder={forms.meetingHelp}
            keyboardType="url"
            autoCapitalize="none"
            autoCorrect={false}
            maxLength={500}
            value={values.meeting}
            onChangeText={set('meeting')}
            onBlur={() => form.touch('meeting')}
          />
        </FormRow>
      ) : null}
    </>
  );
}

function KindDetails({ form: { values, set, shown } }: FormPart) {
  const words = useStrings().eventForm;
  // A trip is asked what is included and what is not, and other kinds are asked what guests need.
  // This is why eventBody sends empty needs for a new trip: its form has no row for them.
  const isTrip = values.kind === 'trip';
  const line = (field: 'pickup' | 'fitness' | 'carry') => (
    <OptionalTextRow label={words[field]} value={values[field]} onChange={set(field)} />
  );
  // These fields hold one entry on each line, and linesOf makes the list at the save: ' Bus ', an
  // empty line and 'Meals' become two entries, 'Bus' and 'Meals'.
  const list = (field: 'plan' | 'included' | 'notIncluded' | 'needs', hint: string) => (
    <OptionalTextRow multiline label={words[field]} hint={hint} value={values[field]} onChange={set(field)} />
  );
  return (
    <>
      {shown.has('tripPlan') ? list('plan', words.lineEachDay) : null}
      {list(isTrip ? 'included' : 'needs', words.lineEach)}
      {isTrip ? list('notIncluded', words.lineEach) : null}
      {isTrip ? line('pickup') : null}
      {isTrip && shown.has('fitnessLevel') ? line('fitness') : null}
      {isTrip ? line('carry') : null}
      {shown.has('parentStays') ? (
        <SwitchRow title={words.parentStays} on={values.parentMustStay} onChange={set('parentMustStay')} />
      ) : null}
    </>
  );
}
