import type { DeviceDescription, SignInResult } from '@/contract/account';
import { nextId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { refuse } from '../frame/Refusal';
import { startSession, tokensOf } from '../frame/signedIn';
import { tellOfNewDevice } from './tellOfNewDevice';
import { moment } from '../world/clock';
import { personId } from '../world/people';
import { accountOf, type Person } from '../world/Person';
import type { World } from '../world/World';

interface Deletion {
  purgeAfter: string | null;
  /** Support closed the account: signing in does not bring it back. */
  bySupport: boolean;
  contestedAt?: string;
  /** The name of an account that was emptied, for its invoices alone. Its day stays, so that nobody pays it any more. */
  billedAs?: string;
}

const contestTokenOf = ({ id }: Person) => `contest-${id}`;

export const deletionOf = keptFor(({ id }: Person): Deletion => ({
  purgeAfter: [personId('gopal'), personId('leela')].includes(id) ? moment('+20d') : null,
  bySupport: id === personId('gopal'),
}));

/**
 * Their account is about to go: nobody pays for what they would have to keep up. They get no free seat, give back those
 * that they have, and win no prize, but keep their place in line.
 */
export const isLeaving = (person: Person) => deletionOf(person).purgeAfter !== null;

/** Nothing is deleted while support looks again. */
export function contestDeletion(world: World, token: string) {
  const person = world.people.find((each) => contestTokenOf(each) === token);
  if (!person || !deletionOf(person).bySupport)
    return refuse(404, 'account.no_deletion', 'No deletion is planned for this account');
  deletionOf(person).contestedAt ??= new Date().toISOString();
  return { ok: true as const };
}

/** Lets a person in who has shown who they are. */
export function enter(
  world: World,
  person: Person,
  device: DeviceDescription | undefined,
  { isNewAccount = false, proven = true } = {},
): SignInResult {
  const deletion = deletionOf(person);
  if (deletion.purgeAfter && deletion.bySupport) {
    if (deletion.contestedAt)
      refuse(
        403,
        'account.deletion_by_support',
        'We are looking at this account again. Until then nothing is deleted.',
      );
    refuse(403, 'account.deletion_by_support', 'This account is about to be deleted', {
      purgeAfter: deletion.purgeAfter,
      contestToken: contestTokenOf(person),
    });
  }
  const deletionCancelled = deletion.purgeAfter !== null;
  deletion.purgeAfter = null;
  if (device) tellOfNewDevice(world, person, device);
  const provenAt = proven ? new Date().toISOString() : null;
  const session = startSession(world, person, { device: device ?? null, provenAt });
  return { ...tokensOf(session), account: accountOf(person), isNewAccount, deletionCancelled };
}

export function newPerson(world: World, known: Partial<Person>): Person {
  const person: Person = {
    id: nextId(),
    phone: null,
    email: null,
    displayName: '',
    locale: 'en',
    avatarKey: null,
    coverKey: null,
    bio: null,
    profileCity: null,
    cityPublic: false,
    hasPassword: false,
    google: null,
    password: null,
    createdAt: new Date().toISOString(),
    handle: null,
    verified: false,
    ...known,
  };
  world.people.push(person);
  return person;
}
