import type { AlertPayload } from '@/contract/alertPosts';
import type { AffiliatePick } from '@/contract/picks';
import { messageView } from '../chat/messageView';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

/** A deal has no link of its own to mend: it leads where its pick does now. */
export function leadDealsOn(world: World, community: StoredCommunity, { id, url }: AffiliatePick) {
  for (const group of community.groups)
    for (const message of group.messages) {
      const { deal }: AlertPayload = message.payload ?? {};
      if (deal?.pickId !== id) continue;
      message.payload = { ...message.payload, deal: { ...deal, url } };
      const view = messageView({ world, community, group }, message, null);
      world.publish(`group:${group.id}`, { type: 'message.updated', message: view });
    }
}
