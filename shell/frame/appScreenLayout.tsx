/*
 * Wraps a screen of the stack in the layers it needs, chosen by its route. The tabs take a short
 * way with a ground and a resting switch. Other pages get their path worked out first, since both
 * the colours and the guard need it, and then stand on colours, ground, glow and insets, from the
 * outside in. The guard sits innermost, inside the stack's own layout, so a refused page keeps all
 * of these around it.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Palette } from '@/kit/theme/palette';
import { usePaletteColor } from '@/kit/theme/useTheme';

import { CanvasGlow } from '../ground/CanvasGlow';
import { useIsCovered } from '../push/CoveredFreeze';
import { type StackScreen, stackScreenLayout } from '../push/stackScreenLayout';
import { WaitingShape } from '../push/SuspenseFallback';
import { LateSkeleton } from '../skeletons/LateSkeleton';
import { ThreadSkeleton } from '../skeletons/ThreadSkeleton';
import { TabsCovered } from '../tabs/TabsCovered';
import { PageColours } from './PageColours';
import { pathOfRoute } from './pathOfRoute';
import { BarInsets } from './StackBottomInset';
import { TeamOnly } from './TeamOnly';

const bgOf = (palette: Palette) => palette.bg;

const ScreenCanvas = ({ children }: { children: ReactNode }) => (
  <View style={[StyleSheet.absoluteFill, { backgroundColor: usePaletteColor(bgOf) }]}>{children}</View>
);

/** The tabs are the largest page of all: under another one each of them rests. */
const RestingTabs = ({ children }: { children: ReactNode }) => (
  <TabsCovered value={useIsCovered()}>{children}</TabsCovered>
);

/**
 * Tested against route names, not filled addresses, so the brackets are literal. The end anchor
 * keeps longer routes out: community/[id]/dm matches, community/[id]/dm/info would not.
 */
const CHATS = /^community\/\[id\]\/(dm|inbox\/\[threadId\]|groups\/\[groupId\]\/index)$/;
/** They fill the whole window with pictures of their own. */
const DARK = /\b(reels|live|qr-login)\b/;
/**
 * Made once and shared by the screens, so a render hands down the same element as before.
 */
const conversation = <ThreadSkeleton />;
const subPage = <LateSkeleton />;

const shapeOf = (route: string) => (CHATS.test(route) ? conversation : DARK.test(route) ? null : subPage);

interface AppScreen extends StackScreen {
  route: StackScreen['route'] & { params?: Record<string, unknown> };
  /**
   * Left out, it counts as a shown header; only false hides it.
   */
  options: { headerShown?: boolean };
}

/** What every page of the signed-in app stands on. The tabs bring their own ground and insets. */
export function appScreenLayout(screen: AppScreen) {
  const { route, options, children } = screen;
  // Returns before a path is made, so the tabs pass neither the guard nor the inset change.
  if (route.name === '(tabs)')
    return (
      <ScreenCanvas>
        {stackScreenLayout({ ...screen, children: <RestingTabs>{children}</RestingTabs> })}
      </ScreenCanvas>
    );
  // Built from this route's own name and params, so a page that lies under another is still judged
  // by its own address.
  const path = pathOfRoute(route.name, route.params);
  const guarded = <TeamOnly path={path}>{children}</TeamOnly>;
  return (
    <PageColours path={path} params={route.params}>
      <ScreenCanvas>
        <CanvasGlow routeKey={route.key} routeName={route.name} headerShown={options.headerShown !== false}>
          <BarInsets>
            <WaitingShape value={shapeOf(route.name)}>
              {stackScreenLayout({ ...screen, children: guarded })}
            </WaitingShape>
          </BarInsets>
        </CanvasGlow>
      </ScreenCanvas>
    </PageColours>
  );
}
