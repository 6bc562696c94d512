import type { KitIconName } from '@/kit/icons/kitIcons';
import type { KindKey } from '@/kit/theme/kindColors';

export const KIND_ICONS: Record<KindKey, KitIconName> = {
  post: 'type',
  poll: 'chart',
  reel: 'reel',
  course: 'book',
  program: 'list',
  checkin: 'check',
  live: 'video',
  challenge: 'zap',
  giveaway: 'gift',
  event: 'cal',
  product: 'bag',
  call: 'phone',
  mto: 'pen',
  batch: 'users',
};

export const inCommunity = '/(app)/community/[id]';

/** These begin step by step when they are opened from a create menu. */
export const FLOW_ROUTES: ReadonlySet<string> = new Set([
  `${inCommunity}/courses/new`,
  `${inCommunity}/market/manage/new-product`,
]);

interface CreateKindRoute {
  route: string;
  /** Can be planned for the day for which the menu was opened. */
  at?: true;
  /** Belongs to a group that the person picks there. */
  pickGroup?: true;
}

/** What the create menu offers, what is made most often first. */
export const createKinds = {
  post: { route: `${inCommunity}/new-post`, at: true, pickGroup: true },
  poll: { route: `${inCommunity}/new-poll`, pickGroup: true },
  reel: { route: `${inCommunity}/reels/record`, at: true },
  live: { route: `${inCommunity}/live/new`, at: true },
  event: { route: `${inCommunity}/events/manage/new`, at: true },
  course: { route: `${inCommunity}/courses/new` },
  product: { route: `${inCommunity}/market/manage/new-product` },
  call: { route: `${inCommunity}/events/manage/bookings` },
  batch: { route: `${inCommunity}/batches/new` },
  program: { route: `${inCommunity}/programs/new` },
  challenge: { route: `${inCommunity}/growth/challenges/new`, at: true },
  giveaway: { route: `${inCommunity}/growth/giveaways/new` },
} as const satisfies Partial<Record<KindKey, CreateKindRoute>>;
export type MenuKind = keyof typeof createKinds;

const choiceAt = (route: string): CreateKindRoute | undefined =>
  Object.values(createKinds).find((choice) => choice.route === route);

/** What travels to a create page; `extra` wins. */
export function createParams(
  route: string,
  id: string,
  at?: string | null,
  extra: Record<string, string> = {},
): Record<string, string> {
  const choice = choiceAt(route);
  return {
    id,
    ...(FLOW_ROUTES.has(route) && { flow: '1' }),
    ...(at && choice?.at && { at }),
    ...(choice?.pickGroup && { pickGroup: '1' }),
    ...extra,
  };
}
