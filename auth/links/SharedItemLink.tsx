import { type Href, Redirect } from 'expo-router';

import { useAuth } from '@/core/session/useAuth';

import { SignedOutCreator } from '../items/SignedOutCreator';
import { SignedOutItem } from '../items/SignedOutItem';
import { useLanding } from '../landing/useLanding';
import { appPathFor } from './appPathFor';

interface SharedItemLinkProps {
  handle: string;
  slug: string;
  id: string;
  /** The invite code of the person who shared it. */
  refCode?: string;
}

/** A web link to one thing, or to a creator: signed in it opens, everyone else sees what awaits them. */
export function SharedItemLink({ handle, slug, id, refCode }: SharedItemLinkProps) {
  const status = useAuth((auth) => auth.status);
  const landing = useLanding((state) => state.landing);
  if (status === 'loading' || landing) return null;
  const isCreator = handle === 'discover' && slug === 'creator';
  const query = refCode ? `?ref=${encodeURIComponent(refCode)}` : '';
  const route = isCreator
    ? `/discover/creator/${id}`
    : appPathFor(`/${handle}/${slug}/${encodeURIComponent(id)}${query}`);
  if (!route) return <Redirect href="/" />;
  if (status === 'signedIn') return <Redirect href={route as Href} />;
  if (isCreator) return <SignedOutCreator handle={id} route={route} />;
  return <SignedOutItem slug={slug} id={id} handle={handle} route={route} />;
}
