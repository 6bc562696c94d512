/*
 * Draws the root navigation stack and lets the session status decide which of its two guarded
 * groups can be entered. `rootGroups` turns the status into two flags: a closed `(auth)` sends
 * people to `(app)`, and a closed `(app)` sends them to what `wayInFor` reads from the route the
 * app was entered by. The screens outside both guards are declared whatever the status is.
 */
import { DarkTheme, DefaultTheme, Stack, ThemeProvider } from 'expo-router';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useStrings } from '@/core/locale/useStrings';
import { useAuth } from '@/core/session/useAuth';
import { useModeTheme } from '@/kit/theme/useTheme';
import { useStackOptions } from '@/shell/stackOptions';
import { titledOptions } from '@/shell/titledOptions';

import { entryRoute } from './links/entryRoute';
import { decodeOr } from './links/itemPath';
import { rootGroups } from './rootGroups';

const HIDDEN = { headerShown: false };

/** Where people who are signed out land instead: creators have a page for them too. */
function wayInFor(route: string | null) {
  // `/discover/creator/ann?x=1` gives `ann`, since the capture ends at a slash or question mark. A
  // path with no id there doesn't match and leads to `(auth)`.
  const creator = /^\/discover\/creator\/([^/?]+)/.exec(route ?? '')?.[1];
  if (!creator) return '(auth)';
  return {
    name: '[handle]/[slug]/[id]',
    params: { handle: 'discover', slug: 'creator', id: decodeOr(creator) },
  };
}

/** The root stack: the screens for people who are signed out, those for people who are signed in, and links. */
export function AuthGate() {
  // Selects the status alone, so other changes in the session state don't draw the whole stack
  // again.
  const groups = rootGroups(useAuth((auth) => auth.status));
  const { c, isDark } = useModeTheme();
  const { top } = useSafeAreaInsets();
  const options = useStackOptions(c, false, top);
  const base = isDark ? DarkTheme : DefaultTheme;
  // Replaces four colours and keeps the rest of the router's theme.
  const colors = { ...base.colors, background: c.bg, card: c.bg, text: c.ink, primary: c.primary };

  return (
    <ThemeProvider value={{ ...base, colors }}>
      <Stack screenOptions={titledOptions(options, useStrings())}>
        <Stack.Screen name="index" options={HIDDEN} />
        <Stack.Protected guard={groups.auth} redirectTo="(app)">
          <Stack.Screen name="(auth)" options={HIDDEN} />
        </Stack.Protected>
        <Stack.Protected guard={groups.app} redirectTo={wayInFor(entryRoute())}>
          <Stack.Screen name="(app)" options={HIDDEN} />
        </Stack.Protected>
        <Stack.Screen name="join/[code]" options={{ title: '' }} />
        <Stack.Screen name="s/[code]" options={HIDDEN} />
        <Stack.Screen name="[handle]/index" options={HIDDEN} />
        <Stack.Screen name="[handle]/work-with-me" options={HIDDEN} />
        <Stack.Screen name="[handle]/[slug]/[id]" options={HIDDEN} />
        <Stack.Screen name="paid" options={HIDDEN} />
        <Stack.Screen name="connected" options={HIDDEN} />
        <Stack.Screen name="+not-found" options={HIDDEN} />
      </Stack>
    </ThemeProvider>
  );
}
