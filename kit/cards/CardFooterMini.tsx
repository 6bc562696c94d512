import { StyleSheet, View } from 'react-native';

import { Button } from '../buttons/Button';
import { Hair } from '../rows/Hair';

/** The link at the foot of a card. */
export const CardFooterMini = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <>
    <Hair />
    <View style={styles.foot}>
      <Button variant="mini" miniTone="soft" title={label} onPress={onPress} kitIcon="chev" iconAfter />
    </View>
  </>
);

const styles = StyleSheet.create({
  foot: { flexDirection: 'row', justifyContent: 'center', paddingVertical: 10, paddingHorizontal: 14 },
});
