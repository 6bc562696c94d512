/*
 * Gives the step forms their common page and their common Next button. StepFrame picks the title
 * and the community and passes the rest on to ManagePage, so a form supplies just its fields,
 * footer and purpose. The forms share StepProps, through which StepPane tells them how to move on
 * and back.
 */
import type { ReactNode } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';

import type { VerifyStep } from '../stepsDone';
import { useCreatorCommunity } from '../useCreatorCommunity';

export interface StepProps {
  /** Opens the next step that is not filled in; after the last one, the list of all. */
  goOn: () => void;
  onBack: () => void;
}

interface StepFrameProps extends Pick<StepProps, 'onBack'> {
  step: VerifyStep;
  /**
   * Left out where a step has nothing more to press, as after a selfie was handed over.
   */
  footer?: ReactNode;
  purpose?: string;
  children?: ReactNode;
}

export function StepFrame({ step, ...rest }: StepFrameProps) {
  const { title, identityTitle, section } = useStrings().manageTab.verify;
  return (
    <ManagePage
      title={step === 'identity' ? identityTitle : title}
      section={section}
      communityId={useCreatorCommunity()?.id}
      {...rest}
    />
  );
}

interface NextBarProps {
  /**
   * Called at every press, even with an incomplete form: the caller checks its fields and shows
   * the errors.
   */
  onNext: () => void;
  /** Beside the main button. */
  children?: ReactNode;
}

export const NextBar = ({ onNext, children }: NextBarProps) => (
  <ActionBar>
    <ButtonRow>
      {children}
      <Button title={useStrings().verification.form.next} onPress={onNext} />
    </ButtonRow>
  </ActionBar>
);
