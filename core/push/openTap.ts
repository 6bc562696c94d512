import type { QueryClient } from '@tanstack/react-query';
import { type Href, router } from 'expo-router';

import { accountNow } from '@/core/cache/sessionOwner';

import { seedFromPush } from './applyPushPost';
import { pushDataOf } from './pushDataOf';

/** Where the links of notifications lead. The folder that knows the app's links puts its own way in place. */
export const tapSlots = {
  openLink: (link: string): void => router.push(link as Href),
};

/** Opens what a tapped notification is about. One for another account opens nothing. */
export function openTap(client: QueryClient, data: unknown) {
  const payload = pushDataOf({ data }) ?? (data as Record<string, unknown> | null);
  const { link, to } = payload ?? {};
  const isForMe = typeof to !== 'string' || to === accountNow();
  if (!payload || !isForMe || typeof link !== 'string' || !/^\/(?!\/)/.test(link)) return;
  seedFromPush(client, payload);
  tapSlots.openLink(link);
}
