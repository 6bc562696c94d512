import type { Credential, CredentialType } from '@/contract/credentials';
import { checkOneOf, checkText, checkWhole } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { asWritten } from '../frame/words';
import { notify } from '../people/notifications';
import { uploadsOf } from '../uploads/storedAssets';
import { communityBy, personBy } from '../world/access';
import { sendForReview } from './papers';
import { addCredential, checkedCredentialsOf, CREDENTIAL_LABELS, credentialsOf } from './storedCredentials';

const TYPES = Object.keys(CREDENTIAL_LABELS) as CredentialType[];

on('GET /v1/me/credentials', ({ me }) => ({ credentials: credentialsOf(me) }));

on('POST /v1/me/credentials', ({ world, me, body }) => {
  const document = uploadsOf(world).get(checkText(body, 'uploadId'));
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
  if (credential.validUntil && !(Date.parse(credential.validUntil) > Date.now() - 86_400_000))
    refuse(422, 'credential.expired', 'This document has run out');
  sendForReview(world, {
    personId: me.id,
    decide(failed) {
      credential.status = failed.includes('credential') ? 'rejected' : 'verified';
      notify(world, me.id, {
        type: `credential.${credential.status}`,
        title: asWritten(CREDENTIAL_LABELS[credential.type]),
        body:
          credential.status === 'verified'
            ? 'Checked. Members can see it now'
            : 'We could not confirm this document',
        communityId: null,
        link: '/credentials',
      });
    },
  });
  return addCredential(me, credential);
});

on('GET /v1/communities/{communityId}/credentials', ({ world, path }) => {
  const creator = personBy(world, communityBy(world, path.communityId).creatorId);
  return { badges: checkedCredentialsOf(creator).map(({ type }) => ({ type })) };
});
