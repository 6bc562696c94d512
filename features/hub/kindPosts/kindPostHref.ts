/*
 * Builds the route objects for opening a gathered post and for composing a new one; a recipe opens
 * on its own page, an itinerary as a post within its group.
 */
import type { HubKindPost } from './hubKindPosts';
import type { KindPlace } from './useHubKindPosts';

export const kindPostHref = (communityId: string, { id, kind, groupId }: HubKindPost) => ({
  pathname:
    kind === 'recipe'
      ? '/(app)/community/[id]/recipe/[messageId]'
      : '/(app)/community/[id]/groups/[groupId]/post/[messageId]',
  params: { id: communityId, groupId, messageId: id },
});

export const composeKindHref = (communityId: string, place: KindPlace) => ({
  pathname: '/(app)/community/[id]/growth/compose/[kind]',
  params: { id: communityId, kind: place === 'recipes' ? 'recipe' : 'itinerary' },
});
