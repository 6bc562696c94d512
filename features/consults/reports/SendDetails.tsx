/*
 * Collects the buyer's answers for a report order and ties them to it. SendDetails first loads the
 * form that belongs to the order's report type, then the earlier answer to that form, and mounts
 * Details only after that, because the draft starts from both. Details keeps the draft behind a
 * leave guard. Its button sends the answers, hands the new answer's id to the order, and puts the
 * order that comes back into the query cache.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';

import type { ReportOrder } from '@/contract/consults';
import type { IntakeForm } from '@/contract/intake';
import { useStrings } from '@/core/locale/useStrings';
import { intakeByOwnerQuery, myIntakeAnswerQuery } from '@/core/queries/intake';
import { useMutation } from '@/core/writes/useMutation';
import { firstDraft } from '@/features/intake/answers';
import { AnswerFields } from '@/features/intake/fields/AnswerFields';
import { sendAnswers } from '@/features/intake/sendAnswers';
import { useAnswerDraft } from '@/features/intake/useAnswerDraft';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { showToast } from '@/kit/dialogs/showToast';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { ListState } from '@/kit/states/ListState';

import { AskAboutReport, AskAndReorder } from './afterReport';
import { sendReportDetails, showReportOrder } from './reportCalls';
import { ReportFrame } from './ReportFrame';
import { useCreatorName } from './useCreatorName';

interface SendDetailsProps {
  communityId: string;
  o: ReportOrder;
}

/** A paid order that waits for the buyer's answers. */
export function SendDetails({ communityId, o }: SendDetailsProps) {
  const owned = useQuery(intakeByOwnerQuery(communityId, 'report_type', o.reportType.id));
  // This is undefined while the query has no data, null when the answer holds no form, and
  // otherwise the form. Only null brings up the foot with AskAndReorder, so those buttons don't
  // flash by during loading.
  const form = owned.data?.form;
  const { short } = useCreatorName(communityId);
  // Disabled until the form's id is known, so '' is not requested. A disabled query does not count
  // as loading, which is why the check below tests form too. If this query fails, isLoading ends
  // as well and the draft begins without an earlier answer.
  const last = useQuery({ ...myIntakeAnswerQuery(communityId, form?.id ?? ''), enabled: Boolean(form) });
  if (!form || last.isLoading)
    return (
      <ReportFrame
        o={o}
        bar={
          form === null ? (
            <AskAndReorder communityId={communityId} typeId={o.reportType.id} name={short} />
          ) : null
        }
      >
        <ListState query={owned} />
      </ReportFrame>
    );
  // The key mounts Details anew when the form's id changes, so that state built for one form is
  // not carried over to another.
  return (
    <Details key={form.id} communityId={communityId} o={o} form={form} last={firstDraft(form, last.data)} />
  );
}

interface DetailsProps extends SendDetailsProps {
  form: IntakeForm;
  last: ReturnType<typeof firstDraft>;
}

function useReportDetails(
  communityId: string,
  orderId: string,
  { form, last }: Pick<DetailsProps, 'form' | 'last'>,
) {
  const client = useQueryClient();
  const { draft, check, ...fields } = useAnswerDraft(form, last, orderId);
  const { release } = useLeaveGuard(draft, { unsaved: Boolean(fields.whyNot) });
  /** Gives the id of the new answer; nothing while something is missing. */
  const submit = async () => (check() ? sendAnswers(client, communityId, form, draft) : undefined);
  return { ...fields, submit, release };
}

function Details({ communityId, o, form, last }: DetailsProps) {
  const client = useQueryClient();
  const words = useStrings().nicheA.consult.report;
  const { short } = useCreatorName(communityId);
  const { submit, release, whyNot, fieldProps } = useReportDetails(communityId, o.id, { form, last });
  const send = useMutation({
    // The order of the two writes matters: the order takes only the id that sending the answers
    // gives. When check() refuses the draft, submit gives undefined, the order is not touched, and
    // null tells onSuccess to do nothing.
    async mutationFn() {
      const answerId = await submit();
      return answerId ? sendReportDetails(communityId, o.id, answerId) : null;
    },
    onSuccess(order) {
      if (!order) return;
      // The guard is let go before the cache changes, as the new order may take this form off the
      // screen.
      release();
      showReportOrder(client, communityId, order);
      showToast(words.detailsSent(short), { icon: 'check', tone: 'done' });
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  return (
    <ReportFrame
      o={o}
      bar={
        <Button
          send
          title={words.sendDetails}
          loading={send.isPending}
          whyNot={whyNot}
          onPress={() => send.mutate()}
        />
      }
    >
      <Note kitIcon="edit" tone="gold" title={words.detailsTitle} text={words.detailsBody(short)} />
      <AnswerFields {...fieldProps} />
      <AskAboutReport communityId={communityId} o={o} />
    </ReportFrame>
  );
}
