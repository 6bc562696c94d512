import { queryOptions, useQuery } from '@tanstack/react-query';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

export const creatorProfileKey = (handle: string) =>
  ['creator-profile', handle.replace(/^@/, '').toLowerCase()] as const;

export const fetchCreatorProfile = (handle: string) =>
  answerOf(api.GET('/v1/creators/{handle}/profile', { params: { path: { handle } } }));

export const creatorProfileQuery = (handle: string) =>
  queryOptions({
    queryKey: creatorProfileKey(handle),
    queryFn: () => fetchCreatorProfile(handle),
    enabled: handle !== '',
    staleTime: 30_000,
  });

const IFSC = /^[A-Z]{4}0[A-Z0-9]{6}$/;

/** The bank that an IFSC names, once the code is complete. */
export function useIfscBank(typed: string) {
  const ifsc = typed.trim().toUpperCase();
  const { data } = useQuery({
    queryKey: ['ifsc', ifsc],
    queryFn: () => answerOf(api.GET('/v1/me/ifsc/{ifsc}', { params: { path: { ifsc } } })),
    enabled: IFSC.test(ifsc),
    staleTime: Infinity,
  });
  return data?.bankName ?? null;
}
