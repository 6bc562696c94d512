import type { CheckResult } from '@/contract/verification';

import type { VerifyStep } from './stepsDone';

const STEP_CHECKS: Record<VerifyStep, readonly string[]> = {
  identity: ['digilocker', 'pan'],
  selfie: ['liveness'],
  bank: ['bank_penny_drop'],
  social: ['social_ownership'],
};

type StepOutcome = 'pass' | 'fail' | 'open';

/** What the platform's checks say of a step. Checks that it did not make count for nothing. */
export function stepResult(checks: Record<string, CheckResult> | undefined, step: VerifyStep): StepOutcome {
  const made = STEP_CHECKS[step].flatMap((check) => checks?.[check]?.status ?? []);
  if (made.some((status) => status === 'fail' || status === 'failed')) return 'fail';
  return made.length && made.every((status) => status === 'pass') ? 'pass' : 'open';
}
