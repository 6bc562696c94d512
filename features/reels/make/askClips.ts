import type { ClipSuggestion } from '@/contract/reelMaking';
import { ApiError } from '@/core/api/ApiError';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { toApiError } from '@/core/api/toApiError';

/** What a refusal says of the month's AI texts. */
export interface AiCredits {
  used: number;
  allowance: number;
}

const LIMITS = ['ai.limit_reached', 'plan.pro_required'];

function creditsIn(error: unknown) {
  const { code, credits } = (error ?? {}) as { code?: string; credits?: AiCredits };
  return code && LIMITS.includes(code) ? credits : undefined;
}

/** Has AI find the moments of a public film that are worth a reel. */
export async function askAiClips(
  communityId: string,
  url: string,
  onLimit: (credits: AiCredits) => void,
): Promise<ClipSuggestion> {
  const { data, error, response } = await api.POST('/v1/communities/{communityId}/ai/video/clips', {
    params: { path: { communityId } },
    body: { url, language: 'en' },
  });
  if (data) return data;
  const credits = creditsIn(error);
  if (credits) onLimit(credits);
  throw toApiError(response.status, error);
}

/** The same without AI: the film's own chapters. */
export async function askClips(communityId: string, url: string, badUrl: string): Promise<ClipSuggestion> {
  const call = api.POST('/v1/communities/{communityId}/reels/clips', {
    params: { path: { communityId } },
    body: { url },
  });
  return answerOf(call).catch((error: unknown) => {
    throw error instanceof ApiError && error.status === 400
      ? new ApiError('clips.bad_url', badUrl, 400)
      : error;
  });
}
