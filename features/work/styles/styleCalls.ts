/*
 * Holds the server calls for styles and work settings, and puts saved settings into the query
 * cache. The calls pass their result through `answerOf` and leave the cache alone, so whoever
 * changes a style must invalidate `workKey` where fresh lists are needed.
 */
import type { QueryClient } from '@tanstack/react-query';

import type { NewWorkStyle, WorkSettings } from '@/contract/work';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { workKey, workSettingsQuery } from '@/core/queries/work';

const STYLES = '/v1/communities/{communityId}/work-styles';

/** Past the cache: a lost creation may have arrived. */
export const readStyles = async (communityId: string) =>
  (await answerOf(api.GET(STYLES, { params: { path: { communityId } } }))).styles;

export const createStyle = (communityId: string, body: NewWorkStyle) =>
  answerOf(api.POST(STYLES, { params: { path: { communityId } }, body }));

/**
 * Takes any part of a style, so `{ active: false }` alone is enough to pause one.
 */
export const changeStyle = (communityId: string, styleId: string, body: Partial<NewWorkStyle>) =>
  answerOf(api.PATCH(`${STYLES}/{styleId}`, { params: { path: { communityId, styleId } }, body }));

export const changeWorkSettings = (communityId: string, body: Partial<WorkSettings>) =>
  answerOf(
    api.PATCH('/v1/communities/{communityId}/work-settings', { params: { path: { communityId } }, body }),
  );

/**
 * The saved settings are written to the cache first, so they can show at once; then what lies
 * under the community's work key is refetched.
 */
export async function showSavedSettings(client: QueryClient, communityId: string, saved: WorkSettings) {
  client.setQueryData(workSettingsQuery(communityId).queryKey, saved);
  await client.invalidateQueries({ queryKey: workKey(communityId) });
}
