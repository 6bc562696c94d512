import type { ComplianceNotice } from '@/contract/compliance';
import { on } from '../frame/on';
import { isStaff, mySide } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';

const forMembers = (rule: string, params: ComplianceNotice['params'] = {}): ComplianceNotice => ({
  rule,
  audience: 'members',
  placements: ['post', 'composer'],
  tone: 'info',
  params,
});

/** What the rules for a topic ask a community to show. */
function noticesOf({ niche }: StoredCommunity): ComplianceNotice[] {
  const tagged = forMembers('ad_label_on_tagged_products');
  if (niche === 'cooking' || niche === 'gaming') return [tagged];
  if (niche !== 'trading_finance') return [];
  const rule = 'sebi_registration_for_market_notes';
  return [
    forMembers(rule, { number: 'INH000012345', kind: 'RA' }),
    {
      rule,
      audience: 'creator',
      placements: ['composer'],
      tone: 'caution',
      params: { number: 'INH000012345' },
    },
    tagged,
  ];
}

on('GET /v1/communities/{communityId}/compliance-notices', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  const staff = isStaff(community, me.id);
  return { notices: noticesOf(community).filter(({ audience }) => audience === 'members' || staff) };
});

export const disclaimerOf = ({ niche }: StoredCommunity) =>
  niche === 'trading_finance' ? 'For learning only. Decide for yourself.' : null;

on('GET /v1/communities/{communityId}/disclaimer', ({ world, me, path }) => ({
  text: disclaimerOf(mySide(world, me, path.communityId)),
}));
