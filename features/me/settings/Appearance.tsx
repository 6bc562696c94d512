import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { ChooseOne } from '@/kit/choices/ChooseOne';
import { Option } from '@/kit/choices/Option';
import { KitIcon } from '@/kit/icons/KitIcon';
import { useWideKind } from '@/kit/layout/windowKind';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Text } from '@/kit/text/Text';
import { useThemeStore } from '@/kit/theme/themeStore';
import { useAccountTheme } from '@/kit/theme/useCommunityTheme';
import { useTheme } from '@/kit/theme/useTheme';
import { SubPage } from '@/shell/SubPage';

import { TextSizeSlider } from './TextSizeSlider';

export function TextSizeCard() {
  const { appearance } = useStrings().shell;
  return (
    <Card style={{ gap: 12 }}>
      <Text variant="m">{appearance.textSizeMeta}</Text>
      <Text variant="body">{appearance.sample}</Text>
      <TextSizeSlider />
    </Card>
  );
}

/** The app's colours and the size of its texts, on this device. */
export function Appearance() {
  useAccountTheme();
  const { c } = useTheme();
  const { appearance } = useStrings().shell;
  const preference = useThemeStore((theme) => theme.preference);
  const setPreference = useThemeStore((theme) => theme.setPreference);
  const device = useWideKind() === 'web' ? 'devices' : 'mobile';
  const modes = [
    { key: 'light', title: appearance.light, meta: appearance.lightMeta, icon: 'sun' },
    { key: 'dark', title: appearance.dark, meta: appearance.darkMeta, icon: 'moon' },
    { key: 'system', title: appearance.auto, meta: appearance.autoMeta, icon: device },
  ] as const;
  return (
    <SubPage
      title={appearance.title}
      subtitle={appearance.sub}
      purpose={appearance.purpose}
      fallback="/(app)/(tabs)/me"
    >
      <ChooseOne>
        {modes.map(({ key, title, meta, icon }) => (
          <Option
            key={key}
            title={title}
            meta={meta}
            on={preference === key}
            onPress={() => setPreference(key)}
            right={(on) => <KitIcon name={icon} size={22} color={on ? '#FFFFFF' : c.ink} />}
          />
        ))}
      </ChooseOne>
      <SectionLabel text={appearance.textSize} tight />
      <TextSizeCard />
    </SubPage>
  );
}
