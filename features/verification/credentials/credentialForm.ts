/*
 * Checks the credential form and turns it into the request body. `wrongField` has to return null
 * first, because `credentialBody` requires a type and a document and repeats none of the checks.
 */
import type { CredentialType, NewCredential } from '@/contract/credentials';

/**
 * The order here is also the order of the chips in the form.
 */
export const CREDENTIAL_TYPES = [
  'sebi_ra',
  'sebi_ria',
  'dietitian',
  'dermatologist',
  'therapist',
  'fssai',
] as const satisfies readonly CredentialType[];

export interface CredentialText {
  type: CredentialType | null;
  number: string;
  holderName: string;
  givenBy: string;
  issuedYear: string;
  /** Year, month and day, or empty. */
  validUntil: string;
}

export interface CredentialDocument {
  id: string;
  name: string;
}

export type CredentialField = 'type' | 'number' | 'holderName' | 'file' | 'issuedYear';

/** The first field that keeps the form from being sent. */
export function wrongField(
  { type, number, holderName, issuedYear }: CredentialText,
  document: CredentialDocument | null,
): CredentialField | null {
  // The order of the checks decides which message is seen first. Text is measured after trimming,
  // so a number of ' 12 ' counts as two characters and is refused.
  if (!type) return 'type';
  if (number.trim().length < 3) return 'number';
  if (holderName.trim().length < 2) return 'holderName';
  if (!document) return 'file';
  const year = Number(issuedYear);
  // An empty year passes, since it is optional. The range is negated as a whole so that NaN fails
  // as well; '1949' is refused and '1950' accepted.
  return issuedYear && !(year >= 1950 && year <= new Date().getFullYear()) ? 'issuedYear' : null;
}

/** What is not given is left out. */
export function credentialBody(
  { type, number, holderName, givenBy, issuedYear, validUntil }: CredentialText & { type: CredentialType },
  { id }: CredentialDocument,
): NewCredential {
  // Empty optional values spread to nothing, so their keys are absent and not sent as ''. An
  // issuer of one character is left out in the same way, without a message.
  return {
    type,
    number: number.trim(),
    holderName: holderName.trim(),
    uploadId: id,
    ...(validUntil && { validUntil }),
    ...(givenBy.trim().length >= 2 && { givenBy: givenBy.trim() }),
    ...(issuedYear && { issuedYear: Number(issuedYear) }),
  };
}
