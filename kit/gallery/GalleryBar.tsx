import { Pressable, View } from 'react-native';

import { Text } from '../text/Text';
import { HUE_KEYS } from '../theme/hues';
import { useTheme } from '../theme/useTheme';
import type { GallerySettings } from './Gallery';
import { gallerySections } from './gallerySections';

const choices = {
  mode: ['light', 'dark'],
  hue: [...HUE_KEYS, 'all'],
  lang: ['en', 'hi'],
  size: ['0', '1', '2', '3', '4'],
};

/** Plain words to press: the page must work while the kit's own controls do not yet. */
export function GalleryBar({
  settings,
  onChange,
}: {
  settings: GallerySettings;
  onChange: (settings: GallerySettings) => void;
}) {
  const { c } = useTheme();
  const rows = { section: ['all', ...gallerySections().map(({ title }) => title)], ...choices };
  return (
    <View style={{ gap: 8 }}>
      {Object.entries(rows).map(([key, values]) => (
        <View key={key} style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 12 }}>
          {values.map((value) => (
            <Pressable
              key={value}
              role="button"
              onPress={() =>
                onChange({ ...settings, [key]: value === 'all' && key === 'section' ? undefined : value })
              }
            >
              <Text
                variant="note"
                style={{ color: settings[key as keyof GallerySettings] === value ? c.primary : c.meta }}
              >
                {value}
              </Text>
            </Pressable>
          ))}
        </View>
      ))}
    </View>
  );
}
