import type { AlertPayload } from '@/contract/alertPosts';
import type { AffiliatePick } from '@/contract/picks';
import type { LookPayload } from '@/contract/structuredPosts';
import { messageView } from '../chat/messageView';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredMessage } from '../world/StoredMessage';
import type { World } from '../world/World';

/** The payload of a post that shows the pick, with its link as it is now. */
function ledOn({ kind, payload }: StoredMessage, { id, url }: AffiliatePick) {
  const { deal }: AlertPayload = payload ?? {};
  if (deal?.pickId === id) return { ...payload, deal: { ...deal, url } };
  const { tags = [] }: Partial<LookPayload> = (kind === 'look' && payload) || {};
  if (!tags.some(({ pickId }) => pickId === id)) return null;
  return { ...payload, tags: tags.map((tag) => (tag.pickId === id ? { ...tag, url } : tag)) };
}

/** Deals and pieces of looks lead where their pick does now: browsers open the link that stands on the card. */
export function leadPostsOn(world: World, community: StoredCommunity, pick: AffiliatePick) {
  for (const group of community.groups)
    for (const message of group.messages) {
      const payload = ledOn(message, pick);
      if (!payload) continue;
      message.payload = payload;
      if (!message.publishedAt || message.moderationStatus !== 'approved') continue;
      const view = messageView({ world, community, group }, message, null);
      world.publish(`group:${group.id}`, { type: 'message.updated', message: view });
    }
}
