import { StyleSheet, View } from 'react-native';

import type { LocaleCode } from '@/contract/account';
import { useLocalePref } from '@/core/locale/useLocalePref';
import { useStrings } from '@/core/locale/useStrings';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

/** Each language in its own words, so that its readers find it. */
const languages: readonly { code: LocaleCode; word: string }[] = [
  { code: 'hi', word: 'हिंदी' },
  { code: 'en', word: 'English' },
];

/** The language of the whole app, until someone is signed in. */
export function HeroLanguageChips() {
  const { c } = useTheme();
  const { languageA11y } = useStrings().final1121Auth;
  const locale = useLocalePref((pref) => pref.locale);
  const choose = useLocalePref((pref) => pref.choose);
  return (
    <View role="radiogroup" aria-label={languageA11y} style={[styles.group, { backgroundColor: c.sheet }]}>
      {languages.map(({ code, word }) => {
        const on = (locale === 'hi') === (code === 'hi');
        return (
          <Press
            key={code}
            role="radio"
            accessibilityState={{ checked: on }}
            hitSlop={{ top: 6, bottom: 6 }}
            onPress={() => void choose(code)}
            style={[styles.chip, on && { backgroundColor: c.primarySolid }]}
          >
            <Text numberOfLines={1} style={[styles.word, { color: on ? '#FFFFFF' : c.ink }]}>
              {word}
            </Text>
          </Press>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  group: { flexDirection: 'row', padding: 3, borderRadius: 19, flexShrink: 0 },
  chip: { minHeight: 32, paddingHorizontal: 12, borderRadius: 16, justifyContent: 'center' },
  word: { fontFamily: font.rn.semibold, fontSize: 13.5, lineHeight: 18, letterSpacing: 0 },
});
