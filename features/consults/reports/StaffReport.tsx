/*
 * Shows one report order to the staff and lets them deliver a PDF for it. StaffReport polls the
 * order and chooses the page: a placeholder, the member's own view, or OrderPage, which in turn
 * switches between Missed and Write. In Write a file is first uploaded and kept in state, and sent
 * only by a second press. Before that delivery the order is read afresh, so that a report sent
 * meanwhile by someone else is not replaced unseen. The polled order feeds each part, while the
 * picked file and the late choice live only in component state.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { ReportOrder } from '@/contract/consults';
import { useStrings } from '@/core/locale/useStrings';
import { reportOrderQuery } from '@/core/queries/consults';
import { useScreenPoll } from '@/core/realtime/polling';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { showToast } from '@/kit/dialogs/showToast';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { useFileUpload } from '@/media/uploads/useFileUpload';

import { IntakeAnswersCard } from '../cards/IntakeAnswersCard';
import { dayTime } from '../consultTimes';
import { WhoWaits } from '../queue/LiveChats';
import { MemberReport } from './MemberReport';
import { AskBuyer, buyerName, OrderRow } from './OrderRow';
import { deliverReport, showReportOrder } from './reportCalls';
import { ReportFrame } from './ReportFrame';
import { ReportWaits } from './ReportWaits';
import { usePdf } from './usePdf';

interface StaffReportProps {
  communityId: string;
  orderId: string;
}

/** One order, for those who write it. */
export function StaffReport({ communityId, orderId }: StaffReportProps) {
  // Read again on a 30-second poll, so status, dueAt and deliveredAt can change under an open
  // page. The parts below must cope with an order that moves on while a file is being picked.
  const query = useQuery({
    ...reportOrderQuery(communityId, orderId),
    refetchInterval: useScreenPoll(30_000),
  });
  // This tests data and not isError: when a later poll fails, the order already loaded stays on
  // screen, and with it the state in Write.
  if (!query.data) return <ReportWaits query={query} />;
  // Staff can be buyers too; their own order gets the buyer's page and not the tools for writing
  // it.
  if (query.data.isMine) return <MemberReport communityId={communityId} orderId={orderId} />;
  return <OrderPage communityId={communityId} o={query.data} />;
}

interface OrderProps {
  communityId: string;
  o: ReportOrder;
}

function OrderPage({ communityId, o }: OrderProps) {
  // What becomes late while it is written stays open, or its uploaded file would be lost.
  const [sendsLate, setSendsLate] = useState(o.status !== 'late_refunded');
  if (o.status === 'late_refunded' && !sendsLate)
    return <Missed communityId={communityId} o={o} onSendLate={() => setSendsLate(true)} />;
  // Only a late order gets its own way back, which leads to Missed and not off the page.
  return (
    <Write
      communityId={communityId}
      o={o}
      onBack={o.status === 'late_refunded' ? () => setSendsLate(false) : undefined}
    />
  );
}

function MissedNote({ o }: Pick<OrderProps, 'o'>) {
  const words = useStrings().nicheA.consultManage.write;
  return (
    <Note
      kitIcon="clock"
      tone="gold"
      title={words.missedTitle}
      text={words.missedBody(o.dueAt ? dayTime(o.dueAt) : '')}
    />
  );
}

function Missed({ communityId, o, onSendLate }: OrderProps & { onSendLate: () => void }) {
  const words = useStrings().nicheA.consultManage.write;
  return (
    <ReportFrame o={o} bar={<Button title={words.sendLate} onPress={onSendLate} />}>
      <Card kind="list">
        <OrderRow communityId={communityId} o={o} />
      </Card>
      <MissedNote o={o} />
      <Answers communityId={communityId} o={o} />
    </ReportFrame>
  );
}

function Answers({ communityId, o }: OrderProps) {
  const words = useStrings().nicheA.consultManage.write;
  const name = buyerName(o);
  // Without an answer id there is nothing to load. The note appears only while the details are
  // still awaited; with other statuses this part stays empty.
  if (!o.intakeAnswerId)
    return o.status === 'awaiting_details' ? <Note kitIcon="info" text={words.answersMissing(name)} /> : null;
  return (
    <>
      <SectionLabel text={words.answers(name)} />
      <IntakeAnswersCard communityId={communityId} answerId={o.intakeAnswerId} askedBy={name} />
    </>
  );
}

/**
 * A finished upload that waits to be sent. It carries the order's deliveredAt from the moment of
 * picking, so the send step can tell whether a delivery came in between.
 */
interface PickedPdf {
  id: string;
  name: string;
  /** When the report was last sent, as its writer saw it. */
  after?: string;
}

