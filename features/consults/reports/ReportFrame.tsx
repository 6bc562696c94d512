/*
 * Puts a page about one report order into an action screen, with the report's title and order
 * number on top and room for a bar of buttons.
 */
import type { ReactNode } from 'react';

import type { ReportOrder } from '@/contract/consults';
import { useStrings } from '@/core/locale/useStrings';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { Stack } from '@/kit/page/Stack';
import { SubTop } from '@/kit/top/SubTop';
import { usePaneBack } from '@/shell/usePaneBack';

interface ReportFrameProps {
  o: ReportOrder;
  bar?: ReactNode;
  /**
   * Takes the place of the usual way back, as in RateReport, where leaving has to pass a guard.
   */
  onBack?: () => void;
  children: ReactNode;
}

/** The page around one report order, whatever its state. */
export function ReportFrame({ o, bar, onBack, children }: ReportFrameProps) {
  const back = usePaneBack();
  const { consult } = useStrings();
  const top = <SubTop title={o.reportType.title} subtitle={consult.orderNo(o.id)} onBack={onBack ?? back} />;
  return (
    <ActionScreen top={top} bar={bar}>
      <Stack style={{ paddingTop: 12 }}>{children}</Stack>
    </ActionScreen>
  );
}
