/*
 * Lists the languages as a single choice and hands a press to useChooseLanguage. That hook also
 * says which language is on and what went wrong, so the list keeps no state of its own.
 */
import { View } from 'react-native';

import type { LocaleCode } from '@/contract/account';
import { usePreloadHindi } from '@/core/locale/usePreloadHindi';
import { useStrings } from '@/core/locale/useStrings';
import { ChooseOne } from '@/kit/choices/ChooseOne';
import { Option } from '@/kit/choices/Option';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { useChooseLanguage } from './useChooseLanguage';

/** Each in its own words: whoever cannot read the language on screen still finds theirs. */
const LANGUAGES: readonly { key: LocaleCode; name: string; english: string }[] = [
  { key: 'hi', name: 'हिंदी', english: 'Hindi' },
  { key: 'en', name: 'English', english: 'English' },
];

/** The languages of the app; `wide` says more about each. */
export function LanguageOptions({ wide = false }: { wide?: boolean }) {
  usePreloadHindi();
  const { c } = useTheme();
  const { hindiMeta, englishMeta } = useStrings().shell.wideSettings;
  const { chosen, choose, problem } = useChooseLanguage();
  // Keyed by the same codes as LANGUAGES, so a wide row finds its longer line with `more[key]`; a
  // narrow row shows the English name instead.
  const more = { hi: hindiMeta, en: englishMeta };
  // Wide puts English first, narrow puts Hindi first. toReversed gives a copy, so the shared
  // constant keeps its order from one render to the next.
  return (
    <View>
      <ChooseOne>
        {(wide ? LANGUAGES.toReversed() : LANGUAGES).map(({ key, name, english }) => (
          <Option
            key={key}
            title={name}
            meta={wide ? more[key] : english}
            on={key === chosen}
            onPress={() => void choose(key)}
          />
        ))}
      </ChooseOne>
      {problem ? (
        <Text role="alert" style={[typeStyle('meta'), { color: c.danger, marginTop: 8 }]}>
          {problem}
        </Text>
      ) : null}
    </View>
  );
}
