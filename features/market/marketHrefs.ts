import { toHref } from '@/shell/toHref';

/** Where one buys, for the team, too. The creator always comes to the management. */
export const shopHref = (communityId: string) => toHref(`/community/${communityId}/market?as=member`);

export const productHref = (communityId: string, productId: string) =>
  toHref(`/community/${communityId}/market/products/${productId}`);

export const orderHref = (communityId: string, orderId: string) =>
  toHref(`/community/${communityId}/market/orders/${orderId}`);

export const orderHelpHref = (subject: string) =>
  toHref(`/help/new?${new URLSearchParams({ target: 'platform', category: 'payment', subject })}`);

/** Only the seller can give the money back, and does it where the order stands beside the question. */
export const askSellerHref = (communityId: string, orderId: string, subject: string) =>
  toHref(`/help/new?${new URLSearchParams({ target: communityId, category: 'order', orderId, subject })}`);
