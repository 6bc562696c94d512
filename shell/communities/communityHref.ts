import type { Href } from 'expo-router';

/** What a link may say to home about where it leads. "1" stands for yes. */
export interface CommunityHrefParams {
  communityId?: string;
  groupId?: string;
  messageId?: string;
  tool?: string;
  buy?: string;
  dm?: string;
  photos?: string;
  today?: string;
}

const GROUP_TOOLS = ['settings', 'topics', 'poll'];

function tailOf({ groupId, messageId, tool = '', buy, dm, photos, today }: CommunityHrefParams) {
  if (tool === 'new-group') return '/groups/new';
  if (groupId) {
    const group = `/groups/${encodeURIComponent(groupId)}`;
    if (GROUP_TOOLS.includes(tool)) return `${group}/${tool}`;
    if (messageId) return `${group}/post/${encodeURIComponent(messageId)}`;
    return buy === '1' ? `${group}?buy=1` : group;
  }
  if (dm === '1') return '/dm';
  if (photos === '1') return '/growth/photos';
  return today === '1' ? '/today' : '';
}

/** The page of a community that a link to home means; null when it means home itself. Encoded ids can't change the path. */
export const communityHrefOf = (params: CommunityHrefParams): Href | null =>
  params.communityId
    ? (`/(app)/community/${encodeURIComponent(params.communityId)}${tailOf(params)}` as Href)
    : null;

/** The part of a community's page that a link opens. */
export function sectionOfLink({ show, chip, tab }: { show?: string; chip?: string; tab?: string }) {
  if (show) return show;
  if (chip && chip !== 'all') return chip;
  return tab === 'reels' || tab === 'about' ? tab : 'chats';
}
