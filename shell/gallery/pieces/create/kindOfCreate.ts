/*
 * Finds the kind of a create action in two steps: kindKeyOf gets the key first, and the route is
 * looked up in a fixed map when that yields null or undefined. With no match in either the result
 * is null, so a caller must handle an action without a kind.
 */
import { kindKeyOf } from '@/kit/gallery/pieces/theme/kindKeys';
import type { KindKey } from '@/kit/theme/kindColors';

import { inCommunity } from '../../../create/createKinds';

/**
 * Matched as whole strings, so a route with a query misses. Routes may share a kind: bookings,
 * consult setup and new sessions give 'call'.
 */
const ROUTE_KINDS: ReadonlyMap<string, KindKey> = new Map([
  [`${inCommunity}/new-post`, 'post'],
  [`${inCommunity}/new-poll`, 'poll'],
  [`${inCommunity}/reels/record`, 'reel'],
  [`${inCommunity}/courses/new`, 'course'],
  [`${inCommunity}/programs/new`, 'program'],
  [`${inCommunity}/programs/checkins`, 'checkin'],
  [`${inCommunity}/live/new`, 'live'],
  [`${inCommunity}/growth/challenges/new`, 'challenge'],
  [`${inCommunity}/growth/giveaways/new`, 'giveaway'],
  [`${inCommunity}/events/manage/new`, 'event'],
  [`${inCommunity}/market/manage/new-product`, 'product'],
  [`${inCommunity}/events/manage/bookings`, 'call'],
  [`${inCommunity}/consult/setup`, 'call'],
  [`${inCommunity}/sessions/new`, 'call'],
  [`${inCommunity}/made-to-order/edit`, 'mto'],
  [`${inCommunity}/batches/new`, 'batch'],
]);

/** The kind whose colour and icon a create action wears: by its key, else by where it leads. */
export const kindOfCreate = (key: string | null | undefined, route = '') =>
  kindKeyOf(key) ?? ROUTE_KINDS.get(route) ?? null;
