/*
 * Shows the answers that belong to a report order and, when the order is not in progress, offers
 * to delete the files among them. An order without an intakeAnswerId draws nothing. Deleting goes
 * through a confirmation first, and the community's intake queries are invalidated afterwards.
 */
import { useQueryClient } from '@tanstack/react-query';

import type { ReportOrder } from '@/contract/consults';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { intakeKeys } from '@/core/queries/intake';
import { useMutation } from '@/core/writes/useMutation';
import { isFileType } from '@/features/intake/questions';
import { showToast } from '@/kit/dialogs/showToast';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';

import { IntakeAnswersCard } from '../cards/IntakeAnswersCard';
import { useIntakeAnswer } from '../cards/useIntakeAnswer';

/** What I told for a report. Once nobody writes it any more, I can take back photos and papers. */
export const MyAnswers = ({ communityId, o }: { communityId: string; o: ReportOrder }) =>
  o.intakeAnswerId ? (
    <Told communityId={communityId} answerId={o.intakeAnswerId} isOver={o.status !== 'in_progress'} />
  ) : null;

/**
 * The two ids stay together as path, because the DELETE call takes them in just this shape.
 */
function Told({ isOver, ...path }: { communityId: string; answerId: string; isOver: boolean }) {
  const { communityId, answerId } = path;
  const client = useQueryClient();
  const strings = useStrings();
  const words = strings.nicheA.consult.report;
  const { data } = useIntakeAnswer(communityId, answerId);
  // Undefined while the answer loads, which hides the action just as false does. A file question
  // left blank does not count: null becomes '' and is falsy.
  const hasFiles = data?.items.some(({ type, value }) => isFileType(type) && String(value ?? ''));
  const remove = useMutation({
    mutationFn: () =>
      answerOf(
        api.DELETE('/v1/communities/{communityId}/intake-answers/{answerId}/files', { params: { path } }),
      ),
    onError: (error) => showToast(error, { tone: 'failed' }),
    // Runs after a failure too, since a request that failed on the way back may still have deleted
    // the files.
    onSettled: () => client.invalidateQueries({ queryKey: intakeKeys.all(communityId) }),
  });
  const ask = () =>
    confirmAction({
      title: words.deleteFilesAsk,
      message: words.deleteFilesBody,
      confirmLabel: words.deleteFiles,
      cancelLabel: strings.common.cancel,
      onConfirm: () => remove.mutate(),
    });
  return (
    <Stack>
      <SectionLabel
        text={words.yourAnswers}
        {...(isOver && hasFiles && { action: words.deleteFiles, onAction: ask })}
      />
      <IntakeAnswersCard communityId={communityId} answerId={answerId} />
    </Stack>
  );
}