function Write({ communityId, o, onBack }: OrderProps & { onBack?: () => void }) {
  const { c } = useTheme();
  const router = useRouter();
  const client = useQueryClient();
  const words = useStrings().nicheA.consultManage.write;
  const [pdf, setPdf] = useState<PickedPdf | null>(null);
  const file = useFileUpload({ purpose: 'message', types: ['application/pdf'], usual: 'application/pdf' });
  // Two things count as work to lose: a picked file that is not sent, and an upload still running.
  const guard = useLeaveGuard(pdf?.id ?? null, { unsaved: Boolean(file.upload) });
  const delivered = usePdf(o);
  // Late orders count as due as well, since a report can still be sent after the refund.
  const isDue = o.status === 'in_progress' || o.status === 'late_refunded';
  // A file that went to the wrong buyer is closed to them once theirs has come instead.
  const takesPdf = isDue || (o.status === 'delivered' && Boolean(o.uploadId));
  // The variable is the deliveredAt seen when the button was pressed. It comes back in onSuccess
  // as the second argument, so a poll during the upload cannot swap in a newer time. A pick that
  // yields nothing leaves the earlier file in place.
  const pick = useMutation({
    mutationFn: (_after?: string) => file.pick(),
    onSuccess: (picked, after) => picked && setPdf({ id: picked.id, name: picked.name, after }),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  const send = useMutation({
    async mutationFn({ id: uploadId, after }: PickedPdf) {
      // With staleTime 0 this asks the server even if a poll has just filled the cache. Say the
      // file was picked while deliveredAt was undefined and a colleague delivers before the press:
      // the two values differ, nothing is sent, and the fresh order is returned instead.
      const now = await client.fetchQuery({ ...reportOrderQuery(communityId, o.id), staleTime: 0 });
      // A colleague has sent one meanwhile, or this one had arrived.
      return now.deliveredAt === after ? deliverReport(communityId, o.id, { uploadId }) : now;
    },
    // Success covers both outcomes, so uploadId decides which toast is shown. If an earlier try
    // did arrive but its reply was lost, the fresh order already holds this file's id and counts
    // as sent. Another id means that a different report stands there. In both cases the picked
    // file is dropped, and a further one must be picked against the new deliveredAt.
    onSuccess(order, { id: uploadId }) {
      setPdf(null);
      showReportOrder(client, communityId, order);
      if (order.uploadId === uploadId)
        showToast(words.sentNow(buyerName(o)), { icon: 'check', tone: 'done' });
      else showToast(words.sentBefore, { tone: 'care' });
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  // An unknown or zero total gives 0 and avoids a division by zero; 512 of 2048 gives 25.
  const percent = file.upload?.total ? Math.round((100 * file.upload.sent) / file.upload.total) : 0;
  // A delivered order has no send button until a replacement is being uploaded or is picked. A
  // running upload is the first reason to block the press, even when an older picked file is still
  // there.
  const bar =
    isDue || pdf || file.upload ? (
      <Button
        title={words.send}
        loading={send.isPending}
        whyNot={file.upload ? words.uploading(percent) : pdf ? undefined : words.sendWhy}
        onPress={() => pdf && send.mutate(pdf)}
      />
    ) : null;
  // The way back passes through the guard, because going to Missed unmounts Write and drops its
  // picked file. With no onBack, undefined is handed on in place of a wrapper.
  return (
    <ReportFrame o={o} bar={bar} onBack={onBack && (() => guard.leave(onBack))}>
      <WhoWaits communityId={communityId} />
      <Card kind="list">
        <OrderRow communityId={communityId} o={o} />
      </Card>
      {o.status === 'in_progress' && o.dueAt ? (
        <Note kitIcon="clock" text={words.due(dayTime(o.dueAt))} />
      ) : null}
      {o.status === 'late_refunded' ? <MissedNote o={o} /> : null}
      {o.status === 'cancelled' ? <Note kitIcon="info" tone="meta" text={words.cancelled} /> : null}
      {(o.changes ?? []).map(({ note, createdAt }) => (
        <Note key={createdAt} kitIcon="edit" tone="gold" title={words.change} text={note} />
      ))}
      <Answers communityId={communityId} o={o} />
      {isDue ? <AskBuyer communityId={communityId} o={o} variant="quiet" /> : null}
      {takesPdf ? (
        <Card kind="list">
          <Row
            wrap
            leading={<KitTile icon="file" tone="violet" />}
            title={file.upload?.name ?? pdf?.name ?? words.theReport}
            meta={file.upload ? words.uploading(percent) : words.pdfRule}
            right={
              <Button
                variant="mini"
                title={file.upload ? words.stop : pdf || !isDue ? words.otherPdf : words.pickPdf}
                onPress={() => (file.upload ? file.stop() : pick.mutate(o.deliveredAt))}
              />
            }
          />
        </Card>
      ) : null}
      {isDue && o.intakeAnswerId ? (
        <Button
          variant="quiet"
          title={words.writeHere}
          onPress={() =>
            router.push({
              pathname: '/community/[id]/expert-qa/answer',
              params: { id: communityId, orderId: o.id },
            })
          }
        />
      ) : null}
      {delivered.row}
      {o.feedback ? (
        <Card>
          <Text selectable style={[typeStyle('body'), { color: c.ink }]}>
            {o.feedback}
          </Text>
        </Card>
      ) : null}
      {o.rating ? (
        <Note
          kitIcon="star"
          tone="gold"
          title={`${words.rating}: ${o.rating.stars} ★`}
          text={o.rating.note ?? ''}
        />
      ) : null}
    </ReportFrame>
  );
}
