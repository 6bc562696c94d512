import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredRequest } from './storedWork';

export const workLink = (community: StoredCommunity, { id }: StoredRequest) =>
  `/community/${community.id}/work/${id}`;

export const titleOf = ({ requestTitle, style, styleName, brief }: StoredRequest) =>
  requestTitle ??
  style?.name ??
  styleName ??
  (brief.length > 60 ? `${brief.slice(0, 59).trimEnd()}…` : brief);

/** One payment for a request. The price is paid at once, or as a deposit and a rest. */
export const workItem = (request: StoredRequest, ref: 'price' | 'deposit' | 'rest', paise: number) =>
  ({
    sold: 'quote',
    kind: 'custom_service',
    productId: request.id,
    ref,
    name: titleOf(request),
    unitPricePaise: paise,
  }) as const;
