/*
 * Renders the form for a new or an existing style and keeps what is typed as text until it is
 * saved. `fieldsOf` fills the fields once, `set` merges each change into them, and `bodyOf` turns
 * them into the body that `useStyleSave` sends. Pictures live apart in `useSamples` and join the
 * fields only in that body. The snapshot taken at opening goes along with the save, so that only
 * the creator's own changes are laid over what is stored by then.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import type { WorkStyle } from '@/contract/work';
import { useCommunity } from '@/core/communities/useCommunity';
import { useMay } from '@/core/communities/useMay';
import { feeBpsFor, rupeesDown, takeHomePaise } from '@/core/format/fees';
import { toPaise } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { planQuery } from '@/core/queries/me';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { showPublished } from '@/features/share/published/showPublished';
import { DetailsField } from '@/features/studio/details/DetailsField';
import { ManagePage } from '@/features/studio/ManagePage';
import { useCannotSellYet } from '@/features/selling/sellGate';
import { WhatsOnSwitch } from '@/features/studio/WhatsOnSwitch';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { showToast } from '@/kit/dialogs/showToast';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormPair } from '@/kit/fields/FormPair';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { PickChips } from '@/kit/forms/PickChips';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Blocks } from '@/kit/page/Blocks';
import { SectionLabel } from '@/kit/page/SectionLabel';

import { PriceOptions } from './PriceOptions';
import { SampleStrip, useSamples } from './SampleStrip';
import { bodyOf, fieldsOf, type StyleFields, styleProblem, usualDelivery } from './styleFields';
import { useStyleSave } from './useStyleSave';
import { useWorkExamples } from './useWorkExamples';
import { VerifyFirstNote } from './VerifyFirstNote';

interface StyleFormProps {
  communityId: string;
  /** Null for a new one. */
  existing: WorkStyle | null;
  /**
   * Called after a successful save, before its message is shown.
   */
  onDone: () => void;
}

