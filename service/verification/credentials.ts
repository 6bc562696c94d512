/*
 * Takes in documents that prove something about a person, has them checked, and shows a community
 * which types its creator has had confirmed. A credential starts as pending, and the callback
 * given to sendForReview later makes it verified or rejected and tells its owner. A check every
 * second reminds creators of documents about to run out. The upload behind a credential is
 * remembered apart from it, so that taking it back can delete the file too.
 */
import type { Credential, CredentialType } from '@/contract/credentials';
import { checkOneOf, checkText, checkWhole } from '../frame/checkField';
import { everySecond } from '../frame/everySecond';
import { nextId } from '../frame/ids';
import { daysSince } from '../frame/indiaDays';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { dayWords } from '../frame/timeWords';
import { notify } from '../people/notifications';
import { uploadsOf } from '../uploads/storedAssets';
import { communityBy, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { sendForReview } from './papers';
import {
  addCredential,
  checkedCredentialsOf,
  CREDENTIAL_LABELS,
  credentialsOf,
  dropCredential,
} from './storedCredentials';

/**
 * The labels decide which types are accepted: a type added there can be sent in at once.
 */
const TYPES = Object.keys(CREDENTIAL_LABELS) as CredentialType[];

on('GET /v1/me/credentials', ({ me }) => ({ credentials: credentialsOf(me) }));

/** What was sent for the check. */
const documentOf = new Map<string, string>();

on('POST /v1/me/credentials', ({ world, me, body }) => {
  const document = uploadsOf(world).get(checkText(body, 'uploadId'));
  // An unknown upload has no owner and is refused here too. The purpose must match, so a file
  // uploaded for a chat cannot be passed on as a document.
  if (document?.ownerId !== me.id || document.purpose !== 'credential')
    refuse(422, 'credential.no_document', 'The document did not arrive. Pick it again');
  const credential: Credential = {
    id: nextId(),
    type: checkOneOf(body, 'type', TYPES),
    number: checkText(body, 'number', { min: 3, max: 60 }),
    holderName: checkText(body, 'holderName', { min: 2, max: 120 }),
    givenBy: body.givenBy === undefined ? null : checkText(body, 'givenBy', { min: 2, max: 120 }),
    issuedYear:
      body.issuedYear === undefined
        ? null
        : checkWhole(body, 'issuedYear', { min: 1950, max: new Date().getFullYear() }),
    validUntil: body.validUntil ?? null,
    status: 'pending',
  };
  // A date counts from midnight UTC, so a day is added to let the last day itself pass. The
  // negated comparison also refuses text that is no date, since NaN is never greater.
  if (credential.validUntil && !(Date.parse(credential.validUntil) > Date.now() - 86_400_000))
    refuse(422, 'credential.expired', 'This document has run out');
  sendForReview(world, {
    personId: me.id,
    decide(failed) {
      // The owner may have taken the document back while it was being checked; then there is
      // nothing to change or tell.
      if (!credentialsOf(me).includes(credential)) return;
      credential.status = failed.includes('credential') ? 'rejected' : 'verified';
      notify(world, me.id, {
        type: `credential.${credential.status}`,
        title: CREDENTIAL_LABELS[credential.type],
        body:
          credential.status === 'verified'
            ? 'Checked. Members can see it now'
            : 'We could not confirm this document',
        communityId: null,
        link: '/credentials',
      });
    },
  });
  // The credential does not name its upload, so this link is how the deletion below finds the
  // file.
  documentOf.set(credential.id, document.id);
  return addCredential(me, credential);
});

/** Whoever sent a document takes it back, and it is deleted, unless members rely on it. */
on('DELETE /v1/me/credentials/{credentialId}', ({ world, me, path }) => {
  const credential = credentialsOf(me).find(({ id }) => id === path.credentialId);
  // Deleting twice, or with an unknown id, ends the same way as deleting once.
  if (!credential) return { ok: true };
  if (credential.status === 'verified') refuse(409, 'credential.checked', 'This was checked already');
  uploadsOf(world).delete(documentOf.get(credential.id) ?? '');
  dropCredential(me, credential);
  return { ok: true };
});

/** A new licence takes its office some days, and its check one more. */
const REMIND_DAYS = 14;

/**
 * Holds the credential objects themselves, so an entry goes away with its credential.
 */
const toldOfEnd = new WeakSet<Credential>();

/** After its last day, members no longer see it. */
function remindOfEnd(world: World, person: Person) {
  // Pending ones are never reminded of; they are here because a newer document still being checked
  // already counts as a replacement.
  const all = credentialsOf(person).filter(({ status }) => status === 'verified' || status === 'pending');
  for (const credential of all) {
    const { type, status, validUntil } = credential;
    // Days to come are negative: an end 20 days away gives -20 and is skipped, one 10 days away
    // gives -10 and goes on.
    if (status !== 'verified' || !validUntil || daysSince(validUntil) < -REMIND_DAYS) continue;
    // Dates compare as text, and "~" sorts after any digit, so a document without an end outlasts
    // every dated one. A credential never replaces itself, as its date is not later than its own.
    const isReplaced = all.some((each) => each.type === type && (each.validUntil ?? '~') > validUntil);
    if (isReplaced || toldOfEnd.has(credential)) continue;
    // Without this mark the same reminder would go out again every second.
    toldOfEnd.add(credential);
    // Noon in India falls on the same date in UTC, so the day named does not shift.
    const day = dayWords(`${validUntil}T12:00:00+05:30`);
    notify(world, person.id, {
      type: 'credential.ends',
      title: CREDENTIAL_LABELS[type],
      body: {
        en: `Members see it until ${day.en}. Add the new document in time`,
        hi: `सदस्य इसे ${day.hi} तक देख सकते हैं। नया कागज़ समय पर जोड़ें`,
      },
      communityId: null,
      link: '/credentials',
    });
  }
}

everySecond((world) => {
  // Whoever runs several communities is looked at once per round.
  for (const creatorId of new Set(world.communities.map((each) => each.creatorId)))
    remindOfEnd(world, personBy(world, creatorId));
});

on('GET /v1/communities/{communityId}/credentials', ({ world, path }) => {
  const creator = personBy(world, communityBy(world, path.communityId).creatorId);
  // Two confirmed documents of one type make a single badge. Only the type goes out, not the
  // number or the holder's name.
  const types = new Set(checkedCredentialsOf(creator).map(({ type }) => type));
  return { badges: [...types].map((type) => ({ type })) };
});
