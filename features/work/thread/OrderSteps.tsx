import type { WorkRequest } from '@/contract/workRequests';
import { useStrings } from '@/core/locale/useStrings';
import { StepLine } from '@/kit/rows/StepLine';

import { stepOf } from './workStatus';

/** The steps of an order as its member follows them: the last one that is reached is the current one. */
export function OrderSteps({ request, big = false }: { request: WorkRequest; big?: boolean }) {
  const { page } = useStrings().work;
  const titles = request.delivery === 'parcel' ? page.stepLabels : page.stepLabelsFile;
  const now = (stepOf(request) ?? 0) - 1;
  return (
    <StepLine
      big={big}
      flushEnd
      steps={titles.map((title, at) => ({
        title,
        state: at < now || now === titles.length - 1 ? 'done' : at === now ? 'now' : 'next',
      }))}
    />
  );
}
