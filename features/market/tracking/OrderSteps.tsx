import { View } from 'react-native';

import type { MarketOrder } from '@/contract/marketOrders';
import { useStrings } from '@/core/locale/useStrings';
import { openInBrowser } from '@/device/links/openInBrowser';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { StepLine } from '@/kit/rows/StepLine';

import { useOrderSteps } from '../orders/useOrderSteps';

/** Where a parcel is. The way to the courier's page stands on the step that it has reached. */
export function OrderSteps({ order, creator }: { order: MarketOrder; creator: string }) {
  const { trackParcel } = useStrings().community.orders;
  const steps = useOrderSteps()(order, creator);
  const url = order.tracking?.url;
  const track = url ? (
    <View style={{ alignItems: 'flex-start', marginTop: 8 }}>
      <Button variant="mini" kitIcon="truck" title={trackParcel} onPress={() => void openInBrowser(url)} />
    </View>
  ) : null;
  return (
    <Card>
      <StepLine
        big
        flushEnd
        steps={steps.map((step) => (step.state === 'now' ? { ...step, extra: track } : step))}
      />
      {steps.some(({ state }) => state === 'now') ? null : track}
    </Card>
  );
}
