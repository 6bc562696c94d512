import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { tap } from '@/kit/feedback';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { TEXT_SIZE_STEPS, useTextSize } from '@/kit/text/textSize';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

const LAST = TEXT_SIZE_STEPS.length - 1;

function Letter({ size, label, to }: { size: number; label: string; to: number }) {
  const { c } = useTheme();
  const setStep = useTextSize((state) => state.setStep);
  const disabled = to < 0 || to > LAST;
  return (
    <Press
      role="button"
      aria-label={label}
      accessibilityState={{ disabled }}
      disabled={disabled}
      onPress={() => {
        tap();
        setStep(to);
      }}
      style={[styles.button, { backgroundColor: c.inset, opacity: disabled ? 0.4 : 1 }]}
    >
      <Text style={{ fontFamily: font.rn.bold, fontSize: size, lineHeight: 26 }}>A</Text>
    </Press>
  );
}

/** Makes all texts of the app smaller or larger, step by step. */
export function TextSizeSetting() {
  const { c } = useTheme();
  const { tabPages } = useStrings().shell;
  const step = useTextSize((state) => state.step);
  return (
    <View style={styles.row}>
      <Letter size={14} label={tabPages.smaller} to={step - 1} />
      <View aria-hidden style={styles.steps}>
        {TEXT_SIZE_STEPS.map((factor, at) => (
          <View
            key={factor}
            style={[
              styles.dot,
              { backgroundColor: c.track },
              at === step && [styles.here, { backgroundColor: c.primarySolid }],
            ]}
          />
        ))}
      </View>
      <Letter size={21} label={tabPages.larger} to={step + 1} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  button: {
    width: 52,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    borderCurve: 'continuous',
  },
  steps: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  dot: { width: 8, height: 8, borderRadius: 4 },
  here: { width: 16, height: 16, borderRadius: 8 },
});
