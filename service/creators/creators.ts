import type { CreatorPublicProfile } from '@/contract/creator';
import { checkGstin } from '../frame/checkGstin';
import { on, onOpen } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { summaryOf } from '../communities/communities';
import { creatorBy } from './creatorBy';
import { experienceOf, pageOf } from './profile';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { checkedCredentialsOf, CREDENTIAL_LABELS, sebiOf } from '../verification/storedCredentials';
import { bankOf } from './bankOf';
import { gstinOf } from './gstinOf';

const runs = (world: World, person: Person) =>
  world.communities.filter(({ creatorId }) => creatorId === person.id);

const isFinance = (world: World, person: Person) =>
  runs(world, person).some(({ niche }) => niche === 'trading_finance');

onOpen('GET /v1/creators/{handle}/profile', ({ world, me, path }): CreatorPublicProfile => {
  const creator = creatorBy(world, path.handle);
  const { qualifications, links, stats } = pageOf(creator);
  if (me?.id !== creator.id) stats.views++;
  return {
    handle: creator.handle!,
    profile: {
      displayName: creator.displayName,
      bio: creator.bio,
      experienceYears: experienceOf(creator) || null,
      qualifications,
      credentials: checkedCredentialsOf(creator).map(({ type, givenBy, issuedYear, validUntil }) => ({
        type,
        label: CREDENTIAL_LABELS[type],
        givenBy,
        issuedYear,
        validUntil,
      })),
      sebiRegistrationNo: sebiOf(creator)?.number ?? null,
      verified: creator.verified,
    },
    languages: ['en', 'hi'],
    links,
    communities: runs(world, creator).map((community) => {
      const { id, name, avatarKey, memberCount, theme } = summaryOf(world, community);
      const groups = community.groups
        .filter(({ access, archivedAt }) => access.listedOnProfile && !archivedAt)
        .map(({ type, price }) => ({
          type,
          pricePaise: price?.pricePaise ?? null,
          interval: price?.interval ?? null,
        }));
      return { id, name, avatarKey, memberCount, theme, groups };
    }),
  };
});

const complianceOf = (world: World, me: Person) => ({
  gstin: gstinOf(me).gstin,
  isFinanceCreator: isFinance(world, me),
});

on('GET /v1/me/compliance', ({ world, me }) => complianceOf(world, me));

on('PATCH /v1/me/compliance', ({ world, me, body }) => {
  gstinOf(me).gstin = body.gstin === null ? null : checkGstin(body, 'compliance.gstin');
  return complianceOf(world, me);
});

on('GET /v1/me/social-accounts', () => []);

on('GET /v1/me/ifsc/{ifsc}', ({ path }) => ({
  bankName: bankOf(path.ifsc) ?? refuse(404, 'ifsc.not_found', 'No bank has this code'),
}));
