import type { WorkRequest } from '@/contract/workRequests';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { StepLine } from '@/kit/rows/StepLine';

const datesOf = (r: WorkRequest) => [
  r.createdAt,
  r.quotes[0]?.createdAt,
  r.paidAt,
  r.startedAt,
  r.deliveredAt,
  r.acceptedAt,
];

interface WorkStepsCardProps {
  r: WorkRequest;
  forCreator?: boolean;
}

/** A request that was called off took no further step: one would look as if it went on. */
export const hasSteps = ({ status }: WorkRequest) => status !== 'cancelled' && status !== 'declined';

/** The steps on a request's page. */
export const WorkStepsCard = ({ r, forCreator }: WorkStepsCardProps) => (
  <Card>
    <WorkSteps r={r} forCreator={forCreator} />
  </Card>
);

/** The six steps of a request; without one, what each of them means. */
export function WorkSteps({ r, forCreator = false }: { r?: WorkRequest; forCreator?: boolean }) {
  const { steps, stepMeaning } = useStrings().work;
  const current = r?.step ?? -1;
  const isClosed = r?.status === 'accepted' || r?.status === 'resolved';
  const dates = r && datesOf(r);
  const metaOf = (at: number) => {
    const meaning = stepMeaning[at] ?? '';
    if (!dates) return meaning;
    const date = dates[at] && at <= current ? shortDate(dates[at]) : null;
    return at === current && !isClosed && !forCreator ? [date, meaning].filter(Boolean).join(' · ') : date;
  };
  return (
    <StepLine
      flushEnd
      look="request"
      steps={steps.map((title, at) => ({
        title,
        state: at < current || (at === current && isClosed) ? 'done' : at === current ? 'now' : 'next',
        meta: metaOf(at),
      }))}
    />
  );
}
