import type { OfferPayload } from '@/contract/messagePayload';
import { messageView } from '../chat/messageView';
import type { World } from '../world/World';

/**
 * A post that offers a thing is called after it in chat lists, saved posts, quotes, alerts and search. Names tell days:
 * "Skin camp, 12 January" must not stand there once it is on the 19th.
 */
export function renameOffers(world: World, { id, title }: { id: string; title: string }) {
  for (const community of world.communities)
    for (const group of community.groups)
      for (const message of group.messages) {
        const { kind, payload } = message;
        const { offer }: Partial<OfferPayload> = payload ?? {};
        if (kind !== 'offer' || offer?.id !== id || payload?.title === title) continue;
        message.payload = { ...payload, title };
        if (!message.publishedAt || message.moderationStatus !== 'approved') continue;
        const view = messageView({ world, community, group }, message, null);
        world.publish(`group:${group.id}`, { type: 'message.updated', message: view }, message.hiddenFor);
      }
}
