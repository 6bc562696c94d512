import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Segmented } from '@/kit/choices/Segmented';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useThemeStore } from '@/kit/theme/themeStore';
import { useTheme } from '@/kit/theme/useTheme';

import { TextSizeSetting } from './TextSizeSetting';
import { useChangeLanguage } from './useChangeLanguage';

/** Each language in its own words: whoever cannot read this one still finds theirs. */
const languages = [
  { key: 'en', label: 'English' },
  { key: 'hi', label: 'हिंदी' },
] as const;

function Setting({ title, meta, children }: { title: string; meta?: string; children: ReactNode }) {
  const { c } = useTheme();
  return (
    <View style={{ gap: 10 }}>
      <View>
        <Text style={[typeStyle('row'), { color: c.ink }]}>{title}</Text>
        {meta ? <Text style={[typeStyle('metaTight'), { color: c.meta }]}>{meta}</Text> : null}
      </View>
      {children}
    </View>
  );
}

/** Language, colours and text size, where everybody finds them. */
export function AppSettings() {
  const { appearance, language } = useStrings().shell;
  const locale = useLocale();
  const change = useChangeLanguage();
  const preference = useThemeStore((state) => state.preference);
  const setPreference = useThemeStore((state) => state.setPreference);
  return (
    <Card style={{ gap: 24, paddingVertical: 20 }}>
      <Setting title={language.title} meta={language.purpose}>
        <Segmented
          kind="value"
          label={language.title}
          options={languages}
          value={locale}
          onChange={(to) => change(locale, to)}
        />
      </Setting>
      <Setting title={appearance.title}>
        <Segmented
          kind="value"
          label={appearance.title}
          options={[
            { key: 'light', label: appearance.light, kitIcon: 'sun' },
            { key: 'dark', label: appearance.dark, kitIcon: 'moon' },
            { key: 'system', label: appearance.auto },
          ]}
          value={preference}
          onChange={setPreference}
        />
      </Setting>
      <Setting title={appearance.textSize} meta={appearance.sample}>
        <TextSizeSetting />
      </Setting>
    </Card>
  );
}
