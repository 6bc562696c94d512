import { type Href, Redirect } from 'expo-router';
import { useEffect } from 'react';

import { useAuth } from '@/core/session/useAuth';

import { comeBackTo } from './entryRoute';
import { communityRoute } from './itemPath';
import { NotFound } from './NotFound';

/** The link that a community shares. The router comes here only with names that are no page of the app. */
export function CommunityLink({ handle, reel }: { handle: string; reel?: string }) {
  const status = useAuth((auth) => auth.status);
  const route = communityRoute(`/${handle}${reel ? `?reel=${encodeURIComponent(reel)}` : ''}`);
  useEffect(() => {
    if (route && status === 'signedOut') comeBackTo(route);
  }, [route, status]);
  if (!route) return <NotFound />;
  return status === 'loading' ? null : <Redirect href={route as Href} />;
}
