import type { CreatorPublicProfile } from '@/contract/creator';
import { checkGstin } from '../frame/checkGstin';
import { keptFor } from '../frame/keptFor';
import { on, onOpen } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { summaryOf } from '../communities/communities';
import type { Person } from '../world/Person';
import type { World } from '../world/World';

/** Banks by the first four letters of their codes. */
const BANKS: Record<string, string> = {
  BARB: 'Bank of Baroda',
  CNRB: 'Canara Bank',
  HDFC: 'HDFC Bank',
  ICIC: 'ICICI Bank',
  KKBK: 'Kotak Mahindra Bank',
  PUNB: 'Punjab National Bank',
  SBIN: 'State Bank of India',
  UTIB: 'Axis Bank',
};

export const creatorBy = (world: World, handle: string): Person =>
  world.people.find((person) => person.handle && person.handle === handle.replace(/^@/, '').toLowerCase()) ??
  refuse(404, 'creator.not_found', 'This creator does not exist');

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

onOpen('GET /v1/creators/{handle}/profile', ({ world, path }): CreatorPublicProfile => {
  const creator = creatorBy(world, path.handle);
  return {
    handle: creator.handle!,
    profile: {
      displayName: creator.displayName,
      bio: creator.bio,
      experienceYears: isFinance(world, creator) ? 12 : 9,
      qualifications: isFinance(world, creator) ? ['Chartered accountant'] : ['M.Sc. Mathematics', 'B.Ed.'],
      credentials: isFinance(world, creator) ? [SEBI] : [],
      sebiRegistrationNo: sebiNumberOf(world, creator),
      verified: creator.verified,
    },
    languages: ['en', 'hi'],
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

on('GET /v1/me/profile', ({ world, me }) => ({
  kind: world.communities.some(({ creatorId }) => creatorId === me.id) ? 'creator' : 'member',
  handle: me.handle ?? undefined,
  displayName: me.displayName,
  avatarKey: me.avatarKey ?? undefined,
  bio: me.bio ?? undefined,
  verified: me.verified,
}));

on('GET /v1/me/verification', ({ me }) => ({
  status: me.verified ? 'verified' : undefined,
  canSell: me.verified,
  socialProofCode: `zm-${me.id.slice(0, 6)}`,
  legalName: me.verified ? me.displayName : '',
  ...(me.verified && { panLast4: '234F', submission: { status: 'verified' } }),
}));

const gstinOf = keptFor((_person: Person): { gstin: string | null } => ({ gstin: null }));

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
  bankName:
    BANKS[path.ifsc.slice(0, 4).toUpperCase()] ?? refuse(404, 'ifsc.not_found', 'No bank has this code'),
}));
