/*
 * Shows a member one report order and picks the view by its status: details to send, being
 * written, refunded for lateness, cancelled, or delivered. The order is refetched on a 30-second
 * interval, so the page moves from one view to the next without navigation. The views get the same
 * order object and hold no copy of it. The one piece of local state is whether the rating form
 * covers the delivered view.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import type { ReportOrder } from '@/contract/consults';
import { lazyPart } from '@/core/boot/lazyPart';
import { useStrings } from '@/core/locale/useStrings';
import { reportOrderQuery } from '@/core/queries/consults';
import { useScreenPoll } from '@/core/realtime/polling';
import { ChangeAnswers } from '@/features/intake/ChangeAnswers';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { StarGlyph } from '@/kit/choices/StarPicker';
import { ChipRow } from '@/kit/choices/ChipRow';
import { Tag } from '@/kit/marks/Tag';
import { Row } from '@/kit/rows/Row';
import { StepLine } from '@/kit/rows/StepLine';
import { EmptyState } from '@/kit/states/EmptyState';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { MyAnswers } from '../cards/MyAnswers';
import { dayTime } from '../consultTimes';
import { AskAboutReport, AskAndReorder, MoreWays, OrderAgain } from './afterReport';
import { LateSteps } from './LateSteps';
import { RateReport } from './RateReport';
import { ReportChanges } from './ReportChanges';
import { ReportFrame } from './ReportFrame';
import { ReportWaits } from './ReportWaits';
import { SendDetails } from './SendDetails';
import { useCreatorName } from './useCreatorName';
import { usePdf } from './usePdf';
import { useReadyBy } from './useReadyBy';

/**
 * Loaded through a dynamic import, so the help code isn't pulled in by a static import here.
 */
const AskSeller = lazyPart(async () => (await import('@/features/help/AskSeller')).AskSeller);

interface MemberReportProps {
  communityId: string;
  orderId: string;
  /** Asks for a rating first. */
  rateNow?: boolean;
}

/** One report that I ordered, from my answers to the finished text. */
export function MemberReport({ communityId, orderId, rateNow = false }: MemberReportProps) {
  // The prop sets just the starting value. After the form is done it closes, even though rateNow
  // is still true.
  const [rating, setRating] = useState(rateNow);
  const query = useQuery({
    ...reportOrderQuery(communityId, orderId),
    refetchInterval: useScreenPoll(30_000),
  });
  const o = query.data;
  // Without data, whether still loading or failed, the query itself goes to ReportWaits.
  // Everything below can rely on an order.
  if (!o) return <ReportWaits query={query} />;
  const props = { communityId, o };
  // The order of these checks matters. Rating comes after the four statuses, so rateNow on an
  // order still in progress shows the writing view, and the form appears once a refetch brings it
  // past them. Any status not named here ends in the delivered view.
  if (o.status === 'awaiting_details') return <SendDetails {...props} />;
  if (o.status === 'in_progress') return <Writing {...props} />;
  if (o.status === 'late_refunded') return <LateRefunded {...props} />;
  if (o.status === 'cancelled') return <Cancelled {...props} />;
  if (rating) return <RateReport {...props} onDone={() => setRating(false)} />;
  return <Delivered {...props} onRate={() => setRating(true)} />;
}

interface ViewProps {
  communityId: string;
  o: ReportOrder;
}

function Writing({ communityId, o }: ViewProps) {
  const words = useStrings().nicheA.consult;
  const { short } = useCreatorName(communityId);
  const pdf = usePdf(o);
  // An order in progress that already has a delivery date has come back for a change. The current
  // step then shows the member's last note and the new ready-by time on separate lines, and leaves
  // out whichever is missing.
  const isChange = Boolean(o.deliveredAt);
  const readyBy = useReadyBy();
  // The earlier PDF row and feedback stay visible during a change. SomethingWrong renders nothing
  // for a refunded order, so the refund is tested here too; otherwise such an order would get
  // neither that nor AskAboutReport.
  return (
    <ReportFrame o={o}>
      <Card>
        <StepLine
          flushEnd
          steps={[
            { state: 'done', title: words.paidAndSent, meta: o.paidAt && dayTime(o.paidAt) },
            {
              state: 'now',
              title: isChange ? words.report.changing : words.report.writing(short),
              meta: isChange
                ? [o.changes?.at(-1)?.note, o.dueAt && readyBy(o.dueAt)].filter(Boolean).join('\n')
                : o.dueAt && words.report.dueBy(dayTime(o.dueAt)),
            },
            { state: 'next', title: words.report.arrives, meta: words.report.arrivesMeta },
          ]}
        />
      </Card>
      {pdf.row}
      {o.feedback ? <Feedback feedback={o.feedback} tags={o.tags} /> : null}
      {o.intakeAnswerId ? <MyAnswers communityId={communityId} answerId={o.intakeAnswerId} /> : null}
      <ChangeAnswers
        communityId={communityId}
        owners={[{ ownerType: 'report_type', ownerId: o.reportType.id }]}
        orderId={o.id}
      />
      {/* A change may never come, and pays nothing back by itself. */}
      {isChange && !o.refundedAt ? (
        <SomethingWrong communityId={communityId} o={o} />
      ) : (
        <AskAboutReport communityId={communityId} o={o} />
      )}
      <MoreWays communityId={communityId} name={short} />
    </ReportFrame>
  );
}

