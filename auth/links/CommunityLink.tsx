import { useQuery } from '@tanstack/react-query';
import { type Href, Redirect } from 'expo-router';
import { useEffect } from 'react';

import { useAuth } from '@/core/session/useAuth';

import { SignedOutCreator } from '../items/SignedOutCreator';
import { useLanding } from '../landing/useLanding';
import { resolveHandle } from '../paste/resolveHandle';
import { chooseRoute } from './entryRoute';
import { communityRoute } from './itemPath';
import { NotFound } from './NotFound';

/** A community's card begins the next page: coming later, it would push the choices down. */
const loadCard = () => void import('../start/LinkedPage').catch(() => undefined);

/**
 * The short link that a community or a person shares. A person's page is there for everybody, a community opens after
 * signing in. The router comes here only with names that are no page of the app.
 */
export function CommunityLink({ handle }: { handle: string }) {
  const status = useAuth((auth) => auth.status);
  const landing = useLanding((state) => state.landing);
  const route = communityRoute(`/${handle}`);
  const isVisitor = status === 'signedOut' && route !== null;
  const owner = useQuery({
    queryKey: ['handle', handle.toLowerCase()],
    queryFn: ({ client }) => {
      loadCard();
      return resolveHandle(handle, client);
    },
    enabled: isVisitor,
    networkMode: 'always',
    retry: 1,
  });
  const isPerson = owner.data?.kind === 'creator';
  // Nobody signs up for an address with a slip in it.
  const isNobody = isVisitor && owner.data === null;
  useEffect(() => {
    if (isVisitor && !owner.isPending && !isPerson && !isNobody) chooseRoute(route);
  }, [isVisitor, owner.isPending, isPerson, isNobody, route]);
  if (!route || isNobody) return <NotFound />;
  if (status === 'loading' || landing || (isVisitor && owner.isPending)) return null;
  if (isVisitor && owner.data && isPerson) {
    const person = owner.data.handle;
    return <SignedOutCreator handle={person} route={`/discover/creator/${person}`} />;
  }
  return <Redirect href={route as Href} />;
}
