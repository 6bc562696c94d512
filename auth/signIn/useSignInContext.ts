import { skipToken, useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

import { communityHandleIn } from '../links/communityHandleIn';
import { entryRoute } from '../links/entryRoute';
import { isShareSlug } from '../links/itemKinds';

/** What a person signs in to see. */
export interface SignInContext {
  name: string;
  creator: { displayName: string };
}

interface Wanted {
  item?: { slug: string; id: string };
  courseId?: string;
  handle?: string;
}

/** What the page that waits for the sign-in shows; null when it is nothing of a creator's. */
export function wantedAt(route: string | null): Wanted | null {
  const path = route?.split('?', 1)[0] ?? '';
  const [, slug, id] = /^\/open\/([^/]+)\/([^/]+)/.exec(path) ?? [];
  if (slug && id) {
    const handle = new URLSearchParams(route!.split('?')[1]).get('handle') ?? undefined;
    return { item: { slug, id }, handle };
  }
  const [, courseId] = /^\/courses\/([^/]+)/.exec(path) ?? [];
  if (courseId) return { courseId };
  const handle = communityHandleIn(path);
  return handle ? { handle } : null;
}

async function readContext({ item, courseId, handle }: Wanted): Promise<SignInContext> {
  if (item && isShareSlug(item.slug)) {
    const params = { path: { slug: item.slug, id: decodeURIComponent(item.id) } };
    const { title, creator } = await answerOf(api.GET('/v1/public/items/{slug}/{id}', { params }));
    return { name: title, creator };
  }
  if (courseId) {
    const course = await answerOf(
      api.GET('/v1/public/courses/{courseId}', { params: { path: { courseId } } }),
    );
    return { name: course.title, creator: { displayName: course.creatorName } };
  }
  const params = { path: { handle: handle ?? '' } };
  const { name, creator } = await answerOf(api.GET('/v1/communities/handle/{handle}', { params }));
  return { name, creator };
}

/** Known a moment after the page is drawn, or never: signing in works without it. */
export function useSignInContext(): SignInContext | undefined {
  const [wanted] = useState(() => wantedAt(entryRoute()));
  return useQuery({
    queryKey: ['public', 'sign-in-context', wanted],
    queryFn: wanted ? () => readContext(wanted) : skipToken,
    retry: false,
    staleTime: Infinity,
  }).data;
}
