import { toHref } from '@/shell/toHref';

/** Where each thing is done that may wait for a creator: below the community's address; from a slash on, in the app. */
export const TODOS = {
  priority: '/(tabs)/messages?filter=priority',
  held: 'moderation-queue?tab=queue',
  requests: 'moderation-queue?tab=requests',
  orders: 'market/manage/orders?tab=',
  atRisk: 'automations/at-risk',
  memberHelp: 'support',
  help: '/help',
  verify: '/verification',
  photos: 'growth/photos',
};

export type TodoKind = keyof typeof TODOS;

const todos = new Map(Object.entries(TODOS));

/** Where something that waits for the creator is done. */
export function todoHref(kind: TodoKind | (string & {}), communityId: string, ordersLane = 'to_ship') {
  const page = todos.get(kind);
  if (!page) return undefined;
  const path = page.startsWith('/') ? page : `/community/${communityId}/${page}`;
  return toHref(`/(app)${path}${kind === 'orders' ? ordersLane : ''}`);
}
