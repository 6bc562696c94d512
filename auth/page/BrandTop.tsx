import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Wordmark } from '@/shell/Wordmark';

import { HeroLanguageChips } from './HeroLanguageChips';

/** The product's name over the first page, beside the choice of language. */
export function BrandTop({ plain = false }: { plain?: boolean }) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.row, { paddingTop: top + 6 }]}>
      <View style={styles.name}>
        <Wordmark height={30} />
      </View>
      {plain ? null : <HeroLanguageChips />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1, minHeight: 44, justifyContent: 'center' },
});
