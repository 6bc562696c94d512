/*
 * Holds the form for one call type, new or existing, and saves or archives it. What was typed is
 * kept as edits over the newest version of the type, so a colleague's change shows up in the
 * fields nobody has touched here. A second copy, opened, remembers the type as it stood before the
 * first edit, and submit uses it to tell one's own changes from those of others. The text in the
 * fields is read by readTypeForm on each render, which gives either the fields to save or the name
 * of the reason why not. Leaving goes through a guard, while a successful save closes the sheet
 * directly.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import type { BookingType } from '@/contract/bookings';
import { rupees } from '@/core/format/rupees';
import { typedPaise } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { planQuery } from '@/core/queries/me';
import { useWritersOn } from '@/features/posts/ai/useMyAi';
import { HeldPriceNote } from '@/features/selling/HeldPriceNote';
import { isUnverifiedError, useAskToVerify } from '@/features/selling/sellGate';
import { IntakeEntry } from '@/features/intake/manage/IntakeEntry';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { DetailsField } from '@/features/studio/details/DetailsField';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { WhatsOnSwitch } from '@/features/studio/WhatsOnSwitch';
import { Button } from '@/kit/buttons/Button';
import { Segmented } from '@/kit/choices/Segmented';
import { showToast } from '@/kit/dialogs/showToast';
import { FieldAction } from '@/kit/fields/FieldAction';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { LinkInput } from '@/kit/fields/LinkInput';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Stack } from '@/kit/page/Stack';
import { Sheet } from '@/kit/sheet/Sheet';

import { useCallRights } from '../manage/useCallRights';
import { bookingKeep } from './slotRules';
import { BLURB_MAX, readTypeForm, type TypeForm, typeFormOf } from './typeForm';
import { useDraftBlurb } from './useDraftBlurb';
import { useTypeWrites } from './useTypeWrites';

interface TypeSheetProps {
  communityId: string;
  /** Null for a new one. */
  type: BookingType | null;
  onClose: () => void;
  /** Says that a new one is saved, in place of this sheet. */
  onAdded?: () => void;
}

