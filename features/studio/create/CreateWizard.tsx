/*
 * Leads through the three steps of creating a community and sends everything at the end in one
 * request. All answers live in one wizard object here, above the steps, which read it and write
 * partial changes back. The handle is checked along the way, and a refusal by the server leads
 * back to the first step. Creating waits until the consents are loaded, because the request
 * carries the documents that are still to be accepted.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { useStartIntent } from '@/auth/landing/useStartIntent';
import { AuthPage } from '@/auth/page/AuthPage';
import { ApiError } from '@/core/api/ApiError';
import { useErrorText } from '@/core/api/useErrorText';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { consentsQuery } from '@/core/queries/consents';
import { planQuery } from '@/core/queries/me';
import { useLedTo } from '@/device/window/useLedTo';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { goToTab } from '@/shell/goToTab';
import { usePreset } from '@/shell/niche/usePreset';
import { PLACE_HREF } from '@/shell/tabs/tabRoutes';
import { byCode } from '@/strings/byCode';

import { isHandle } from './handleFrom';
import { LookStep } from './LookStep';
import { NameStep } from './NameStep';
import { PlanStep } from './PlanStep';
import { useCreateCommunity } from './useCreateCommunity';
import { useHandleCheck } from './useHandleCheck';
import { usePicturePick } from './usePicturePick';
import { dressOf, EMPTY, handleOf, mayTryPro, newCommunityOf, unaccepted, type Wizard } from './wizard';

const STEPS = ['name', 'look', 'plan'] as const;

/** From a name to an open community, in three short steps. */
export function CreateWizard() {
  const texts = useStrings().createCommunity;
  const language = useLocale();
  const explain = useErrorText();
  const wantsTrial = useStartIntent(({ proTrial }) => proTrial);
  const [at, setAt] = useState(0);
  // The initial plan is read once; a later change of the start intent does not overwrite what was
  // chosen.
  const [wizard, setWizard] = useState<Wizard>(() => ({ ...EMPTY, plan: wantsTrial ? 'pro' : 'free' }));
  // Merges into the latest state and not into that of the render. A picture may report its asset
  // late, and it must not undo what was typed meanwhile.
  const set = (change: Partial<Wizard>) => setWizard((now) => ({ ...now, ...change }));
  const preset = usePreset(wizard.niche);
  const pictures = usePicturePick((kind, assetId) =>
    set(kind === 'avatar' ? { avatarKey: assetId } : { coverKey: assetId }),
  );
  const ownPlan = useQuery(planQuery()).data;
  const consents = useQuery(consentsQuery());
  // Without them nobody would know what is accepted by creating.
  const documents = consents.data && unaccepted(consents.data);
  const handle = handleOf(wizard);
  const taken = useHandleCheck(handle);
  const guard = useLeaveGuard(wizard);
  const creation = useCreateCommunity(guard.release);
  // Its page may stay below the tabs.
  useKeptForm(creation.isSuccess ? undefined : 'new-community', wizard, set);
  const { error, isPending } = creation;
  // A refusal counts only for the handle that was sent. As soon as another is entered it no longer
  // applies, without resetting the mutation.
  const isRefused =
    error instanceof ApiError &&
    error.code === 'community.handle_taken' &&
    creation.variables?.body.handle === handle;
  // At least two characters must remain after trimming, so " A " is not enough.
  const isReady = wizard.name.trim().length > 1 && isHandle(handle);
  // The index stays within the steps: the last one has no next button and the first has no way
  // back.
  const step = STEPS[at]!;
  const heading = useLedTo(at);

  // Pro is sent only if it may still be tried, even when the wizard says so from the start intent.
  // The choice in the wizard itself is left alone.
  const create = () =>
    creation.mutate(
      {
        body: newCommunityOf(mayTryPro(ownPlan) ? wizard : { ...wizard, plan: 'free' }, {
          preset,
          language,
          welcome: wizard.niche ? byCode(texts.defaults, wizard.niche)?.welcome : undefined,
        }),
        dress: dressOf(wizard, preset),
        documents: documents ?? [],
      },
      {
        onError: (failure) => {
          // The handle can be changed only on the first step, and the kept error marks it as taken
          // there.
          if (failure instanceof ApiError && failure.code === 'community.handle_taken') setAt(0);
        },
      },
    );

  // On the first step missing input disables the button. A taken handle, or on the second step a
  // running upload, is passed as the reason why it cannot go on.
  const next = (
    <Button
      tall
      title={texts.next}
      disabled={step === 'name' && !isReady}
      hint={step === 'name' ? texts.needs : undefined}
      whyNot={
        step === 'name'
          ? (taken || isRefused) && texts.handleTaken
          : step === 'look' && pictures.busy && texts.uploading
      }
      onPress={() => setAt(at + 1)}
    />
  );
  // The key makes React mount the page anew for each step. Answers and running uploads survive
  // because their hooks are called above it. An error appears as a note on the last step, except a
  // refused handle, which belongs to the first.
  return (
    <AuthPage
      key={step}
      heading={heading}
      language={false}
      sticky
      plainTop={at === 0}
      panel={null}
      onBack={at > 0 ? () => setAt(at - 1) : undefined}
      step={{ at: at + 1, of: STEPS.length }}
      title={texts.steps[step].title}
      titleAccent={texts.steps[step].accent}
      subtitle={step === 'plan' && !mayTryPro(ownPlan) ? undefined : texts.steps[step].purpose}
      actions={
        <>
          {error && !isRefused && step === 'plan' ? (
            <Note kitIcon="info" tone="red" text={explain(error)} />
          ) : null}
          {step === 'plan' ? (
            <Button tall title={texts.create} disabled={!documents} loading={isPending} onPress={create} />
          ) : (
            next
          )}
          {at === 0 ? (
            <Button
              variant="quiet"
              title={texts.later}
              onPress={() => guard.leave(() => goToTab(PLACE_HREF.index))}
            />
          ) : null}
        </>
      }
    >
      {step === 'name' ? (
        <NameStep
          wizard={wizard}
          set={set}
          isTaken={isRefused || taken !== null}
          others={taken?.others ?? []}
        />
      ) : null}
      {step === 'look' ? <LookStep wizard={wizard} set={set} preset={preset} pictures={pictures} /> : null}
      {step === 'plan' ? (
        <PlanStep
          own={ownPlan}
          plan={wizard.plan}
          onPlan={(plan) => set({ plan })}
          documents={documents ?? []}
        />
      ) : null}
      {step === 'plan' && !documents && consents.error ? (
        <ReadFailed error={consents.error} onRetry={consents.refetch} />
      ) : null}
    </AuthPage>
  );
}
