/*
 * Shows a working form built from the shared pieces, with drafts that can be saved, opened and
 * removed. One form object holds the four texts; the fields, the AI writers and an opened draft
 * all write to it through setForm. Saving goes through keep, which both the button and the leave
 * guard use, so a failure is reported the same way from either. Publishing only finishes the draft
 * and leaves the page.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';

import { feeBpsFor, rupeesDown, takeHomePaise } from '@/core/format/fees';
import { toPaise } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { planQuery } from '@/core/queries/me';
import { useSellBlockedReason } from '@/features/selling/sellGate';
import { DetailsField } from '@/features/studio/details/DetailsField';
import { WriteWithAi, WriteWithAiNote } from '@/features/studio/details/WriteWithAi';
import { type ComposeDraft, useComposeDrafts } from '@/features/studio/formDrafts';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure, showDraftSaved } from '@/features/studio/saveNotes';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Note } from '@/kit/cards/Note';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { DraftsList } from '@/kit/forms/DraftsList';
import { useSampleWords } from '@/kit/gallery/sampleWords';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { RichDetails } from '@/kit/richText/RichDetails';
import { goBack } from '@/shell/goBack';

/**
 * Serves as the first state and as the source of the field names that set accepts. Updates spread
 * into a new object, so this one stays empty.
 */
const EMPTY = { name: '', price: '', about: '', details: '' };
/**
 * Draft payload values have no known type, so anything that is not a string becomes an empty
 * field.
 */
const textOf = (value: unknown) => (typeof value === 'string' ? value : '');

/** A form made of the pieces that the creator's forms share. It keeps drafts, and sends nothing. */
export function FormsGallery({ communityId }: { communityId: string }) {
  const router = useRouter();
  const { forms, aiWriters } = useStrings();
  const sample = useSampleWords();
  const [form, setForm] = useState(EMPTY);
  // set('name') returns the handler for that one field. It works from the latest state, so a text
  // arriving from an AI writer does not undo what was typed in another field meanwhile.
  const set = (field: keyof typeof EMPTY) => (text: string) => setForm((now) => ({ ...now, [field]: text }));
  const blocked = useSellBlockedReason();
  const feeBps = feeBpsFor(useQuery(planQuery()).data, 'course');
  // The "You keep" hint needs a price other than zero and a known fee. The fee is compared with
  // null because a fee of 0 is valid and must still show the hint.
  const pricePaise = toPaise(form.price);
  const drafts = useComposeDrafts(communityId, 'sample');
  const keep = () =>
    drafts.save({ title: form.name, payload: form }).catch((error: unknown) => {
      // The error is reported here and then thrown again, so callers can tell a failed save from a
      // good one. Without the throw, the button would go on to kept and announce a saved draft.
      reportSaveFailure(error, forms);
      throw error;
    });
  const guard = useLeaveGuard(form, { onSaveDraft: keep });
  // Runs only after keep has resolved; the button swallows the rejection because keep has already
  // reported it.
  const kept = () => {
    guard.rebase();
    showDraftSaved(forms);
  };
  // Setting the draft id along with the texts ties the form to the opened draft, which the list
  // also marks through openId.
  const open = ({ id, payload: { name, price, about, details } }: ComposeDraft) => {
    setForm({ name: textOf(name), price: textOf(price), about: textOf(about), details: textOf(details) });
    drafts.setDraftId(id);
    guard.rebase();
  };
  const publish = async () => {
    // The order matters: if finish rejects, the guard stays in force and the page stays open. The
    // guard is released before going back so that it does not hold up this leaving.
    await drafts.finish();
    guard.release();
    goBack(router);
  };
  return (
    <ManagePage
      title={sample.title}
      communityId={communityId}
      purpose={forms.event.purpose2}
      footer={
        <ActionBar>
          <ButtonRow>
            <Button
              variant="secondary"
              title={forms.saveDraft}
              loading={drafts.saving}
              onPress={() => void keep().then(kept, () => undefined)}
            />
            <Button title={forms.publish} onPress={publish} />
          </ButtonRow>
        </ActionBar>
      }
    >
      <DraftsList
        drafts={drafts.drafts}
        openId={drafts.draftId}
        onOpen={open}
        onDelete={drafts.askToRemove}
      />
      <View style={{ gap: 12 }}>
        {blocked ? <Note kitIcon="shield" tone="gold" text={blocked} /> : null}
        <FormCard>
          <FormRow label="Name">
            <FieldInput value={form.name} onChangeText={set('name')} placeholder={sample.title} />
          </FormRow>
          <FormRow
            label="Price"
            hint={
              pricePaise && feeBps !== null
                ? `You keep ${rupeesDown(takeHomePaise(pricePaise, feeBps))}`
                : null
            }
          >
            <MoneyInput value={form.price} onChangeText={set('price')} placeholder={sample.amount} />
          </FormRow>
          <FormRow
            label={aiWriters.eventAbout}
            labelAction={
              <WriteWithAi
                communityId={communityId}
                kind="event"
                name={form.name}
                text={form.about}
                onUse={set('about')}
              />
            }
          >
            <FieldInput multiline grow value={form.about} onChangeText={set('about')} />
          </FormRow>
          <DetailsField
            communityId={communityId}
            kind="event"
            title={form.name}
            facts={form.about}
            value={form.details}
            onChange={set('details')}
          />
        </FormCard>
        <WriteWithAiNote />
        <RichDetails source={form.details} />
      </View>
    </ManagePage>
  );
}
