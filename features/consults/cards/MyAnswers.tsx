import { useQueryClient } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { intakeKeys } from '@/core/queries/intake';
import { isFileType } from '@/features/intake/questions';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { useDeleteFiles } from '@/media/private/useDeleteFiles';

import { AnswerItems } from './AnswerItems';
import { AnswersMissing } from './IntakeAnswersCard';
import { useIntakeAnswer } from './useIntakeAnswer';

interface MyAnswersProps {
  communityId: string;
  answerId: string;
  /** Photos and papers alone; nothing where none can be taken back. */
  filesOnly?: boolean;
}

/** What I told for something. Photos and papers can be taken back once nobody works by them. */
export function MyAnswers({ communityId, answerId, filesOnly = false }: MyAnswersProps) {
  const client = useQueryClient();
  const words = useStrings().intake.sent;
  const { data, isError } = useIntakeAnswer(communityId, answerId);
  const ask = useDeleteFiles(
    () =>
      answerOf(
        api.DELETE('/v1/communities/{communityId}/intake-answers/{answerId}/files', {
          params: { path: { communityId, answerId } },
        }),
      ),
    () => client.invalidateQueries({ queryKey: intakeKeys.all(communityId) }),
  );
  const files = (data?.items ?? []).filter(({ type, value }) => isFileType(type) && value !== null);
  if (filesOnly && !data?.canDeleteFiles) return null;
  return (
    <Stack>
      <SectionLabel
        text={words.title}
        {...(data?.canDeleteFiles && { action: words.delete, onAction: ask })}
      />
      {data ? <AnswerItems items={filesOnly ? files : data.items} /> : isError ? <AnswersMissing /> : null}
    </Stack>
  );
}