/** The form of one call type. It stays open until the platform has taken what it holds. */
export function TypeSheet({ communityId, type, onClose, onAdded }: TypeSheetProps) {
  const { calls, callsManage, common, details, forms } = useStrings();
  const words = callsManage.form;
  // Only what was touched is held here: a type that was saved days ago must not write its old price back.
  const [edits, setEdits] = useState<Partial<TypeForm>>({});
  // The base for telling what was edited. It is renewed at the first edit and then stays put, even
  // when a newer type arrives.
  const [opened, setOpened] = useState(type);
  // Only a new type has a key to be kept under, one for each community; an existing type passes
  // undefined.
  useKeptForm(type ? undefined : `call-type.${communityId}`, edits, setEdits);
  // Takes the field first and the value later, so set('title') can be handed to an input as its
  // handler. The inner function runs after the render, when isChanged further down has its value.
  const set =
    <Name extends keyof TypeForm>(name: Name) =>
    (value: TypeForm[Name]) => {
      // With nothing changed yet, the type now on screen is what the person starts from. Without
      // this line, a colleague's save between opening the sheet and typing would look like one's
      // own change.
      if (!isChanged) setOpened(type);
      setEdits((before) => ({ ...before, [name]: value }));
    };
  const { isCreator } = useCallRights(communityId);
  // Asked for only on behalf of the creator. For others keep is false, and the price field shows
  // its general hint.
  const plan = useQuery({ ...planQuery(), enabled: isCreator }).data;
  const writersOn = useWritersOn();
  const askToVerify = useAskToVerify(communityId);
  const { save, archive } = useTypeWrites(communityId);
  const form = { ...typeFormOf(type), ...edits };
  const read = readTypeForm(form);
  // An empty or unreadable price counts as 0, for which bookingKeep gives null. At 50,000 paise
  // and a fee of 500 basis points, 95 percent is kept: 47,500 paise, shown with a fee of 5
  // percent.
  const keep = isCreator && bookingKeep(typedPaise(form.price) ?? 0, plan);
  const priceHint = keep ? words.keep(rupees(keep.keepPaise), keep.percent) : words.priceHint;
  // Both sides come from typeFormOf and so have the same key order, which this comparison of
  // strings relies on. Text that is typed and then taken out again counts as unchanged.
  const isChanged = JSON.stringify(form) !== JSON.stringify(typeFormOf(type));
  const { draftBlurb, drafting } = useDraftBlurb(communityId, form, set('description'));
  const guard = useLeaveGuard(isChanged);
  // Suppose the price was 500 when editing began, a colleague has made it 700, and only the title
  // is edited here. The form shows 700, but typed carries 500, the same as before, so the price
  // can be recognised as untouched.
  function submit() {
    const before = readTypeForm(typeFormOf(opened));
    // What a colleague has changed meanwhile is shown here, but isn't one's own.
    const typed = readTypeForm({ ...typeFormOf(opened), ...edits });
    // Both versions have to be readable: read is what the screen shows, and typed is what gets
    // sent. They can differ once a colleague has saved.
    if (typeof read === 'string' || typeof typed === 'string') return;
    // Without an id the saver creates a type. If the opened version could not be read, it is left
    // out, and createTypeSaver then sends all of typed rather than the differences.
    save.mutate(
      { id: type?.id, opened: typeof before === 'string' ? undefined : before, typed },
      outcome(words.saved, type ? undefined : onAdded),
    );
  }

  // Shared by saving and archiving. Success closes the sheet without asking the guard, because the
  // edits still differ from the type at that moment. On an error the sheet stays open with
  // everything typed; an unverified seller is asked to verify instead of seeing a save error.
  const outcome = (done: string, goOn?: () => void) => ({
    onSuccess() {
      onClose();
      if (goOn) goOn();
      else showToast(done);
    },
    onError: (error: Error) => (isUnverifiedError(error) ? askToVerify() : reportSaveFailure(error, forms)),
  });
  const askToArchive = ({ id, title }: BookingType) =>
    confirmAction({
      title: words.archiveAsk(title),
      message: words.archiveBody,
      confirmLabel: words.archiveYes,
      cancelLabel: common.cancel,
      // Archiving passes no goOn, so the toast is what confirms it.
      onConfirm: () => archive.mutate(id, outcome(words.archived)),
    });

  const draft = (
    <FieldAction
      title={drafting ? details.drafting : details.draft}
      loading={drafting}
      onPress={draftBlurb}
    />
  );
  const modes = (['video', 'audio'] as const).map((key) => ({ key, label: calls.modes[key] }));
  // The intake entry, the switch and the archive button are drawn only for an existing type, since
  // each needs its id. When read is a string, it is the key of the text in words that tells why
  // saving is blocked.
  return (
    <Sheet
      open
      tall
      onClose={() => guard.leave(onClose)}
      title={type ? words.editTitle : words.newTitle}
      footer={
        <Button
          title={words.save}
          loading={save.isPending}
          whyNot={typeof read === 'string' && words[read]}
          onPress={submit}
        />
      }
    >
      <Stack>
        <FormCard>
          <FormRow label={words.name}>
            <FieldInput
              aria-label={words.name}
              value={form.title}
              onChangeText={set('title')}
              placeholder={words.namePlaceholder}
              maxLength={80}
            />
          </FormRow>
          <FormRow label={words.mode}>
            <Segmented
              kind="value"
              label={words.mode}
              options={modes}
              value={form.mode}
              onChange={set('mode')}
            />
          </FormRow>
          <FormRow label={words.minutes}>
            <FieldInput
              aria-label={words.minutes}
              value={form.duration}
              onChangeText={set('duration')}
              inputMode="numeric"
              maxLength={3}
            />
          </FormRow>
          <FormRow label={words.price} hint={priceHint}>
            <MoneyInput aria-label={words.price} value={form.price} onChangeText={set('price')} />
          </FormRow>
          {typedPaise(form.price) ? (
            <HeldPriceNote noDrafts communityId={communityId} status={type?.pricePaise ? 'open' : null} />
          ) : null}
          <FormRow
            optional
            label={words.link}
            hint={form.mode === 'audio' ? words.phoneHint : words.linkHint}
          >
            <LinkInput aria-label={words.link} value={form.link} onChangeText={set('link')} />
          </FormRow>
          <FormRow optional label={words.blurb} labelAction={writersOn ? draft : undefined}>
            <FieldInput
              multiline
              grow
              aria-label={words.blurb}
              value={form.description}
              onChangeText={set('description')}
              maxLength={BLURB_MAX}
            />
          </FormRow>
          <DetailsField
            communityId={communityId}
            kind="session"
            title={form.title}
            facts={form.description}
            value={form.details}
            onChange={set('details')}
          />
        </FormCard>
        {type ? (
          <IntakeEntry
            communityId={communityId}
            ownerType="booking_type"
            owners={[{ id: type.id, name: type.title, free: type.pricePaise === 0 }]}
            leave={(go) =>
              guard.leave(() => {
                // Runs once the guard lets the person leave, so unsaved edits are dealt with
                // before the sheet is closed and the next page is opened.
                onClose();
                go();
              })
            }
          />
        ) : null}
        {type ? <WhatsOnSwitch communityId={communityId} kind="slot" id={type.id} /> : null}
        {type ? (
          <Button
            variant="ghost"
            title={words.archive}
            loading={archive.isPending}
            onPress={() => askToArchive(type)}
          />
        ) : null}
      </Stack>
    </Sheet>
  );
}
