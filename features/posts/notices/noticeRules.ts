import type { ComplianceNotice } from '@/contract/compliance';
import type { GroupMessage } from '@/contract/groupMessage';
import { AD_RULE, postKind, SEBI_RULE } from '@/core/posts/postKinds';

/** Rules about who speaks, not about what one post shows. */
export const TEAM_RULES: ReadonlySet<string> = new Set([SEBI_RULE, 'dermatologist_for_treatment']);

function appliesTo({ kind, author, payload }: GroupMessage, rule: string) {
  const { needsNotices, ownNotices } = postKind(kind);
  if (ownNotices.includes(rule)) return false;
  if (needsNotices.includes(rule)) return true;
  // A recipe's tags are words such as "Quick", not products.
  if (rule === AD_RULE)
    return payload !== null && ('pickId' in payload || ('tags' in payload && kind !== 'recipe'));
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
