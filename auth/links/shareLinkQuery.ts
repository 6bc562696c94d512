/*
 * Looks up a short link by its code, cached per code for an hour; an empty code sends no request
 * by itself.
 */
import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

/** What a short link stands for. */
export const shareLinkQuery = (code: string) =>
  queryOptions({
    queryKey: ['share-link', code],
    queryFn: () => answerOf(api.GET('/v1/public/share-links/{code}', { params: { path: { code } } })),
    enabled: code !== '',
    staleTime: 3_600_000,
    retry: 1,
  });
