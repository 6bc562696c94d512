import type { SharedItem } from '@/contract/join';

import type { HubCardSpec } from '../frame/HubCardSpec';

/** The card of a consult or a report behind a link. */
export function v7bItemCard(
  slug: string,
  item: SharedItem,
  onOpen: () => void,
  line: string,
): HubCardSpec | null {
  const { id, title, description, priceLabel, imageSource, imageUrl } = item;
  const data = { communityId: item.community.id, title, description, price: priceLabel };
  if (slug === 'consult') return { kind: slug, label: title, onOpen, data: { ...data, line } };
  const imageUri = imageSource === 'item' ? imageUrl : null;
  return slug === 'report' ? { kind: slug, label: title, onOpen, data: { ...data, id, imageUri } } : null;
}