/** Whoever got a wrong one says so for nothing: a word with its writer may cost credits. */
const SomethingWrong = ({ communityId, o: { reportType, paidAt, refundedAt } }: ViewProps) =>
  refundedAt ? null : (
    <AskSeller communityId={communityId} productId={reportType.id} title={reportType.title} paidAt={paidAt} />
  );

/** An answer that was delivered as words. */
function Feedback({ feedback, tags = [] }: { feedback: string; tags?: string[] }) {
  // The tag text serves as the React key, so the tags of one order need to differ from each other.
  // No tags means no chip row at all.
  const { c } = useTheme();
  return (
    <Card style={{ gap: 12 }}>
      <Text selectable style={[typeStyle('body'), { color: c.ink }]}>
        {feedback}
      </Text>
      {tags.length > 0 ? (
        <ChipRow wrap>
          {tags.map((tag) => (
            <Tag key={tag} tone="soft" label={tag} />
          ))}
        </ChipRow>
      ) : null}
    </Card>
  );
}

function Delivered({ communityId, o, onRate }: ViewProps & { onRate: () => void }) {
  const { c } = useTheme();
  const words = useStrings().nicheA.consult;
  const { short } = useCreatorName(communityId);
  const pdf = usePdf(o);
  // A rating of 4 lights stars 1 to 4 and leaves the fifth off. Pressing a rated row opens the
  // form again, while an unrated one has a button for it. The changes section appears only while
  // changesLeft is above zero, and a missing delivery date falls back to a general line.
  return (
    <ReportFrame
      o={o}
      bar={<OrderAgain variant="secondary" communityId={communityId} typeId={o.reportType.id} />}
    >
      <Note
        kitIcon="check"
        tone="mint"
        title={words.report.ready2}
        text={o.deliveredAt ? dayTime(o.deliveredAt) : words.pdfMeta}
      />
      {pdf.row}
      {o.feedback ? <Feedback feedback={o.feedback} tags={o.tags} /> : null}
      <Card kind="list">
        {o.rating ? (
          <Row
            wrap
            title={words.report.yourRating}
            meta={o.rating.note}
            right={[1, 2, 3, 4, 5].map((star) => (
              <StarGlyph key={star} size={18} on={star <= o.rating!.stars} color={c.primary} />
            ))}
            onPress={onRate}
          />
        ) : (
          <Row
            title={words.report.rate}
            right={<Button variant="mini" title={words.report.rateAction} onPress={onRate} />}
          />
        )}
      </Card>
      {o.changesLeft ? <ReportChanges communityId={communityId} o={o} name={short} /> : null}
      <MoreWays communityId={communityId} name={short} followUp />
      {o.intakeAnswerId ? <MyAnswers communityId={communityId} answerId={o.intakeAnswerId} /> : null}
      <SomethingWrong communityId={communityId} o={o} />
    </ReportFrame>
  );
}

function LateRefunded({ communityId, o }: ViewProps) {
  const words = useStrings().nicheA.consult;
  const { short } = useCreatorName(communityId);
  // Offers a new order in the bottom bar, because this one has ended. The member's own answers
  // remain readable if the order has any.
  return (
    <ReportFrame
      o={o}
      bar={<AskAndReorder communityId={communityId} typeId={o.reportType.id} name={short} />}
    >
      <Note kitIcon="clock" tone="gold" title={words.report.lateTitle} text={words.report.lateBody} />
      <Card>
        <LateSteps o={o} />
      </Card>
      {o.intakeAnswerId ? <MyAnswers communityId={communityId} answerId={o.intakeAnswerId} /> : null}
      <MoreWays communityId={communityId} name={short} />
    </ReportFrame>
  );
}

function Cancelled({ communityId, o }: ViewProps) {
  const words = useStrings().nicheA.consult.report;
  const { short } = useCreatorName(communityId);
  // Shows neither steps nor a refund date, just the notice and the member's answers, with the same
  // bar as a late refund.
  return (
    <ReportFrame
      o={o}
      bar={<AskAndReorder communityId={communityId} typeId={o.reportType.id} name={short} />}
    >
      <EmptyState icon="file-text" title={words.cancelled} body={words.cancelledBody} />
      {o.intakeAnswerId ? <MyAnswers communityId={communityId} answerId={o.intakeAnswerId} /> : null}
    </ReportFrame>
  );
}
