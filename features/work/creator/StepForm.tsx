/*
 * Frames a creator's form as a studio page with its send button in the footer. The form brings its
 * words, its fields and `onSend`, while `step` brings the busy state and the last error.
 */
import type { ReactNode } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { isUnverifiedError } from '@/features/selling/sellGate';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Stack } from '@/kit/page/Stack';

import type { RequestPageProps } from '../request/RequestPageProps';
import { SheetError } from '../request/SheetError';

interface StepFormProps extends Pick<RequestPageProps, 'communityId' | 'step'> {
  title: string;
  purpose: string;
  action: string;
  /** Why it cannot be sent yet. */
  whyNot: string | null | false;
  /**
   * The button does not wait for this promise and nothing here catches it, so the form has to deal
   * with the outcome inside.
   */
  onSend: () => Promise<void>;
  children: ReactNode;
}

/** The frame of the creator's forms on a request. */
export function StepForm({ step, action, whyNot, onSend, children, ...page }: StepFormProps) {
  const { work } = useStrings();
  // An unverified error is left out of the footer because StepPage already answers it by asking to
  // verify.
  return (
    <ManagePage
      {...page}
      section={work.mto.section}
      footer={
        <ActionBar>
          {isUnverifiedError(step.error) ? null : <SheetError error={step.error} />}
          <Button title={action} whyNot={whyNot} loading={step.busy} onPress={() => void onSend()} />
        </ActionBar>
      }
    >
      <Stack>{children}</Stack>
    </ManagePage>
  );
}
