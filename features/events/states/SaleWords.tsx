import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';

import { Words } from '../finish/Words';

export function SaleWords() {
  const { state } = useStrings().community.events;
  return (
    <View>
      <SectionLabel text={state.wordsMean} />
      <Card>
        <Words
          rows={[
            [`${state.notOnSale}:`, state.meansNotOnSale],
            [`${state.salesClosed}:`, state.meansSalesClosed],
            [`${state.eventOver}:`, state.meansOver],
          ]}
        />
      </Card>
    </View>
  );
}
