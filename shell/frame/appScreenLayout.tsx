import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Palette } from '@/kit/theme/palette';
import { usePaletteColor } from '@/kit/theme/useTheme';

import { CanvasGlow } from '../ground/CanvasGlow';
import { type StackScreen, stackScreenLayout } from '../push/stackScreenLayout';
import { BarInsets } from './StackBottomInset';

const bgOf = (palette: Palette) => palette.bg;

const ScreenCanvas = ({ children }: { children: ReactNode }) => (
  <View style={[StyleSheet.absoluteFill, { backgroundColor: usePaletteColor(bgOf) }]}>{children}</View>
);

interface AppScreen extends StackScreen {
  options: { headerShown?: boolean };
}

/** What every page of the signed-in app stands on. The tabs bring their own ground and insets. */
export function appScreenLayout(screen: AppScreen) {
  const { route, options } = screen;
  const body = stackScreenLayout(screen);
  if (route.name === '(tabs)') return <ScreenCanvas>{body}</ScreenCanvas>;
  return (
    <ScreenCanvas>
      <CanvasGlow routeKey={route.key} routeName={route.name} headerShown={options.headerShown !== false}>
        <BarInsets>{body}</BarInsets>
      </CanvasGlow>
    </ScreenCanvas>
  );
}
