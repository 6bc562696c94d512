import { toHref } from '@/shell/toHref';

const hrefsOf = (community: string, ordersLane: string) => ({
  priority: '/(app)/(tabs)/messages?filter=priority',
  held: `${community}/moderation-queue?tab=queue`,
  requests: `${community}/moderation-queue?tab=requests`,
  orders: `${community}/market/manage/orders?tab=${ordersLane}`,
  atRisk: `${community}/automations/at-risk`,
  memberHelp: `${community}/support`,
  help: '/(app)/help',
  verify: '/(app)/verification',
  photos: `${community}/growth/photos`,
});

export type TodoKind = keyof ReturnType<typeof hrefsOf>;

/** Where something that waits for the creator is done. */
export function todoHref(kind: TodoKind | (string & {}), communityId: string, ordersLane = 'to_ship') {
  const href = new Map(Object.entries(hrefsOf(`/(app)/community/${communityId}`, ordersLane))).get(kind);
  return href ? toHref(href) : undefined;
}
