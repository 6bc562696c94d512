/*
 * Puts together a person's credentials afresh for each request, from their registration number and
 * the communities they run. The person reads their own in full; the route of a community looks up
 * its creator and passes on much less.
 */
import type { Credential } from '@/contract/credentials';

import { SEBI, sebiNumberOf } from './creators';
import { demoId } from '../frame/ids';
import { on } from '../frame/on';
import { communityBy, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { World } from '../world/World';

function credentialsOf(world: World, person: Person): Credential[] {
  // Without “as const” the status would widen to any string and no longer fit Credential once it
  // is spread in.
  const held = { holderName: person.displayName, status: 'verified' } as const;
  const credentials: Credential[] = [];
  const number = sebiNumberOf(world, person);
  const { givenBy, issuedYear, validUntil } = SEBI;
  if (number)
    credentials.push({
      ...held,
      id: demoId(`sebi ${person.id}`),
      type: 'sebi_ra',
      number,
      givenBy,
      issuedYear,
      validUntil,
    });
  if (world.communities.some(({ creatorId, handle }) => creatorId === person.id && handle === 'tadka'))
    credentials.push({
      ...held,
      id: demoId(`fssai ${person.id}`),
      type: 'fssai',
      number: '21524000000123',
      givenBy: 'FSSAI',
      issuedYear: 2024,
      validUntil: null,
    });
  return credentials;
}

on('GET /v1/me/credentials', ({ world, me }) => ({ credentials: credentialsOf(world, me) }));

on('GET /v1/communities/{communityId}/credentials', ({ world, path }) => {
  const creator = personBy(world, communityBy(world, path.communityId).creatorId);
  const checked = credentialsOf(world, creator).filter(({ status }) => status === 'verified');
  // Only the kind leaves here. Numbers and the holder's name stay with the creator's own route.
  return { badges: checked.map(({ type }) => ({ type })) };
});
