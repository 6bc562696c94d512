import type { ReactNode } from 'react';

import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { isUnverifiedError } from '@/features/selling/sellGate';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { Stack } from '@/kit/page/Stack';

import type { RequestPageProps } from '../request/RequestPageProps';

interface StepFormProps extends Pick<RequestPageProps, 'communityId' | 'step'> {
  title: string;
  purpose: string;
  action: string;
  /** Why it cannot be sent yet. */
  whyNot: string | null | false;
  onSend: () => Promise<void>;
  children: ReactNode;
}

/** The frame of the creator's forms on a request. */
export function StepForm({ step, action, whyNot, onSend, children, ...page }: StepFormProps) {
  const errorText = useErrorText();
  const { manageTab } = useStrings();
  return (
    <ManagePage
      {...page}
      section={manageTab.mto.section}
      footer={
        <ActionBar>
          <Button title={action} whyNot={whyNot} loading={step.busy} onPress={() => void onSend()} />
        </ActionBar>
      }
    >
      <Stack>
        {children}
        {step.error && !isUnverifiedError(step.error) ? (
          <Note tone="red" kitIcon="alert" text={errorText(step.error)} />
        ) : null}
      </Stack>
    </ManagePage>
  );
}
