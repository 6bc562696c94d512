import { useEffect } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';

import { useLocalePref } from '@/core/locale/useLocalePref';

import { Text } from '../text/Text';
import { TextScaleContext, textSizeScale, textSizeStep } from '../text/textSize';
import { type HueKey, HUE_KEYS, isHueKey } from '../theme/hues';
import { pageX } from '../theme/sizes';
import { HueHold, ModeOverride } from '../theme/themeScopes';
import { useTheme } from '../theme/useTheme';
import { GalleryBar } from './GalleryBar';
import { gallerySections } from './gallerySections';

/** The page's settings, all in its address: `?section=Button&mode=dark&hue=all&lang=hi&size=4`. */
export interface GallerySettings {
  section?: string;
  mode?: string;
  hue?: string;
  lang?: string;
  size?: string;
}

interface GalleryProps {
  settings: GallerySettings;
  onChange: (settings: GallerySettings) => void;
}

/** Every piece of the kit in its states. What people get has no such page. */
export function Gallery({ settings, onChange }: GalleryProps) {
  const { mode, hue, lang, size } = settings;
  useEffect(() => {
    if (lang === 'hi' || lang === 'en') void useLocalePref.getState().choose(lang);
  }, [lang]);
  const hues: readonly HueKey[] = hue === 'all' ? HUE_KEYS : [isHueKey(hue) ? hue : 'blue'];
  return (
    <ModeOverride.Provider value={mode === 'dark' || mode === 'light' ? mode : null}>
      <TextScaleContext.Provider value={textSizeScale(textSizeStep(size))}>
        <Ground>
          <GalleryBar settings={settings} onChange={onChange} />
          {hues.map((one) => (
            <HueHold.Provider key={one} value={{ hue: one, accent: null }}>
              <Sections only={settings.section} />
            </HueHold.Provider>
          ))}
        </Ground>
      </TextScaleContext.Provider>
    </ModeOverride.Provider>
  );
}

function Ground({ children }: { children: React.ReactNode }) {
  const { c } = useTheme();
  const { width } = useWindowDimensions();
  const side = Math.max(pageX, (width - 920) / 2);
  return (
    <ScrollView
      style={{ flex: 1, backgroundColor: c.canvas }}
      contentContainerStyle={{ paddingHorizontal: side, paddingVertical: 24, gap: 40 }}
      testID="gallery"
    >
      {children}
    </ScrollView>
  );
}

function Sections({ only }: { only?: string }) {
  const wanted = only?.split(',');
  return gallerySections()
    .filter(({ title }) => !wanted || wanted.includes(title))
    .map(({ title, Samples }) => (
      <View key={title} style={{ gap: 20 }}>
        <Text variant="title">{title}</Text>
        <Samples />
      </View>
    ));
}
