import type { Credential, CredentialType } from '@/contract/credentials';
import { demoId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { personId } from '../world/people';
import type { Person } from '../world/Person';

export const CREDENTIAL_LABELS: Record<CredentialType, string> = {
  sebi_ra: 'SEBI research analyst',
  sebi_ria: 'SEBI investment adviser',
  dietitian: 'Dietitian',
  dermatologist: 'Dermatologist',
  therapist: 'Therapist',
  fssai: 'FSSAI food licence',
};

const demoCredentials: Record<string, Pick<Credential, 'type' | 'number' | 'givenBy' | 'issuedYear'>> = {
  [personId('vikram')]: { type: 'sebi_ra', number: 'INH000012345', givenBy: 'SEBI', issuedYear: 2019 },
  [personId('lakshmi')]: { type: 'fssai', number: '21524000000123', givenBy: 'FSSAI', issuedYear: 2024 },
};

export const credentialsOf = keptFor(({ id, displayName }: Person): Credential[] => {
  const held = demoCredentials[id];
  return held
    ? [
        {
          ...held,
          id: demoId(`${held.type} ${id}`),
          holderName: displayName,
          validUntil: null,
          status: 'verified',
        },
      ]
    : [];
});

/** What others may see. */
export const checkedCredentialsOf = (person: Person) =>
  credentialsOf(person).filter(({ status }) => status === 'verified');

/** The registration under which a creator may give investment advice. */
export const sebiOf = (person: Person) =>
  checkedCredentialsOf(person).find(({ type }) => type === 'sebi_ra' || type === 'sebi_ria');
