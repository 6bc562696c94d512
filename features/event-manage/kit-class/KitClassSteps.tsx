import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { wholeRupees } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { HeldPriceNote } from '@/features/selling/HeldPriceNote';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { ChooseOne } from '@/kit/choices/ChooseOne';
import { Option } from '@/kit/choices/Option';
import { fieldLabel } from '@/kit/dates/fieldDate';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormCell } from '@/kit/fields/FormCell';
import { FormPair } from '@/kit/fields/FormPair';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Press } from '@/kit/press/Press';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { nicheExample } from '@/shell/niche/useNicheExample';

import { ErrorLine } from '../fields/ErrorLine';
import { OptionalTextRow } from '../fields/OptionalTextRow';
import { paiseOf } from '../fields/typedNumbers';
import { AboutRow, CoverSection, KindRow, SeatsRow, WhenRows } from '../form/commonRows';
import type { EventValues } from '../form/eventValues';
import { Section } from '@/kit/forms/Sections';
import type { FormPart } from '../form/useEventForm';
import { JoinRows } from '../form/WhatAndWhen';
import { kitClassKind, kitTickets } from './asEvent';
import { KitNoteRow, KitRow, ShipByRow } from './kitRows';
import { useKitProducts } from './useKitProducts';

export function KitClassSteps({ form }: FormPart) {
  if (form.step === 1) return <ClassAndPrices form={form} />;
  return form.step === 2 ? <NameAndKit form={form} /> : <Preview form={form} />;
}

const priceText = (price: string) => (paiseOf(price) > 0 ? wholeRupees(paiseOf(price)) : '');

/** "Sat 7 Mar" and "5:00 pm – 7:00 pm". */
function whenTexts({ starts, ends }: EventValues) {
  const range = (labels: (string | null)[]) => [...new Set(labels)].filter(Boolean).join(' – ');
  return {
    dates: range([starts, ends].map((field) => fieldLabel(field, 'date'))),
    time: range([starts, ends].map((field) => fieldLabel(field.slice(11), 'time'))),
  };
}

function ClassAndPrices({ form }: FormPart) {
  const { eventForm } = useStrings();
  const words = eventForm.kitClass;
  const price = (field: 'withKitPrice' | 'classOnlyPrice', placeholder: string) => (
    <FormCell label={words[field]}>
      <MoneyInput
        aria-label={words[field]}
        placeholder={placeholder}
        maxLength={12}
        value={form.values[field]}
        onChangeText={form.set(field)}
      />
    </FormCell>
  );
  return (
    <>
      <Section name="basics">
        <FormCard>
          <KindRow form={form} />
          <AboutRow form={form} />
          <KitNoteRow form={form} />
          <OptionalTextRow
            label={eventForm.place}
            placeholder={eventForm.placePh}
            value={form.values.location}
            onChange={form.set('location')}
          />
          {kitClassKind(form.values) === 'online' ? <JoinRows form={form} /> : null}
        </FormCard>
      </Section>
      <CoverSection form={form} />
      <Section name="tiers">
        <FormCard footer={words.pricesHelp}>
          <FormPair>
            {price('withKitPrice', '1499')}
            {price('classOnlyPrice', '999')}
          </FormPair>
        </FormCard>
        <ErrorLine text={form.errorOf('tiers')} />
        <HeldPriceNote communityId={form.communityId} status={form.event?.status} />
      </Section>
    </>
  );
}

function NameAndKit({ form }: FormPart) {
  const { c } = useTheme();
  const strings = useStrings();
  const words = strings.eventForm.kitClass;
  const { values } = form;
  const [datesOpen, setDatesOpen] = useState(false);
  const { dates, time } = whenTexts(values);
  const openDates = () => setDatesOpen(true);
  const closeDates = () => setDatesOpen(false);
  return (
    <>
      <Section name="basics">
        <FormCard>
          <FormRow label={words.className} error={form.errorOf('title')}>
            <FieldInput
              aria-label={words.className}
              placeholder={nicheExample(strings.nicheExamples, form.niche, 'eventName')}
              maxLength={120}
              value={values.title}
              onChangeText={form.set('title')}
              onBlur={() => form.touch('title')}
            />
          </FormRow>
          <Press
            role="button"
            feel="row"
            aria-label={[words.datesSheet, dates, time].filter(Boolean).join(', ')}
            onPress={openDates}
            style={styles.when}
          >
            <View style={styles.column}>
              <FormCell label={words.dates} value={dates || null} placeholder={words.pickDates} />
            </View>
            <View style={styles.column}>
              <FormCell label={words.time} value={time || null} placeholder={words.pickTime} />
            </View>
          </Press>
          <KitRow form={form} />
          <FormRow
            label={words.shipBy}
            value={fieldLabel(values.shipBy, 'date')}
            placeholder={words.pickDates}
            hint={words.shipByHelp}
            chevron={false}
            onPress={openDates}
          />
          <Section name="seats">
            <SeatsRow form={form} />
          </Section>
        </FormCard>
        <ErrorLine text={form.errorOf('starts') ?? form.errorOf('ends')} />
      </Section>
      <SectionLabel text={words.tickets} />
      <ChooseOne>
        {kitTickets(values, strings).map(({ key, name, price, kit }) => (
          <Option
            key={key}
            title={name}
            meta={kit ? words.withKitMeta : words.classOnlyMeta}
            on={kit === values.withKit}
            onPress={() => form.change({ withKit: kit })}
            right={(on) => (
              <Text style={[typeStyle('value'), { color: on ? '#FFFFFF' : c.ink }]}>{priceText(price)}</Text>
            )}
          />
        ))}
      </ChooseOne>
      <Sheet
        open={datesOpen}
        onClose={closeDates}
        title={words.datesSheet}
        footer={<Button title={strings.common.done} onPress={closeDates} />}
      >
        <FormCard>
          <WhenRows form={form} />
          <ShipByRow form={form} />
        </FormCard>
      </Sheet>
    </>
  );
}

function Preview({ form }: FormPart) {
  const strings = useStrings();
  const words = strings.eventForm.kitClass;
  const { values } = form;
  const { picked } = useKitProducts(form.communityId, values.kitProductId);
  const { dates, time } = whenTexts(values);
  const tickets = kitTickets(values, strings).map(({ name, price }) => `${name} ${priceText(price)}`.trim());
  return (
    <>
      <FormCard>
        <FormRow label={words.className} value={values.title.trim()} placeholder="–" />
        <FormRow label={words.dates} value={[dates, time].filter(Boolean).join(' · ')} placeholder="–" />
        {picked ? <FormRow label={words.kit} value={picked.name} /> : null}
        {values.shipBy ? <FormRow label={words.shipBy} value={fieldLabel(values.shipBy, 'date')} /> : null}
        <FormRow label={words.seats} value={values.seats} placeholder="–" />
        <FormRow label={words.tickets} value={tickets.join(' · ')} />
      </FormCard>
      <Note kitIcon="info" text={words.previewNote} />
    </>
  );
}

const styles = StyleSheet.create({
  when: { flexDirection: 'row', gap: 12, margin: -8, padding: 8, borderRadius: 14 },
  column: { flexGrow: 1, flexShrink: 1, minWidth: 0 },
});
