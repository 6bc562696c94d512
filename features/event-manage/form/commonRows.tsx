/*
 * Holds the rows that more than one form of an event draws: kind, start and end, seats,
 * description and cover. Each takes the shared form object, reads its values and errors, and
 * writes back through set or change. A new kind or a new start goes through the helpers of
 * eventValues, which work out from the values before the change what else must follow. Those
 * changes therefore go in with one call to form.change, so that no helper sees a start that has
 * moved already.
 */
import { useState } from 'react';

import { inIndia } from '@/core/format/inIndia';
import { useStrings } from '@/core/locale/useStrings';
import { WriteWithAi } from '@/features/studio/details/WriteWithAi';
import { fieldToDate } from '@/kit/dates/fieldDate';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormRow } from '@/kit/fields/FormRow';
import { PickBox } from '@/kit/fields/PickBox';
import { DateBox } from '@/kit/forms/DateBox';
import { Sheet } from '@/kit/sheet/Sheet';
import { SheetList } from '@/kit/sheet/SheetList';
import { eventKindsFor, isRetreat } from '@/shell/niche/nicheDefaults';

import { CoverField } from '../fields/CoverField';
import { ErrorLine } from '../fields/ErrorLine';
import { OptionalTextRow } from '../fields/OptionalTextRow';
import { staysUnlimited } from './eventBody';
import { seatsHint } from './eventProblems';
import { daysMovedTo, type FormKind, madeInto, movedTo, salesMovedTo, storedKind } from './eventValues';
import { Section } from '@/kit/forms/Sections';
import type { FormPart } from './useEventForm';

// What the usual steps and those of a kit class both ask.

/** The platform takes no other kind once an event is out. */
export function KindRow({ form }: FormPart) {
  const { eventForm: words, forms } = useStrings();
  const { niche, values } = form;
  const [open, setOpen] = useState(false);
  // Worked out once, when the row first appears, from the kind that the form has then. Picking
  // another kind later doesn't alter the list under the host's finger.
  const [kinds] = useState((): FormKind[] => [
    ...eventKindsFor(niche, storedKind(values.kind)),
    // It has steps of its own.
    ...(form.event ? [] : (['kit_class'] as const)),
  ]);
  // A retreat is a matter of words alone: the label and hint change with the niche, while the key
  // that is picked and saved stays the kind itself.
  const wordOf = (kind: FormKind) => (isRetreat(niche, kind) ? 'retreat' : kind);
  // This return has to stay below the useState calls: an event can go from draft to published
  // while its form is open, and React needs the same hooks on every render.
  if (form.stored && form.stored.status !== 'draft')
    return <FormRow label={words.kind} value={words.kinds[wordOf(values.kind)]} />;
  const items = kinds.map((kind) => ({
    key: kind,
    label: words.kinds[wordOf(kind)],
    meta: forms.optionMeta.eventKinds[wordOf(kind)],
    picked: kind === values.kind,
    onPress() {
      setOpen(false);
      // madeInto gives more than the new kind. A meetup from 18:00 to 20:00 that becomes a trip
      // loses its end, and its refund days go from 1 to 7 unless the host had set them otherwise.
      form.change(madeInto(kind, values));
    },
  }));
  return (
    <>
      <FormRow label={words.kind} hint={forms.optionMeta.eventKinds[wordOf(values.kind)]}>
        <PickBox label={words.kind} value={words.kinds[wordOf(values.kind)]} onPress={() => setOpen(true)} />
      </FormRow>
      <Sheet open={open} onClose={() => setOpen(false)} title={words.kind}>
        <SheetList items={items} />
      </Sheet>
    </>
  );
}

/**
 * Asks for start and end in Indian time. A new start takes the end, the days for recording, kits
 * and instalments, and the last ticket sale along; all three helpers need the old start in values
 * to know how far. From 7 to 27 January, a last sale that ended on the 6th ends on the 26th.
 */
export function WhenRows({ form }: FormPart) {
  const strings = useStrings();
  const { eventForm: words } = strings;
  const [starts, ends] = [inIndia(words.starts, strings), inIndia(words.ends, strings)];
  const { values } = form;
  // Kept in state so that the earliest day stays the same between renders. It binds new events
  // alone, as a stored one may have begun already.
  const [today] = useState(() => new Date());
  return (
    <>
      <FormRow label={starts} error={form.errorOf('starts')}>
        <DateBox
          mode="datetime"
          label={starts}
          minimumDate={form.event ? undefined : today}
          value={values.starts}
          onChange={(start) =>
            form.change({
              ...movedTo(start, values),
              ...daysMovedTo(start, values),
              tiers: salesMovedTo(start, values),
            })
          }
        />
      </FormRow>
      <FormRow label={ends} error={form.errorOf('ends')}>
        <DateBox
          mode="datetime"
          label={ends}
          minimumDate={fieldToDate(values.starts.slice(0, 10), 'date') ?? undefined}
          value={values.ends}
          opensAt={values.starts}
          onChange={(end) => {
            form.change({ ends: end });
            // A typed field is touched when it loses focus; the date box gets no such handler
            // here, so the pick itself counts, after the new end has gone in.
            form.touch('ends');
          }}
        />
      </FormRow>
    </>
  );
}

/**
 * The placeholder asks staysUnlimited with the seats emptied, since that function is false for any
 * typed number. So a live online session reads as having no cap, and a new meetup shows an example
 * number instead.
 */
export function SeatsRow({ form }: FormPart) {
  const strings = useStrings();
  const { eventForm: words, events } = strings;
  return (
    <FormRow
      label={words.kitClass.seats}
      hint={seatsHint(form.values, strings)}
      error={form.errorOf('seats')}
    >
      <FieldInput
        aria-label={words.kitClass.totalSeats}
        placeholder={
          staysUnlimited({ ...form.values, seats: '' }, form.event)
            ? events.tiers.noCap
            : events.manage.seatsExample
        }
        keyboardType="number-pad"
        maxLength={5}
        value={form.values.seats}
        onChangeText={form.set('seats')}
        onBlur={() => form.touch('seats')}
      />
    </FormRow>
  );
}

/**
 * A text from WriteWithAi and a text typed by hand go through the same setter, so description is
 * the one place where either ends up.
 */
export function AboutRow({ form: { communityId, values, set } }: FormPart) {
  const { eventAbout } = useStrings().aiWriters;
  return (
    <OptionalTextRow
      multiline
      label={eventAbout}
      labelAction={
        <WriteWithAi
          communityId={communityId}
          kind="event"
          name={values.title}
          text={values.description}
          onUse={set('description')}
        />
      }
      value={values.description}
      onChange={set('description')}
    />
  );
}

/**
 * The cover has no row label to carry its error, so a line of its own shows it. eventProblems
 * gives one while a picture is still uploading.
 */
export const CoverSection = ({ form }: FormPart) => (
  <Section name="cover">
    <CoverField value={form.values.cover} onChange={form.set('cover')} onBusy={form.setUploading} />
    <ErrorLine text={form.errorOf('cover')} />
  </Section>
);
