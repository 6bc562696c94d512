import type { ComplianceNotice } from '@/contract/compliance';
import { useStrings } from '@/core/locale/useStrings';
import { SEBI_RULE } from '@/core/posts/postKinds';
import type { Strings } from '@/strings/Strings';

/** Rules may come that this version of the app has no words for. */
const under = (texts: object, rule: string) =>
  Object.hasOwn(texts, rule) ? (texts as Record<string, string>)[rule] : undefined;

/** A notice in full. */
export function noticeText({ rule, audience, params }: ComplianceNotice, { postNotices }: Strings) {
  const { sebiForCreator, sebiRegistered, other } = postNotices;
  const { number, kind = 'RA' } = params;
  if (rule === SEBI_RULE && number)
    return audience === 'creator' ? sebiForCreator(number) : sebiRegistered(kind, number);
  return under(postNotices[audience], rule) ?? other;
}

/** A notice in a few words, for one line. */
export function shortNotice(notice: ComplianceNotice, strings: Strings) {
  const { sebiRegistered, ...texts } = strings.postNotices.chatLine;
  const { rule, params } = notice;
  if (rule === SEBI_RULE && params.number) return sebiRegistered(params.kind ?? 'RA', params.number);
  return under(texts, rule) ?? noticeText(notice, strings);
}

export function useNoticeText() {
  const strings = useStrings();
  return (notice: ComplianceNotice) => noticeText(notice, strings);
}