/** Everything about one thing that a creator makes to order. */
export function StyleForm({ communityId, existing, onDone }: StyleFormProps) {
  const strings = useStrings();
  // This only shows the note. The save buttons stay usable, because useStyleSave handles a refusal
  // for lack of verification by keeping the style inactive.
  const cannotSell = useCannotSellYet(communityId);
  const words = strings.work.styleForm;
  const examples = useWorkExamples(communityId);
  // Held in state so that a later refetch of `existing` does not move it. The save compares
  // against this snapshot to tell what was changed in this form.
  const [opened] = useState(() => fieldsOf(existing));
  const [typed, setFields] = useState(opened);
  const niche = useCommunity(communityId).data?.niche;
  // Worked out on each render and not stored, because the niche may load after the form has
  // opened. With 'cooking' an untouched delivery becomes 'parcel'; while the niche is unknown it
  // is 'file'. Once the creator picks one, that choice stays.
  const fields = { ...typed, delivery: typed.delivery ?? usualDelivery(niche) };
  // The pictures' part of the opening snapshot, fixed for the same reason as `opened`.
  const [openedIds] = useState(existing?.sampleAssetIds ?? []);
  const samples = useSamples(communityId, openedIds);
  // Takes `typed` and not `fields`, so that a usual delivery that shifts when the niche loads is
  // not among the watched values.
  const guard = useLeaveGuard([typed, samples.ids]);
  // Only a new style has a key, one for each community. The callback has to put back both halves,
  // since the pictures are not part of `typed`.
  useKeptForm(existing ? undefined : `style.${communityId}`, { typed, samples: samples.ids }, (kept) => {
    setFields(kept.typed);
    samples.restore(kept.samples);
  });
  // The fee is that of the creator's plan, which the team does not see.
  const isCreator = useMay(communityId)('creator');
  // Not fetched unless the reader is the creator; the fee is then null and no take-home amount is
  // shown.
  const plan = useQuery({ ...planQuery(), enabled: isCreator }).data;
  const feeBps = isCreator ? feeBpsFor(plan, 'work') : null;
  const pricePaise = toPaise(fields.price);
  // An empty, unreadable or zero price gives no hint. The fee is compared with null and not tested
  // for truth, so a fee of 0 would still show an amount.
  const keep = pricePaise && feeBps !== null ? rupeesDown(takeHomePaise(pricePaise, feeBps)) : null;
  // Merges into the latest state, so two changes made before the next render are both kept.
  const set = (change: Partial<StyleFields>) => setFields((now) => ({ ...now, ...change }));
  const save = useStyleSave({
    communityId,
    existing,
    body: bodyOf(fields, samples.ids),
    opened: bodyOf(opened, openedIds),
    // The guard is released before `onDone`, so that it no longer stands when the form is left.
    // The answer's `active` decides the message, not the button pressed: a new style that the
    // server holds as inactive gets the toast and not the published view.
    onSaved({ id, active }) {
      guard.release();
      onDone();
      if (!existing && active) showPublished({ slug: 'style', id });
      else showToast(active ? words.saved : words.kept, { icon: 'check', tone: 'done' });
    },
  });
  // The first problem in the fields wins; pictures still in progress are named only when the
  // fields are fine. Both buttons take the same reason.
  const whyNot = styleProblem(fields, words) ?? (samples.busy && words.wait);
  const label = fields.priceMode === 'from' ? words.priceFrom : words.price;
  // For a new style, "later" lays `active: false` over the body, while publishing sends no
  // override and so uses the `active: true` that `fieldsOf(null)` starts with. An existing style
  // has one button, and its switch further down decides.
  const footer = (
    <ActionBar>
      <ButtonRow>
        {existing ? null : (
          <Button
            variant="secondary"
            title={words.later}
            whyNot={whyNot}
            disabled={save.isPending}
            onPress={() => save.mutate({ active: false })}
          />
        )}
        <Button
          title={existing ? words.save : strings.forms.publish}
          whyNot={whyNot}
          loading={save.isPending}
          onPress={() => save.mutate({})}
        />
      </ButtonRow>
    </ActionBar>
  );
  // The length limits on days and changes only cap the digits: 999 days or 99 changes can be
  // typed, and styleProblem then refuses them. The active switch and WhatsOnSwitch appear only for
  // a stored style; the latter needs its id.
  return (
    <ManagePage
      title={existing ? strings.work.mto.editTitle : words.newTitle}
      communityId={communityId}
      section={strings.work.mto.section}
      purpose={words.purpose}
      footer={footer}
    >
      <Blocks>
        <VerifyFirstNote show={cannotSell} />
        <FormCard>
          <FormRow label={words.name}>
            <FieldInput
              aria-label={words.name}
              placeholder={examples.what}
              value={fields.name}
              onChangeText={(name) => set({ name })}
              maxLength={120}
            />
          </FormRow>
          <SampleStrip samples={samples} />
          <DetailsField
            communityId={communityId}
            kind="product"
            title={fields.name}
            placeholder={words.detailsPh}
            value={fields.description}
            onChange={(description) => set({ description })}
          />
        </FormCard>
        <FormCard>
          <FormRow label={words.how} hint={words.modeMeta[fields.priceMode]}>
            <PickChips
              equal
              options={(['fixed', 'from'] as const).map((key) => ({ key, label: words.modes[key] }))}
              value={fields.priceMode}
              onChange={(priceMode) => set({ priceMode })}
            />
          </FormRow>
          <FormRow label={label} hint={keep && words.youKeep(keep)}>
            <MoneyInput aria-label={label} value={fields.price} onChangeText={(price) => set({ price })} />
          </FormRow>
        </FormCard>
        <FormCard>
          <FormRow label={words.delivery}>
            <PickChips
              equal
              options={(['file', 'parcel'] as const).map((key) => ({ key, label: words.deliveries[key] }))}
              value={fields.delivery}
              onChange={(delivery) => set({ delivery })}
            />
          </FormRow>
          <FormPair>
            <FormRow label={words.days}>
              <FieldInput
                aria-label={words.days}
                keyboardType="number-pad"
                value={fields.days}
                onChangeText={(days) => set({ days })}
                maxLength={3}
              />
            </FormRow>
            <FormRow label={words.changes}>
              <FieldInput
                aria-label={words.changes}
                keyboardType="number-pad"
                value={fields.changes}
                onChangeText={(changes) => set({ changes })}
                maxLength={2}
              />
            </FormRow>
          </FormPair>
        </FormCard>
        <>
          <SectionLabel text={words.options} sub={words.optionsLine} />
          <PriceOptions drafts={fields.options} onChange={(options) => set({ options })} />
        </>
        {existing ? (
          <FormCard>
            <SwitchFormRow
              label={words.active}
              value={words.activeLine}
              on={fields.active}
              onToggle={(active) => set({ active })}
            />
          </FormCard>
        ) : null}
        {existing ? <WhatsOnSwitch communityId={communityId} kind="style" id={existing.id} /> : null}
      </Blocks>
    </ManagePage>
  );
}
