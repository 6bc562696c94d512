import { type HubPlaceKey, hubTileOf } from './HubPlaceKey';

/** The five main places. */
export const HUB_PAGE_PLACES: ReadonlySet<HubPlaceKey> = new Set([
  'learn',
  'shop',
  'one',
  'events',
  'challenges',
]);

/**
 * The address of the place that a preset's key stands for. Those below "/hub" show the current community: whoever
 * opens one makes its community the current one first.
 */
export function hubPlaceHref(key: string, communityId: string, creator = false, title?: string | null) {
  const place = hubTileOf(key);
  const community = `/community/${communityId}`;
  const titled = title ? `?title=${encodeURIComponent(title)}` : '';
  if (key === 'camps') return `${community}/events?kind=camp`;
  switch (place) {
    case 'ask':
      return creator ? `${community}/inbox/settings?mode=ask` : `${community}/dm?lane=priority`;
    case 'programs':
    case 'batches':
    case 'consult':
    case 'tournaments':
      return `${community}/${place}`;
    case 'made_to_order':
      return `${community}/made-to-order`;
    case 'tests':
      return `${community}/tests${titled}`;
    case 'tasks':
      return `/hub/tasks${titled}`;
    case 'alerts':
    case 'live':
    case 'recipes':
    case 'itineraries':
      return `/hub/${place}`;
    default:
      return place && HUB_PAGE_PLACES.has(place) ? `/hub/${place}` : '/hub';
  }
}
