/*
 * Shows a price given in paise as bold rupees, with the translated per-person caption below it.
 * The column grows into the free room of its parent and centres both texts; tabular figures keep
 * the digits equally wide.
 */
import { StyleSheet, View } from 'react-native';

import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';

export const TripPrice = ({ pricePaise }: { pricePaise: number }) => (
  <View style={styles.price}>
    <Text weight="bold" style={[typeStyle('section'), styles.amount]}>
      {rupees(pricePaise)}
    </Text>
    <Text variant="caption" tone="meta">
      {useStrings().lightKinds.trip.perPerson}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  price: { flexGrow: 1, justifyContent: 'center' },
  amount: { fontVariant: ['tabular-nums'] },
});
