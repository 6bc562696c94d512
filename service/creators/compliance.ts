/*
 * Tells a community which notices and which disclaimer to show, chosen by its niche. noticesOf
 * builds the full list for members and creator alike, and the route then takes out what the caller
 * is not meant to see.
 */
import type { ComplianceNotice } from '@/contract/compliance';
import { on } from '../frame/on';
import type { Both } from '../frame/words';
import { sebiOf } from '../verification/storedCredentials';
import { communityBy, isStaff, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

const forMembers = (rule: string, params: ComplianceNotice['params'] = {}): ComplianceNotice => ({
  rule,
  audience: 'members',
  placements: ['post', 'composer'],
  tone: 'info',
  params,
});

/** What the rules for a topic ask a community to show. */
function noticesOf(world: World, { niche, creatorId }: StoredCommunity): ComplianceNotice[] {
  const tagged = forMembers('ad_label_on_tagged_products');
  if (niche === 'cooking' || niche === 'gaming' || niche === 'lifestyle_fashion') return [tagged];
  if (niche === 'beauty') return [tagged, forMembers('dermatologist_for_treatment')];
  if (niche === 'careers') return [forMembers('listing_link_required')];
  if (niche !== 'trading_finance') return [];
  const rule = 'sebi_registration_for_market_notes';
  const sebi = sebiOf(personBy(world, creatorId));
  // Every type but sebi_ria is shown as RA. Without a registration the members' notice carries no
  // number or kind.
  const kind = sebi?.type === 'sebi_ria' ? 'RIA' : 'RA';
  // The same rule appears twice, in two tones: members are informed, the creator is cautioned in
  // the composer.
  return [
    forMembers(rule, sebi && { number: sebi.number, kind }),
    {
      rule,
      audience: 'creator',
      placements: ['composer'],
      tone: 'caution',
      params: { number: sebi?.number },
    },
    tagged,
  ];
}

// Whoever thinks of buying a course is told, too.
on('GET /v1/communities/{communityId}/compliance-notices', ({ world, me, path }) => {
  const community = communityBy(world, path.communityId);
  const staff = isStaff(community, me.id);
  // Staff see the creator's notices too: for trading_finance they get three, a member gets two.
  return { notices: noticesOf(world, community).filter(({ audience }) => audience === 'members' || staff) };
});

const DISCLAIMER: Both = {
  en: 'For learning only. Decide for yourself.',
  hi: 'सिर्फ़ सीखने के लिए। फ़ैसला ख़ुद करें।',
};

/**
 * Gives null outside trading_finance; the language is the reader's, not the community's.
 */
export const disclaimerOf = ({ niche }: StoredCommunity, { locale }: Person) =>
  niche === 'trading_finance' ? DISCLAIMER[locale] : null;

on('GET /v1/communities/{communityId}/disclaimer', ({ world, me, path }) => ({
  text: disclaimerOf(communityBy(world, path.communityId), me),
}));
