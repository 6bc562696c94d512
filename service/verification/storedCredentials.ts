/*
 * Keeps each person's credentials and works out what may be shown of them. The list begins with
 * the demo entries and changes through adding and dropping. Reads pass through credentialsOf,
 * which judges expiry at the moment of asking, and then through checkedCredentialsOf, which lets
 * only verified ones on; sebiOf takes the first investment registration among those.
 */
import type { Credential, CredentialType } from '@/contract/credentials';
import { demoId } from '../frame/ids';
import { keep, keptFor } from '../frame/keptFor';
import { moment } from '../world/clock';
import { personId } from '../world/people';
import type { Person } from '../world/Person';

export const CREDENTIAL_LABELS = {
  sebi_ra: 'SEBI research analyst',
  sebi_ria: 'SEBI investment adviser',
  dietitian: 'Dietitian',
  dermatologist: 'Dermatologist',
  therapist: 'Therapist',
  fssai: 'FSSAI food licence',
} as const satisfies Record<CredentialType, string>;

type Held = Pick<Credential, 'type' | 'number' | 'givenBy' | 'issuedYear'> & Partial<Credential>;

const demoCredentials: Record<string, Held[]> = {
  [personId('vikram')]: [
    { type: 'sebi_ra', number: 'INH000012345', givenBy: 'SEBI', issuedYear: 2019 },
    {
      type: 'sebi_ria',
      number: 'INA000004821',
      givenBy: 'SEBI',
      issuedYear: 2017,
      validUntil: moment('400d').slice(0, 10),
    },
  ],
  [personId('lakshmi')]: [{ type: 'fssai', number: '21524000000123', givenBy: 'FSSAI', issuedYear: 2024 }],
};

/**
 * The entry is spread last, so its own fields win over the defaults: the sebi_ria one replaces the
 * null validUntil with its date.
 */
const storedCredentials = keptFor(({ id, displayName }: Person): Credential[] =>
  (demoCredentials[id] ?? []).map((held) => ({
    id: demoId(`${held.type} ${id}`),
    holderName: displayName,
    validUntil: null,
    status: 'verified',
    ...held,
  })),
);

export const addCredential = (person: Person, credential: Credential) =>
  keep(storedCredentials(person), credential);

export function dropCredential(person: Person, { id }: Credential) {
  // Found by id and not by identity, because credentialsOf hands out a copy of one that has run
  // out, and that copy is not in this list.
  const stored = storedCredentials(person);
  stored.splice(
    stored.findIndex((each) => each.id === id),
    1,
  );
}

/**
 * A date without a time is parsed as midnight UTC at its start, hence the added day: a licence
 * valid until the 31st runs out at 00:00 UTC on the 1st.
 */
const DAY_MS = 86_400_000;

/** It is good until the end of its last day. */
const hasRunOut = ({ status, validUntil }: Credential) =>
  status === 'verified' && validUntil !== null && Date.parse(validUntil) + DAY_MS <= Date.now();

/**
 * Expiry is never written back. An entry that still holds is the stored object itself, so changing
 * it changes the store.
 */
export const credentialsOf = (person: Person) =>
  storedCredentials(person).map((each): Credential =>
    hasRunOut(each) ? { ...each, status: 'expired' } : each,
  );

/** A degree and a registration both count. */
const QUALIFICATIONS: CredentialType[] = ['dietitian', 'dermatologist', 'therapist'];

/** What others may see. A new licence takes the place of the old one, also in that one's last weeks. */
export const checkedCredentialsOf = (person: Person) =>
  credentialsOf(person)
    .filter(({ status }) => status === 'verified')
    .filter(
      ({ type }, at, checked) =>
        QUALIFICATIONS.includes(type) || checked.findLastIndex((each) => each.type === type) === at,
    );

/** The registration under which a creator may give investment advice. */
export const sebiOf = (person: Person) =>
  checkedCredentialsOf(person).find(({ type }) => type === 'sebi_ra' || type === 'sebi_ria');
