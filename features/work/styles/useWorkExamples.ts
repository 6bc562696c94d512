/*
 * Picks sample texts by the community's niche and puts the same short lead-in before three of
 * them. Without a community or a known niche, those for 'other' are used.
 */
import { useQuery } from '@tanstack/react-query';

import { useStrings } from '@/core/locale/useStrings';
import { communityQuery } from '@/core/queries/community';
import { byCode } from '@/strings/byCode';

const SPELT_OUT = 'For example, ';

/** What people of this community might order, for the empty fields of forms. */
export function useWorkExamples(communityId?: string) {
  const { work } = useStrings();
  const { niche } = useQuery({ ...communityQuery(communityId ?? ''), enabled: !!communityId }).data ?? {};
  const examples = byCode(work.nicheEx, niche ?? 'other') ?? work.nicheEx.other;
  // A text that already starts with the lead-in stays as it is; otherwise a spelt-out 'For
  // example, ' is cut off first, so that no text gets two.
  const asExample = (text: string) =>
    text.startsWith(work.eg.trim())
      ? text
      : `${work.eg}${text.startsWith(SPELT_OUT) ? text.slice(SPELT_OUT.length) : text}`;
  return {
    ...examples,
    request: asExample(examples.request),
    what: asExample(examples.what),
    size: asExample(examples.size),
  };
}
