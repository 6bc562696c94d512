import { useFocusEffect, useNavigation } from 'expo-router';
import { type ReactNode, useCallback, useState } from 'react';

import { useWideKind } from '@/kit/layout/windowKind';
import { HueHold } from '@/kit/theme/themeScopes';
import { useThemeStore } from '@/kit/theme/themeStore';

const colours = () => {
  const { hue, accent } = useThemeStore.getState();
  return { hue, accent };
};

/** A page over the tabs may bring another community's colours: the tabs below keep theirs until they are back. */
export function HoldHueWhileCovered({ children }: { children: ReactNode }) {
  const [held, setHeld] = useState(colours);
  const isPhone = useWideKind() === 'phone';
  const navigation = useNavigation();

  useFocusEffect(
    useCallback(() => {
      const follow = () => {
        // A page that comes sets its colours before these tabs hear that they are covered.
        if (!navigation.isFocused()) return;
        setHeld((before) => {
          const now = colours();
          return now.hue === before.hue && now.accent === before.accent ? before : now;
        });
      };
      const timer = setTimeout(follow, 0);
      const stop = useThemeStore.subscribe(follow);
      return () => {
        clearTimeout(timer);
        stop();
      };
    }, [navigation]),
  );
  return <HueHold.Provider value={isPhone ? held : null}>{children}</HueHold.Provider>;
}
