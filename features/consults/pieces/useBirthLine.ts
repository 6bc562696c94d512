import { useQuery } from '@tanstack/react-query';

import { myIntakeAnswerByIdQuery, myIntakeAnswerQuery } from '@/core/queries/intake';

import { birthLine, isBirthKey } from '../cards/answerWords';

const isDetail = (key: string) => isBirthKey(key) || /place/i.test(key);

/** My own birth details in a line, as I gave them with this answer or last to this form; null without any. */
export function useBirthLine(
  communityId: string,
  formId: string | null | undefined,
  answerId?: string | null,
): string | null {
  const last = useQuery({ ...myIntakeAnswerQuery(communityId, formId ?? ''), enabled: Boolean(formId) });
  const one = useQuery({
    ...myIntakeAnswerByIdQuery(communityId, answerId ?? ''),
    enabled: Boolean(answerId),
  });
  return birthLine((one.data ?? last.data)?.items ?? [], isDetail).join(' · ') || null;
}
