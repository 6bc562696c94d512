/*
 * Draws one pill for each language of the app and marks the current one. The choice lives in
 * useLocalePref: a press calls choose with the pill's code, and the pills are drawn again from the
 * locale that the hook reports.
 */
import { StyleSheet, View } from 'react-native';

import type { LocaleCode } from '@/contract/account';
import { useLocalePref } from '@/core/locale/useLocalePref';
import { usePreloadHindi } from '@/core/locale/usePreloadHindi';
import { useStrings } from '@/core/locale/useStrings';
import { Press } from '@/kit/press/Press';
import { surfaceOf } from '@/kit/cards/surfaceOf';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/**
 * The order here is the order of the pills. A new code without an entry in languages shows the
 * code itself as its label.
 */
const codes: readonly LocaleCode[] = ['en', 'hi'];

/** The app's languages, by their names. */
export function LanguagePills() {
  const { c } = useTheme();
  const { languages } = useStrings().growth.appSettings;
  const locale = useLocalePref((pref) => pref.locale);
  const choose = useLocalePref((pref) => pref.choose);
  usePreloadHindi();
  return (
    <View style={styles.row}>
      {codes.map((code) => {
        // One flag drives the ground, the ink and the selected state, so what is seen and what a
        // screen reader says agree.
        const on = locale === code;
        return (
          <Press
            key={code}
            role="button"
            feel="wide"
            accessibilityState={{ selected: on }}
            onPress={() => void choose(code)}
            style={[styles.pill, on ? { backgroundColor: c.primary } : surfaceOf(c, false)]}
          >
            <Text style={[typeStyle('chip'), { color: on ? c.primaryInk : c.ink }]}>
              {languages[code] ?? code}
            </Text>
          </Press>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  pill: { minHeight: 44, paddingHorizontal: 18, borderRadius: 22, justifyContent: 'center' },
});
