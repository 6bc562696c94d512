import { View } from 'react-native';

import type { Address } from '@/contract/address';

import { Text } from '../text/Text';

/** Whoever posts a parcel copies these into the courier's form. */
export function AddressLines({ a }: { a: Address }) {
  const place = [a.line1, a.line2, `${a.city}, ${a.state} ${a.pincode}`].filter(Boolean).join(', ');
  return (
    <View style={{ gap: 2 }}>
      <Text selectable variant="rowTitle">
        {a.name}
      </Text>
      <Text selectable tone="muted">
        {a.phone ? `${place} · ${a.phone}` : place}
      </Text>
    </View>
  );
}
