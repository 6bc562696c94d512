import { type QueryClient, queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

import { myCommunitiesKey } from './keys';

/** The communities that the signed-in person runs, has joined or works for. */
export const myCommunitiesQuery = () =>
  queryOptions({ queryKey: myCommunitiesKey, queryFn: () => answerOf(api.GET('/v1/me/communities')) });

/** After joining. Whoever opens the page then must not be shown a first read that began before they were in. */
export async function readMyCommunitiesAnew(client: QueryClient) {
  await client.cancelQueries({ queryKey: myCommunitiesKey });
  await client.invalidateQueries({ queryKey: myCommunitiesKey });
}
