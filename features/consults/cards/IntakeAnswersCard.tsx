import { useStrings } from '@/core/locale/useStrings';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { AnswerItems } from './AnswerItems';
import { FoldedAnswers } from './FoldedAnswers';
import { useIntakeAnswer } from './useIntakeAnswer';

interface IntakeAnswersCardProps {
  communityId: string;
  answerId: string;
  /** Folds the usual answers of a consult together; null where the name is not known. */
  askedBy?: string | null;
}

export function IntakeAnswersCard({ communityId, answerId, askedBy }: IntakeAnswersCardProps) {
  const { data, isError } = useIntakeAnswer(communityId, answerId);
  if (!data) return isError ? <AnswersMissing /> : null;
  return askedBy === undefined ? (
    <AnswerItems items={data.items} />
  ) : (
    <FoldedAnswers items={data.items} askedBy={askedBy} />
  );
}

export function AnswersMissing() {
  const { c } = useTheme();
  return <Text style={[typeStyle('meta'), { color: c.meta }]}>{useStrings().consult.detailsNone}</Text>;
}
