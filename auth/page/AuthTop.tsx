import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useStrings } from '@/core/locale/useStrings';
import { TopButton } from '@/kit/buttons/TopButton';
import { useTheme } from '@/kit/theme/useTheme';

import type { AuthPageProps } from './AuthPageBody';
import { BrandTop } from './BrandTop';
import { HeroLanguageChips } from './HeroLanguageChips';
import { useInWideAuth } from './wideAuth';

/** The way back, or the product's name, over a page; and the choice of language. */
export function AuthTop({ brand, language = true, onBack, hero, plainTop, step }: AuthPageProps) {
  const { top } = useSafeAreaInsets();
  const { common } = useStrings();
  const router = useRouter();
  const wide = useInWideAuth();
  if (brand && !wide) return <BrandTop plain={!language} />;
  const back = onBack ?? (hero?.back ? () => router.back() : undefined);
  if (wide && (brand || plainTop || !back) && !language && !step) return null;
  return (
    <View style={[styles.row, !wide && { paddingTop: top + 6 }]}>
      {back && !plainTop ? <TopButton kitIcon="back" label={common.back} onPress={back} /> : null}
      {step ? <Steps {...step} /> : <View style={styles.gap} />}
      {language ? <HeroLanguageChips /> : null}
    </View>
  );
}

function Steps({ at, of }: { at: number; of: number }) {
  const { c } = useTheme();
  return (
    <View role="progressbar" aria-valuenow={at} aria-valuemin={1} aria-valuemax={of} style={styles.steps}>
      {Array.from({ length: of }, (_, n) => (
        <View key={n} style={[styles.step, { backgroundColor: n < at ? c.primarySolid : c.track }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 50 },
  gap: { flex: 1 },
  steps: { flex: 1, flexDirection: 'row', gap: 6, maxWidth: 120, marginRight: 'auto' },
  step: { flex: 1, height: 4, borderRadius: 2 },
});
