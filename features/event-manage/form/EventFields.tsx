import { useFocusEffect } from 'expo-router';
import { useCallback, useRef } from 'react';

import type { Event } from '@/contract/event';
import { useStrings } from '@/core/locale/useStrings';
import { onStepBack } from '@/device/window/onStepBack';
import { ManagePage, type Scroller } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Banner } from '@/kit/cards/Banner';
import { Tag } from '@/kit/marks/Tag';

import { KitClassSteps } from '../kit-class/KitClassSteps';
import { useEventRights } from '../useEventRights';
import { AskedQuestions } from './AskedQuestions';
import { CancelEventRow } from './CancelEventRow';
import { soldOf } from './eventProblems';
import { SeatsAndPrice } from './SeatsAndPrice';
import { Sections } from '@/kit/forms/Sections';
import { type FormPart, type OpenedForm, useEventForm } from './useEventForm';
import { WhatAndWhen } from './WhatAndWhen';

export function EventFields(opened: OpenedForm) {
  const { communityId, event } = opened;
  const { forms, formsEvents, eventForm: words } = useStrings();
  const form = useEventForm(opened);
  const scroller = useRef<Scroller>(null);
  const scrollTo = useCallback((y: number) => scroller.current?.scrollTo({ y, animated: y > 0 }), []);
  const { step, steps, goBack } = form;
  const isKitClass = form.values.kind === 'kit_class';
  const purposes = isKitClass ? words.kitClass.purposes : [forms.event.purpose1, forms.event.purpose2];
  useFocusEffect(useCallback(() => (step > 1 ? onStepBack(goBack) : undefined), [step, goBack]));
  return (
    <ManagePage
      title={event ? words.editTitle : words.newTitle}
      communityId={communityId}
      section={words.section}
      subtitle={event?.title || undefined}
      purpose={event ? formsEvents.editPurpose : purposes[step - 1]}
      right={steps > 1 ? <Tag label={words.step(step, steps)} tone="line" /> : null}
      onBack={step > 1 ? goBack : undefined}
      scrollRef={(view) => void (scroller.current = view)}
      footer={<Actions form={form} />}
    >
      <Sections sought={form.sought} scrollTo={scrollTo}>
        {event ? (
          <WholeForm form={form} event={event} />
        ) : isKitClass ? (
          <KitClassSteps form={form} />
        ) : step === 1 ? (
          <WhatAndWhen form={form} />
        ) : (
          <SeatsAndPrice form={form} />
        )}
      </Sections>
    </ManagePage>
  );
}

function WholeForm({ form, event }: FormPart & { event: Event }) {
  const { eventForm: words } = useStrings();
  const { mayRefund } = useEventRights(event.communityId);
  const sold = soldOf(event.tiers);
  // Once it is over, this sends back what it has earned.
  const mayCancel = event.status !== 'cancelled' && (event.status !== 'completed' || mayRefund);
  return (
    <>
      {sold > 0 ? <Banner icon="ticket" text={words.editBanner(sold)} /> : null}
      <AskedQuestions event={event} />
      <WhatAndWhen form={form} />
      <SeatsAndPrice form={form} />
      {mayCancel ? <CancelEventRow event={event} onCancelled={form.release} /> : null}
    </>
  );
}

function Actions({ form }: FormPart) {
  const { forms, formsEvents } = useStrings();
  const { event, saving } = form;
  const last = event ? formsEvents.save : forms.publish;
  return (
    <ActionBar>
      <ButtonRow>
        {event ? null : (
          <Button
            variant="secondary"
            title={forms.saveDraft}
            loading={saving === 'draft'}
            onPress={form.saveDraft}
          />
        )}
        {form.step < form.steps ? (
          <Button title={forms.next} onPress={form.goNext} />
        ) : (
          <Button
            title={saving === 'publish' ? forms.saving : last}
            loading={saving === 'publish'}
            onPress={form.trySave}
          />
        )}
      </ButtonRow>
    </ActionBar>
  );
}
