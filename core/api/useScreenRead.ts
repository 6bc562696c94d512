import { useQueryClient } from '@tanstack/react-query';

import type { ScreenView } from '@/contract/screens';
import { pageLater } from '@/core/prefetch/pageLater';
import { useAuth } from '@/core/session/useAuth';

import { screenReads } from './screenReads';
import { armTab, type Tab } from './tabReads';

/** Arms the combined read of a community's screen, each time it is drawn: before its own reads begin. */
export function useScreenRead(screen: string, communityId?: string | null, view?: ScreenView) {
  'use no memo';
  const client = useQueryClient();
  if (!communityId) return;
  const target = screen === 'page' ? { later: () => pageLater(client, communityId) } : undefined;
  screenReads.arm(screen, communityId, view, target);
}

/** The same for a tab of the person who is signed in. */
export function useTabRead(tab: Tab, view?: ScreenView, enabled = true) {
  'use no memo';
  const client = useQueryClient();
  const signedIn = useAuth((auth) => auth.status === 'signedIn');
  if (signedIn && enabled) armTab(client, tab, view);
}
