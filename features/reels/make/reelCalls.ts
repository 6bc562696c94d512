/*
 * Sends the requests that make, change and caption a reel, and puts the outcome into the query
 * cache. Each request is handed to `answerOf`, so callers get its promise and deal with a failure
 * themselves. None of the senders touches the cache: after a change, `showReel` has to be called
 * with the new reel, or lists and open pages keep the old one.
 */
import { queryOptions, type QueryClient, useQuery } from '@tanstack/react-query';

import type { ClipPick, NewReel, ReelChange, SavedCaptions } from '@/contract/reelMaking';
import type { CaptionStyle, Reel } from '@/contract/reels';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';
import { creatorReelsQuery, patchReel, reelQuery } from '@/core/queries/reels';

/**
 * An answer counts as fresh for a minute, so screens opened within that time share it without
 * asking again. The hook below passes an empty id while there is no community, but then disables
 * the query, so no request goes out with it.
 */
const aiVideoQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'ai', 'video'),
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/ai/video/status', { params: { path: { communityId } } }),
      ),
    staleTime: 60_000,
  });

/** Which tools for films a community has. */
export const useAiVideo = (communityId: string | null | undefined) =>
  useQuery({ ...aiVideoQuery(communityId ?? ''), enabled: Boolean(communityId) });

export const postReel = (communityId: string, body: NewReel) =>
  answerOf(api.POST('/v1/communities/{communityId}/reels', { params: { path: { communityId } }, body }));

/**
 * The paths call the parameter `reelId` while a reel carries `id`, so it is renamed here. Asking
 * for two fields only lets `aiCaptions` work without a whole reel.
 */
const at = ({ communityId, id: reelId }: Pick<Reel, 'communityId' | 'id'>) => ({
  params: { path: { communityId, reelId } },
});

export const changeReel = (reel: Reel, body: ReelChange) =>
  answerOf(api.PATCH('/v1/communities/{communityId}/reels/{reelId}', { ...at(reel), body }));

/** The platform listens to the film. */
export const aiCaptions = (reel: Pick<Reel, 'communityId' | 'id'>, style: CaptionStyle) =>
  answerOf(
    api.POST('/v1/communities/{communityId}/ai/video/reels/{reelId}/captions', {
      ...at(reel),
      body: { languages: ['en', 'hi'], style },
    }),
  );

/** Of two languages, the one that is spoken more stands first. */
export function captionWish(language: Reel['captionLanguage']) {
  // Null, undefined and an empty value all end here, and no `language` is claimed.
  if (!language) return { languages: ['en', 'hi'] as ('en' | 'hi')[] };
  // Mixed speech is one spoken language but two sets of captions: `hi-en` asks for `hi` and `en`,
  // while `hi` asks for itself alone.
  return { languages: language === 'hi-en' ? (['hi', 'en'] as ('en' | 'hi')[]) : [language], language };
}

/**
 * A language passed in wins over the one on the reel; if both are missing, `captionWish` falls
 * back to asking for both.
 */
export const makeCaptions = (reel: Reel, language: Reel['captionLanguage']) =>
  answerOf(
    api.POST('/v1/communities/{communityId}/reels/{reelId}/captions', {
      ...at(reel),
      body: captionWish(language ?? reel.captionLanguage),
    }),
  );

export const saveCaptions = (reel: Reel, body: SavedCaptions) =>
  answerOf(api.PUT('/v1/communities/{communityId}/reels/{reelId}/captions', { ...at(reel), body }));

/**
 * The clips are rebuilt from three fields, so whatever else an object carries at run time stays
 * out of the request.
 */
export const saveClips = (communityId: string, suggestionId: string, clips: ClipPick[]) =>
  answerOf(
    api.PUT('/v1/communities/{communityId}/reels/clips/{suggestionId}', {
      params: { path: { communityId, suggestionId } },
      body: {
        clips: clips.map(({ title, startSeconds, endSeconds }) => ({ title, startSeconds, endSeconds })),
      },
    }),
  );

/** Whoever watches, and the team's own list, see a change at once. */
export function showReel(client: QueryClient, reel: Reel) {
  client.setQueryData(reelQuery(reel.id).queryKey, reel);
  // The updater ignores the old entry and returns the whole new reel, so the reel passed in must
  // be complete.
  patchReel(client, reel.id, () => reel);
  void client.invalidateQueries({ queryKey: creatorReelsQuery(reel.communityId).queryKey });
  // A key matches by its beginning, so this covers every feed query that starts with these two
  // parts. Neither refetch is awaited, so the caller goes on at once.
  void client.invalidateQueries({ queryKey: ['reels', 'feed'] });
}
