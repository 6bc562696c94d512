import { toHref } from '@/shell/toHref';

export const bookingPath = (communityId: string, bookingId: string) =>
  `/community/${communityId}/events/bookings/${bookingId}`;

/** `at` is a start that is chosen already, `coupon` a code that is applied. */
export const bookPath = (communityId: string, typeId: string, at?: string, coupon?: string) =>
  `/community/${communityId}/events/book?type=${typeId}` +
  (at ? `&at=${encodeURIComponent(at)}` : '') +
  (coupon ? `&coupon=${encodeURIComponent(coupon)}` : '');

export const bookingsToolHref = (communityId: string, view: 'calls' | 'edit') =>
  toHref(`/community/${communityId}/events/manage/bookings?view=${view}`);
