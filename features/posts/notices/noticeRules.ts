import type { ComplianceNotice } from '@/contract/compliance';
import type { GroupMessage } from '@/contract/groupMessage';

export const SEBI_RULE = 'sebi_registration_for_market_notes';

/** Rules about who speaks, not about what one post shows. */
export const TEAM_RULES: ReadonlySet<string> = new Set([SEBI_RULE, 'dermatologist_for_treatment']);

const tagsProducts = ({ kind, payload }: GroupMessage) =>
  kind === 'deal' || kind === 'look' || (payload !== null && ('pickId' in payload || 'tags' in payload));

function appliesTo(post: GroupMessage, rule: string) {
  const { kind, author } = post;
  if (rule === 'ad_label_on_tagged_products') return tagsProducts(post) && kind !== 'deal';
  if (rule === 'listing_link_required') return kind === 'job_alert';
  // A market note carries the registration itself.
  if (rule === SEBI_RULE) return author.isStaff && kind !== 'market_note';
  return TEAM_RULES.has(rule) && author.isStaff;
}

const forMembers = ({ audience, placements }: ComplianceNotice, ...places: ComplianceNotice['placements']) =>
  audience === 'members' && places.some((place) => placements.includes(place));

/** Those that some of a community's posts may have to show. */
export const noticesOfPosts = (notices: readonly ComplianceNotice[]) =>
  notices.filter((notice) => forMembers(notice, 'post'));

export const noticesOfPost = (notices: readonly ComplianceNotice[], post: GroupMessage) =>
  post.parentId ? [] : noticesOfPosts(notices).filter(({ rule }) => appliesTo(post, rule));

export const noticesOfChat = (notices: readonly ComplianceNotice[]) =>
  notices.filter((notice) => forMembers(notice, 'composer', 'post'));

/** What the people who write here for the creator must mind. */
export const cautionsOfChat = (notices: readonly ComplianceNotice[]) =>
  notices.filter(
    ({ audience, tone, placements }) =>
      audience === 'creator' && tone === 'caution' && placements.includes('composer'),
  );
