import { toHref } from '@/shell/toHref';

interface Todo {
  /** Below the community's address; from a slash on, in the app. */
  page: string;
  /** The page does not stand yet. Whoever builds it takes this word away. */
  waits?: true;
}

/** Where each thing is done that may wait for a creator. */
export const TODOS = {
  priority: { page: '/(tabs)/messages?filter=priority' },
  calls: { page: 'events/manage/bookings' },
  held: { page: 'moderation-queue?tab=queue' },
  requests: { page: 'moderation-queue?tab=requests' },
  refunds: { page: 'events/manage' },
  places: { page: 'batches' },
  orders: { page: 'market/manage/orders?tab=' },
  work: { page: 'work/inbox' },
  checkins: { page: 'checkins-review' },
  submissions: { page: 'tasks' },
  reports: { page: 'consult/reviews' },
  atRisk: { page: 'automations/at-risk' },
  memberHelp: { page: 'support' },
  help: { page: '/help' },
  verify: { page: '/verification' },
  photos: { page: 'growth/photos' },
} satisfies Record<string, Todo>;

export type TodoKind = keyof typeof TODOS;

const todos = new Map<string, Todo>(Object.entries(TODOS));

/** Where something that waits for the creator is done. */
export function todoHref(kind: TodoKind | (string & {}), communityId: string, ordersLane = 'to_ship') {
  const page = todos.get(kind)?.page;
  if (!page) return undefined;
  const path = page.startsWith('/') ? page : `/community/${communityId}/${page}`;
  return toHref(`/(app)${path}${kind === 'orders' ? ordersLane : ''}`);
}

/** Whether its page stands, so that it can be shown. */
export const canDo = (kind: TodoKind) => !todos.get(kind)?.waits;
