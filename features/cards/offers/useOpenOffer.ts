/*
 * Returns the function that runs when an offer is pressed: it finds the page, remembers the post
 * and goes there.
 */
import { useQueryClient } from '@tanstack/react-query';
import { type Href, useNavigation, useRouter } from 'expo-router';

import type { OfferKind } from '@/contract/offers';
import { eventQuery } from '@/core/queries/events';
import { offerKey } from '@/core/queries/keys';

import { offerHref, type Opened } from './offerHref';
import { openPick } from './openPick';
import { rememberSourcePost } from './sourcePosts';

const NAMES_ITS_POST: readonly OfferKind[] = ['course', 'event', 'product'];

/** Opens what is offered. Whoever comes back may have bought it, so its card is then read anew. */
export function useOpenOffer(communityId: string, postId?: string) {
  const client = useQueryClient();
  const navigation = useNavigation();
  const router = useRouter();

  return (card: Opened) => {
    const { kind, id, pick } = card;
    // A pick leaves for a shop, so it has no page here, names no post and refreshes nothing.
    if (pick) return void openPick(communityId, id, pick.url);
    const href = offerHref(card, communityId);
    if (!href) return;
    if (postId && NAMES_ITS_POST.includes(kind)) rememberSourcePost(kind, id, postId);
    // Fires when this screen gets the focus back, and removes itself first so that one visit
    // causes one refresh. React Query matches keys by their beginning.
    const stop = navigation.addListener('focus', () => {
      stop();
      void client.invalidateQueries({ queryKey: offerKey(communityId, 'card', kind, id) });
      if (kind === 'event') void client.invalidateQueries({ queryKey: eventQuery(communityId, id).queryKey });
    });
    router.push(href as Href);
  };
}
