/*
 * Edits a plan's name, the list of what is inside, and the offer for those who cancel, and saves
 * them together. The outer component waits for the community's groups, so that the form starts
 * from current values; the inner one keeps the plan as it was then and holds what was typed apart
 * from it. The offer is loaded on its own, so name and list can be edited before it is there.
 */
import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { useOpened } from '@/core/writes/useOpened';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Sheet } from '@/kit/sheet/Sheet';
import { ListState } from '@/kit/states/ListState';

import { OfferFields } from './OfferFields';
import type { PlanGroup } from './planFigures';
import { hasTooMany, type PlanEdits } from './planForm';
import { saveOfferBody } from './saveOffer';
import { useOfferDraft } from './useOfferDraft';
import { usePlanSave } from './usePlanSave';

interface PlanFormProps {
  plan: PlanGroup;
  onClose: () => void;
}

/** A plan's name, what members get, and what those are offered who want to leave. */
export function PlanForm({ plan, onClose }: PlanFormProps) {
  const { title } = useStrings().plans.form;
  const { data: groups, ...query } = useOpened(groupsQuery(plan.communityId));
  // The plan passed in may be older than the groups just read, so name and settings are taken from
  // those. If the group is no longer among them, the plan passed in is used.
  const now = groups?.find(({ id }) => id === plan.id);
  return groups ? (
    <OpenedPlan plan={now ? { ...plan, name: now.name, settings: now.settings } : plan} onClose={onClose} />
  ) : (
    <Sheet open tall onClose={onClose} title={title}>
      <ListState bare query={{ ...query, data: undefined }} />
    </Sheet>
  );
}

function OpenedPlan({ plan: now, onClose }: PlanFormProps) {
  const { plans } = useStrings();
  // Colleagues may change it while the form is open: what was typed here is laid over that.
  const [plan] = useState(now);
  const words = plans.form;
  // Holds just the fields that were changed: a missing key means untouched, an empty string means
  // emptied.
  const [edits, setEdits] = useState<PlanEdits>({});
  const { query, draft, touched, setDraft } = useOfferDraft(plan.communityId, plan.productId);
  // `??` and not `||`: a name that was cleared has to stay empty in the input rather than jump
  // back to the old one.
  const name = edits.name ?? plan.name;
  // One entry per line: ["Calls", "Notes"] is shown as "Calls", a line break, "Notes". Without a
  // list the input starts empty.
  const inside = edits.inside ?? plan.settings.inside?.join('\n') ?? '';
  const guard = useLeaveGuard([edits, touched]);
  // Checked once the list was edited, so a plan that already has too many entries can still get a
  // new name.
  const tooMany = edits.inside !== undefined && hasTooMany(edits.inside) ? words.tooMany : null;
  // Success closes the sheet directly, past the leave guard, since the edits are saved by then.
  // After an error the sheet stays open with what was typed.
  const save = usePlanSave(plan, {
    onSuccess() {
      showToast(words.saved, { tone: 'done' });
      onClose();
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  // A blank name is reported before a list that is too long. The offer goes along only if it was
  // touched, so saving a new name does not write the offer again. An edited list carries the
  // entries it was opened with as `opened`.
  return (
    <Sheet
      open
      tall
      onClose={() => guard.leave(onClose)}
      title={words.title}
      footer={
        <Button
          title={words.save}
          loading={save.isPending}
          whyNot={name.trim() ? tooMany : words.noName}
          onPress={() => save.mutate({ edits, ...(touched && draft && { offer: saveOfferBody(draft) }) })}
        />
      }
    >
      <Stack>
        <FormCard footer={words.priceStays}>
          <FormRow label={words.name}>
            <FieldInput
              aria-label={words.name}
              value={name}
              maxLength={80}
              onChangeText={(text) => setEdits({ ...edits, name: text })}
            />
          </FormRow>
          <FormRow optional label={words.inside} hint={words.insideHint} error={tooMany}>
            <FieldInput
              multiline
              grow
              aria-label={words.inside}
              value={inside}
              onChangeText={(text) =>
                setEdits({ ...edits, inside: text, opened: plan.settings.inside ?? [] })
              }
            />
          </FormRow>
        </FormCard>
        <SectionLabel text={plans.offerRow} />
        {draft ? <OfferFields draft={draft} onChange={setDraft} /> : <ListState bare query={query} />}
      </Stack>
    </Sheet>
  );
}
