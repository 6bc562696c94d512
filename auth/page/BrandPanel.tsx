import { StyleSheet, View } from 'react-native';

import { CommunityHouse } from './CommunityHouse';
import { StartTitle } from './StartTitle';

/** What the app is, beside a form in wide windows. */
export const BrandPanel = () => (
  <View style={styles.panel}>
    <CommunityHouse tile={60} />
    <View style={styles.title}>
      <StartTitle size="brand" />
    </View>
  </View>
);

const styles = StyleSheet.create({
  panel: { gap: 44, width: '100%', maxWidth: 460, alignSelf: 'center' },
  title: { maxWidth: 460 },
});
