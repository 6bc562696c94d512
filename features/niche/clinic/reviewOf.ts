/*
 * Reads a text post's payload into a `Review`, or gives null for any other kind or type. Missing
 * texts become empty or null, so the components need not check the raw payload.
 */
import type { GroupMessage } from '@/contract/groupMessage';
import type { ReviewPayload } from '@/contract/structuredPosts';
import { fieldsOf, listOf, oneOf, textOf } from '@/core/posts/payloadFields';

import { VERDICTS } from '../posts/verdicts';

export interface Review extends Omit<ReviewPayload, 'type'> {
  /** Marked as a paid partnership: it must not say "Not sponsored". */
  paid: boolean;
}

/**
 * Unlike the sponsorship flag, which counts only when it is exactly true, an unknown verdict is
 * softened to "good". Its row stays in the list.
 */
export function reviewOf({ kind, payload }: Pick<GroupMessage, 'kind' | 'payload'>): Review | null {
  if (kind !== 'text' || payload?.type !== 'review') return null;
  return {
    title: textOf(payload.title) ?? '',
    testedOn: textOf(payload.testedOn) ?? '',
    summary: textOf(payload.summary) ?? null,
    priceNote: textOf(payload.priceNote) ?? null,
    paid: payload.paidPartnership === true,
    verdicts: listOf(payload.verdicts)
      .map(fieldsOf)
      .map(({ tool, line, verdict }) => ({
        tool: textOf(tool) ?? '',
        line: textOf(line),
        verdict: oneOf(VERDICTS, verdict) ?? 'good',
      })),
  };
}
