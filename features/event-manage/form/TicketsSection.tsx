import { useState } from 'react';

import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { useYouKeep } from '@/features/payments/owner/useYouKeep';
import { HeldPriceNote } from '@/features/selling/HeldPriceNote';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Segmented } from '@/kit/choices/Segmented';
import { fieldLabel } from '@/kit/dates/fieldDate';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { Row } from '@/kit/rows/Row';
import { Sheet } from '@/kit/sheet/Sheet';
import type { TileTone } from '@/kit/theme/tileTones';
import { byCode } from '@/strings/byCode';

import { ErrorLine } from '../fields/ErrorLine';
import { hasNumber, paiseOf, wholeOf } from '../fields/typedNumbers';
import { blankTier, type TierDraft } from '../tiers/tierDrafts';
import { TiersFields } from '../tiers/TiersFields';
import { soldOf } from './eventProblems';
import { Section } from '@/kit/forms/Sections';
import type { FormPart } from './useEventForm';

const TONES: TileTone[] = ['blue', 'violet', 'orange', 'teal', 'pink'];

export function TicketsSection({ form }: FormPart) {
  const { eventForm, events, forms, common } = useStrings();
  const words = events.tiers;
  const { free, tiers } = form.values;
  const [open, setOpen] = useState(false);
  const labels = byCode(eventForm.tierWords, form.niche ?? '');
  const [only] = tiers.length === 1 && !free ? tiers : [];
  const error = form.errorOf('tiers');
  // Whoever shares out costs has to ask for a little more than each share.
  const kept = useYouKeep(form.communityId, only ? paiseOf(only.price) : null, 'ticket');

  function choose(key: 'free' | 'paid') {
    if ((key === 'free') === free) return;
    const tier = free ? blankTier(labels?.defaultName ?? words.defaultName) : blankTier(words.freeName, '0');
    form.change({ free: !free, tiers: [tier] });
  }

  function edit(next: TierDraft[]) {
    form.change({ tiers: next });
    form.touch('tiers');
  }

  return (
    <Section name="tiers">
      <FormCard>
        {soldOf(tiers) > 0 ? (
          <FormRow label={words.ticketsLabel} value={free ? words.free : words.paid} hint={words.locked} />
        ) : (
          <FormRow label={words.ticketsLabel} hint={free ? words.freeHint : forms.event.paidLine}>
            <Segmented
              kind="value"
              label={words.ticketsLabel}
              options={(['free', 'paid'] as const).map((key) => ({ key, label: words[key] }))}
              value={free ? 'free' : 'paid'}
              onChange={choose}
            />
          </FormRow>
        )}
        {only ? (
          <FormRow label={words.price} hint={kept}>
            <MoneyInput
              aria-label={words.price}
              maxLength={12}
              value={only.price}
              onChangeText={(price) => edit([{ ...only, price }])}
            />
          </FormRow>
        ) : null}
      </FormCard>
      {free ? null : (
        <>
          <Card kind="list" divided>
            {tiers.map(({ key, name, price, seats, end, description }, at) => (
              <Row
                key={key}
                wrap
                leading={<KitTile icon="ticket" tone={TONES[at % TONES.length]} />}
                title={words.tierTitle(
                  name.trim() || words.tierN(at + 1),
                  hasNumber(price) ? rupees(paiseOf(price)) : '',
                )}
                meta={words.tierMeta(wholeOf(seats), fieldLabel(end, 'datetime') ?? '', description.trim())}
                right={<Button variant="mini" title={words.tierEdit} onPress={() => setOpen(true)} />}
              />
            ))}
          </Card>
          <HeldPriceNote communityId={form.communityId} status={form.event?.status} />
        </>
      )}
      <ErrorLine text={error} />
      <Sheet
        tall
        open={open}
        onClose={() => setOpen(false)}
        title={words.ticketsLabel}
        footer={<Button title={common.done} onPress={() => setOpen(false)} />}
      >
        <TiersFields
          tiers={tiers}
          stored={form.event?.tiers}
          starts={form.values.starts}
          onChange={edit}
          error={error}
          labels={labels}
          freePass={
            form.shown.has('studentPass')
              ? { label: words.freePassStudents, name: words.freePassName }
              : undefined
          }
        />
      </Sheet>
    </Section>
  );
}
