import type { VerificationDraft } from './useVerificationDraft';

export const STEP_ORDER = ['identity', 'selfie', 'bank', 'social'] as const;
export type VerifyStep = (typeof STEP_ORDER)[number];

export const bankNumbersMatch = ({ accountNumber, accountAgain }: VerificationDraft) =>
  accountNumber.replace(/\s/g, '') === accountAgain.replace(/\s/g, '');

/** Which steps the draft fills. `hasSocial`: a linked account stands in for a typed profile. */
export const stepsDone = (draft: VerificationDraft, hasSocial: boolean): Record<VerifyStep, boolean> => ({
  identity: Boolean(draft.legalName && draft.pan && draft.dob),
  selfie: draft.selfie !== null,
  bank: Boolean(draft.accountNumber && draft.ifsc && draft.holder) && bankNumbersMatch(draft),
  social: Boolean(draft.handle && draft.url) || hasSocial,
});
