import { Redirect, useLocalSearchParams } from 'expo-router';
import { useEffect } from 'react';

import { isHueKey } from '@/kit/theme/hues';
import { useThemeStore } from '@/kit/theme/themeStore';

/** `/kit?hue=green` shows the app in another colour. Development builds only. */
export default function KitRoute() {
  const { hue } = useLocalSearchParams<{ hue?: string }>();
  useEffect(() => {
    if (__DEV__) useThemeStore.getState().setCommunity(isHueKey(hue) ? hue : 'blue', null);
  }, [hue]);
  return <Redirect href="/" />;
}
