import type { CreatorPublicProfile } from '@/contract/creator';
import { checkGstin } from '../frame/checkGstin';
import { on, onOpen } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { summaryOf } from '../communities/communities';
import { creatorBy } from './creatorBy';
import { experienceOf, pageOf } from './profile';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { bankOf } from './bankOf';
import { gstinOf } from './gstinOf';

export const SEBI = {
  type: 'sebi_ra',
  label: 'SEBI research analyst',
  givenBy: 'SEBI',
  issuedYear: 2019,
  validUntil: null,
};

const runs = (world: World, person: Person) =>
  world.communities.filter(({ creatorId }) => creatorId === person.id);

const isFinance = (world: World, person: Person) =>
  runs(world, person).some(({ niche }) => niche === 'trading_finance');

/** The number under which a creator may give investment advice. */
export const sebiNumberOf = (world: World, creator: Person) =>
  isFinance(world, creator) ? 'INH000012345' : null;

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
      credentials: isFinance(world, creator) ? [SEBI] : [],
      sebiRegistrationNo: sebiNumberOf(world, creator),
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

on('GET /v1/me/verification', ({ me }) => ({
  status: me.verified ? 'verified' : undefined,
  canSell: me.verified,
  socialProofCode: `zm-${me.id.slice(0, 6)}`,
  legalName: me.verified ? me.displayName : '',
  ...(me.verified && { panLast4: '234F', submission: { status: 'verified' } }),
}));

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
