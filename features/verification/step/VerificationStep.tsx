import { usePaneBack } from '@/shell/usePaneBack';

import { STEP_ORDER } from '../stepsDone';
import { StepPane } from './StepPane';

const HANDOFF = /^[a-z0-9]{12,32}$/;

interface VerificationStepProps {
  step?: string;
  /** The code of the computer that waits for the selfie. */
  handoff?: string;
}

/** One step, by its address. */
export function VerificationStep({ step: asked, handoff = '' }: VerificationStepProps) {
  const onBack = usePaneBack();
  const step = STEP_ORDER.find((each) => each === asked) ?? 'identity';
  return (
    <StepPane key={step} step={step} onBack={onBack} handoff={HANDOFF.test(handoff) ? handoff : undefined} />
  );
}
