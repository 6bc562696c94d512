/*
 * Reads the signed-in member's suggestions, kept fresh for five minutes (300,000 ms), and works
 * out where each one leads.
 */
import { useQuery } from '@tanstack/react-query';

import type { Suggestion } from '@/contract/purchases';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';
import { productHref } from '@/features/market/marketHrefs';
import { toHref } from '@/shell/toHref';

/** So many stand in rows; the grid goes on from there. */
export const FIRST_SUGGESTIONS = 2;

export function useSuggestions() {
  const { data } = useQuery({
    queryKey: typedKey('me', 'suggestions'),
    queryFn: async () => (await answerOf(api.GET('/v1/me/suggestions'))).suggestions,
    staleTime: 300_000,
  });
  // Loading, failure and an answer with no suggestions all look like an empty list here.
  return data ?? [];
}

/**
 * A course wins over a product when a suggestion carries both ids.
 */
export const hrefOfSuggestion = ({ communityId, courseId, productId }: Suggestion) =>
  courseId ? toHref(`/community/${communityId}/courses/${courseId}`) : productHref(communityId, productId);
