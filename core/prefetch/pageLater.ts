import type { QueryClient } from '@tanstack/react-query';
import { typedKey } from '@/core/cache/typedKey';
import { groupsKey } from '../queries/keys';

/** What a community's page goes on to read once its groups and programs are known. */
export function pageLater(client: QueryClient, communityId: string): string[] {
  const base = `/v1/communities/${communityId}`;
  const groups = client.getQueryData(groupsKey(communityId));
  const group =
    groups?.find(({ type }) => type === 'broadcast') ??
    groups?.find(({ type }) => type === 'public') ??
    groups?.[0];
  const programs = client.getQueryData(typedKey('communities', communityId, 'programs', 'list'));
  const started = (Array.isArray(programs) ? programs : []).filter(({ myProgress }) => myProgress);
  return [
    ...(group ? [`${base}/groups/${group.id}/messages?limit=20`] : []),
    ...started.flatMap(({ id }) => [`${base}/programs/${id}`, `${base}/programs/${id}/progress`]),
  ];
}
